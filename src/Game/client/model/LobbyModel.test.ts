import { beforeEach, describe, expect, it, vi } from 'vitest';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { useHeadless } from '#src/headless/testing';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { NetHelper } from '../../fromework/net/NetHelper';
import { readJson, uncodeMsg } from '../../fromework/net/NetUtils';
import { LobbyEvent } from '../global/enum/game/Event';
import { MoneyType, PlayType } from '../global/enum/game/Game';
import { S2C } from '../global/enum/net/S2C';
import { withoutPopUps } from '../global/testing';
import { LobbyModel, lobby } from './LobbyModel';
import { updateLobby } from './lobby';
import { updateUser } from './user';
import { updateWallet } from './wallet';

const { LOBBY_GET_GAMES, LOBBY_GET_ROOMS, LOBBY_JOIN, LOBBY_AD_GET, LOBBY_AD_REWARD } = S2C.LOBBY;
const { GOLD, PRACTICE } = MoneyType;
const { RUMMY_POINTS, RUMMY_POOL, RUMMY_DEALS, RUMMY_TENCARD, TP_3PATTI } = PlayType;

let device: HeadlessPorts;
let events: (readonly [name: string, detail: unknown])[];

beforeEach(() => {
  endRun();
  EventHelper.Instance.stop();
  device = useHeadless();
  vi.spyOn(console, 'log').mockReturnValue();
  withoutPopUps();
  updateUser({ uid: 7, token: 'T', sort_coefficient: 2.5 });
  LobbyModel.Instance.Init();
  events = [];
  for (const event of Object.values(LobbyEvent)) {
    EventHelper.Instance.Global.bind(event, ({ detail }) => events.push([event, detail]));
  }
});

const model = () => LobbyModel.Instance;
const receive = (message: string, data: object) => EventHelper.Instance.Net.emit(message, data);

let rooms = 0;
/** A row of the catalogue; `entry` is what a player needs at a points table. */
const row = (cls: number, entry: number, more: object = {}) => ({
  cls,
  currency: GOLD,
  name: 'Room',
  max: 6,
  rate: 1,
  base: entry,
  rtype: `${cls}_${++rooms}`,
  ...more,
});
const catalogue = (...rows: { cls: number }[]) => {
  const g: Record<number, object[]> = {};
  for (const one of rows) (g[one.cls] ??= []).push(one);
  receive(LOBBY_GET_GAMES, { g, total: 12 });
};
const listed = (cls: number) => model().getGamePlayByCls(cls);

describe('the catalogue', () => {
  it('replaces the lists that an answer names, and no others', () => {
    catalogue(row(RUMMY_POINTS, 5), row(TP_3PATTI, 5), row(TP_3PATTI, 9));
    catalogue(row(TP_3PATTI, 1));
    receive(LOBBY_GET_GAMES, {});
    expect([listed(RUMMY_POINTS).length, listed(TP_3PATTI).length]).toEqual([1, 1]);
    expect([model().checkRummy(), model().checkGamePlay(RUMMY_POOL)]).toEqual([true, false]);
    expect(events.map(([name]) => name).slice(0, 2)).toEqual(['LOBBY_GET_GAMES', 'LOBBY_OPEN_ROOM_LIST']);
  });

  it('is searched by kind of room', () => {
    const two = row(RUMMY_DEALS, 5, { round: 2 });
    const free = row(RUMMY_DEALS, 5, { round: 2, currency: PRACTICE });
    const pool = row(RUMMY_POOL, 5, { pool: 101 });
    catalogue(two, row(RUMMY_DEALS, 5, { round: 3 }), free, pool, row(RUMMY_POOL, 5, { pool: 201 }));
    const found = (...kind: Parameters<LobbyModel['getGamePlayByType']>) =>
      model()
        .getGamePlayByType(...kind)
        .map(({ rtype }) => rtype);
    expect(found(RUMMY_DEALS, GOLD, 2)).toEqual([two.rtype]);
    expect(found(RUMMY_DEALS, PRACTICE)).toEqual([free.rtype]);
    expect(found(RUMMY_POOL, GOLD, 0, 101)).toEqual([pool.rtype]);
    expect(found(RUMMY_POOL, GOLD)).toHaveLength(2);
  });
});

