import { beforeEach, describe, expect, it, vi } from 'vitest';
import { app, type Component, type Node, pressKey, type Seconds, scenes } from '#engine';
import type { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { lobby } from '#src/Game/client/model/lobby';
import { walletData } from '#src/Game/client/model/wallet';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { Seated } from '#src/headless/seated';
import { settled, tap } from '#src/headless/testing';
import { credit } from '../../../../standin/players';
import { GreatWin } from '../Common/Component/GreatWin';
import { BlastBetPanel } from './BlastBetPanel';
import { BlastRecordAlert } from './BlastRecordAlert';
import { BlastRecordPanel, sortThisRound } from './BlastRecordPanel';
import { BlastSpace } from './BlastSpace';
import { BlastSpaceRun } from './BlastSpaceRun';
import { BlastSpaceUI } from './BlastSpaceUI';
import { BlastWin } from './BlastWin';
import { BlastGameEvent } from './Common/BlastEvent';
import { BlastModel } from './Common/BlastModel';
import { RoundState, UserData } from './Common/BlastStruct';
import { rateAt, timeOf } from './Common/curve';
import { BlastThisRoundItem } from './recordRows';

let table: Seated;
beforeEach(async () => {
  table = await Seated.at(PlayType.GAME_BLAST_SPACE, 0);
  Object.assign(walletData, { totalRecharge: 100 });
});

const play = (seconds: Seconds, framesPerSecond?: number) => table.play(seconds, framesPerSecond);
function playUntil(state: number): void {
  for (let n = 0; n < 20_000 && BlastModel.Instance.roomData.state !== state; n++) play(1 / 60);
  expect(BlastModel.Instance.roomData.state).toBe(state);
}
const part = <T extends Component>(type: new () => T): T => table.part(type);
const order = (at: number) => table.order('crash', { at });
const sent = (action: string) => table.sent(action);
const text = () => part(BlastSpace).Rate.text;
const reconnect = () => EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);
const seenMarks = () =>
  part(BlastSpace).ScaleLineNode.children.filter(({ y, opacity }) => opacity > 0 && Math.abs(y) < 300);

describe('the flight', () => {
  it.each([2, 20, 60, 144])('shows the right multiple at %i frames a second', (framesPerSecond) => {
    order(9);
    playUntil(RoundState.FLYING);
    play(1 / 60);
    play(12, framesPerSecond);
    // the launch may have come before the last frame of the wait, or after it
    const expected = [1, 2].map((frames) => `${rateAt(12 + frames / 60).toFixed(2)}X`);
    expect(expected).toContain(text());
  });

  it('brings the rocket to its place even on a slow phone, and shakes it only there', () => {
    const { Rocket } = part(BlastSpace);
    const shaken: number[] = [];
    vi.spyOn(Rocket, 'playShake').mockImplementation(() => void shaken.push(Rocket.node.y));
    for (let flight = 0; flight < 10; flight++) {
      order(1.7);
      playUntil(RoundState.FLYING);
      play(8, 1);
      expect(Rocket.node.y).toBe(0);
      playUntil(RoundState.CRASHED);
    }
    expect(shaken.length).toBeGreaterThan(5);
    expect(new Set(shaken)).toEqual(new Set([0]));
  });

  it.each([
    [1, '1.00X'],
    [3.37, '3.37X'],
  ])('ends at a multiple of %d, and the client reports it once', (at, end) => {
    order(at);
    playUntil(RoundState.CRASHED);
    expect([text(), sent('boom').length]).toEqual([end, 1]);
    play(1);
    expect(part(BlastSpace).Rocket.node.active).toBe(false);
    playUntil(RoundState.BETTING);
    expect([part(BlastSpace).Rocket.node.active, text()]).toEqual([true, '1X']);
  });

  it('is drawn correctly in the first frame for a player who enters in the middle of it', () => {
    order(900);
    playUntil(RoundState.FLYING);
    table.house.clock.advance(1000 * timeOf(80));
    reconnect();
    play(1 / 60);
    const { LaunchBaseFront, Rocket } = part(BlastSpace);
    expect(Number(text().slice(0, -1))).toBeCloseTo(80, 0);
    expect([LaunchBaseFront.active, Rocket.node.active, Rocket.node.y]).toEqual([false, true, 0]);
    // the mark of a multiple stands as far above the nose as the flight is short of it
    const rate = rateAt(timeOf(80) + 1 / 60);
    expect(seenMarks().map(({ y }) => y)).toEqual([expect.closeTo(160 + 1000 * (80 - rate), -1)]);
  });

  it('ends at its multiple, even if the app was away and the service sends nothing', () => {
    order(6);
    playUntil(RoundState.FLYING);
    table.guest.receive = () => {};
    play(300, 0.01);
    expect([text(), sent('boom').length]).toEqual(['6.00X', 1]);
  });

  it('has one engine sound, however often the player comes back, and none after its end', async () => {
    const { sound } = table.client.device;
    const jets = () => [...sound.playing].filter(({ loop }) => loop).length;
    order(6);
    playUntil(RoundState.FLYING);
    play(2);
    const heard: number[] = [];
    for (let n = 0; n < 3; n++) {
      reconnect();
      await settled();
      heard.push(jets());
    }
    table.house.clock.advance(1000 * timeOf(6));
    reconnect();
    expect([...heard, jets()]).toEqual([1, 1, 1, 0]);
  });

  it('shows the crash to a player who enters after it, and the rocket again before the next flight', () => {
    order(2.5);
    playUntil(RoundState.CRASHED);
    reconnect();
    play(0.5);
    expect([text(), part(BlastSpace).Rocket.node.active]).toEqual(['2.50X', false]);
    playUntil(RoundState.BETTING);
    reconnect();
    expect([text(), part(BlastSpace).Rocket.node.active]).toEqual(['1.00X', true]);
  });

  it('says which players left, once it has reached their multiple', () => {
    const texts = () => part(BlastSpaceRun).node.children.length;
    order(20);
    playUntil(RoundState.FLYING);
    play(8);
    const [uid = 0] = [...BlastModel.Instance.allUserData.keys()];
    const leaver = { uid, name: 'Dev', state: 1, res: 1, bet_record: { multiple: 2, amount: 5000 } };
    vi.spyOn(BlastSpaceRun.prototype, 'createRunNode');
    const { calls } = vi.mocked(BlastSpaceRun.prototype.createRunNode).mock;
    const told = () => calls.filter(([line]) => line === 'Dev took off @2X').length;
    EventHelper.Instance.Net.emit('S2C_Room_escape_batch', {
      rid: table.guest.roomId,
      escape_batch_data: { [uid]: leaver },
    });
    play(timeOf(2) - 8 - 0.1);
    expect(told()).toBe(0);
    play(0.2);
    expect(told()).toBe(1);
    playUntil(RoundState.CRASHED);
    expect(texts()).toBe(0);
  });
});

