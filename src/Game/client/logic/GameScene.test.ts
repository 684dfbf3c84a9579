import { beforeEach, expect, it, vi } from 'vitest';
import { assets, find, Label, Prefab, scenes } from '#engine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { SocketState } from '#src/Game/fromework/net/NetWebSocket';
import { type EmptyLobby, emptyLobby, withoutResource } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { rummyTable } from '#src/screens/rummyTable';
import { UIPath } from '../global/enum/game/Const';
import { GameEvent } from '../global/enum/game/Event';
import { ErrorCode } from '../global/enum/game/Game';
import { S2C } from '../global/enum/net/S2C';
import { LobbyModel } from '../model/LobbyModel';
import { lobby, updateLobby } from '../model/lobby';
import { RoomModelManager } from '../model/RoomModelManager';
import { TableBoard } from './game/TableBoard';

let client: EmptyLobby;
beforeEach(async () => {
  client = await emptyLobby({ now: new Date(2026, 0, 5, 21, 47, 58).getTime() });
  client.device.http.answer = () => ({ code: 404 });
  rummyTable();
});
async function openGame(): Promise<void> {
  assets.openScene('Game');
  await settled();
  advance(0.1);
}
const board = () => scenes.current.getBelow(TableBoard);
const entered = () => client.sent.filter(([name]) => name === 'Room.enter_room').length;

it('opens the table of the room and tells the time', async () => {
  await openGame();
  const clock = find('Canvas/UILayer/Time')?.get(Label);
  expect([board()?.isOn, entered(), clock?.text]).toEqual([true, 1, '21:47:58']);
  advance(2);
  expect(clock?.text).toBe('21:48:00');
  updateLobby({ roomID: 0 });
  await openGame();
  expect([board(), entered()]).toEqual([null, 1]);
});

it.each([false, true])(
  'goes on to the shop in the lobby, even if the lobby cannot be loaded in advance: %s',
  async (fails) => {
    await openGame();
    if (fails) withoutResource('LobbyView');
    EventHelper.Instance.Global.emit(GameEvent.TABLE_LEAVE_ROOM, { isRecharge: true });
    expect([board(), lobby.roomID]).toEqual([null, 0]);
    await settled();
    const isShopOpen = UIHelper.Instance.isOpenMaskLayer(UIPath.AddCash);
    expect([scenes.current.name, isShopOpen]).toEqual(['Lobby', true]);
    const view = assets.resources.get('prefab/ui/Lobby/LobbyView', Prefab);
    expect(view).toEqual(fails ? null : expect.any(Prefab));
  },
);

it.each([
  ['the player plays on if leaving would cost something', ErrorCode.NOT_ALLOW_LEAVE, 'Game', []],
  ['a busy service is asked until it takes the seat back', ErrorCode.SERVER_BUSY, 'Lobby', ['Room.leave']],
])('a player who leaves a table while it still loads waits in the lobby: %s', async (_, c, scene, again) => {
  const { Net } = EventHelper.Instance;
  vi.spyOn(NetHelper.prototype, 'getConnectState').mockReturnValue(SocketState.OPEN);
  LobbyModel.Instance.Init();
  RoomModelManager.Instance.clearModel();
  await openGame();
  const asked = () => client.sent.splice(0).flatMap(([name]) => (/leave|get_rooms/.test(name) ? [name] : []));
  const tellRooms = async (r_cls: object) => {
    Net.emit(S2C.LOBBY.LOBBY_GET_ROOMS, { r_cls });
    await settled();
  };

  board()?.exits.leaveRoomConfirm();
  Net.emit(S2C.ERROR.ERROR_CODE, { c, r: 77 });
  await settled();
  expect([scenes.current.name, asked()]).toEqual(['Lobby', ['Room.leave', 'Lobby.get_rooms']]);
  await tellRooms({ 1: 77 });
  expect([scenes.current.name, asked()]).toEqual([scene, again]);
  if (scene === 'Game') return;
  advance(7);
  expect(asked()).toEqual(['Lobby.get_rooms']);
  await tellRooms({});
  advance(30);
  expect([scenes.current.name, asked()]).toEqual(['Lobby', []]);
});
