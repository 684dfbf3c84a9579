import { afterEach, expect, it, test, vi } from 'vitest';
import { ports } from '#engine';
import { deepCopy } from '#src/Game/fromework/global/TObj';
import { advance } from '#src/headless/testing';
import { updateLobby } from './lobby';
import { Play } from './Play';
import { RoomModel } from './RoomModel';
import { RoomModelManager } from './RoomModelManager';
import { ScoreRecord } from './ScoreRecord';
import { updateUser } from './user';

const ME = 7;
const WILD = 21;

afterEach(() => updateUser({ uid: 0 }));

function table(turn: object, seat?: object): RoomModel {
  updateUser({ uid: ME });
  const room = new RoomModel();
  room.optData.refresh({ order: [ME, 8], curr: 0, state: 5, cstate: 0, circle: 1, last: [30], ...turn });
  room.roomData.refresh({ xcard: WILD });
  room.allUserData.refresh(seat ? { [ME]: seat } : {});
  return room;
}

test.each<[string, object, Record<'turn' | 'close' | 'open' | 'discard' | 'drop', boolean>]>([
  ['to draw', {}, { turn: true, close: true, open: true, discard: false, drop: true }],
  ['to discard', { cstate: 1 }, { turn: true, close: false, open: false, discard: true, drop: false }],
  ['before the turns', { state: 4 }, { turn: true, close: false, open: false, discard: false, drop: false }],
  ["another's turn", { curr: 1 }, { turn: false, close: false, open: false, discard: false, drop: false }],
  ['no turn', { order: null }, { turn: false, close: false, open: false, discard: false, drop: false }],
  [
    'a wild card on top',
    { last: [30, 37] },
    { turn: true, close: true, open: false, discard: false, drop: true },
  ],
  ['a printed joker', { last: [65] }, { turn: true, close: true, open: false, discard: false, drop: true }],
  [
    'a printed joker in the first turn',
    { last: [65], circle: 0 },
    { turn: true, close: true, open: true, discard: false, drop: true },
  ],
  ['no open card', { last: [] }, { turn: true, close: true, open: true, discard: false, drop: true }],
])('knows what the player may do: %s', (_name, turn, expected) => {
  const room = table(turn);
  expect({
    turn: room.checkOptUser(),
    close: room.checkDrawClose(),
    open: room.checkDrawOpen(),
    discard: room.checkDiscard(),
    drop: room.checkDrop(),
  }).toEqual(expected);
});

test.each([
  [undefined, false, false],
  [{ state: 0, res: 2 }, false, false],
  [{ state: 1, res: 0 }, true, false],
  [{ state: 3, res: 3 }, true, true],
  [{ state: 4, res: 4 }, false, true],
  [{ state: 5 }, true, false],
])('knows whether the player holds cards and has a result: %o', (seat, holdsCards, hasResult) => {
  const room = table({}, seat);
  expect([room.checkSelfState(), room.checkIsDeclear()]).toEqual([holdsCards, hasResult]);
});

it('counts down by the time of the last message, and what has passed since', () => {
  const room = table({ dl: 1000.2 });
  room.sTime = 990;
  expect(room.getCountDown()).toBe(11);
  advance(3);
  expect(room.getCountDown()).toBe(8);
  const { now } = ports();
  vi.spyOn(ports(), 'now').mockImplementation(() => now() - 600_000);
  expect(room.getCountDown()).toBe(11);
  room.sTime = 1003;
  expect(room.getCountDown()).toBe(-2);
});

it('finds its entry of the catalogue', () => {
  const points = { cls: 1, currency: '10', rtype: 'p', rate: 80, base: 0.5, pool: 101, is_hot: 2 };
  const pool = { cls: 2, rtype: 'q', rate: 101, base: 25, pool: 101, see_max_rate: 4 };
  const patti = { cls: 5, rtype: 'r', rate: 10, base: 5, see_max_rate: 128, max_rate: 1024 };
  updateLobby({ plays: new Map([points, pool, patti].map((row) => [row.cls, [new Play(row)]])) });
  const room = table({});
  const plays = ['p', 'q', 'r', 's'].map((rtype) => {
    room.roomData.refresh({ rtype });
    return room.getPlay();
  });
  expect(plays).toMatchObject([
    { currency: 10, min_entry: 40, pool_score: 0, is_hot: false },
    { min_entry: 25, pool_score: 101, chaal_limit: 0 },
    { min_entry: 50, chaal_limit: 640, pot_limit: 5120, deals_round: 0 },
    undefined,
  ]);
  updateLobby({ plays: new Map() });
});

it('lasts until it is cleared; a copy of the last deal stays', () => {
  RoomModelManager.Instance.clearModel();
  const room = RoomModelManager.Instance.getModel();
  room.recordData.onDiscard(ME, 5);
  ScoreRecord.Instance.setRecord(1, deepCopy(room));
  room.recordData.onDiscard(ME, 6);
  expect(RoomModelManager.Instance.getModel()).toBe(room);
  RoomModelManager.Instance.clearModel();
  expect(RoomModelManager.Instance.getModel()).toEqual(new RoomModel());
  expect(ScoreRecord.Instance.getRecord(1)?.recordData.getDiscardCount()).toBe(1);
  ScoreRecord.Instance.setRecord(1, undefined);
  expect(ScoreRecord.Instance.getRecord(1)).toBeUndefined();
});
