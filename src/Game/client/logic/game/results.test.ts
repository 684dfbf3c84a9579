import { describe, expect, it, test, vi } from 'vitest';
import { type Component, Label, loop, type Node, pressKey, scenes, tweens } from '#engine';
import { Alert } from '#src/Game/client/component/pop/Alert';
import { CountDown } from '#src/Game/client/component/pop/CountDown';
import { TableMenu } from '#src/Game/client/component/pop/TableMenu';
import { Tips } from '#src/Game/client/component/pop/Tips';
import { ScoreWindow } from '#src/Game/client/component/ScoreWindow';
import { ScoreMode } from '#src/Game/client/component/scoreRules';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { MoneyType, PlayType, type RoomState } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import {
  DEAL,
  DROPPED,
  FINISH,
  HAS_DROPPED,
  IS_AWAY,
  IS_OUT,
  LOST,
  MATCH,
  OPEN,
  OUT,
  OVER,
  SPLIT,
  TOSS,
  TURNS,
  WON,
} from '#src/Game/client/global/rounds';
import type { Seat } from '#src/Game/client/model/common/seats';
import { ErrorModel } from '#src/Game/client/model/ErrorModel';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { updateLobby } from '#src/Game/client/model/lobby';
import { updateWallet } from '#src/Game/client/model/wallet';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { ME } from '#src/screens/rummyTable';
import { SplitPrize } from '../ui/SplitPrize/SplitPrize';
import { TotalResult } from '../ui/TotalResult/TotalResult';
import { HAND, type SeatedTable, sitDown } from './testing';

// The end of rounds and tables, and the ways out before.

const OTHER = 2;
const { RUMMY_POOL, RUMMY_DEALS } = PlayType;

let table: SeatedTable;
/** Where the player went, and whether to the shop. */
let left: unknown[];
async function sit(options: Parameters<typeof sitDown>[0]): Promise<void> {
  table = await sitDown(options);
  left = [];
  EventHelper.Instance.Global.bind(GameEvent.TABLE_LEAVE_ROOM, ({ detail }) => left.push(detail));
  table.sent.length = 0;
}
const asked = () =>
  table.sent.map(([name, data]) => {
    const { is_deduct } = Object(data);
    return is_deduct === undefined ? name.slice(5) : `${name.slice(5)} ${is_deduct}`;
  });
const labelled = (node: Node, text: string) => node.getAll(Label).find((label) => label.text === text)!.node;
async function answer(button: string): Promise<string> {
  await settled();
  advance(0.2);
  const alert = shown(table, Alert);
  const { text } = alert.Content;
  tap(labelled(alert.node, button));
  advance(0.3);
  return text;
}
const close = (type: number, flags: object = {}) =>
  EventHelper.Instance.Global.emit(GameEvent.SCORE_WINDOW_CLOSE, {
    type,
    isLeave: false,
    isSwitch: false,
    isKick: false,
    ...flags,
  });

test.each<[string, Seat, string[]]>([
  [
    'a player who is there',
    { state: HAS_DROPPED, res: DROPPED, score: 20 },
    ['P2 has dropped with 20 points.'],
  ],
  ['a player for whom the service plays', { state: IS_AWAY, res: DROPPED, score: 20 }, []],
])('reports a drop, but not one that the service makes for an absent player: %s', async (_, seat, tips) => {
  await sit({ hand: HAND });
  table.say('drop', { uid: OTHER, user_data: { uid: OTHER, name: 'P2', ...seat } });
  expect(table.tips).toEqual(tips);
});

it('removes messages that would cover the countdown to the next round', async () => {
  await sit({ hand: HAND });
  vi.mocked(PopHelper.prototype.showTips).mockRestore();
  const seen = () => table.board.PopLayer.getAll(Tips).filter(({ node }) => !node.unseen).length;
  table.say('drop', { uid: OTHER, user_data: { uid: OTHER, name: 'P2', state: HAS_DROPPED } });
  await settled();
  expect(seen()).toBe(1);
  table.say('reset_room', { opt_data: { state: MATCH } });
  expect(seen()).toBe(0);
});

