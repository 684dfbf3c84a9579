import { beforeEach, describe, expect, it, vi } from 'vitest';
import { app, assets, loop, type Node, scenes, tweens } from '#engine';
import { Alert } from '#src/Game/client/component/pop/Alert';
import { ErrorCodeEvent, GameEvent } from '#src/Game/client/global/enum/game/Event';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { DEAL, MATCH, OPEN, PLAYS, TURNS } from '#src/Game/client/global/rounds';
import { JuniorSecretary } from '#src/Game/client/logic/ui/JuniorSecretary/JuniorSecretary';
import {
  addSecretaryLayer,
  SecretaryType,
} from '#src/Game/client/logic/ui/JuniorSecretary/JuniorSecretaryModel';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { lobby } from '#src/Game/client/model/lobby';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import type { Seated } from '#src/headless/seated';
import { settled, tap } from '#src/headless/testing';
import { find, look } from '#tools/eyes';
import type { Guest } from '../../../../standin/testing';
import { type Fields, fields } from '../../../../standin/wire';
import { DEPOSIT } from './model/states';
import { TeenPattiModel } from './model/TeenPattiModel';
import { TeenPattiProxy } from './model/TeenPattiProxy';
import { tableForThree } from './testing';
import { CompateAlert } from './ui/game/CompateAlert';
import { TeenPattiUI } from './ui/game/TeenPattiUI';

let table: Seated;
let binu: Guest;
let chand: Guest;
beforeEach(async () => {
  ({ table, binu, chand } = await tableForThree());
});

const ui = () => table.part(TeenPattiUI);
const room = () => table.house.world.rooms.find(table.guest.roomId);
const model = () => TeenPattiModel.Instance;
const me = () => table.guest.player;
const until = (state: number) => table.playUntil(() => model().optData.state === state, 10);
/** Plays until the player's turn: the action bar shows. */
function untilAsked(): void {
  until(TURNS);
  for (const guest of [binu, chand]) guest.ask('Room.wager', { fee: room()?.type.base });
  table.playUntil(() => ui().Bottom.active, 10);
}
const tell = (action: string, news: Fields = {}) =>
  EventHelper.Instance.Net.emit(`S2C_Room_${action}`, { rid: table.guest.roomId, ...news });
const reconnect = () => EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);

