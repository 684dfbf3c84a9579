import { beforeEach, expect, it, test, vi } from 'vitest';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { SocketState } from '#src/Game/fromework/net/NetWebSocket';
import { advance, useHeadless } from '#src/headless/testing';
import { DECLARE, TURNS } from '../global/rounds';
import { GameModel, type RoomModel, RoomModelManager } from './GameModel';
import { lobby, updateLobby } from './lobby';
import { roomMessages } from './roomMessages';
import { updateUser } from './user';
import { updateWallet, walletData } from './wallet';

const ME = 7;
const ROOM = 501;

let game: GameModel;
let sent: unknown[];
/** What the views heard. */
let heard: [event: string, detail: unknown][];
const room = (): RoomModel => RoomModelManager.Instance.getModel();

beforeEach(() => {
  EventHelper.Instance.stop();
  game = GameModel.Instance;
  game.clear();
  RoomModelManager.Instance.clearModel();
  updateUser({ uid: ME, token: 'secret' });
  updateLobby({ roomID: ROOM, roomID_ludo: 0 });
  sent = [];
  vi.spyOn(NetHelper.Instance, 'send').mockImplementation(({ m, f, d }) => void sent.push([`${m}.${f}`, d]));
  vi.spyOn(NetHelper.Instance, 'getConnectState').mockReturnValue(SocketState.OPEN);
  heard = [];
  for (const event of Object.values(GameEvent)) {
    EventHelper.Instance.Global.bind(event, ({ detail }) => heard.push([event, detail]));
  }
  game.Init();
  game.Init();
});

const say = (action: string, data: object) =>
  EventHelper.Instance.Net.emit(`S2C_Room_${action}`, { rid: ROOM, ...data });

test.each<[string, object, () => void]>([
  ['enter_room', { r: 9, is_open: true }, () => game.sendEnterRoom(9)],
  ['switch_room', { rtype: '1_x', lng: 0, lat: 0 }, () => game.sendSwitchRoom('1_x')],
  ['card_confirm', { dc: [[1]] }, () => game.sendCardConfirm([[1]])],
  ['draw', { dt: 1 }, () => game.sendDraw(1)],
  ['discard', { c: 5, dc: [[1]] }, () => game.sendDiscard(5, [[1]])],
  ['finish', { c: 5, dc: [[1]] }, () => game.sendFinish(5, [[1]])],
  ['declear', { dc: [[1]] }, () => game.sendDeclear([[1]])],
  ['sync_card', { sync_card: [[1]] }, () => game.sendSyncCard([[1]])],
  ['autosort', {}, () => game.sendAutoSort()],
  ['autosort_switch', { s: 0 }, () => game.sendAutoSortSwitch(false)],
  ['autoplay', {}, () => game.sendAutoPlay()],
  ['drop', {}, () => game.sendDrop()],
  ['leave', { is_deduct: true }, () => game.sendLeave(true)],
  ['leave', { r: 8, is_deduct: false }, () => game.sendLeave(false, 8)],
  ['leave', { r: 55, index_room_id: ROOM }, () => game.sendLeave777(55)],
  ['ready', {}, () => game.sendReady()],
  ['rejoin', {}, () => game.sendRejoin()],
  ['score_window', {}, () => game.sendScoreBoard()],
  ['initiate_split', {}, () => game.sendInitiateSplit()],
  ['split', { s: 1 }, () => game.sendSplit(true)],
])('asks for %s with %o', (action, data, ask) => {
  ask();
  expect(sent).toEqual([[`Room.${action}`, { u: ME, t: 'secret', r: ROOM, ...data }]]);
});

it('sends emojis without the login, and can leave the slot room from the lobby', () => {
  updateLobby({ roomID_ludo: 77 });
  game.sendEmoji(8, 3);
  game.sendLodoEmoji(8, 3);
  updateLobby({ roomID: 0 });
  game.sendLeave777(55);
  const emoji = { send_uid: ME, receive_uid: 8, expression_index: 3 };
  expect(sent).toEqual([
    ['Room.send_expression', { ...emoji, r: ROOM }],
    ['Room.send_expression', { ...emoji, r: 77 }],
    ['Room.leave', { u: ME, t: 'secret', r: 55 }],
  ]);
});

