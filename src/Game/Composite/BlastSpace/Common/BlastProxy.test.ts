import { beforeEach, describe, expect, test, vi } from 'vitest';
import { endRun } from '#src/engine/restart';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { updateUser } from '#src/Game/client/model/user';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import type { Envelope } from '#src/Game/fromework/net/NetUtils';
import { SocketState } from '#src/Game/fromework/net/NetWebSocket';
import { advance, useHeadless } from '#src/headless/testing';
import { BlastGameEvent, BlastUIEvent } from './BlastEvent';
import { BlastModel } from './BlastModel';
import { BlastProxy } from './BlastProxy';
import { DeclearHistory, RoomData, UserData } from './BlastStruct';

const ROOM = 18_000_001;
const OWN = 40;

let sent: Envelope[];
let events: [name: string, detail: unknown][];

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  endRun();
  useHeadless();
  sent = [];
  events = [];
  vi.spyOn(NetHelper.prototype, 'send').mockImplementation((envelope) => void sent.push(envelope));
  updateUser({ uid: OWN, token: 't' });
  updateLobby({ roomID: ROOM });
  BlastProxy.Instance.Init();
  const names = [
    ...Object.values(BlastGameEvent),
    ...Object.values(BlastUIEvent),
    GameEvent.S2C_LEAVE_SINGLE,
  ];
  for (const name of names) {
    EventHelper.Instance.Global.bind(name, ({ detail }) => events.push([name, detail]));
  }
});

const receive = (action: string, data: object) =>
  EventHelper.Instance.Net.emit(`S2C_Room_${action}`, { rid: ROOM, ...data });
const names = () => events.splice(0).map(([name]) => name);

const player = (uid: number, more = {}) => ({
  uid,
  name: `P${uid}`,
  state: 1,
  res: 0,
  total_fee: 9000,
  ...more,
});
const enter = (more = {}) =>
  receive('enter_room', {
    uid: OWN,
    stime: 1000,
    room_data: { rid: ROOM, state: 3, round: 7, lunch_time: 970, flight_time: 977 + 2000 * 40 },
    user_data: { 305: player(305), 12: player(12), [OWN]: player(OWN, { auto: true }) },
    declear_history: [{ p: 6, d: 1.5, b: 4000, w: 1000 }],
    bet_fee_currency: [200_000, 500_000],
    bet_fee_currency_section: { min: 5000, max: 2_000_000 },
    ...more,
  });

test("the player's own entry replaces all data of the room, another player's entry only that player's", () => {
  receive('deal', { user_data: player(99) });
  names();
  enter();
  expect(names()).toEqual([
    'GAME_RECONNECT_BLAST',
    'BLAST_RECORD_LOTTERY_REFRESH',
    'BLAST_RECORD_ROUND_REFRESH',
  ]);
  const { allUserData, total_fee, autoPlay, bet_fee_currency, bet_min, bet_max, roomData } =
    BlastModel.Instance;
  // in the order of their numbers, whatever the order in the message
  expect([...allUserData.values()].map(({ uid, index }) => [uid, index])).toEqual([
    [12, 1],
    [40, 2],
    [305, 3],
  ]);
  expect([total_fee, autoPlay, bet_fee_currency, bet_min, bet_max]).toEqual([9, true, [200, 500], 5, 2000]);
  expect([roomData.getLunchTime(1000), roomData.getEndTime()]).toEqual([30, 40]);
  enter({ uid: 12, user_data: { 12: player(12, { name: 'New' }) } });
  expect([names(), allUserData.get(12)?.name, allUserData.size]).toEqual([
    ['S2C_ENTER_ROOM_BLAST'],
    'New',
    3,
  ]);
});

test('a player who leaves the flight keeps their place in the list; the event has a copy of their data', () => {
  enter();
  names();
  const escape_user = player(12, { res: 1, bet_record: { multiple: 2.5, amount: 8000 }, win_fee: 20_000 });
  receive('escape', { escape_user });
  const [refresh, takeOff] = events;
  expect([refresh?.[0], takeOff?.[0]]).toEqual(['BLAST_RECORD_ROUND_REFRESH', 'BLAST_ROCKET_ESCAPE']);
  const held = BlastModel.Instance.getUserData(12);
  expect([held?.index, held?.isFlying, held?.win_fee]).toEqual([1, false, 20]);
  expect(takeOff?.[1]).toBeInstanceOf(UserData);
  expect(takeOff?.[1]).not.toBe(held);
});

test.each([
  ['others leave the list', { 12: 1 }, ['BLAST_RECORD_ROUND_REFRESH', 'S2C_RESET_BLAST'], [40, 305]],
  ['the player leaves the room', { 305: 1, 40: 1 }, ['S2C_LEAVE_SINGLE'], [12, 40, 305]],
])('a reset removes players from the room: %s', (_, kick_data, expected, left) => {
  enter();
  names();
  receive('reset_room', { room_data: { state: 1 }, kick_data });
  expect([names(), [...BlastModel.Instance.allUserData.keys()]]).toEqual([expected, left]);
});