describe('the way out', () => {
  let lobbies: string[];
  beforeEach(() => {
    lobbies = [];
    vi.spyOn(assets, 'openScene').mockImplementation((name) => void lobbies.push(name));
    until(TURNS);
  });
  const gone = () => {
    const { join_order = [] } = model().optData;
    return { opt_data: { join_order: join_order.map((uid) => (uid === me().uid ? 0 : uid)) } };
  };

  it.each<[string, string, () => Fields, number]>([
    ['is put out', 'reset_room', () => ({ kick_data: { [me().uid]: 1 } }), 0],
    ['has too little money', 'reset_room', () => ({ kick_data: { [me().uid]: 2 } }), 3.8],
    ['is not among the seats any more', 'leave', gone, 0],
    ['leaves', 'leave_single', () => ({}), 0],
    ['sees the room close', 'dismiss_room', () => ({ state: 0 }), 0],
    ['sees the room close for want of money', 'dismiss_room', () => ({ state: 4 }), 3],
  ])('opens at once or after a last look at the table if a player %s', async (who, action, news, seconds) => {
    tell(action, news());
    table.play(Math.max(0, seconds - 0.2));
    // messages that come meanwhile change nothing
    for (const action of ['drop', 'leave_single', 'dismiss_room']) tell(action);
    await settled();
    expect(lobbies).toEqual(seconds ? [] : ['Lobby']);
    table.play(0.4);
    await settled();
    expect(lobbies).toEqual(['Lobby']);
    expect(lobby.roomID).toBe(0);
    expect(LobbyModel.Instance.isTableLost).toBe(who === 'sees the room close');
  });

  it.each([
    ['gold', false],
    ['cash', true],
  ])(
    'leads to the %s lobby once, which says once that the player is out for missing turns',
    async (_, isCash) => {
      GlobalValue.getInstance().isCashGame = isCash;
      tell('leave', gone());
      tell('leave_single', { time_out: true, lose_fee: 3 });
      await settled();
      table.play(1);
      expect([lobbies, TeenPattiProxy.Instance.lose_fee]).toEqual([['Lobby'], 3]);
      // in cash mode there is another alert for it
      expect(LobbyModel.Instance.isTableLost).toBe(!isCash);
    },
  );

  it('leads to the lobby once, even if it is requested twice', async () => {
    for (let n = 0; n < 2; n++) EventHelper.Instance.Global.emit(GameEvent.TABLE_LEAVE_ROOM, {});
    await settled();
    table.play(1);
    await settled();
    expect(lobbies).toEqual(['Lobby']);
  });

  it('lets the lobby offer a deposit for this kind of room', () => {
    const { rtype } = model().roomData;
    tell('dismiss_room', { state: 4 });
    expect(LobbyModel.Instance.kickRoomType).toBe(rtype);
  });

  it('first asks a player who may withdraw winnings whether to do so', async () => {
    tell('reset_room', { kick_data: { [me().uid]: 6 } });
    tell('leave_single');
    table.play(1);
    expect(ui().SeeButton.node.active).toBe(false);
    table.play(4);
    await settled();
    expect([ui().WithDrawTips.active, lobbies]).toEqual([true, []]);
    ui().onOpenWithDrawClick();
    await settled();
    expect(lobbies).toEqual(['Lobby']);
  });

  it.each<[string, string, number, (alert?: Alert | null) => void, string[]]>([
    ['follows', 'the player agrees', 0, (alert) => alert?.onRightClicked(), ['Lobby']],
    ['waits', 'the player only closes the alert', 0, (alert) => alert?.close(), []],
    ['waits', 'the message is about another room', 1, (alert) => alert?.onRightClicked(), []],
  ])('%s when the time at the table is up: %s', async (_, __, other, answer, expected) => {
    const { Global } = EventHelper.Instance;
    Global.emit(`${ErrorCodeEvent.ERROR_EVENT_106}${table.guest.roomId + other}`);
    await settled();
    expect(lobbies).toEqual([]);
    answer(scenes.current.getBelow(Alert));
    table.play(1);
    await settled();
    expect(lobbies).toEqual(expected);
  });

  it('stays closed after a switch until the new room has said who sits there', async () => {
    EventHelper.Instance.Global.emit(GameEvent.S2C_SWITCH_ROOM, table.guest.roomId);
    tell('drop', gone());
    await settled();
    expect(lobbies).toEqual([]);
    table.play(0.1);
    tell('drop', gone());
    await settled();
    expect(lobbies).toEqual(['Lobby']);
  });
});

it('lays each chip in a place of its own, and none under heads or hands', () => {
  until(TURNS);
  model().roomData.wager_history = { [me().uid]: Array.from({ length: 150 }, () => 1) };
  ui().pot.reconnectChip();
  const taken = [0, 1, 2, 3, 4].flatMap((seat) => {
    const cards = ui().seats.getCardsByIndex(seat);
    return [ui().seats.head(seat)!.node, ...cards.map(({ node }) => node)].filter(({ running }) => running);
  });
  const isUnder = (chip: Node) =>
    taken.some(({ worldBox: a }) => {
      const b = chip.worldBox;
      return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
    });
  const chips = ui().ChipLayer.pieces;
  expect([chips.length, taken.length, chips.filter(isUnder)]).toEqual([150, 14, []]);
  expect(new Set(chips.map(({ x, y }) => `${x} ${y}`)).size).toBe(150);
});

