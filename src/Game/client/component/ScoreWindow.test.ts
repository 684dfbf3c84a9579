import { beforeEach, describe, expect, it } from 'vitest';
import { Label, type Node, pressKey } from '#engine';
import { toThousandths } from '#src/Game/client/model/common/record';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { ME, rummyTable, type TableOptions } from '#src/screens/rummyTable';
import { UIPath } from '../global/enum/game/Const';
import { GameEvent } from '../global/enum/game/Event';
import { MoneyType, PlayType, RoomState, UserResult, UserState } from '../global/enum/game/Game';
import { setIsShowWildCard } from '../global/GroupHelper';
import { openInTurn } from '../global/openInTurn';
import { PopHelper } from '../global/PopHelper';
import { LobbyModel } from '../model/LobbyModel';
import { RoomModelManager } from '../model/RoomModelManager';
import { ScoreRecord } from '../model/ScoreRecord';
import { updateWallet } from '../model/wallet';
import { Card } from './Card';
import { Group } from './Group';
import { Alert } from './pop/Alert';
import { ScoreItem } from './ScoreItem';
import { ScoreWindow, type ScoreWindowClosed } from './ScoreWindow';
import { DealsResult, ScoreMode, scoreButtons } from './scoreRules';

const { DECLARED, OVER, LEFT, LAST_DEAL, DROPPED } = ScoreMode;
const { RUMMY_POINTS, RUMMY_POOL, RUMMY_TENCARD, RUMMY_DEALS } = PlayType;
const { ROOM_USER_RESULT_PLAY: PLAY, ROOM_USER_RESULT_WIN: WIN } = UserResult;
const { ROOM_USER_RESULT_DROP: DROP, ROOM_USER_RESULT_OUT: OUT } = UserResult;

let lobby: EmptyLobby;
let closed: ScoreWindowClosed[];
beforeEach(async () => {
  lobby = await emptyLobby();
  closed = [];
  const { Global } = EventHelper.Instance;
  Global.bind<ScoreWindowClosed>(GameEvent.SCORE_WINDOW_CLOSE, ({ detail }) => void closed.push(detail!));
});

async function open(type: number, options: TableOptions = {}): Promise<ScoreWindow> {
  const model = rummyTable(options);
  PopHelper.Instance.showScoreWindow(type, model);
  await settled();
  advance(0.2);
  return shown(lobby, ScoreWindow);
}
const rows = () => shown(lobby, ScoreWindow).node.getAll(ScoreItem);
const read = (part: Node) =>
  part
    .getAll(Label)
    .filter((label) => label.node.running)
    .map((label) => label.text)
    .filter(Boolean)
    .join(' ');

