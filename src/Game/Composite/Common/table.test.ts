import { beforeEach, describe, expect, it, vi } from 'vitest';
import { app, type Component, loop, type Node, scenes, tweens } from '#engine';
import { ErrorCode, PlayType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { lobby } from '#src/Game/client/model/lobby';
import { walletData } from '#src/Game/client/model/wallet';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { Seated } from '#src/headless/seated';
import { settled, tap } from '#src/headless/testing';
import { ABDealer } from '../AndarBahar/Script/ABDealer';
import { ABModel } from '../AndarBahar/Script/ABModel';
import { ABRecord } from '../AndarBahar/Script/ABRecord';
import { ABRecordSmall } from '../AndarBahar/Script/ABRecordSmall';
import { ChooseBetChip } from './Component/ChooseBetChip';
import { CompositeCard } from './Component/CompositeCard';
import { CompositeOdds } from './Component/CompositeOdds';
import { CompositePlayerHead } from './Component/CompositePlayerHead';
import { ResultItem } from './Component/ResultItem';
import { ChipManagerGold } from './Manager/ChipManagerGold';
import { CompositeEffect } from './UI/CompositeEffect';
import { CompositeUI } from './UI/CompositeUI';
import { OtherMember } from './UI/OtherMember';
import { DepositReason, PLAYER_INDEX_SELF } from './Utils/CompositeConst';
import { OddsEvent, UserEvent } from './Utils/CompositeEvent';
import { FREE_ROOM, Phase } from './Utils/CompositeStruct';
import { saveChip, savedPlace } from './Utils/chosenChip';

const BETWEEN = 0;

let table: Seated;
beforeEach(async () => {
  table = await Seated.at(PlayType.GAME_ANDARBAHAR);
  Object.assign(walletData, { totalRecharge: 100 });
});
const model = () => ABModel.Instance;
const until = (state: number) => table.playUntil(() => model().roomData.state === state);
const all = <T extends Component>(type: abstract new () => T) => scenes.current.getAll(type);
const coins = () => table.part(ChipManagerGold);
const on = (area: number) => coins().countOn(area);
const reconnect = () => EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);

function bet(...areas: readonly number[]): void {
  for (const area of areas) {
    const odds = all(CompositeOdds).find(({ Index }) => Index === area);
    if (odds) tap(odds.node);
  }
}
/** Orders which areas win the next round, and plays until its bets are open. */
function ordered(...win: readonly number[]): void {
  table.order('result', { win });
  until(BETWEEN);
  until(Phase.BETTING);
}
const balance = () =>
  all(CompositePlayerHead).find(({ Index }) => Index === PLAYER_INDEX_SELF)?.Money_Value.text;