describe('a side show', () => {
  /** Binu asks the player for a side show. */
  async function asked(meanwhile = (): void => {}): Promise<void> {
    untilAsked();
    tap(ui().SeeButton.node);
    table.play(0.1);
    tap(ui().CallorBlind.node);
    table.play(0.1);
    meanwhile();
    await settled();
    binu.ask('Room.see_card');
    binu.ask('Room.initiate_compare');
    await settled();
    table.play(1);
    await settled();
  }
  const question = () => scenes.current.getBelow(CompateAlert);
  const answers = () => table.sent('confirm_compare').map((data) => fields(data).result);

  it('is answered once, whatever the player was reading', async () => {
    await asked(() => ui().onSettingClicked());
    expect(ui().Bottom.active).toBe(false);
    const accept = find(scenes.stage, 'Accept');
    for (let taps = 0; taps < 3; taps++) tap(accept ?? { x: 0, y: 0 });
    table.play(1);
    expect([answers(), question()]).toEqual([[true], null]);
  });

  it.each<[string, () => void]>([
    ['the time runs out', () => table.play(10)],
    ['the asker leaves', () => void binu.ask('Room.leave')],
  ])('asks no more when %s', async (_, happens) => {
    await asked();
    expect(question()).not.toBeNull();
    happens();
    table.play(4);
    expect([answers(), question()?.node.name, ui().HeadLayer.find('Compare')?.name]).toEqual([
      [],
      undefined,
      undefined,
    ]);
  });

  it('asks again after a cut connection', async () => {
    await asked();
    reconnect();
    table.play(0.1);
    await settled();
    table.play(1);
    expect(scenes.current.getAll(CompateAlert)).toHaveLength(1);
    question()?.onCancelClicked();
    expect(answers()).toEqual([false]);
  });
});
it('keeps the table as it is until a busy service lets the player in', () => {
  untilAsked();
  const enter = vi.spyOn(TeenPattiProxy.Instance, 'sendEnterRoom').mockReturnValue();
  const pot = ui().BonusLabel.text;
  EventHelper.Instance.Global.emit(GameEvent.TABLE_REFRESH_TABLE, 'busy');
  expect([ui().BonusLabel.text, enter.mock.calls.length]).toEqual([pot, 1]);
});
describe('a deposit at the table', () => {
  const answer = (code: number, data: object = {}) => {
    table.client.device.http.answer = () => ({ code, data });
  };
  /** Gives the player the turn, and money for this many boots. */
  function poor(boots: number): void {
    until(TURNS);
    me().wallet.clear();
    me().wallet.set(room()?.type.currency ?? 0, boots * (room()?.type.base ?? 0) * 1000);
    untilAsked();
  }

  it.each([
    [1, 'double'],
    [0.5, 'Would you like'],
  ])('is offered to a player with money for %f stakes', (boots, text) => {
    poor(boots);
    expect([ui().AddGold.active, ui().AddCashMoney.text]).toEqual([true, '100']);
    expect(ui().AddCashLabel.text).toContain(text);
  });

  it('is not offered during the deal, even to the player who has the first turn', () => {
    vi.spyOn(model(), 'checkOptUser').mockReturnValue(true);
    until(DEAL);
    me().wallet.clear();
    reconnect();
    table.play(0.1);
    expect([model().optData.state, ui().AddGold.active]).toEqual([DEAL, false]);
  });

  it.each([
    ['lost', undefined],
    ['nothing', 0],
  ])('has the amount that the room names if the answer is %s', (_, amount) => {
    vi.spyOn(TeenPattiProxy.prototype, 'send_rechargeAmount').mockImplementation(() => {
      if (amount !== undefined)
        tell('recharge_room_amount', { room_id: table.guest.roomId, recharge_amount: amount });
    });
    untilAsked();
    expect(ui().AddCashMoney.text).toBe('100');
  });

  it('shows no buttons when its amount arrives out of turn', () => {
    until(TURNS);
    tell('recharge_room_amount', { room_id: table.guest.roomId, recharge_amount: 300 });
    table.play(0.1);
    expect(ui().Bottom.active).toBe(false);
  });

  it.each([
    ['refused', 0, {}],
    ['without an address to pay at', 1, {}],
    ['cancelled on its page', 1, { payLinks: 'https://pay/1' }],
  ])('that is %s leaves the player free to play on, and to try again', async (how, code, data) => {
    answer(code, data);
    poor(1.5);
    ui().onAddCash();
    await settled();
    table.play(0.2);
    const isOrdered = how.startsWith('cancelled');
    expect([ui().deposit._isRecharging, ui().SeeButton.node.active]).toEqual([isOrdered, true]);
    expect(table.client.tips).toEqual(isOrdered ? [] : ['Order creation failed']);
    if (isOrdered) room()?.uncredited?.(me());
    // the room may still wait for the deposit, and says so when somebody sits down or after a reconnect
    for (const back of [() => tell('enter_room', { uid: 1 }), reconnect]) {
      back();
      table.play(0.1);
      expect([ui().RechargeCoutdown.active, ui().deposit._isRecharging]).toEqual([false, false]);
    }
    const orders = () => table.client.device.http.sent.filter(({ url }) => url.includes('/pay?')).length;
    if (!isOrdered) ui().onAddCash();
    expect(orders()).toBe(isOrdered ? 1 : 2);
    await settled();
    table.play(0.2);
    tap(ui().CallorBlind.node);
    expect(table.sent('wager')).toHaveLength(1);
  });

  it('does not hold the turn if another order that is under way blocks it', () => {
    table.client.device.http.answer = () => null;
    poor(0.5);
    WalletHelper.Instance.openRechargeView(undefined, 100);
    tap(ui().CallorBlind.node);
    table.play(0.2);
    expect([model().optData.state, ui().deposit._isRecharging]).toEqual([TURNS, false]);
    expect(table.client.tips).toEqual([expect.stringContaining('still under way')]);
  });

  it('holds the turn with the second tap if the first one was lost', () => {
    table.client.device.http.answer = () => null;
    poor(0.5);
    vi.mocked(NetHelper.prototype.send).mockReturnValueOnce();
    const seen = [0, 1].map(() => {
      tap(ui().CallorBlind.node);
      reconnect();
      table.play(0.2);
      return model().optData.state;
    });
    expect(seen).toEqual([TURNS, DEPOSIT]);
  });

  it('holds back moves only when its page is open, for which a browser needs a tap', async () => {
    answer(1, { payLinks: 'https://pay/1' });
    table.client.device.blocksPages = true;
    poor(1);
    ui().onAddCash();
    await settled();
    table.play(0.2);
    expect(ui().deposit._isRecharging).toBe(false);
    await settled();
    table.play(0.2);
    table.client.device.blocksPages = false;
    tap(find(scenes.stage, 'Open') ?? { x: 0, y: 0 });
    table.client.device.blocksPages = true;
    table.play(0.2);
    expect(find(scenes.stage, 'Open')).toBeNull();
    expect([table.client.device.openedUrls, ui().deposit._isRecharging]).toEqual([['https://pay/1'], true]);
  });

  it('that was paid during an outage is noticed after the reconnect', async () => {
    answer(1, { payLinks: 'https://pay/1' });
    poor(1);
    ui().onAddCash();
    table.play(0.2);
    vi.mocked(NetHelper.prototype.send).mockReturnValueOnce();
    room()?.credited?.(me());
    table.play(0.2);
    expect(model().optData.state).toBe(DEPOSIT);
    reconnect();
    table.play(0.2);
    expect([model().optData.state, ui().RechargeCoutdown.active]).toEqual([TURNS, false]);
  });

  it.each<[string, () => void]>([
    ['stakes after all', () => chand.ask('Room.wager', { fee: room()?.type.base })],
    ['leaves', () => chand.ask('Room.leave')],
  ])('of another player who then %s does not cost anybody else the turn', async (_, happens) => {
    until(TURNS);
    binu.ask('Room.wager', { fee: room()?.type.base });
    chand.ask('Room.initiate_recharge');
    table.play(1);
    expect([ui().RechargeCoutdown.active, ui().RechargeOwn.active]).toEqual([true, false]);
    happens();
    table.play(1);
    expect(ui().RechargeCoutdown.active).toBe(false);
    tap(ui().CallorBlind.node);
    expect(table.sent('wager')).toHaveLength(1);
  });

  it('holds the turn until it is paid', async () => {
    answer(1, { payLinks: 'https://pay/1' });
    poor(1);
    model().roomData.serialize_id = 'known';
    ui().deposit.refresh();
    for (let taps = 0; taps < 3; taps++) tap(ui().AddGold.find('Button') ?? ui().AddGold);
    table.play(0.2);
    expect([model().optData.state, ui().RechargeLeft.text]).toEqual([DEPOSIT, '120']);
    expect(table.client.device.openedUrls).toEqual(['https://pay/1']);
    const order = table.client.device.http.sent.find(({ url }) => url.includes('/pay?'));
    expect(order?.url).toContain(`&room_id=${table.guest.roomId}&serialize_id=known`);
    tap(ui().CallorBlind.node);
    expect([table.sent('wager').length, ui().RechargeTips.active]).toEqual([0, true]);
    me().wallet.set(room()?.type.currency ?? 0, 100_000);
    room()?.credited?.(me());
    table.play(0.2);
    expect([model().optData.state, ui().RechargeCoutdown.active, ui().RechargeTips.active]).toEqual([
      TURNS,
      false,
      false,
    ]);
    tap(ui().CallorBlind.node);
    expect(table.sent('wager')).toHaveLength(1);
  });
});
describe('a player who comes back', () => {
  /** What the player sees, but for what always differs: the places of chips, and the refresh button. */
  const seen = () =>
    look(scenes.stage, ['Chip', 'Time']).map((what) =>
      what.replace(/in \d+ second/, 'soon').replace('round-off', 'round-blue'),
    );
  const ask = (guest: Guest, action: string) => guest.ask(`Room.${action}`);
  it.each<[string, () => void]>([
    [
      'between two deals',
      () => {
        untilAsked();
        for (const guest of [table.guest, binu]) guest.ask('Room.drop');
        until(MATCH);
      },
    ],
    [
      'after winning',
      () => {
        untilAsked();
        tap(ui().CallorBlind.node);
        table.play(0.1);
        for (const guest of [binu, chand]) guest.ask('Room.drop');
        until(MATCH);
      },
    ],
    ['in another turn', () => until(TURNS)],
    ["in the player's own turn", untilAsked],
    [
      'with the cards seen',
      () => {
        untilAsked();
        tap(ui().SeeButton.node);
      },
    ],
    [
      'after packing',
      () => {
        untilAsked();
        tap(ui().PackButton.node);
      },
    ],
    [
      'while somebody pays',
      () => {
        until(TURNS);
        ask(binu, 'initiate_recharge');
      },
    ],
  ])('%s finds the table as it was', async (_, comes) => {
    comes();
    table.play(1);
    await settled();
    table.play(6);
    const before = seen();
    for (const back of [reconnect, () => app.emit('shown', undefined)]) {
      back();
      table.play(0.1);
      await settled();
      table.play(0.5);
      expect(seen()).toEqual(before);
    }
  });
});