describe('the rooms that the player holds', () => {
  const none = { roomID: 0, roomID_ludo: 0, roomIDFast: 0, roomID_slot777: 0 };
  it.each([
    [
      { 1: 501, 14: 9001 },
      { roomID: 501, roomID_ludo: 4, roomIDFast: 9001, roomID_slot777: 0 },
    ],
    [
      { 5: 505, 1: 501, 18: '777' },
      { roomID: 505, roomID_ludo: 4, roomIDFast: 0, roomID_slot777: 777 },
    ],
    [{ 50: 77 }, { roomID: 3, roomID_ludo: 77, roomIDFast: 0, roomID_slot777: 0 }],
    [{}, { roomID: 0, roomID_ludo: 4, roomIDFast: 0, roomID_slot777: 0 }],
  ])('%j are kept by class', (r_cls, kept) => {
    updateLobby({ roomID: 3, roomID_ludo: 4, roomIDFast: 5, roomID_slot777: 6 });
    receive(LOBBY_GET_ROOMS, { r_cls });
    expect(lobby).toMatchObject(kept);
    expect(events).toEqual([['LOBBY_GET_ROOMS', r_cls]]);
  });

  it.each([
    [RUMMY_POINTS, 'roomID'],
    [PlayType.GAME_RB_FAST, 'roomIDFast'],
    [PlayType.LUDO_GAME_FAST, 'roomID_ludo'],
    [PlayType.GAME_SLOT_777, 'roomID_slot777'],
    [99, 'roomID'],
  ] as const)('one of class %i is stored as %s', (cls, field) => {
    const type = row(cls, 5);
    if (cls !== 99) catalogue(type);
    events = [];
    receive(LOBBY_JOIN, { r: '808', room_type: type.rtype });
    expect(lobby).toMatchObject({ ...none, [field]: 808 });
    expect(events).toEqual([['LOBBY_JOIN', { play: listed(cls)[0], rid: 808 }]]);
  });

  it('include one that was joined while they were requested, and are requested again', () => {
    model().sendGetRooms();
    receive(LOBBY_JOIN, { r: 808 });
    receive(LOBBY_GET_ROOMS, { r_cls: { 5: 505 } });
    expect([lobby.roomID, model().areRoomsKnown, events.at(-1)]).toEqual([
      808,
      false,
      ['LOBBY_GET_ROOMS', {}],
    ]);
  });
});

describe('the room recommended', () => {
  beforeEach(() => updateWallet({ gold: 100 }));

  const best = (isAfterRecharge = false) =>
    model().getRecommendPlay([...lobby.plays.values()].flat(), isAfterRecharge)?.rtype;

  const cheap = (cls: number, more = {}) => row(cls, 10, { max: 2, pool: 101, round: 2, ...more });
  const dear = (cls: number, more = {}) => row(cls, 40, { max: 6, pool: 201, round: 3, ...more });
  it.each([
    [RUMMY_POINTS, [cheap, dear, (c: number) => dear(c, { max: 2 }), (c: number) => row(c, 41)], 2],
    [RUMMY_TENCARD, [(c: number) => dear(c, { max: 2 }), dear], 0],
    [RUMMY_DEALS, [dear, (c: number) => dear(c, { round: 2, max: 9 }), cheap], 1],
    [
      RUMMY_POOL,
      [dear, (c: number) => dear(c, { pool: 101 }), (c: number) => dear(c, { pool: 101, max: 2 })],
      2,
    ],
    [PlayType.GAME_SLOT, [cheap, dear], 0],
    [RUMMY_POINTS, [(c: number) => row(c, 41)], -1],
  ])('in class %i is the dearest that 40 percent of the balance pays for', (cls, made, index) => {
    const rows = made.map((make) => make(cls));
    catalogue(...rows);
    expect(best()).toBe(rows[index]?.rtype);
  });

  it('is the one joined last, unless money has come in since or the room is gone', () => {
    const [played, affordable] = [row(RUMMY_POINTS, 5000), row(RUMMY_POINTS, 10)];
    const practice = row(RUMMY_POINTS, 1, { currency: PRACTICE });
    catalogue(played, affordable, practice);
    for (const { rtype } of [played, practice]) receive(LOBBY_JOIN, { r: 1, room_type: rtype });
    expect([...device.store.values]).toEqual([['7LastPlay|1|10|0|0', played.rtype]]);
    expect([best(), best(true)]).toEqual([played.rtype, affordable.rtype]);
    catalogue(affordable);
    expect(best()).toBe(affordable.rtype);
  });

  it('depends on the balance in the currency of the rooms', () => {
    updateWallet({ gold: 0, total: 100 });
    const [cheap, dear] = [10, 40].map((base) => row(RUMMY_POINTS, base, { currency: MoneyType.CASH }));
    if (cheap && dear) catalogue(cheap, dear);
    expect(best()).toBe(dear?.rtype);
  });

  it('is none without a list', () => {
    expect([model().getRecommendPlay([]), model().getRecommendPlay(undefined)]).toEqual([
      undefined,
      undefined,
    ]);
  });
});

it('pays for the advert that was watched and goes on with the next', () => {
  const [watched, next] = [
    { currency: 1, reward: 5 },
    { currency: 4, reward: 9 },
  ];
  receive(LOBBY_AD_REWARD, watched);
  expect(events).toEqual([['LOBBY_ADVERT_GET', watched]]);
  events = [];
  receive(LOBBY_AD_REWARD, next);
  expect(events).toEqual([
    ['LOBBY_ADVERT_REWARD', watched],
    ['LOBBY_ADVERT_GET', next],
  ]);
  receive(LOBBY_AD_GET, watched);
  expect(model().advertReward).toEqual(watched);
});

it('tells the service with each connection that the player is in the lobby', () => {
  NetHelper.Instance.WebSocketUrl = 'ws://game';
  NetHelper.Instance.connect();
  device.sockets.last.accept();
  const messages = device.sockets.last.sent.map((text) => uncodeMsg(readJson(text)));
  expect(messages).toEqual([{ m: 'Lobby', f: 'home', d: { u: 7, t: 'T' } }]);
});