describe('the rows', () => {
  it('tell at a points table what everyone who played has won or lost', async () => {
    await open(OVER, {
      seats: {
        [ME]: { res: WIN, tscore: 40, vip_discount_amount: toThousandths(2500), draw: true },
        2: { tscore: 20, bonus: 0.57, score: 40, draw: true, vip_discount_amount: toThousandths(900) },
        3: { state: UserState.ROOM_USER_STATE_WATCH },
        4: { res: DROP, tscore: 4.6, score: 20 },
        5: { res: PLAY, score: 0 },
      },
    });
    expect(rows().map(({ node }) => read(node))).toEqual([
      'P1 Winner 0 +40 VIP +2.5',
      'P2 Lost 40 -19.43 -0.57',
      'P4 Dropped 20 -4.6',
      'P5 Waiting...20 0 0',
    ]);
    advance(2);
    expect(read(rows()[3]!.node)).toContain('Waiting...18');
  });

  it('leave out players who were out of the pool before this deal', async () => {
    await open(OVER, {
      cls: RUMMY_POOL,
      room: { round: 4 },
      seats: {
        [ME]: { res: WIN, tscore: 12 },
        2: { res: OUT, out_round: 2 },
        3: { res: OUT, out_round: 3, tscore: 101 },
      },
    });
    expect(rows().map(({ node }) => read(node))).toEqual(['P1 Winner 0 12', 'P3 Out 0 101']);
  });

  it('say who won the deal at a deals table, even when the whole game is over', async () => {
    await open(OVER, {
      cls: RUMMY_DEALS,
      state: RoomState.ROOM_BASE_STATE_END,
      seats: {
        [ME]: { tscore: 180, score: 0 },
        2: { res: WIN, state: UserState.ROOM_USER_STATE_DROP, tscore: 200, score: 40 },
        3: { res: WIN, tscore: 200, score: 12, draw: true },
      },
    });
    expect(shown(lobby, ScoreWindow).Facts.text).toBe('Game 77 · Deal 2');
    expect(rows().map(({ node }) => read(node))).toEqual([
      'P1 Winner 0 180',
      'P2 Lost 40 200',
      'P3 Lost 12 200',
    ]);
  });

  it('show the declared groups with their marks, and the backs of hands that were dropped', async () => {
    setIsShowWildCard(false);
    const hand = [
      [52, 53, 54],
      [7, 23, 65, 9],
    ];
    await open(OVER, {
      declared: { [ME]: hand, 2: hand, 3: hand },
      seats: { 2: { res: DROP }, 3: { res: OUT } },
    });
    const [own, dropped, out] = rows().map(({ CardParent }) => CardParent.getAll(Card));
    expect(own?.map(({ idx16, open, WildCard }) => [idx16, open, WildCard.node.active])).toEqual([
      [52, true, false],
      [53, true, false],
      [54, true, false],
      [7, true, true],
      [23, true, true],
      [65, true, false],
      [9, true, false],
    ]);
    expect(own?.[3]?.node.x).toBeCloseTo(126.45 + 40.275);
    const [, bar] = rows()[0]!.CardParent.getAll(Group);
    expect(bar!.node.width * bar!.node.scale).toBeCloseTo(149.4);
    expect([dropped?.length, dropped?.some((card) => card.open)]).toEqual([13, false]);
    expect(dropped?.[1]?.node.x).toBeCloseTo(34.425 + 22.95);
    expect(out?.map(({ idx16 }) => idx16)).toEqual(hand.flat());
  });

  it('show no more cards than a hand has, whatever the room says', async () => {
    await open(OVER, { room: { mcard: 100000 }, seats: { 2: { res: DROP } } });
    expect(rows()[1]!.CardParent.getAll(Card)).toHaveLength(13);
  });

  it('mark the players who are ready', async () => {
    await open(OVER, { room: { ready_switch: 1 }, seats: { 2: {} } });
    const model = RoomModelManager.Instance.getModel();
    const ready = () =>
      [shown(lobby, ScoreWindow).ReadyButton, ...rows().map((row) => row.ReadyIcon)].map((n) => n.active);
    expect(ready()).toEqual([true, false, false]);
    for (const uid of [2, ME]) {
      model.allUserData.getUserData(uid)!.confirm_state = 4;
      EventHelper.Instance.Global.emit(GameEvent.S2C_READY);
    }
    expect(ready()).toEqual([false, true, true]);
  });
});

it.each<[string, TableOptions, number, string]>([
  ['points', {}, OVER, 'leave change ready'],
  ['ten cards', { cls: RUMMY_TENCARD }, DECLARED, 'leave change'],
  ['points, kicked', { kicked: { [ME]: 1 } }, OVER, 'leave ready'],
  ['points, last deal', {}, LAST_DEAL, ''],
  ['points, on auto play', { seats: { [ME]: { state: 5 } } }, OVER, 'leave change'],
  ['points, ready', { seats: { [ME]: { confirm_state: 4 } } }, OVER, 'leave change'],
  ['pool', { cls: RUMMY_POOL }, OVER, 'split ready'],
  ['pool, asked before', { cls: RUMMY_POOL, seats: { [ME]: { split: 1 } } }, OVER, 'ready'],
  ['pool, out', { cls: RUMMY_POOL, seats: { [ME]: { res: OUT, state: 4 } } }, OVER, ''],
  ['deals', { cls: RUMMY_DEALS }, OVER, 'ready'],
])('offers the right buttons: %s', (_, options, type, offered) => {
  const model = rummyTable({ ...options, room: { ready_switch: 1, split: 1 } });
  const buttons = Object.entries(scoreButtons(type, model, Boolean(options.kicked)));
  expect(buttons.flatMap(([name, isOffered]) => (isOffered ? [name] : [])).join(' ')).toBe(offered);
});