it('lets a player drop, and then switch tables', async () => {
  await sit({ hand: HAND });
  tap(table.board.DropBtn.node);
  expect([await answer('Yes'), asked()]).toEqual([
    'You will lose ₹2000. Are you sure you want to drop?',
    ['drop'],
  ]);
  table.say('drop', { uid: ME, user_data: { uid: ME, state: HAS_DROPPED, res: DROPPED, score: 20 } });
  expect(table.board.DeclareFail.active).toBe(true);
  tap(labelled(table.board.DeclareFail, 'Switch table'));
  expect(asked()).toEqual(['drop', 'switch_room']);
  table.say('switch_room', { r: 78 });
  expect(table.sent.at(-1)).toEqual(['Room.enter_room', expect.objectContaining({ r: 78 })]);
});

it.each([
  ['there is no other table', 107, ['switch_room', 'enter_room']],
  ['the player has to add money first', 13, ['switch_room']],
])('keeps the player at the table after an attempt to switch when %s', async (_, code, requests) => {
  await sit({ hand: HAND });
  ErrorModel.Instance.Init();
  table.board.exits.switchTable();
  EventHelper.Instance.Net.emit(S2C.ERROR.ERROR_CODE, { c: code, r: 77 });
  // the next round begins
  table.say('card_show', { room_data: { rtype: '1_1' }, user_card_data: { hand: HAND.flat() } });
  advance(11);
  expect(asked()).toEqual(requests);
});

it('shows "Lost" after a false declaration, and lets that player switch tables as after a drop', async () => {
  await sit({ hand: HAND, play: { max: 6 } });
  const read = (texts: readonly string[]) => {
    const labels = [table.board.node, table.top].flatMap((node) => node.getAll(Label));
    return labels.flatMap(({ node, text }) => (!node.unseen && texts.includes(text) ? [text] : []));
  };
  const result = ['Lost', 'Dropped', 'Lost\n80', 'Dropped\n80'];
  const fails = (uid: number, news = {}) => {
    const user_data = { uid, name: `P${uid}`, state: HAS_DROPPED, res: DROPPED, score: 80 };
    table.say('finish', { uid, card: 17 });
    table.say('declear_fail', { uid, user_data, ...news });
  };
  fails(OTHER);
  fails(ME, { user_card_data: { hand: HAND.flat() } });
  await settled();
  advance(0.2);
  expect(read(result)).toEqual(['Lost\n80', 'Lost\n80', 'Lost', 'Lost']);
  expect(table.board.DropSwitchButton.node.unseen).toBe(false);

  const user_data = { [ME]: { uid: ME, state: HAS_DROPPED, res: LOST, score: 80 } };
  table.say('reset_room', { opt_data: { state: MATCH }, declear_data: { user_data } });
  expect(read(result)).not.toContain('Dropped\n80');
  table.say('card_show', { room_data: { rid: 77, state: DEAL, order: [ME, OTHER] } });
  table.say('drop', { uid: ME, user_data: { uid: ME, state: HAS_DROPPED, res: DROPPED, score: 80 } });
  expect(read(result)).toContain('Dropped\n80');
});

it('warns a player whose drop would put them out of the pool', async () => {
  await sit({ cls: RUMMY_POOL, play: { pool: 101 }, hand: HAND, seats: { [ME]: { tscore: 85 } } });
  tap(table.board.DropBtn.node);
  await settled();
  advance(0.2);
  const question = 'You will get 20 points and be out of the game. Are you sure you want to drop?';
  expect(shown(table, Alert).Content.text).toBe(question);
  // taps the golden button
  pressKey('Enter');
  advance(0.5);
  expect(asked()).toEqual([]);
});

test.each<[string, number, object, object, string[]]>([
  ['declared, leaving', ScoreMode.DECLARED, {}, { isLeave: true }, ['leave false']],
  ['at the end, staying', ScoreMode.OVER, {}, {}, []],
  ['at the end, leaving', ScoreMode.OVER, {}, { isLeave: true }, ['leave false']],
  ['at the end, changing', ScoreMode.OVER, { state: MATCH }, { isSwitch: true }, ['switch_room']],
  ['at the end, put out', ScoreMode.OVER, {}, { isKick: true }, ['lobby']],
  ['out of the round, closing', ScoreMode.LEFT, {}, {}, ['lobby']],
  ['out of the round, leaving', ScoreMode.DROPPED, {}, { isLeave: true }, ['leave false']],
  ['looking back', ScoreMode.LAST_DEAL, {}, { isLeave: true }, []],
])('goes on after the score window: %s', async (_, type, options, flags, expected) => {
  await sit({ hand: HAND, ...options });
  close(type, flags);
  expect([...asked(), ...left.map(() => 'lobby')]).toEqual(expected);
});