describe('a round', () => {
  it('moves lost coins to the banker, his coins to the areas that won, and those to the winners', () => {
    ordered(0, 4);
    bet(0, 0, 1);
    until(Phase.RESULT);
    const open = model().total_fee;
    table.playUntil(() => all(CompositeOdds)[0]?.WinLight.active === true);
    const [won, lost] = [on(0), on(1)];
    expect(Math.min(won, lost)).toBeGreaterThan(0);
    expect(balance()).toBe(`${open}`);
    table.playUntil(() => on(1) === 0);
    expect(on(0)).toBe(won);
    table.playUntil(() => on(0) !== won);
    expect(on(0)).toBe(won + Math.ceil(won * Math.sqrt(0.9)));
    table.playUntil(() => coins().Chips.count === 0);
    table.play(0.7);
    expect(balance()).toBe(`${open + 2 * 10 * 1.9}`);
  });

  const lookAway = () => ['hidden', 'shown'].map((name) => app.emit(name, undefined));
  const seventhCard = () => table.part(ABDealer).Count.text === '7';
  const winners = () => all(CompositeOdds)[0]?.WinLight.active === true;
  const payment = () => on(1) === 0;
  it.each([
    ['stays', () => {}, winners],
    ['asks twice', () => EventHelper.Instance.Global.emit(OddsEvent.ODDS_RECYCLING), payment],
    ['comes back before the first card', reconnect, () => true],
    ['comes back while cards are dealt', reconnect, seventhCard],
    ['comes back while the winners are shown', reconnect, winners],
    ['looks away while the winners are shown', lookAway, winners],
    ['comes back as coins change hands', reconnect, payment],
    ['comes back after the end', reconnect, () => model().roomData.state === BETWEEN],
  ])('is paid out once to a player who %s', (_, happens, when) => {
    ordered(0, 4);
    bet(0, 1);
    const told = vi.fn();
    EventHelper.Instance.Global.bind(UserEvent.USER_WIN_MONEY, ({ detail }) => told(detail));
    until(Phase.RESULT);
    table.playUntil(when);
    happens();
    until(Phase.DEALT);
    const own = told.mock.calls.filter(([{ index }]) => index === PLAYER_INDEX_SELF);
    expect(own).toEqual([[expect.objectContaining({ money: 19 })]]);
  });

  const lying = () => {
    const cards = all(CompositeCard).filter(({ node }) => node.active).length;
    const { CountDown, Time } = table.part(CompositeEffect);
    const areas = all(CompositeOdds).map(({ SelfBet, Star1, Star2, WinLight }) => [
      SelfBet.text,
      ...[Star1, Star2, WinLight].map(({ active }) => active),
    ]);
    return { areas, cards, hasCoins: coins().Chips.count > 0, clock: CountDown.active && Time.text };
  };
  it.each([
    ['the open card lies there', () => until(Phase.DEALT), 1],
    ['bets are open', () => until(Phase.BETTING), 4],
    ['cards are dealt', () => table.playUntil(seventhCard), 0.1],
    ['the table is cleared', () => until(BETWEEN), 2],
  ])('looks the same to a player who comes back while %s', (_, comes, later) => {
    ordered(0, 5);
    bet(0);
    comes();
    table.play(later);
    const before = lying();
    reconnect();
    table.play(0.05);
    expect(lying()).toEqual(before);
  });

  it('deals from the whole pile, even when the last cards have not come back yet', () => {
    ordered(0, 9);
    until(BETWEEN);
    table.house.world.rooms.find(table.guest.roomId)?.hurry();
    table.play(3);
    expect(table.part(ABDealer).Dealer.children.filter(({ active }) => !active)).toEqual([]);
  });

  it('draws a limited number of coins on an area, however many are reported', () => {
    ordered(0);
    const bets = [{ amount: 1e13, detail: { 10000: 1e9 } }];
    EventHelper.Instance.Net.emit(S2C.GAME.ROOM_BET_BATCH, { rid: lobby.roomID, bet_batch_data: bets });
    table.play(2);
    expect(on(0)).toBeGreaterThan(10);
    expect(on(0)).toBeLessThan(200);
  });

  it('updates the names at the seats with each deal', () => {
    const seats = () =>
      all(CompositePlayerHead)
        .filter(({ Index }) => Index < 6)
        .map(({ Name_Text }) => Name_Text.text);
    const names = () =>
      [0, 1, 2, 3, 4, 5].map((seat) => model().allUserData.find((member) => member.seat === seat)?.name);
    const shown = new Set<string>();
    for (let round = 0; round < 4; round++) {
      until(BETWEEN);
      until(Phase.DEALT);
      expect(seats()).toEqual(names());
      shown.add(String(seats()));
    }
    expect(shown.size).toBeGreaterThan(1);
  });

  it('leaves no nodes, timers or tweens behind, even after a hundred rounds', () => {
    const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);
    const room = table.house.world.rooms.find(table.guest.roomId);
    const rounds = (times: number) => {
      for (let n = 0; n < times; n++) {
        until(Phase.BETTING);
        table.play(2, 10);
        room?.hurry();
        table.playUntil(() => model().roomData.state === BETWEEN, 10);
        table.play(1.5, 10);
      }
      return [count(scenes.stage), loop.timerCount, tweens.count];
    };
    const before = rounds(4);
    expect(rounds(100)).toEqual(before);
  });
});

