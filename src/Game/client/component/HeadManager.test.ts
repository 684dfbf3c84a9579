import { beforeEach, expect, it, test, vi } from 'vitest';
import { seats } from '#assets/resources/prefab/game/table/seats';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance, tap } from '#src/headless/testing';
import { ME, rummyTable } from '#src/screens/rummyTable';
import { SoundPath } from '../global/enum/game/Const';
import { GameEvent } from '../global/enum/game/Event';
import { PlayType, RoomState, UserResult, UserState } from '../global/enum/game/Game';
import type { Seat } from '../model/common/seats';
import type { RoomModel } from '../model/RoomModel';
import type { HeadManager } from './HeadManager';

const {
  ROOM_BASE_STATE_MATCH: MATCH,
  ROOM_BASE_STATE_START: TURNS,
  ROOM_BASE_STATE_DECLEAR: DECLARE,
} = RoomState;
const PLAYS: Seat = { res: UserResult.ROOM_USER_RESULT_PLAY, protect: 15 };
const host = { showEmojiLayer: vi.fn(), hideEmojiUIWithIndex: vi.fn() };

let heads: HeadManager;
beforeEach(async () => {
  const { ui } = await emptyLobby();
  heads = seats().heads;
  ui.add(heads.node);
});

/** Who sits where, and the player of this device at the end. */
function sit(room: RoomModel, max = 6): (string | number)[] {
  heads.refreshUserCount(max, host);
  heads.refresh(room);
  return seated();
}
const seated = () => [0, 1, 2, 3, 4].map((seat) => heads.getSeatUidByIndex(seat));
const others = (...uids: number[]) => Object.fromEntries(uids.map((uid) => [uid, PLAYS]));

it('gives new players a free seat, and seats everybody in the order of play after the toss', () => {
  const room = rummyTable({ seats: { [ME]: PLAYS, ...others(2, 3, 4, 5) } });
  expect(sit(room)).toEqual([2, 3, 4, 5, 0]);
  room.allUserData.userMap.delete(3);
  room.allUserData.userMap.set(6, {
    uid: 6,
    name: 'A name of sixteen',
    state: UserState.ROOM_USER_STATE_PLAY,
  });
  expect(sit(room)).toEqual([2, 6, 4, 5, 0]);
  expect(heads.getSeatByUid(6)?.head.userName.text).toBe('A name of si...');

  heads.userSort({ order: [4, 2, ME, 5, 6] }, room.allUserData);
  expect(seated()).toEqual([5, 6, 4, 2, 0]);
  heads.userSort({ order: [4, 2, 5] }, room.allUserData);
  expect(seated()).toEqual([4, 2, 5, 0, 0]);
  heads.refresh(room);
  expect(heads.getSeatByUid(6)?.index).toBe(3);
  heads.userSort({ order: [5, ME] }, room.allUserData);
  expect(seated()).toEqual([4, 2, 5, 6, 0]);
});

it('seats the two players of a small table opposite each other', () => {
  const room = rummyTable({ seats: { [ME]: PLAYS, ...others(2, 3) } });
  sit(room, 2);
  heads.userSort({ order: [2, ME] }, room.allUserData);
  const { head, uid } = heads.getSeatByUid(2)!;
  expect([uid, head.node.x, head.node.y, heads.getSeatByUid(3)]).toEqual([2, 0, 280, undefined]);
});

/** The seconds of the turn and of the extra time that are seen, '' where there is no timer. */
const timerOf = ({ lCountDown, gCountDown, timeProgress }: HeadManager['selfHead']) =>
  timeProgress.node.active ? `${lCountDown.text} ${gCountDown.text}` : '';