test.each([
  ['closes by itself', {}, '', true],
  ['is closed by the player', { isLeave: true }, '', false],
  ['says why', {}, '1_1_6_500', false],
])(
  'the lobby explains why the player is out only if nothing else did: the score window %s',
  async (_, flags, kicked, told) => {
    await sit({ hand: HAND });
    LobbyModel.Instance.kickRoomType = kicked;
    close(ScoreMode.OVER, { isKick: true, ...flags });
    expect(LobbyModel.Instance.isTableLost).toBe(told);
  },
);

test.each<[string, number, { state: RoomState }, Seat, object, string]>([
  [
    'a pool that the player is out of',
    RUMMY_POOL,
    { state: MATCH },
    { state: IS_OUT, res: OUT },
    {},
    'TotalResult',
  ],
  ['a pool that the player has won', RUMMY_POOL, { state: OVER }, { res: WON }, {}, 'TotalResult'],
  ['a pool that goes on', RUMMY_POOL, { state: MATCH }, { res: WON }, {}, ''],
  ['deals that are over', RUMMY_DEALS, { state: OVER }, { res: WON }, { deals_result: 2 }, 'TotalResult'],
  ['tied deals', RUMMY_DEALS, { state: MATCH }, { res: WON }, { deals_result: 1 }, ''],
])('shows the total result only at the end: %s', async (_, cls, { state }, seat, news, opens) => {
  await sit({ cls, hand: HAND, seats: { [ME]: seat } });
  table.say('reset_room', { opt_data: { state, order: [ME, OTHER], curr: 0 }, ...news });
  await settled();
  expect([table.board.hand._cards, shown(table, ScoreWindow).isValid]).toEqual([[], true]);
  shown(table, ScoreWindow).node.destroy();
  close(ScoreMode.OVER);
  await settled();
  expect(table.top.children.map(({ name }) => name)).toEqual(opens ? [opens] : []);
  table.top.getBelow(TotalResult)?.close();
  // the others may play on
  expect(asked()).toEqual(opens ? ['leave false'] : []);
});

describe('a vote on splitting the prize', () => {
  const vote = (...votes: readonly (readonly [uid: number, accepted: number])[]) => ({
    split_data: Object.fromEntries(votes.map(([uid, accepted]) => [uid, { uid, accepted }])),
  });
  const turn = (state: RoomState) => ({ opt_data: { state, order: [ME, OTHER], curr: 0, dl: 1006 } });
  const isOpen = (type: abstract new () => Component) => table.top.getBelow(type) !== null;

  it.each([
    ['initiate_split', 3, MATCH],
    ['initiate_split', 1, OVER],
    // the line was cut when the vote began
    ['enter_room', 1, OVER],
  ])('that begins with %s and ends with %i leads to the right window', async (begins, accepted, state) => {
    await sit({ cls: RUMMY_POOL, state: MATCH, left: 15 });
    PopHelper.Instance.showScoreWindow(ScoreMode.OVER);
    // an earlier vote was refused by a player who has left since
    table.say('split_result', { ...vote([9, 3]), ...turn(MATCH) });
    const room = { rid: 77, rtype: `${RUMMY_POOL}_1` };
    const news = {
      ...vote([ME, 1], [OTHER, 2]),
      ...turn(SPLIT),
      room_data: { ...room, ...turn(SPLIT).opt_data },
    };
    table.say(begins, { uid: ME, ...news });
    await settled();
    expect([isOpen(SplitPrize), isOpen(ScoreWindow)]).toEqual([true, true]);
    table.say('split_result', { ...vote([ME, 1], [OTHER, accepted]), ...turn(state) });
    await settled();
    advance(0.2);
    const isAgreed = state === OVER;
    expect([SplitPrize, ScoreWindow, TotalResult].map(isOpen)).toEqual([false, !isAgreed, isAgreed]);
    expect(table.board.node.getBelow(CountDown)?.Text.text).toBe(
      isAgreed ? undefined : 'The game will start in 6 second(s)',
    );
    table.top.getBelow(TotalResult)?.onContinueBtnClicked();
    expect([asked(), left]).toEqual([isAgreed ? ['switch_room'] : [], []]);
  });

  it('closes when the next round begins, even if its result was lost', async () => {
    await sit({ cls: RUMMY_POOL, state: SPLIT, left: 15 });
    await settled();
    expect(isOpen(SplitPrize)).toBe(true);
    table.say('order_show', turn(TOSS));
    expect(isOpen(SplitPrize)).toBe(false);
  });
});