describe('a tap on an area', () => {
  it.each([
    ['before bets are open', Phase.DEALT, 100, {}, 'Please wait for the betting time'],
    ['without a first deposit', Phase.BETTING, 0, {}, [100, 0, false]],
    ['with too little money', Phase.BETTING, 100, { total_fee: 9 }, [10, 0]],
    ['over the limit', Phase.BETTING, 100, { bet_limit: 9 }, 'Max ₹9'],
  ])('%s says why it is no bet', (_, state, totalRecharge, room, reason) => {
    const alert = vi.spyOn(WalletHelper.prototype, 'openRechargeAlert').mockReturnValue();
    until(state);
    Object.assign(walletData, { totalRecharge });
    Object.assign(model(), room);
    bet(3);
    expect([...table.client.tips, ...alert.mock.calls]).toEqual([reason]);
    expect(table.sent('bet')).toEqual([]);
  });

  it.each([
    ['bets if there is enough money, even without a first deposit', { total_fee: 10 }, [], 1],
    ['offers a deposit if there is too little money', { total_fee: 9 }, [['alert', 100, 0, false]], 0],
    [
      'offers the deposit of the room if there is too little money and the room refuses some chips',
      { total_fee: 9, bet_disable_fee_currency: [10_000], freeAccountRechargeNum: 300_000 },
      [['offer', 300_000, DepositReason.TOO_LITTLE]],
      0,
    ],
  ])('in a free room, %s', (_, room, offers, bets) => {
    const offered: unknown[] = [];
    vi.spyOn(WalletHelper.prototype, 'openRechargeAlert').mockImplementation((...alert) => {
      offered.push(['alert', ...alert]);
    });
    vi.spyOn(WalletHelper.prototype, 'openFreeRechargeAmount').mockImplementation((...offer) => {
      offered.push(['offer', ...offer]);
    });
    until(Phase.BETTING);
    Object.assign(walletData, { totalRecharge: 0 });
    Object.assign(model(), room);
    Object.assign(model().roomData, { rutype: FREE_ROOM });
    bet(3);
    expect([offered, table.sent('bet').length]).toEqual([offers, bets]);
  });

  it('neither bets nor offers a deposit before the room has let the player in', async () => {
    table = await Seated.at(PlayType.GAME_ANDARBAHAR, 60_000);
    Object.assign(walletData, { totalRecharge: 100 });
    const alert = vi.spyOn(WalletHelper.prototype, 'openRechargeAlert').mockReturnValue();
    until(Phase.BETTING);
    for (const { node } of all(ChooseBetChip)) tap(node);
    bet(0);
    expect([alert.mock.calls, table.sent('bet')]).toEqual([[], []]);
  });

  it('counts what is staked already against the limit', () => {
    until(Phase.BETTING);
    Object.assign(model(), { bet_limit: 20 });
    for (let n = 0; n < 3; n++) {
      bet(3);
      table.play(0.5, 10);
    }
    expect([table.sent('bet').length, table.client.tips]).toEqual([2, ['Max ₹20']]);
  });

  it('says that the room has not taken a bet', () => {
    until(Phase.BETTING);
    Object.assign(model(), { bet_limit: 9000, total_fee: 9000 });
    const chip = all(ChooseBetChip).find(({ ChipValue }) => ChipValue === 5000);
    if (chip) tap(chip.node);
    bet(3, 3);
    const refusal = { c: ErrorCode.DATA_INVALID, r: lobby.roomID };
    for (let n = 0; n < 3; n++) EventHelper.Instance.Net.emit(S2C.ERROR.ERROR_CODE, refusal);
    expect(table.client.tips).toEqual(Array(2).fill('Your bet was not taken'));
  });

  it('stakes the chosen chip, even after a reconnect', async () => {
    until(Phase.BETTING);
    const chip = (value: number) => all(ChooseBetChip).find(({ ChipValue }) => ChipValue === value);
    const chosen = () => all(ChooseBetChip).filter(({ Light }) => Light.active);
    expect(chosen()).toEqual([chip(10)]);
    tap(chip(50)?.node ?? { x: 0, y: 0 });
    bet(3);
    reconnect();
    table.play(0.1);
    expect(chosen()).toEqual([chip(50)]);
    bet(4);
    table.play(0.1);
    expect(table.sent('bet')).toMatchObject([
      { fee: 50_000, option: 3 },
      { fee: 50_000, option: 4 },
    ]);
    expect(balance()).toBe('1150');
  });
});