describe('the countdown', () => {
  const refresh = (time: number) =>
    EventHelper.Instance.Global.emit(GameEvent.SCORE_WINDOW_REFRESH_TIME, { time });

  it('runs to the next deal, and starts anew when the service says so', async () => {
    const { CountDown } = await open(OVER, { left: 5 });
    advance(3);
    expect(CountDown.text).toBe('The game will start in 2 second(s)');
    refresh(0);
    advance(5);
    expect([CountDown.text, closed]).toEqual(['', []]);
    refresh(8);
    advance(7.5);
    expect([CountDown.text, closed]).toEqual(['The game will start in 1 second(s)', []]);
    advance(1);
    expect(closed).toEqual([{ type: OVER, isLeave: false, isSwitch: false, isKick: false }]);
  });

  it('brings the offer to split the prize, once nobody may come back any more', async () => {
    const { SplitButton } = await open(OVER, { cls: RUMMY_POOL });
    expect(SplitButton.active).toBe(false);
    RoomModelManager.Instance.getModel().roomData.split = true;
    refresh(8);
    expect(SplitButton.active).toBe(true);
  });

  it('runs to the total result once the tournament is over', async () => {
    const { CountDown } = await open(OVER, {
      cls: RUMMY_POOL,
      state: RoomState.ROOM_BASE_STATE_END,
      left: 5,
    });
    expect(CountDown.text).toBe('The total result follows in 5 second(s)');
  });

  it('runs to the tie-break of a deals table whose best players are level', async () => {
    const model = rummyTable({ cls: RUMMY_DEALS, left: 5 });
    model.dealsResult = DealsResult.TIED;
    PopHelper.Instance.showScoreWindow(OVER, model);
    await settled();
    expect(shown(lobby, ScoreWindow).CountDown.text).toContain('tie-break starts in 5 second');
  });

  it.each([0, -3, -99])('leaves the window open when it starts at %d seconds', async (left) => {
    const { CountDown, node } = await open(OVER, { left });
    advance(60);
    expect([CountDown.text, node.isValid, closed]).toEqual(['', true, []]);
  });

  it('is short for a player who has to leave, even if the service sends more time', async () => {
    const money = 2;
    const { CountDown } = await open(OVER, { left: 30, kicked: { [ME]: money, 2: 1 }, seats: { 2: {} } });
    const { allUserData } = RoomModelManager.Instance.getModel();
    expect([...allUserData.userMap.keys()]).toEqual([ME]);
    expect(LobbyModel.Instance.kickRoomType).toBe('1_1');
    refresh(40);
    advance(4);
    expect(CountDown.text).toBe('You will leave the table in 6 second(s)');
    advance(7);
    expect(closed).toEqual([{ type: OVER, isLeave: false, isSwitch: false, isKick: true }]);
  });

  it('switches tables for a player who has dropped, unless the deal ends first', async () => {
    const first = await open(DROPPED, {
      state: RoomState.ROOM_BASE_STATE_START,
      seats: { [ME]: { res: DROP }, 2: {} },
    });
    expect([rows().length, first.SwitchLabel.text]).toEqual([1, 'Switch table(5)']);
    advance(2);
    expect(first.SwitchLabel.text).toBe('Switch table(3)');
    PopHelper.Instance.showScoreWindow(OVER);
    advance(6);
    expect([first.SwitchNode.active, closed, rows().length]).toEqual([true, [], 2]);
    first.close();
    closed = [];

    await open(DROPPED);
    advance(6);
    expect(closed).toEqual([{ type: DROPPED, isLeave: false, isSwitch: true, isKick: false }]);
  });

  it('closes an open question four seconds before a deal that waited for a deposit', async () => {
    await open(OVER, { left: 6 });
    RoomModelManager.Instance.getModel().is_recharge = true;
    PopHelper.Instance.showAlert({ content: 'Add cash?' });
    await settled();
    advance(1);
    expect(lobby.top.getBelow(Alert)).not.toBeNull();
    advance(1.5);
    expect(lobby.top.getBelow(Alert)).toBeNull();
  });
});

