import { beforeEach, expect, it } from 'vitest';
import { assets, find, Label, Prefab, scenes } from '#engine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, withoutResource } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { rummyTable } from '#src/screens/rummyTable';
import { UIPath } from '../global/enum/game/Const';
import { GameEvent } from '../global/enum/game/Event';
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
  'goes on to the lobby and its shop, also where its view cannot be loaded: %s',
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
  ['leads back to', { 1: 7 }, 'Game'],
  ['leaves behind', {}, 'Lobby'],
])('%s a table that was left before it was there, as the service has it', async (_, r_cls, scene) => {
  RoomModelManager.Instance.clearModel();
  LobbyModel.Instance.Init();
  await openGame();
  const leave = async () => {
    advance(0.1);
    client.sent.length = 0;
    board()?.exits.leaveRoomConfirm();
    await settled();
    const asked = client.sent.map(([name]) => name).filter((name) => /leave|get_rooms/.test(name));
    return [scenes.current.name, ...asked];
  };
  expect(await leave()).toEqual(['Lobby', 'Room.leave', 'Lobby.get_rooms']);
  EventHelper.Instance.Net.emit('S2C_Lobby_get_rooms', { r_cls });
  await settled();
  expect([scenes.current.name, client.tips]).toEqual([scene, []]);
  // the table still doesn't come
  if (scene === 'Game') expect(await leave()).toEqual(['Lobby', 'Room.leave']);
});