it('follows a round, and has refreshed the table before the views hear of it', () => {
  const turn = { order: [ME, 8], curr: 0, cstate: 0, state: 5, dl: 120 };
  const seats = { [ME]: { uid: ME, state: 1, res: 0 }, 8: { uid: 8, state: 1, res: 0 } };
  let seen: unknown;
  EventHelper.Instance.Global.bind(GameEvent.S2C_ENTER_ROOM, () => {
    seen = [room().sTime, room().getCountDown(), room().checkDraw()];
  });
  say('enter_room', {
    uid: 8,
    stime: 100,
    user_data: seats,
    room_data: { ...turn, rtype: '1_x', round: 3 },
    record: { 0: { 20: 0 } },
    user_card_data: { hand: [1, 2], declear: [[1, 2]], auto: 1 },
    split_data: { 8: { uid: 8, accepted: 2 } },
    currency_data: { 10: 50, 2: 0 },
  });
  expect(seen).toEqual([100, 20, true]);
  expect(room()).toMatchObject({
    handCards: [1, 2],
    declearCards: [[1, 2]],
    syncCard: [],
    autoSortSwitch: true,
  });
  expect(room().splitDataMap.get(8)?.accepted).toBe(2);
  expect(walletData).toMatchObject({ gold: 50, practice: 0 });

  say('card_show', { room_data: { ...turn, round: 3, last: [9, 33] } });
  say('draw', { uid: ME, dt: 0, card: 40, opt_data: { ...turn, cstate: 1 } });
  say('discard', { uid: ME, card: 41, opt_data: { ...turn, curr: 1 }, user_data: { uid: ME, state: 5 } });
  say('draw', { uid: 8, dt: 1, card: 41, lc_uid: ME, opt_data: { ...turn, curr: 1, cstate: 1 } });
  expect(room().recordData).toMatchObject({ firstCard: 33, firstDraw: false });
  expect(room().recordData.getRecords(ME)).toMatchObject([{ card: 41, isDraw: true }]);
  expect(room().handCards).toEqual([1, 2]);
  expect([...room().allUserData.userMap.values()]).toEqual([
    { uid: ME, state: 5 },
    { uid: 8, state: 1, res: 0 },
  ]);

  say('ready', { uid: 8, confirm_state: 4 });
  say('sync_card', {});
  say('reset_room', {
    opt_data: turn,
    declear_data: {
      user_data: { [ME]: { uid: ME, res: 1, state: 1 } },
      user_card_data: { [ME]: [[1, 2, 3]] },
    },
    kick_data: { 8: 2 },
    split: 1,
    deals_result: 2,
    is_recharge: 1,
  });
  expect(room()).toMatchObject({ dealsResult: 2, is_recharge: true, roomData: { round: 4, split: true } });
  expect(room().allUserData).toMatchObject({
    kickList: { 8: 2 },
    userMap: new Map([[ME, { uid: ME, res: 1, state: 1 }]]),
  });
  expect(room().declearData.getDeclearCards(ME)).toEqual([[1, 2, 3]]);
  expect(heard).toEqual([
    ['S2C_ENTER_ROOM', 8],
    ['S2C_CARD_SHOW', undefined],
    ['S2C_DRAW', undefined],
    ['S2C_DISCARD', undefined],
    ['S2C_DRAW', undefined],
    ['S2C_READY', undefined],
    ['S2C_SYNC_CARD', undefined],
    ['S2C_RESET', undefined],
  ]);
});

it.each<[string, string, object, number]>([
  ['a deal', 'card_show', {}, 0],
  ['a return after the next deal, which was missed', 'enter_room', { room_data: { state: TURNS } }, 0],
  ['a return during the declarations', 'enter_room', { room_data: { state: DECLARE } }, 1],
])('after %s, the room has only hands that were declared in the running round', (_, action, data, known) => {
  say('declear', { declear_data: { user_card_data: { [ME]: [[1, 2, 3]] } } });
  say(action, data);
  expect(room().declearData.getDeclearCards(ME)).toHaveLength(known);
});