test("takes balances only from the player's room, and moves only to rooms of the same game", () => {
  enter();
  receive('send_available_balance', { rid: 0, total_fee: 5000 });
  expect(BlastModel.Instance.total_fee).toBe(9);
  receive('send_available_balance', { total_fee: 5000 });
  expect([BlastModel.Instance.total_fee, BlastModel.Instance.own?.total_fee]).toEqual([5, 5]);
  names();
  receive('switch_room', { room_type: '14_1', r: 5 });
  expect([lobby.roomID, names()]).toEqual([ROOM, []]);
  receive('switch_room', { room_type: '16_1', r: '5' });
  expect([lobby.roomID, events]).toEqual([5, [['S2C_SWITCH_ROOM_BLAST', '5']]]);
});

test('asks for each page of records once, and counts it once even if it arrives twice', () => {
  const ask = () => {
    sent = [];
    for (let n = 0; n < 5; n++) BlastProxy.Instance.sendUserRecord();
    return sent.map(({ d }) => Object(d).page);
  };
  const page = { total: 35, page_data: [{ p: 9, m: 2, b: 5000, w: 10_000, r: 1 }] };
  expect(ask()).toEqual([1]);
  receive('user_record', page);
  receive('user_record', page);
  expect(BlastModel.Instance.user_record).toMatchObject([{ p: 9, b: 5, w: 10 }]);
  expect(ask()).toEqual([2, 3, 4]);
});

const bets = (...rounds: number[]) => rounds.map((p) => ({ p, m: 0, b: 5000, w: 0, r: 0 }));

test('lists bets from different rooms, even if their rounds have the same number', () => {
  for (const page_data of [bets(3, 2), bets(2, 1, 3), bets(2, 1)]) receive('user_record', { page_data });
  expect(BlastModel.Instance.user_record.map(({ p }) => p)).toEqual([3, 2, 1, 3, 2, 1]);
});

test('lists each bet once, even if the list is opened again before it has loaded', () => {
  for (let openings = 0; openings < 2; openings++) {
    BlastProxy.Instance.userPage = 0;
    BlastProxy.Instance.sendUserRecord();
  }
  for (const page_data of [bets(2, 1), bets(3, 2, 1)]) receive('user_record', { page_data });
  expect(BlastModel.Instance.user_record.map(({ p }) => p)).toEqual([3, 2, 1]);
});

test('enters the room again if no message comes by the time a flight should be over, not earlier', () => {
  vi.spyOn(NetHelper.Instance, 'getConnectState').mockReturnValue(SocketState.OPEN);
  const flight = { round: 7, dl: 1000, lunch_time: 1000, flight_time: 1007 + 2000 * 40 };
  receive('stop_bet', { stime: 1000, room_data: { rid: ROOM, state: 3, ...flight } });
  advance(44);
  expect(sent).toEqual([]);
  advance(2);
  expect(sent).toMatchObject([{ f: 'enter_room' }]);
});

describe('records', () => {
  test.each([
    [50, 7, 557, 0.25],
    [50, 7, 57, 0],
  ])(
    'a flight launched at %d in round %d, with a flight_time of %d, lasts %d s',
    (lunch_time, round, flight_time, end) => {
      expect(new RoomData({ lunch_time, round, flight_time }).getEndTime()).toBe(end);
    },
  );

  test('a partial update of a player keeps their name, but not their bet', () => {
    const record = new UserData(player(5, { bet_record: { multiple: 3, amount: 5000 }, vip_status: 1 }));
    record.refresh({ uid: 5, res: 1 });
    expect(record).toMatchObject({ name: 'P5', total_fee: 9, res: 1, vip_status: 0, vip_level_val: 1 });
    expect(record.bet_record).toMatchObject({ multiple: 0, amount: 0 });
  });

  test.each([
    [[], [0, 0, 0, 0, 0], [0, 0, 0, 0, 0]],
    [
      [1.5, 1.2, 3, 1.1, 4, 1.9, 1.3],
      [5, 2, 0, 0, 0],
      [2, 1, 0, 0, 0],
    ],
    [
      [2, 10, 50, 60, 5],
      [0, 1, 1, 1, 2],
      [0, 1, 1, 1, 2],
    ],
  ])('statistics of the flights %j', (flights, times, highest) => {
    const history = new DeclearHistory();
    history.refresh(flights.map((d) => ({ d })));
    const chance = times.map((count) => count / Math.max(1, flights.length));
    expect(history.getStatisticalData()).toEqual({ chance, times, highest });
  });
});