it('counts down the turn, then the extra time, with a warning sound for its last five seconds', () => {
  const sounds = vi.spyOn(AudioHelper.Instance, 'playEffect').mockReturnValue(undefined);
  const told: unknown[] = [];
  EventHelper.Instance.Global.bind(GameEvent.SELF_HEAD_COUNTDOWN, ({ detail }) => told.push(detail));
  const room = rummyTable({ state: TURNS, left: 30, seats: { [ME]: PLAYS, ...others(2) } });
  Object.assign(room.optData, { order: [2, ME], curr: 1 });
  sit(room);
  const { selfHead } = heads;
  advance(0.1);
  expect([timerOf(selfHead), timerOf(heads.getSeatByUid(2)!.head)]).toEqual(['15 15', '']);
  expect(selfHead.timeProgress.fillRange).toBeCloseTo(-1, 1);
  advance(7);
  heads.refresh(room);
  expect(timerOf(selfHead)).toBe('8 15');
  advance(8);
  expect(timerOf(selfHead)).toBe('15 15');
  expect(sounds).not.toHaveBeenCalled();
  advance(10);
  expect(timerOf(selfHead)).toBe('5 5');
  expect(sounds).toHaveBeenCalledExactlyOnceWith(SoundPath.rummy_five_seconds);
  advance(6);
  expect(timerOf(selfHead)).toBe('0 0');
  expect(told).toHaveLength(30);
  expect([told[0], told.at(-1)]).toEqual([
    { isFaultTime: false, countDown: 15 },
    { isFaultTime: true, countDown: 1 },
  ]);
  Object.assign(room.optData, { curr: 0 });
  heads.refresh(room);
  expect(timerOf(selfHead)).toBe('');
});

test.each([
  ['less than the extra time is left', 10, '10 10'],
  ['nothing is left', -3, '0 0'],
  ['the service has lost its clock', 1e9, '999999985 15'],
])('shows the time left to declare, even when %s', (_, left, seen) => {
  const room = rummyTable({
    state: DECLARE,
    left,
    seats: { [ME]: PLAYS, 2: { res: UserResult.ROOM_USER_RESULT_LOSE } },
  });
  sit(room);
  advance(0.1);
  expect(timerOf(heads.selfHead)).toBe(seen);
  expect(timerOf(heads.getSeatByUid(2)!.head)).toBe('');
});

test.each<[string, Seat]>([
  ['Waiting', { state: UserState.ROOM_USER_STATE_WATCH }],
  ['', PLAYS],
  ['Dropped\n40', { score: 40, res: UserResult.ROOM_USER_RESULT_DROP }],
  ['Lost\n40', { score: 40, res: UserResult.ROOM_USER_RESULT_LOSE }],
  ['Dropped\n20', { score: 20, state: UserState.ROOM_USER_STATE_DROP }],
  ['Out', { state: UserState.ROOM_USER_STATE_OUT }],
  ['Auto', { state: UserState.ROOM_USER_STATE_AUTO }],
])('says "%s" over a head', (text, seat) => {
  sit(rummyTable({ seats: { 2: seat } }));
  const { state } = heads.getSeatByUid(2)!.head;
  expect([state.text, state.node.parent?.active]).toEqual([text, text !== '']);
});

it('shows the points of a tournament, who deals and who is ready', () => {
  const room = rummyTable({
    cls: PlayType.RUMMY_POOL,
    state: MATCH,
    room: { ready_switch: 1 },
    seats: { [ME]: { ...PLAYS, tscore: 3 }, 2: { ...PLAYS, tscore: 61, confirm_state: 4 } },
  });
  room.optData.order = [ME, 2];
  sit(room);
  const { PTSScore, dSeat, ReadyIcon } = heads.getSeatByUid(2)!.head;
  expect([PTSScore.text, PTSScore.node.parent?.active, dSeat.active, ReadyIcon.active]).toEqual([
    'PTS:61',
    true,
    true,
    true,
  ]);
  expect([heads.selfHead.PTSScore.node.parent?.active, heads.selfHead.dSeat.active]).toEqual([false, false]);
});

it('opens the emojis for a tapped player, and closes them when that player leaves', () => {
  const room = rummyTable({ seats: { [ME]: PLAYS, ...others(2) } });
  sit(room);
  advance(1);
  for (const child of heads.node.children) tap(child);
  expect(host.showEmojiLayer).toHaveBeenCalledExactlyOnceWith(0);
  room.allUserData.userMap.set(2, { uid: 2, state: UserState.ROOM_USER_STATE_LEAVE });
  heads.refresh(room);
  expect(host.hideEmojiUIWithIndex).toHaveBeenCalledExactlyOnceWith(0);
  heads.reset();
  expect(heads.node.children).toEqual([heads.selfHead.node]);
});
