import { expect, it, vi } from 'vitest';
import { type Node, touches } from '#engine';
import { GameUIEvent, LobbyEvent } from '#src/Game/client/global/enum/game/Event';
import { GameType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { games } from '#src/Game/client/global/games';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { ClientSwitch, updateUser, user } from '#src/Game/client/model/user';
import { updateWallet } from '#src/Game/client/model/wallet';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { advance, settled, tap } from '#src/headless/testing';
import { LobbyRoomItem } from './LobbyRoomItem';
import { listRooms, type OpenLobby, openLobby, tapTile } from './testing';

const {
  RUMMY_POINTS,
  RUMMY_POOL,
  GAME_ANDARBAHAR,
  GAME_SLOT,
  GAME_TRADITION_AB,
  GAME_RB_FAST,
  TP_3PATTI,
  LUDO_GAME_FAST,
} = PlayType;
const WHITE = 0xffffff;
const range = (lower: number, upper: number) => ({
  cls: TP_3PATTI,
  rtype: `5_${lower}`,
  suggest_room_range_limit_lower: lower,
  suggest_room_range_limit_upper: upper,
  access_limit_lower: lower,
  access_limit_upper: upper,
});

const TWO = [1, 2].map((base) => ({ cls: RUMMY_POINTS, rtype: `1_${base}`, base, rate: 80, playing: 1 }));

const button = ({ view }: Pick<OpenLobby, 'view'>, name: string): Node => {
  const found = view.node.names().get(name);
  if (!found) throw new Error(`no button "${name}"`);
  return found;
};
const tapGame = async (name: string) => {
  for (let taps = 0; taps < 2; taps++) tapTile(name);
  await settled();
  advance(0.6);
};
const requests = ({ sent }: OpenLobby) => sent.splice(0).map(([name]) => name);
const rows = ({ view }: OpenLobby) =>
  view.PlayList.node
    .getAll(LobbyRoomItem)
    .map(({ Name, PointValue, PotLimit, ActivePlayers }) =>
      [Name, PointValue, PotLimit, ActivePlayers].map(({ text, node }) => (node.active ? text : '-')),
    );

it('fetches the bundle of a game with the first tap, and joins with the second', async () => {
  const lobby = await openLobby({
    rooms: [{ cls: GAME_ANDARBAHAR }, { cls: GAME_TRADITION_AB }, { cls: GAME_SLOT }],
  });
  const { Global } = EventHelper.Instance;
  const joins: unknown[] = [];
  Global.bind(GameUIEvent.LOBBY_CASH_JOIN, ({ detail }) => joins.push(detail));

  await tapGame('AndarBahar');
  expect([joins, lobby.tips]).toEqual([[], ['Download completed']]);
  await tapGame('AndarBahar');
  expect([joins, requests(lobby)]).toEqual([['8_1'], ['Lobby.join']]);
  const { loadingSub } = lobby.view;
  // this first error is about a table that the player has left
  EventHelper.Instance.Net.emit('S2C_System_err', { c: 106, r: 7 });
  expect(loadingSub.active).toBe(true);
  EventHelper.Instance.Net.emit('S2C_System_err', { c: 507 });
  expect(loadingSub.active).toBe(false);

  await tapGame('TraditionAndarBahar');
  await tapGame('TraditionAndarBahar');
  expect([joins.length, requests(lobby)]).toEqual([1, ['Lobby.get_game_list']]);

  lobby.tips.length = 0;
  await tapGame('LuckyDice');
  lobby.view.onPlayClicked(null, `${GAME_SLOT}`);
  expect(lobby.tips).toEqual(['Coming soon!', 'Coming soon!']);
});

it('dims each game for which the service has no rooms', async () => {
  const lobby = await openLobby();
  const tiles = games.flatMap(({ cls, tile }) => (tile ? [{ cls, name: tile.name }] : []));
  const lit = () =>
    tiles.filter(({ name }) => button(lobby, name).names().get('Picture')?.color === WHITE).length;
  expect(lit()).toBe(0);
  listRooms(tiles);
  advance(0.1);
  expect(lit()).toBe(tiles.length);
});

it('covers the lobby while a table is opened, and gives up in the end', async () => {
  const lobby = await openLobby({ rooms: [{ cls: GAME_RB_FAST }] });
  const { loadingSub } = lobby.view;
  await tapGame('RedBlackFast');
  expect(loadingSub.active).toBe(false);
  advance(0.5);
  await tapGame('RedBlackFast');
  expect(loadingSub.active).toBe(true);
  EventHelper.Instance.Global.emit(LobbyEvent.WAITING_SUB, { show: false });
  advance(16);
  expect([loadingSub.active, lobby.tips]).toEqual([false, ['Download completed']]);

  EventHelper.Instance.Global.emit(LobbyEvent.WAITING_SUB, { show: true });
  advance(14.9);
  expect(loadingSub.active).toBe(true);
  advance(0.2);
  expect([loadingSub.active, lobby.tips.at(-1)]).toEqual([
    false,
    'Failed to join the game, please try again',
  ]);
});

it('covers the lobby at once when the tapped game is on the phone, but slow to open', async () => {
  const lobby = await openLobby({
    rooms: [{ cls: GAME_ANDARBAHAR }],
    prepare: ({ device }) => device.store.set('AndarBahar_sdhjytdfsd', '1'),
  });
  vi.spyOn(ResLoader.prototype, 'loadBundle').mockReturnValue();
  tapTile('AndarBahar');
  expect(lobby.view.loadingSub.active).toBe(true);
  advance(15);
  expect(lobby.tips).toEqual(['Failed to join the game, please try again']);
});

it('opens the list of rummy rooms after a tap, once the catalogue has arrived', async () => {
  const rooms = [
    { cls: RUMMY_POINTS, name: 'Points', base: 10, rate: 80, max: 2, playing: 7, rtype: '1_a' },
    { cls: RUMMY_POINTS, name: 'Points', base: 0.05, rate: 80, max: 6, playing: 9, rtype: '1_b' },
    { cls: RUMMY_POINTS, name: 'Points', base: 1, rate: 80, max: 2, currency: 2, rtype: '1_c' },
    { cls: RUMMY_POOL, name: 'Pool', pool: 101, base: 5, max: 2, playing: 1 },
  ];
  const lobby = await openLobby({ rooms, total: 500 });
  const { PlayList } = lobby.view;
  listRooms(rooms);
  expect(PlayList.node.active).toBe(false);
  await tapGame('Rummy');
  expect([PlayList.node.active, requests(lobby)]).toEqual([false, ['Lobby.get_game_list']]);
  listRooms(rooms);
  advance(0.1);
  expect(rows(lobby)).toEqual([
    ['Points', '₹0.05', '₹4', '9 Playing'],
    ['Points', '₹10', '₹800', '7 Playing'],
  ]);

  tap(PlayList.PracticeToggle.node);
  expect(rows(lobby)).toEqual([['Points', 'Free', 'Free', '0 Playing']]);
  tap(PlayList.CashToggle.node);
  const [, pool] = PlayList.PlayParent.children;
  tap(pool!);
  expect(rows(lobby)).toEqual([['Pool 101', '₹5', '₹5', '1 Playing']]);

  tap(button(lobby, 'Close'));
  expect(PlayList.node.active).toBe(false);
});

it('suggests the room joined last, but right after a deposit the one that suits the balance', async () => {
  const rooms = [1, 2, 100].map((base) => ({ cls: RUMMY_POINTS, rtype: `1_${base}`, base, rate: 80 }));
  const lobby = await openLobby({ rooms, total: 1000 });
  const { PlayList } = lobby.view;
  const marks = () =>
    PlayList.node.getAll(LobbyRoomItem).map(({ node }) => node.child('bestmatch_icon')?.active);
  const best = () => {
    PlayList.refreshData(GameType.Rummy, RUMMY_POINTS);
    return marks();
  };
  const late = () => {
    listRooms(rooms);
    return marks();
  };
  PlayList.node.active = true;
  const [first] = LobbyModel.Instance.getGamePlayByCls(RUMMY_POINTS);
  if (first) LobbyModel.Instance.setLastPlay(first);
  lobby.device.store.set(`isRecharge${user.uid}`, 'true');
  expect([best(), late(), best()]).toEqual([
    [false, true, false],
    [false, true, false],
    [true, false, false],
  ]);

  const buttons = (switches: number) => {
    updateUser({ client_func_switch: switches });
    best();
    return PlayList.node.getAll(LobbyRoomItem).map(({ PlayBtnTitle }) => PlayBtnTitle.text);
  };
  expect([buttons(0), buttons(ClientSwitch.CLIENT_FUNC_SWITCH_PLAY_NOW)]).toEqual([
    ['PLAY', 'PLAY', 'PLAY'],
    ['PLAY', 'PLAY', 'ADD CASH'],
  ]);
});

it('updates an open list with the balance, and hints at practice when no room is affordable', async () => {
  const rooms = [1, 10].map((base) => ({ cls: RUMMY_POINTS, rtype: `1_${base}`, base, rate: 80 }));
  const { view } = await openLobby({ rooms, total: 100 });
  updateUser({ client_func_switch: ClientSwitch.CLIENT_FUNC_SWITCH_PLAY_NOW });
  view.openPlayList(GameType.Rummy);
  const buttons = () => view.PlayList.node.getAll(LobbyRoomItem).map(({ PlayBtnTitle }) => PlayBtnTitle.text);
  const seen = [0, 100, 800].map((total) => {
    updateWallet({ total });
    return [...buttons(), view.PlayList.PracticeHint.active];
  });
  expect(seen).toEqual([
    ['ADD CASH', 'ADD CASH', true],
    ['PLAY', 'ADD CASH', false],
    ['PLAY', 'PLAY', false],
  ]);
});

it.each([
  ['joins the room that suits the money', 700, ['Lobby.join'], false],
  ['stays open, to choose from, if no room suits the money', 70_000, [], true],
])('a list that opens in the background %s', async (_, total, sent, isOpen) => {
  const rooms = [range(0, 500), range(500, 5000), range(5000, 50_000)];
  const lobby = await openLobby({ rooms, total });
  const { node } = lobby.view.PlayList;
  EventHelper.Instance.Global.emit(LobbyEvent.LOBBY_OPEN_TP);
  expect([requests(lobby), node.opacity]).toEqual([['Lobby.get_game_list'], 0]);
  listRooms(rooms);
  await settled();
  expect([requests(lobby), node.active, node.opacity]).toEqual([sent, isOpen, 255]);
});

it('opens a game that was tapped before the list of games arrived, once it arrives', async () => {
  const lobby = await openLobby();
  const { PlayList, loadingSub } = lobby.view;
  await tapGame('Rummy');
  expect([loadingSub.active, requests(lobby), lobby.tips]).toEqual([true, ['Lobby.get_game_list'], []]);
  listRooms([{ cls: RUMMY_POINTS }]);
  expect([loadingSub.active, PlayList.node.active]).toEqual([false, true]);
  PlayList.onCloseClicked();
  listRooms([{ cls: RUMMY_POINTS }]);
  expect(PlayList.node.active).toBe(false);
});

it('opens nothing by itself after it has told the player that it has failed', async () => {
  const lobby = await openLobby();
  await tapGame('Rummy');
  advance(15);
  listRooms([{ cls: RUMMY_POINTS }]);
  expect([lobby.tips, lobby.view.PlayList.node.active]).toEqual([
    ['Failed to join the game, please try again'],
    false,
  ]);
});

it.each([
  ['a second has passed', () => advance(1.2)],
  ['the rooms come again', () => listRooms(TWO.map((room) => ({ ...room, playing: 3 })))],
  ['the balance changes', () => updateWallet({ total: 90 })],
])('accepts a tap on a room even if, before the finger is lifted, %s', async (_, happen) => {
  const { view } = await openLobby({ rooms: TWO, total: 1000 });
  updateUser({ client_func_switch: ClientSwitch.CLIENT_FUNC_SWITCH_PLAY_NOW });
  const tapped: unknown[] = [];
  EventHelper.Instance.Global.bind(GameUIEvent.LOBBY_CASH_JOIN, ({ detail }) => tapped.push(detail));
  await tapGame('Rummy');
  listRooms(TWO);
  advance(0.1);
  const { x, y, width, height } = button({ view }, 'PlayButton').worldBox;
  const at = { x: x + width / 2, y: y + height / 2 };
  touches.begin(at);
  happen();
  touches.end(at);
  expect(tapped).toEqual(['1_1']);
});

it('keeps the scroll position of an open list when it is refreshed', async () => {
  const rooms = Array.from({ length: 20 }, (_, n) => ({ cls: RUMMY_POINTS, rtype: `1_${n}`, base: n + 1 }));
  const { view } = await openLobby({ rooms });
  view.openPlayList(GameType.Rummy);
  const { scrollView } = view.PlayList.RoomList;
  // the first room is the best one, and its ribbon stands out above it
  expect(scrollView.offset.y).toBe(0);
  scrollView.scrollTo({ y: 300 });
  listRooms(rooms);
  advance(0.1);
  expect(scrollView.offset.y).toBe(300);
});

it('shows the next list even if one in the background was never answered', async () => {
  const lobby = await openLobby({ rooms: [range(0, 500), { cls: LUDO_GAME_FAST }] });
  EventHelper.Instance.Global.emit(LobbyEvent.LOBBY_OPEN_TP);
  await tapGame('Ludo');
  expect(lobby.view.PlayList.node.opacity).toBe(255);
});

it('opens a list with the known rooms if the service is slow, and updates it when the answer comes', async () => {
  const rooms = [1, 2].map((base) => ({ cls: RUMMY_POINTS, rtype: `1_${base}`, name: 'Points', base }));
  const lobby = await openLobby({ rooms });
  const { PlayList } = lobby.view;
  await tapGame('Rummy');
  expect(PlayList.node.active).toBe(false);
  advance(0.5);
  expect([PlayList.node.active, rows(lobby).length]).toEqual([true, 2]);
  listRooms([...rooms, { cls: RUMMY_POINTS, rtype: '1_3', name: 'Points', base: 3 }]);
  expect(rows(lobby)).toHaveLength(3);
  PlayList.onCloseClicked();
  listRooms(rooms);
  expect(PlayList.node.active).toBe(false);
});