it('shows nothing of the last deal to a player who comes back in the next one', async () => {
  untilAsked();
  tap(ui().CallorBlind.node);
  table.play(0.1);
  binu.ask('Room.drop');
  chand.ask('Room.initiate_compare');
  // the phone sleeps
  for (const state of [MATCH, TURNS]) while (model().optData.state !== state) table.house.clock.advance(1000);
  app.emit('shown', undefined);
  table.play(2);
  const opened = [1, 2].filter((seat) => ui().seats.getCardStateBySeatIndex(seat));
  expect(opened).toEqual([]);
  expect(Number(ui().BonusLabel.text)).toBeGreaterThan(0);
});

it.each(['flies', 'lies'])('shows each card once, even after a reconnect: a hand that %s', (how) => {
  const backs = () => look(scenes.stage, []).filter((what) => what.startsWith('Back "card/back"')).length;
  until(DEAL);
  table.play(0.3);
  expect(backs()).toBe(0);
  if (how === 'lies') {
    reconnect();
    table.play(0.1);
    expect(backs()).toBe(9);
  }
  until(TURNS);
  table.play(0.1);
  expect([backs(), ui().Dealer.active]).toEqual([9, false]);
});

it('leaves nothing behind, fifty times', async () => {
  const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);
  const rounds = async (times: number) => {
    for (let n = 0; n < times; n++) {
      untilAsked();
      tap(ui().SeeButton.node);
      table.play(3, 10);
      await settled();
      tap(ui().CallorBlind.node);
      table.play(1, 10);
      for (const guest of [binu, chand]) guest.ask('Room.drop');
      until(MATCH);
      table.play(4, 10);
      await settled();
      table.play(3, 10);
    }
    return [count(scenes.stage), loop.timerCount, tweens.count];
  };
  const first = await rounds(3);
  expect(await rounds(50)).toEqual(first);
});