it('closes the result of one table when the player enters another one', async () => {
  await sit({ hand: HAND });
  const isOpen = () => table.top.getBelow(ScoreWindow) !== null;
  table.say('reset_room', { opt_data: { state: MATCH, order: [ME, OTHER], curr: 0, dl: 1020 } });
  await settled();
  table.say('enter_room', { uid: ME });
  expect(isOpen()).toBe(true);
  updateLobby({ roomID: 78 });
  table.say('enter_room', { uid: ME, rid: 78, room_data: { rid: 78, rtype: '1_1', state: MATCH } });
  expect(isOpen()).toBe(false);
});

it('knows who has dropped and who is away when a round has begun behind the last scores', async () => {
  await sit({ hand: HAND });
  const turn = (state: RoomState) => ({ state, order: [ME, OTHER], curr: 0, dl: 1020 });
  table.say('reset_room', { opt_data: turn(MATCH) });
  await settled();
  advance(0.3);
  table.say('order_show', { opt_data: turn(TOSS) });
  const seats = {
    [ME]: { uid: ME, state: IS_AWAY },
    [OTHER]: { uid: OTHER, state: HAS_DROPPED, res: DROPPED },
  };
  table.say('enter_room', {
    uid: ME,
    room_data: { rid: 77, rtype: '1_1', ...turn(TURNS) },
    user_data: seats,
  });
  advance(0.3);
  const { userMap } = table.board.room.allUserData;
  expect([ME, OTHER].map((uid) => userMap.get(uid)?.state)).toEqual([IS_AWAY, HAS_DROPPED]);
});

test.each<[string, Seat, string[]]>([
  ['the round that was dropped', { state: HAS_DROPPED, res: DROPPED }, ['switch_room']],
  ['the next round', { state: IS_AWAY, res: OPEN }, []],
])('after a drop, switches tables only in that round: the player is in %s', async (_, seat, expected) => {
  await sit({ hand: HAND, play: { max: 6 } });
  updateWallet({ total: 10_000 });
  table.say('drop', { uid: ME, user_data: { uid: ME, state: HAS_DROPPED, res: DROPPED, score: 20 } });
  await settled();
  advance(0.3);
  shown(table, ScoreWindow).close(false, true);
  const room_data = { rid: 77, rtype: '1_1', state: TURNS, order: [ME, OTHER], curr: 1 };
  table.say('enter_room', { uid: ME, room_data, user_data: { [ME]: { uid: ME, ...seat } } });
  expect(asked()).toEqual(expected);
});

it('counts on to the next round while another player comes back into the pool', async () => {
  await sit({ cls: RUMMY_POOL, state: MATCH, left: 12 });
  table.say('rejoin', { uid: OTHER, rejoin: 1, stime: 1005 });
  expect(table.board.node.getBelow(CountDown)?.Text.text).toContain('7 second');
});

test.each<[string, object, string[], string[]]>([
  [
    'with a warning',
    { hand: HAND, play: { base: 0.5 } },
    ['You will lose ₹10. Are you sure you want to leave the table?'],
    ['leave true'],
  ],
  ['freely before a round', { state: MATCH }, [], ['leave false']],
])('leaves through the menu %s', async (_, options, texts, expected) => {
  await sit(options);
  tap(table.board.BackButton.node);
  await settled();
  advance(0.3);
  tap(labelled(table.board.node.getBelow(TableMenu)!.node, 'Leave Table'));
  advance(0.3);
  for (const text of texts) expect(await answer('Yes')).toBe(text);
  expect([asked(), left]).toEqual([expected, []]);
  table.say('leave_single', { uid: ME });
  expect(left).toEqual([{ isRecharge: false }]);
});