describe('a bet', () => {
  const panel = () => part(BlastBetPanel);
  const shown = () =>
    ['BetButton', 'BetEnd', 'RunButton', 'BetProgress', 'BetWaitting'].filter(
      (name) => (Reflect.get(panel(), name) as Node).active,
    );

  it('with "Auto" leaves the flight at its multiple, even while the connection is down', () => {
    const fly = () => {
      playUntil(RoundState.BETTING);
      tap(panel().BetButton);
      order(5);
      playUntil(RoundState.FLYING);
      expect([shown(), panel().BlockInputPanel.active]).toEqual([['RunButton'], true]);
    };
    tap(panel().AutoToggle.node);
    const { IncomeLabel, WinRateLabel } = panel();
    expect([IncomeLabel.text, WinRateLabel.text]).toEqual(['400.00', '49.75%']);
    fly();
    expect(sent('bet')).toMatchObject([{ fee: 200_000, multiple: 2, auto: true }]);
    play(timeOf(2) - 1);
    expect(sent('escape')).toEqual([]);
    play(1.1);
    expect([sent('escape'), shown()]).toMatchObject([[{ multiple: 2 }], ['BetProgress']]);
    expect([panel().TotalBanlance.text, panel().BlockInputPanel.active]).toEqual(['1450', false]);

    fly();
    // the panel has another multiple, as after a restart
    panel().onAddClicked();
    reconnect();
    expect([panel().RateInput.string, BlastModel.Instance.autoRate]).toEqual(['2', 2]);
    table.house.clock.advance(1000 * timeOf(2) + 500);
    reconnect();
    play(0.1);
    expect([sent('escape').length, shown(), panel().TotalBanlance.text]).toEqual([
      1,
      ['BetProgress'],
      '1650',
    ]);
  });

  it('stays in the flight without "Auto"; with it, tries again to leave after a refusal', () => {
    const fly = () => {
      playUntil(RoundState.BETTING);
      tap(panel().BetButton);
      order(5);
      playUntil(RoundState.FLYING);
      play(timeOf(2) + 0.5);
    };
    fly();
    expect([sent('escape'), BlastModel.Instance.own?.isFlying]).toEqual([[], true]);
    playUntil(RoundState.CRASHED);
    const own = part(BlastThisRoundItem);
    expect([own.ResultInfoNode.active, own.WinMoney.text]).toEqual([true, 'Lose 200']);
    tap(panel().AutoToggle.node);
    const { ask } = table.guest;
    vi.spyOn(table.guest, 'ask').mockImplementation(function (this: unknown, request, data) {
      if (request !== 'Room.escape' || sent('escape').length > 1) return ask.call(table.guest, request, data);
      EventHelper.Instance.Net.emit('S2C_System_err', { c: 507, r: table.guest.roomId });
    });
    fly();
    expect([sent('escape').length, BlastModel.Instance.own?.win_fee]).toEqual([2, 400]);
  });

  it('cannot be switched to "Auto" once the flight has passed its multiple', () => {
    playUntil(RoundState.BETTING);
    tap(panel().BetButton);
    order(9);
    playUntil(RoundState.FLYING);
    play(timeOf(3));
    for (let taps = 0; taps < 3; taps++) tap(panel().AutoToggle.node);
    play(1);
    expect([panel().AutoToggle.checked, sent('autoplay'), sent('escape')]).toEqual([false, [], []]);
    expect(new Set(table.client.tips)).toEqual(new Set(['The flight has already passed 2X']));
    // a tap in time whose request took long to arrive
    panel().AutoToggle.checked = true;
    table.guest.ask('Room.autoplay', { auto: true });
    play(1);
    expect([panel().AutoToggle.checked, shown(), sent('escape')]).toEqual([false, ['RunButton'], []]);
  });

  it('leaves at the multiple on the screen when "Run" is tapped, and only once for three taps', () => {
    playUntil(RoundState.BETTING);
    tap(panel().BetButton);
    order(3);
    playUntil(RoundState.FLYING);
    // the win is the bet times the multiple that is shown, to the last paisa
    play(timeOf(1.128));
    const seen = [text(), panel().RunButtonLabel.text];
    for (let n = 0; n < 3; n++) tap(panel().RunButton);
    play(0.1);
    expect([...seen, BlastModel.Instance.own?.win_fee]).toEqual(['1.13X', 'Run(226)', 226]);
    expect(panel().TotalBanlance.text).toBe('1276');
  });

  it('is celebrated when it wins many times the stake', () => {
    playUntil(RoundState.BETTING);
    tap(panel().BetButton);
    order(9);
    playUntil(RoundState.FLYING);
    play(timeOf(5));
    tap(panel().RunButton);
    play(1.5);
    const { Feast, Amount } = part(GreatWin);
    expect([Feast.active, Amount.text, part(BlastWin).WinNode.active]).toEqual([
      true,
      `+${BlastModel.Instance.own?.win_fee}`,
      false,
    ]);
  });

  it('is not sent before the room has let the player in', async () => {
    table = await Seated.at(PlayType.GAME_BLAST_SPACE, 60_000);
    Object.assign(walletData, { totalRecharge: 100 });
    playUntil(RoundState.BETTING);
    tap(panel().BetButton);
    expect(sent('bet')).toEqual([]);
  });

  it('is not sent without the money or the first deposit', () => {
    playUntil(RoundState.BETTING);
    type(panel().BetInput, '1500');
    tap(panel().BetButton);
    Object.assign(walletData, { totalRecharge: 9.99 });
    type(panel().BetInput, '10');
    tap(panel().BetButton);
    expect(sent('bet')).toEqual([]);
  });

  const type = (field: NumericLabel, digits: string) => {
    field.TEXT_LABEL.text = digits;
    field.hideEditor();
    play(0.05);
  };
  it.each([
    ['2', '+', '2.1'],
    ['2.9', '+', '3'],
    ['3', '-', '2.8'],
    ['5', '-', '4.5'],
    ['950', '+', '999'],
    ['999', '+', '999'],
    ['2', '-', '2'],
  ])('at a multiple of %s, one tap on %s makes it %s', (from, sign, to) => {
    const { RateInput } = panel();
    // only whole numbers can be typed, so tenths are reached by taps
    type(RateInput, String(Math.floor(Number(from))));
    while (RateInput.string !== from) panel().onAddClicked();
    if (sign === '+') panel().onAddClicked();
    else panel().onSubClicked();
    expect([RateInput.string, BlastModel.Instance.autoRate]).toEqual([to, Number(to)]);
  });

  it.each([
    ['RateInput', '1', '2'],
    ['RateInput', '5000', '999'],
    ['RateInput', '', '2'],
    ['BetInput', '3', '5'],
    ['BetInput', '9999', '2000'],
    ['BetInput', '', '200'],
  ] as const)('%s typed as "%s" becomes %s', (name, typed, becomes) => {
    type(panel()[name], typed);
    expect(panel()[name].string).toBe(becomes);
  });

  it('is not placed by the tap that closes the keypad, though such a tap does leave the flight', async () => {
    PopHelper.Instance.Init();
    playUntil(RoundState.BETTING);
    const typeOne = async () => {
      tap(panel().BetInput.node);
      await settled();
      pressKey('1');
    };
    await typeOne();
    tap(panel().BetButton);
    play(0.6);
    expect([panel().BetInput.string, sent('bet')]).toEqual(['5', []]);
    tap(panel().BetButton);
    expect(sent('bet')).toMatchObject([{ fee: 5000 }]);
    order(9);
    playUntil(RoundState.FLYING);
    await typeOne();
    tap(panel().RunButton);
    expect(sent('escape')).toHaveLength(1);
  });

  it('has a countdown to the launch, but none for a player who enters during the flight', () => {
    playUntil(RoundState.BETTING);
    expect(panel().Time.text).toBe('9');
    play(3.05);
    expect(panel().Time.text).toBe('6');
    table.house.clock.advance(8000);
    reconnect();
    const { text: left } = panel().Time;
    play(2);
    expect([panel().Time.text, panel().BetReady.active]).toEqual([left, false]);
  });
});