describe('the celebration of a win', () => {
  const won = { [ME]: { res: WIN, tscore: 158 }, 2: {} };
  const seen = ({ Win, Panel }: ScoreWindow) => [Win.isRunning, Panel.y === 60];
  const refresh = (time: number) =>
    EventHelper.Instance.Global.emit(GameEvent.SCORE_WINDOW_REFRESH_TIME, { time });

  it.each([
    ['balance', MoneyType.CASH, 'Money', '₹'],
    ['practice chips', MoneyType.PRACTICE, 'Practice', ''],
  ] as const)(
    'shows the amount and adds it to the %s before the scores appear',
    async (_, currency, purse, symbol) => {
      updateWallet({ total: currency === MoneyType.CASH ? 10_158 : 5 });
      const own = { res: WIN, tscore: 158, practice: 10_158 };
      const window = await open(OVER, { left: 12, play: { currency }, seats: { [ME]: own, 2: {} } });
      expect(seen(window)).toEqual([true, false]);
      const { Win } = window;
      const read = () => [Win.Amount.text, Win[purse].text, Win[purse].node.running];
      expect(read()).toEqual(['+0', `${symbol}10000`, true]);
      advance(1.2);
      expect(read()).toEqual(['+158', `${symbol}10000`, true]);
      advance(1.5);
      expect(read()).toEqual(['+158', `${symbol}10158`, true]);
      advance(0.5);
      expect(seen(window)).toEqual([false, true]);
    },
  );

  it.each<[string, (window: ScoreWindow) => void]>([
    ['a tap', ({ Win }) => tap(Win.node)],
    ['the back button', () => void pressKey('Escape')],
    ['the approach of the next deal', () => refresh(6)],
    ['a look at the last deal', () => PopHelper.Instance.showScoreWindow(LAST_DEAL)],
  ])('gives way to the scores at %s', async (_, comes) => {
    const window = await open(OVER, { left: 12, seats: won });
    comes(window);
    advance(0.2);
    expect(seen(window)).toEqual([false, true]);
  });

  it('is not covered by what opens by itself', async () => {
    const window = await open(OVER, { left: 12, seats: won });
    const shown: string[] = [];
    openInTurn({ path: UIPath.VipUpgrade, onLoaded: ({ name }) => void shown.push(name) });
    await settled();
    expect(shown).toEqual([]);
    tap(window.Win.node);
    advance(0.1);
    await settled();
    expect(shown).toEqual(['VipUpgrade']);
  });

  it('ends with the window', async () => {
    const window = await open(OVER, { left: 12, seats: won });
    advance(1.5);
    PopHelper.Instance.hideScoreWindow();
    advance(3);
    expect([window.node.isValid, closed.length]).toEqual([false, 1]);
  });

  it('also starts when the player has been watching the others declare', async () => {
    const window = await open(DECLARED, { seats: won });
    PopHelper.Instance.showScoreWindow(OVER);
    advance(0.2);
    expect(seen(window)).toEqual([true, false]);
    advance(3.2);
    expect(seen(window)).toEqual([false, true]);
  });

  it.each<[string, number, TableOptions]>([
    ['a deal that is lost', OVER, { seats: { [ME]: { tscore: 40 }, 2: { res: WIN, tscore: 40 } } }],
    ['a deal of a pool', OVER, { cls: RUMMY_POOL, seats: won }],
    ['a deal that still runs', DECLARED, { seats: won }],
    ['a look back at the last deal', LAST_DEAL, { seats: won }],
    ['a win with the next deal near', OVER, { left: 7, seats: won }],
  ])('does not appear for %s', async (_, type, options) => {
    expect(seen(await open(type, options))).toEqual([false, true]);
  });
});