it('sends one move a turn, however often the player taps, unless the first one was lost', () => {
  const moves = () =>
    table.client.sent.map(([name]) => name).filter((name) => /wager|drop|see_card/.test(name));
  const tapAll = () => {
    for (const { node } of [ui().SeeButton, ui().CallorBlind, ui().CallorBlindTwo, ui().PackButton])
      for (let n = 0; n < 3; n++) tap(node);
  };
  untilAsked();
  for (let n = 0; n < 2; n++) vi.mocked(NetHelper.prototype.send).mockReturnValueOnce();
  tapAll();
  reconnect();
  table.play(0.1);
  tapAll();
  table.play(0.2);
  expect(moves()).toEqual(['Room.see_card', 'Room.wager']);
});

it('sends only one stake while a stalled line delays its answer: the next turn would take a second one', () => {
  untilAsked();
  vi.spyOn(table.guest, 'receive').mockReturnValue();
  for (let n = 0; n < 2; n++) {
    tap(ui().CallorBlind.node);
    table.play(11);
    app.emit('shown', undefined);
  }
  expect(table.sent('wager')).toHaveLength(1);
});

it('lets the player stake in the same turn after the service has lost the first request', () => {
  untilAsked();
  vi.mocked(NetHelper.prototype.send).mockReturnValueOnce();
  for (const seconds of [11, 0.1, 0.1]) {
    tap(ui().CallorBlind.node);
    table.play(seconds);
  }
  expect(table.sent('wager')).toHaveLength(1);
});