it("marks the player's seat after their own draw", () => {
  say('start_room', { user_data: { [ME]: { uid: ME }, 8: { uid: 8 } } });
  say('draw', { dt: 0, opt_data: { order: [ME, 8], curr: 1 } });
  expect(room().allUserData.getUserData(ME)).toEqual({ uid: ME });
  say('draw', { dt: 0, opt_data: { order: [ME, 8], curr: 0 } });
  expect([...room().allUserData.userMap.values()]).toEqual([{ uid: ME, draw: true }, { uid: 8 }]);
});

it('ignores the messages of other rooms, and copes with empty ones', () => {
  const before = JSON.stringify(room());
  for (const name of Object.keys(roomMessages))
    EventHelper.Instance.Net.emit(name, { rid: 9, r: 9, stime: 5 });
  say('order_show', { rid: 9 });
  expect([heard, JSON.stringify(room())]).toEqual([[], before]);

  for (const name of Object.keys(roomMessages))
    EventHelper.Instance.Net.emit(name, { rid: `${ROOM}`, r: ROOM });
  expect(heard).toHaveLength(Object.keys(roomMessages).length);

  heard = [];
  updateLobby({ roomID: 0 });
  say('leave_single', { rid: 9, uid: ME });
  expect([heard, room().leaveData.uid]).toEqual([[['S2C_LEAVE_SINGLE', undefined]], ME]);
});

it('answers the toss after three seconds, unless the table is gone by then', () => {
  say('order_show', { order_card: { [ME]: 5 } });
  expect(room().orderCard).toEqual({ [ME]: 5 });
  advance(2.9);
  expect(sent).toEqual([]);
  advance(0.2);
  expect([sent, heard.map(([event]) => event)]).toEqual([
    [['Room.order_confirm', { u: ME, t: 'secret', r: ROOM }]],
    ['S2C_ORDER_SHOW', 'TABLE_HEAD_SORT'],
  ]);
  say('order_show', {});
  game.clear();
  advance(4);
  expect([sent.length, heard.length]).toEqual([1, 3]);
});

it.each([
  ['the same room', { r: `${ROOM}` }, { roomID: ROOM, roomID_ludo: 0 }],
  ['another table', { r: '502', cls: 1 }, { roomID: 502, roomID_ludo: 0 }],
  ['a ludo table', { r: 77, cls: 52 }, { roomID: ROOM, roomID_ludo: 77 }],
])('switches to %s', (_name, data, expected) => {
  say('switch_room', data);
  expect([lobby, heard]).toMatchObject([expected, [['S2C_SWITCH_ROOM', data.r]]]);
});

it('takes the balances that are pushed for other rooms, cut to the paisa', () => {
  updateWallet({ gold: 1, total: 1, practice: 1 });
  say('send_available_balance', { total_fee: 99_000, currency: 10 });
  expect([walletData.gold, heard]).toEqual([1, []]);
  say('send_available_balance', { rid: 9, total_fee: 12_345, currency: 10 });
  expect(walletData.gold).toBe(12.34);
  say('send_available_balance', { rid: 9, total_fee: 290, currency: 2 });
  expect(walletData.practice).toBe(0.29);
  expect(heard).toEqual(Array(2).fill(['S2C_SEND_AVAILABLE_BALANCE', undefined]));
});

it('reports the first finished round of a device once', () => {
  const calls: string[] = [];
  const call = (_to: string, method: string) => {
    calls.push(method);
    return '';
  };
  useHeadless({ native: { callbacks: new Map(), call } });
  say('reset_room', {});
  say('reset_room', {});
  expect(calls).toEqual(['logUnlockAchievement']);
});

it('enters its room again with each new connection, until another game takes over', () => {
  const open = () => EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);
  open();
  updateLobby({ roomID: 0 });
  open();
  updateLobby({ roomID: ROOM });
  game.destory();
  open();
  say('draw', {});
  say('send_available_balance', { rid: 9, total_fee: 5, currency: 10 });
  expect([sent, heard]).toEqual([[['Room.enter_room', { u: ME, t: 'secret', r: ROOM, is_open: true }]], []]);
});
