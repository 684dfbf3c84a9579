import { expect, it, vi } from 'vitest';
import { packaged } from '#assets/index';
import { assets } from '#engine';
import { GameUIEvent, LobbyEvent } from '#src/Game/client/global/enum/game/Event';
import { ErrorCode, MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { toRecord } from '#src/Game/client/model/common/record';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { updateWallet } from '#src/Game/client/model/wallet';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { advance, settled } from '#src/headless/testing';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { openLobby } from './testing';

const { RUMMY_POINTS, TP_3PATTI, LUDO_GAME, LUDO_GAME_FAST, GAME_ANDARBAHAR } = PlayType;
const { GOLD, PRACTICE } = MoneyType;

it.each([
  ['a room that takes all the money', { cls: RUMMY_POINTS, rate: 80, base: 12.5 }, 'joins'],
  ['a room that is a little too dear', { cls: RUMMY_POINTS, rate: 80, base: 12.51 }, 1000.8],
  [
    'a gold room that takes all the gold',
    { cls: RUMMY_POINTS, rate: 80, base: 12.5, currency: GOLD },
    'joins',
  ],
  ['a gold room that is too dear', { cls: RUMMY_POINTS, rate: 80, base: 50, currency: GOLD }, 'alert'],
  ['a practice room', { cls: RUMMY_POINTS, rate: 80, base: 50, currency: PRACTICE }, 'joins'],
  ['Teen Patti by its access limit', { cls: TP_3PATTI, rate: 1, base: 1, access_limit_lower: 5000 }, 5000],
  ['classic Ludo by its stake', { cls: LUDO_GAME, rate: 10, base: 101 }, 1010],
  ['fast Ludo without a check', { cls: LUDO_GAME_FAST, rate: 10, base: 101 }, 'joins'],
])('joins, or says why not: %s', async (_, room, outcome) => {
  const lobby = await openLobby({ rooms: [room], total: 1000 });
  // a gold room can't be paid with cash
  if ('currency' in room && room.currency === GOLD) updateWallet({ total: 5000 });
  const outcomes: unknown[] = [];
  vi.spyOn(PopHelper.prototype, 'showAlert').mockImplementation(() => void outcomes.push('alert'));
  vi.spyOn(WalletHelper.prototype, 'openRechargeAlert').mockImplementation(
    (need) => void outcomes.push(need),
  );
  EventHelper.Instance.Global.emit(GameUIEvent.LOBBY_CASH_JOIN, `${room.cls}_1`);
  await settled();
  const joined = lobby.sent.map(([name]) => name === 'Lobby.join' && 'joins');
  expect([...joined, ...outcomes]).toEqual([outcome]);
});

const failed = ['Failed to join the game, please try again'];
it.each([
  ['loads in time', [1], ['Lobby.join'], []],
  ['loads when nobody waits for it any more', [16], [], failed],
  ['loads after a second attempt, which takes one seat', [16, 1], ['Lobby.join'], failed],
])('takes a seat only while the player waits for it: the table %s', async (_, waits, sent, tips) => {
  const lobby = await openLobby({ rooms: [{ cls: LUDO_GAME_FAST, rate: 10, base: 1 }] });
  let arrive = () => {};
  const fetched = new Promise<void>((done) => (arrive = done));
  assets.use({ ...packaged, scene: (name) => fetched.then(() => packaged.scene(name)) });
  for (const wait of waits) {
    EventHelper.Instance.Global.emit(GameUIEvent.LOBBY_CASH_JOIN, `${LUDO_GAME_FAST}_1`);
    advance(wait);
  }
  expect(lobby.sent).toEqual([]);
  // this error is about something else: nobody has asked for the seat yet
  EventHelper.Instance.Net.emit(S2C.ERROR.ERROR_CODE, { c: ErrorCode.SERVER_BUSY });
  // by now the cover may belong to another page
  tell(LobbyEvent.WAITING_SUB, { show: true });
  arrive();
  await settled();
  expect([lobby.sent.map(([name]) => name), lobby.tips]).toEqual([sent, tips]);
});

it('takes no seat at a betting table whose pictures fail to load', async () => {
  const { sent, tips, device } = await openLobby({
    rooms: [{ cls: GAME_ANDARBAHAR }],
    // the game was loaded in an earlier run, but the browser has lost its pictures
    prepare: ({ device }) => device.store.set('AndarBahar_sdhjytdfsd', '1'),
  });
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(device.pictures, 'load').mockRejectedValue('gone');
  EventHelper.Instance.Global.emit(GameUIEvent.LOBBY_CASH_JOIN, `${GAME_ANDARBAHAR}_1`);
  await settled();
  expect([sent, tips]).toEqual([[], failed]);
});

it('asks for no other seat once the service has named a table at which the player sits', async () => {
  const { sent, device } = await openLobby({ rooms: [{ cls: GAME_ANDARBAHAR }] });
  const { Global, Net } = EventHelper.Instance;
  let arrive = () => {};
  const size = { width: 1, height: 1 };
  const pictures = new Promise<typeof size>((done) => (arrive = () => done(size)));
  vi.spyOn(device.pictures, 'load').mockReturnValue(pictures);
  Global.emit(GameUIEvent.LOBBY_CASH_JOIN, `${GAME_ANDARBAHAR}_1`);
  Net.emit('S2C_Lobby_get_rooms', { r_cls: { [RUMMY_POINTS]: 7 } });
  arrive();
  await settled();
  expect(sent).toEqual([]);
});

const seated = { r: 7, room_type: '1_1' };
it.each<[string, string, object, object[]]>([
  ['as the answer', 'S2C_Lobby_join', seated, []],
  ['with a new connection', 'S2C_Lobby_get_rooms', { r_cls: { 1: 7, 50: 9 } }, [{ 50: 9 }]],
])('gives back a seat that comes %s after the join has failed', async (_, message, data, others) => {
  const lobby = await openLobby({ rooms: [{ cls: RUMMY_POINTS, rate: 80, base: 1 }] });
  const { Global, Net } = EventHelper.Instance;
  Global.emit(GameUIEvent.LOBBY_CASH_JOIN, '1_1');
  await settled();
  advance(16);
  LobbyModel.Instance.sendGetRooms();
  lobby.sent.length = 0;
  const told: unknown[] = [];
  for (const event of [LobbyEvent.LOBBY_JOIN, LobbyEvent.LOBBY_GET_ROOMS])
    Global.bind(event, ({ detail }) => void told.push(detail));
  Net.emit(message, data);
  expect([lobby.sent, told]).toEqual([
    [['Room.leave', expect.objectContaining({ r: 7, is_deduct: false })]],
    others,
  ]);
  // the round has begun, and leaving would cost something
  for (const r of [8, 7]) Net.emit(S2C.ERROR.ERROR_CODE, { c: ErrorCode.NOT_ALLOW_LEAVE, r });
  expect(told).toEqual([...others, expect.objectContaining({ rid: 7 })]);
});

it('gives back each seat that comes after its join has failed, and keeps the one that is awaited', async () => {
  const classes = [RUMMY_POINTS, TP_3PATTI, LUDO_GAME_FAST];
  const lobby = await openLobby({ rooms: classes.map((cls) => ({ cls, rate: 1, base: 1 })) });
  const { Global, Net } = EventHelper.Instance;
  const told: unknown[] = [];
  Global.bind(LobbyEvent.LOBBY_JOIN, ({ detail }) => void told.push(toRecord(detail).rid));
  for (const cls of classes) {
    Global.emit(GameUIEvent.LOBBY_CASH_JOIN, `${cls}_1`);
    await settled();
    if (cls !== LUDO_GAME_FAST) advance(16);
  }
  lobby.sent.length = 0;
  for (const [i, cls] of classes.entries()) Net.emit('S2C_Lobby_join', { r: 7 + i, room_type: `${cls}_1` });
  const left = lobby.sent.map(([name, data]) => [name, toRecord(data).r]);
  expect([left, told]).toEqual([
    [
      ['Room.leave', 7],
      ['Room.leave', 8],
    ],
    [9],
  ]);
});

it('keeps the seat of a player who has asked for it again', async () => {
  const lobby = await openLobby({ rooms: [{ cls: RUMMY_POINTS, rate: 80, base: 1 }] });
  const { Global, Net } = EventHelper.Instance;
  for (const wait of [16, 1]) {
    Global.emit(GameUIEvent.LOBBY_CASH_JOIN, '1_1');
    await settled();
    advance(wait);
  }
  Net.emit('S2C_Lobby_join', seated);
  expect(lobby.sent.map(([name]) => name)).toEqual(['Lobby.join', 'Lobby.join']);
});

it('offers a deposit when the service says that the player lacks the money for fast Ludo', async () => {
  const room = { cls: LUDO_GAME_FAST, rate: 10, base: 101 };
  await openLobby({ rooms: [room], total: 1000 });
  const offer = vi.spyOn(WalletHelper.prototype, 'openRechargeAlert').mockReturnValue();
  const { Global } = EventHelper.Instance;
  Global.emit(GameUIEvent.LOBBY_CASH_JOIN, `${room.cls}_1`);
  Global.emit('ErrorCode13');
  expect(offer).toHaveBeenCalledWith(1010);
});

it('does not join a room that is missing from the catalogue', async () => {
  const lobby = await openLobby();
  EventHelper.Instance.Global.emit(GameUIEvent.LOBBY_CASH_JOIN, '1_9');
  expect(lobby.sent).toEqual([]);
});