it('sends no second stake if the table enters its room again, and the answer comes after the first stake', () => {
  untilAsked();
  const stake = vi.spyOn(TeenPattiProxy.Instance, 'sendWager');
  reconnect();
  // the service is slow
  vi.mocked(NetHelper.prototype.send).mockReturnValueOnce();
  for (let n = 0; n < 2; n++) {
    tap(ui().CallorBlind.node);
    table.play(0.1);
  }
  expect(stake).toHaveBeenCalledOnce();
});

it('confirms a deposit without covering cards or buttons', async () => {
  until(TURNS);
  table.client.tips.length = 0;
  addSecretaryLayer(SecretaryType.RECHARGE, '7');
  await settled();
  table.play(2);
  expect([table.client.tips, scenes.current.getBelow(JuniorSecretary)]).toEqual([
    ['Your deposit has arrived.'],
    null,
  ]);
});

describe('the ring of a turn', () => {
  const ring = () =>
    [0, 1, 2].flatMap((seat) => {
      const { TimeProgress } = ui().seats.head(seat) ?? {};
      return TimeProgress?.node.active ? [TimeProgress.fillRange] : [];
    })[0];

  it('shows a player who joins in the middle how much time is left', () => {
    until(TURNS);
    table.play(10);
    reconnect();
    table.play(1.5);
    expect(ring()).toBeGreaterThan(-0.5);
  });

  it.each([12, 20, 30])('is full when one of %d seconds begins', (seconds) => {
    until(TURNS);
    table.play(5);
    const { sTime, optData } = model();
    tell('wager', { stime: sTime + 5, opt_data: { ...optData, dl: sTime + 5 + seconds } });
    expect(ring()).toBe(-1);
    table.play(3);
    expect(ring()).toBeCloseTo(3 / seconds - 1, 1);
  });
});

it('switches tables only once, however often the player taps', () => {
  untilAsked();
  tap(ui().PackButton.node);
  table.play(0.1);
  const { rid = 0, rtype } = model().roomData;
  const tapTwice = () => {
    for (let taps = 0; taps < 2; taps++) {
      // somebody's move shows the button again
      tell('see_card');
      tap(ui().BtnSwitchTable);
    }
  };
  tapTwice();
  tell('switch_room', { r: rid + 1, room_type: rtype });
  tapTwice();
  expect(table.sent('switch_room')).toMatchObject([{ r: rid, rtype }]);
});

it('tells of a balance that does not last for six stakes', () => {
  until(TURNS);
  const own = model().getPlayerData();
  const isLow = (total_fee: number) => {
    Object.assign(own ?? {}, { min_fee: 0.1, total_fee });
    ui().refreshWallet();
    return ui().MoneyTips.active;
  };
  expect([0.599, 0.6, 0.7].map(isLow)).toEqual([true, false, false]);
});

it('marks the joker of a hand, which is the last card while only its backs are seen', async () => {
  ({ table } = await tableForThree(PlayType.TP_JOKER));
  until(TURNS);
  table.play(1);
  const { uid } = me();
  const jokers = (seat: Fields) => {
    tell('see_card', {
      uid,
      user_data: { [uid]: { uid, state: PLAYS, res: OPEN, joker_card: 17, ...seat } },
    });
    return ui()
      .seats.getCardsByIndex(0)
      .map(({ Hat }) => Hat.active);
  };
  expect(jokers({})).toEqual([false, false, true]);
  expect(jokers({ hand: [] })).toEqual([false, false, false]);
  expect(jokers({ hand: [17, 1, 33] })).toEqual([true, false, false]);
  expect(jokers({ joker_card: 0 })).toEqual([false, false, false]);
});

it('cuts the balance that another room pushes, and never rounds it up', () => {
  until(TURNS);
  EventHelper.Instance.Net.emit('S2C_Room_send_available_balance', { rid: 0, total_fee: 12_349 });
  expect(ui().WalletLabel.text).toContain('12.34');
});