it('offers a deposit to a player who lacks money for the next table, here or in the lobby', async () => {
  await sit({ hand: HAND, play: { base: 1 } });
  updateWallet({ total: 79 });
  table.board.exits.switchTableConfirm(() => {});
  await answer('Add Funds');
  updateWallet({ total: 80 });
  table.board.exits.switchTableConfirm(() => {});
  expect(await answer('No')).toContain('You will lose ₹20');
  expect([asked(), left]).toEqual([[], []]);
  updateWallet({ total: 0 });
  table.board.onSwitchClicked();
  await answer('Add Funds');
  expect([asked(), left]).toEqual([['leave false'], [{ isRecharge: true }]]);
});

it('does not ask for money when a player switches practice tables', async () => {
  await sit({ hand: HAND, play: { base: 1, currency: MoneyType.PRACTICE } });
  table.board.exits.switchTableConfirm(() => {});
  expect([await answer('Yes'), asked()]).toEqual(['Are you sure you want to switch table?', ['switch_room']]);
  // the old table is over for the player
  tap(table.board.DropBtn.node);
  await settled();
  expect(table.top.getBelow(Alert)).toBeNull();
});

test.each([
  [2, 'No', 'leave', false],
  [2, 'Yes', 'switch', false],
  [4, 'Back', 'leave', false],
  // only the lobby tells the player
  [1, '', 'leave', true],
])('reacts to a table that is closed for reason %i: %s', async (state, button, way, isTold) => {
  await sit({ state: MATCH });
  table.say('dismiss_room', { state });
  if (button) await answer(button);
  expect([asked(), left.length]).toEqual(way === 'leave' ? [[], 1] : [['switch_room'], 0]);
  expect(LobbyModel.Instance.isTableLost).toBe(isTold);
});

it('keeps the button of an offer when the next deal closes its pop-up', async () => {
  await sit({ state: TOSS });
  const expire_time = ConfigHelper.Instance.serviceTime / 1000 + 60;
  table.device.http.answer = () => ({ code: 200, data: { win_amount: 90, expire_time } });
  table.say('create_double_gift', { type: 1 });
  advance(0.1);
  expect(table.board.DoubleCharge.active).toBe(true);
});

it('leaves nothing behind, however many rounds are played', async () => {
  await sit({ state: MATCH, hand: [] });
  const order = [ME, OTHER];
  const turn = (state: number, curr: number, cstate: number, last: number[]) => ({
    opt_data: { state, curr, cstate, last, order, circle: 1, dl: 2000 },
  });
  const round = async () => {
    const { say } = table;
    say('order_show', { ...turn(TOSS, 0, 0, []), order_card: { [ME]: 13, [OTHER]: 20 } });
    advance(1);
    const room = { state: DEAL, last: [20], xcard: 7, order, mcard: 13, rtype: '1_1', rid: 77 };
    say('card_show', { room_data: room, user_card_data: { hand: HAND.flat() } });
    advance(4);
    say('start_room', {
      ...turn(TURNS, 0, 0, [20]),
      room_data: { ...room, state: TURNS, curr: 0, cstate: 0 },
    });
    say('draw', { uid: ME, dt: 0, card: 17, ...turn(TURNS, 0, 1, [20]) });
    advance(0.7);
    expect(table.board.hand._cards.flat()).toHaveLength(14);
    tap(table.board.DiscardBtn.node);
    say('discard', { uid: ME, card: 17, ...turn(TURNS, 1, 0, [20, 17]) });
    advance(0.4);
    say('draw', { uid: OTHER, dt: 1, card: 17, ...turn(TURNS, 1, 1, [20]) });
    say('finish', { uid: OTHER, card: 18, ...turn(FINISH, 1, 1, [20]) });
    advance(0.6);
    say('reset_room', turn(MATCH, 0, 0, []));
    await settled();
    advance(4);
    PopHelper.Instance.hideScoreWindow();
    advance(1);
  };
  const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);
  const left = () => [count(scenes.stage), loop.timerCount, tweens.count];
  await round();
  await round();
  const before = left();
  for (let n = 0; n < 6; n++) await round();
  expect(left()).toEqual(before);
});