it.each([
  ['stays', 2, [0, 3], 2],
  ['gives way to the next lower one', 3, [2, 3], 1],
  ['gives way to the lowest accepted one if none below is accepted', 1, [0, 1], 2],
  ['has no replacement if all are refused', 1, [0, 1, 2, 3, 4], -1],
])('a chosen chip %s', (_, chosen, refused, place) => {
  const { chips, bet_fee_currency } = model();
  saveChip(chips[chosen] ?? 0);
  Object.assign(model(), { bet_disable_fee_currency: refused.map((index) => bet_fee_currency[index]) });
  expect(savedPlace()).toBe(place);
});

const hears = (action: string, data: object) => EventHelper.Instance.Net.emit(`S2C_Room_${action}`, data);

it.each([
  ['leaves', () => table.part(CompositeUI).onBackClick(), []],
  [
    'is in a room that closes',
    () => hears('dismiss_room', { rid: lobby.roomID }),
    ['You are not at this table any more.'],
  ],
])('leads a player who %s back to the lobby, and enters no room after that', async (_, happens, told) => {
  LobbyModel.Instance.Init();
  until(Phase.BETTING);
  happens();
  table.play(0.1);
  app.emit('shown', undefined);
  await settled();
  expect([lobby.roomID, scenes.current.name, table.sent('enter_room').length]).toEqual([0, 'Lobby', 1]);
  EventHelper.Instance.Net.emit('S2C_Lobby_get_rooms', { r_cls: {} });
  expect(table.client.tips).toEqual(told);
});

it('enters the room to which the service moves the player', () => {
  until(Phase.BETTING);
  hears('switch_room', { r: 77, room_type: `${PlayType.GAME_ANDARBAHAR}_1` });
  expect([lobby.roomID, table.sent('enter_room').at(-1)]).toMatchObject([77, { r: 77 }]);
});

describe('the windows', () => {
  it('list the members page by page, and turn back when the last page is gone', async () => {
    table.part(CompositeUI).onMemberClick();
    await settled();
    table.play(0.1);
    const members = table.part(OtherMember);
    const seen = () => [members.Page.text, members.Heads.filter(({ node }) => node.active).length];
    const turn = (way: 'onPrevClicked' | 'onNextClicked', times = 1) => {
      for (let n = 0; n < times; n++) members[way]();
      table.play(0.1);
      return seen();
    };
    expect([seen(), turn('onPrevClicked'), turn('onNextClicked', 9)]).toEqual([
      ['1/3', 14],
      ['1/3', 14],
      ['3/3', 10],
    ]);
    const rank = { 3: Array.from({ length: 14 }, (_, uid) => ({ uid })) };
    hears('rank', { rid: lobby.roomID, total_user: 20, rank });
    expect(members.Page.text).toBe('2/2');
    expect(table.sent('rank')).toMatchObject([{ page: 1 }, { page: 2 }, { page: 3 }, { page: 2 }]);
  });

  it('show the history in runs, and add a result only when its round is over', async () => {
    const results = () => table.part(ABRecordSmall).TopRecordParent.children;
    const newest = () => results().at(-1)?.get(ResultItem)?.Points.text;
    ordered(1, 9);
    until(Phase.RESULT);
    const before = newest();
    until(BETWEEN);
    expect([results().length, newest()]).toEqual([16, '41-49']);
    expect(before).not.toBe('41-49');
    table.part(CompositeUI).onHistoryClick();
    await settled();
    const board = table.part(ABRecord);
    const isUpToDate = () => {
      const last = board.BottomRecordParent.children.at(-1)?.get(ResultItem);
      return last?.Points.text === `${model().declearHistory.historyArray.at(-1)?.count}`;
    };
    expect(isUpToDate()).toBe(true);
    ordered(0, 2);
    until(BETWEEN);
    expect(isUpToDate()).toBe(true);
    board.onCloseClicked();
    expect(scenes.current.getBelow(ABRecord)).toBeNull();
  });
});