describe('closing', () => {
  it('is reported once, with what the player chose', async () => {
    const window = await open(DECLARED, { state: RoomState.ROOM_BASE_STATE_DECLEAR });
    expect(window.CountDown.text).toBe('Please wait for all the players to declare.');
    tap(window.LevelButton);
    window.close();
    advance(0.3);
    expect([closed, window.node.isValid]).toEqual([
      [{ type: DECLARED, isLeave: true, isSwitch: false, isKick: false }],
      false,
    ]);
  });

  it('gives way to a result that arrives meanwhile', async () => {
    const window = await open(DECLARED);
    window.close(true);
    advance(0.05);
    PopHelper.Instance.showScoreWindow(OVER);
    advance(1);
    expect([closed.map(({ type }) => type), window.node.isValid, window.Panel.y]).toEqual([
      [DECLARED],
      true,
      60,
    ]);
  });
});

it.each<[string, number, RoomState, number, boolean]>([
  ['a result before the next deal', OVER, RoomState.ROOM_BASE_STATE_MATCH, 77, true],
  ['a result once the next deal has begun', OVER, RoomState.ROOM_BASE_STATE_START, 77, false],
  ['the result of another table', OVER, RoomState.ROOM_BASE_STATE_MATCH, 78, false],
  ['the hands while the others declare', DECLARED, RoomState.ROOM_BASE_STATE_DECLEAR, 77, true],
  ['the last deal that the player looks at', LAST_DEAL, RoomState.ROOM_BASE_STATE_START, 77, true],
])('when the player comes back, keeps %s only if it still applies', async (_, type, state, rid, stays) => {
  const { node } = await open(type);
  const { roomData, optData } = RoomModelManager.Instance.getModel();
  roomData.refresh({ rid });
  optData.refresh({ state });
  const enter = (uid: number) => EventHelper.Instance.Global.emit(GameEvent.S2C_ENTER_ROOM, uid);
  enter(2);
  expect(node.isValid).toBe(true);
  enter(ME);
  expect(node.isValid).toBe(stays);
});

it('keeps the deal for a look back, while the table goes on', async () => {
  await open(OVER, { seats: { 2: { name: 'Asha' } }, declared: { 2: [[52, 53, 54]] } });
  const model = RoomModelManager.Instance.getModel();
  const record = () => ScoreRecord.Instance.getRecord(RUMMY_POINTS);
  model.allUserData.refresh({});
  model.declearData.cardDataMap.clear();
  expect(record()?.allUserData.getUserData(2)?.name).toBe('Asha');
  expect(record()?.declearData.getDeclearCards(2)).toEqual([[52, 53, 54]]);
  const kept = record();
  PopHelper.Instance.showScoreWindow(LAST_DEAL, kept);
  expect([rows().length, record() === kept]).toEqual([2, true]);
});

it('offers the way back into a pool to a player who has just gone out', async () => {
  const seat = { res: OUT, state: 4, rejoin: true, out_round: 2 };
  await open(OVER, { cls: RUMMY_POOL, play: { base: 250 }, seats: { [ME]: seat } });
  await settled();
  advance(0.2);
  const alert = shown(lobby, Alert);
  expect(alert.Content.text).toBe('You are out of the game. Do you want to spend ₹250 to rejoin it?');
  tap(alert.RightButton);
  advance(0.2);
  expect(lobby.sent.map(([name]) => name)).toEqual(['Room.rejoin']);
});

it("shows only the player's own row of a deal that they have left", async () => {
  await open(LEFT, { seats: { 2: {} } });
  expect(rows().length).toBe(1);
});