it('updates the balance before each flight, with what the player has won elsewhere', () => {
  playUntil(RoundState.FLYING);
  credit(table.guest.player, MoneyType.CASH, 70_000);
  playUntil(RoundState.BETTING);
  expect(part(BlastBetPanel).TotalBanlance.text).toBe('1320');
});

describe('the scene', () => {
  it('enters the room again when the app is shown, and cannot be left with a bet in the flight', async () => {
    const before = sent('enter_room').length;
    app.emit('shown', undefined);
    expect(sent('enter_room').length).toBe(before + 1);
    playUntil(RoundState.BETTING);
    tap(part(BlastBetPanel).BetButton);
    part(BlastSpaceUI).onLeaveClicked();
    order(1.2);
    playUntil(RoundState.FLYING);
    part(BlastSpaceUI).onLeaveClicked();
    expect([sent('leave'), table.client.tips]).toEqual([
      [],
      ['The flight begins soon, please wait', 'Run first, then leave'],
    ]);
    playUntil(RoundState.CRASHED);
    part(BlastSpaceUI).onLeaveClicked();
    await settled();
    expect([lobby.roomID, scenes.current.name]).toEqual([0, 'Lobby']);
  });

  it('leaves nothing behind after many flights', () => {
    const count = () => scenes.current.names().size + scenes.current.getAll(BlastSpaceRun).length;
    const nodes = (node: Node): number => 1 + node.children.reduce((sum, child) => sum + nodes(child), 0);
    const round = () => {
      order(1.3);
      playUntil(RoundState.CRASHED);
      playUntil(RoundState.BETTING);
    };
    for (let n = 0; n < 3; n++) round();
    const before = [count(), nodes(scenes.current)];
    for (let n = 0; n < 10; n++) round();
    expect([count(), nodes(scenes.current)]).toEqual(before);
  });

  it('counts the past flights by multiple, with shares that add up to 100%', async () => {
    playUntil(RoundState.BETTING);
    UIHelper.Instance.addMaskLayer(UIPath.BlastRecordAlert);
    await settled();
    const { Times, Chance } = part(BlastRecordAlert);
    expect(Times.reduce((sum, { text: times }) => sum + Number(times), 0)).toBe(60);
    expect(Chance.reduce((sum, label) => sum + Number.parseFloat(label.text), 0)).toBeCloseTo(100, 0);
  });

  it("shows the player's bets page by page", () => {
    for (let n = 0; n < 12; n++) {
      playUntil(RoundState.BETTING);
      table.guest.ask('Room.bet', { fee: 5000 });
      order(1);
      playUntil(RoundState.CRASHED);
    }
    const records = part(BlastRecordPanel);
    for (const tab of ['2', '0', '2']) records.onToggleClicked(records.Toggles[0]!, tab);
    expect(records.MyRecordList.numItems).toBe(10);
    records.MyRecordList.node.emit('scroll-to-bottom');
    records.MyRecordList.node.emit('scroll-to-bottom');
    expect(records.MyRecordList.numItems).toBe(12);
    // a late answer doesn't concern another list
    records.onToggleClicked(records.Toggles[0]!, '0');
    BlastModel.Instance.user_record.length = 0;
    EventHelper.Instance.Global.emit(BlastGameEvent.S2C_USER_RECORD_BLAST);
    expect(records.Empty.active).toBe(false);
  });
});

it.each([
  [RoundState.BETTING, 'cba'],
  [RoundState.FLYING, 'cab'],
  [RoundState.CRASHED, 'bca'],
])('in state %i, lists the players of the round in the order %s', (state, expected) => {
  const players = [
    ['a', 2, 1],
    ['b', 8, 2],
    ['c', 3, 3],
  ].map(([name, multiple, index]) =>
    Object.assign(new UserData({ name, bet_record: { multiple } }), { index, nowRate: 4 }),
  );
  expect(
    sortThisRound(players, state)
      .map(({ name }) => name)
      .join(''),
  ).toBe(expected);
});
