import { expect, it, vi } from 'vitest';
import { packaged } from '#assets/index';
import { assets, type Component, Node, Prefab, scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import { FastWindow } from '#src/Game/Composite/FastRoom/FastWindow';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { startWithService } from '#src/headless/service';
import { advance, settled, tap, until } from '#src/headless/testing';
import { UIPath } from '../global/enum/game/Const';
import { LobbyEvent, UserEvent } from '../global/enum/game/Event';
import { GameType, MoneyType, PlayType } from '../global/enum/game/Game';
import { S2C } from '../global/enum/net/S2C';
import { Global } from '../global/Global';
import { PopHelper } from '../global/PopHelper';
import { LanguageModel } from '../model/LanguageModel';
import { LobbyModel } from '../model/LobbyModel';
import { lobby, updateLobby } from '../model/lobby';
import { Play } from '../model/Play';
import { updateUser } from '../model/user';
import { TeenPattiProxy } from '../teenpatti/model/TeenPattiProxy';
import { LoginScene } from './LoginScene';
import { LobbyRoomItem } from './ui/Lobby/LobbyRoomItem';
import { LobbyView } from './ui/Lobby/LobbyView';
import { listRooms, tapTile } from './ui/Lobby/testing';
import * as NewVipModel from './ui/NewVip/NewVipModel';
import { VipUpgrade } from './ui/NewVip/VipUpgrade';
import { Signin } from './ui/Signin/Signin';
import { WalletHelper } from './Wallet/WalletHelper';

async function openScene(): Promise<void> {
  assets.openScene('Lobby');
  await settled();
  advance(0.1);
}

it('leaves the slot room first, and says why the player lost the last table', async () => {
  const { sent } = await emptyLobby();
  const alerts = vi.spyOn(PopHelper.prototype, 'showAlert').mockReturnValue();
  const recharges = vi.spyOn(WalletHelper.prototype, 'openRechargeAlert').mockReturnValue();
  LobbyModel.Instance.Init();
  listRooms([{ cls: PlayType.RUMMY_POINTS, rate: 80, base: 0.5 }]);
  updateLobby({ roomID_slot777: 70 });
  LobbyModel.Instance.kickRoomType = '1_1';
  TeenPattiProxy.Instance.lose_fee = 2.5;
  await openScene();
  expect(sent[0]).toEqual(['Room.leave', expect.objectContaining({ r: 70 })]);
  expect(recharges.mock.lastCall?.[0]).toBe(40);
  expect(alerts.mock.lastCall?.[0]).toMatchObject({ content: expect.stringContaining('lost\n₹2.5') });

  await openScene();
  expect([lobby.roomID_slot777, recharges.mock.calls.length, alerts.mock.calls.length]).toEqual([0, 1, 1]);
});

it('fetches the games while nobody needs the line, so that the first tap opens them', async () => {
  const { device, sent, tips } = await emptyLobby();
  device.http.answer = () => ({});
  LobbyModel.Instance.Init();
  listRooms([{ cls: PlayType.GAME_ANDARBAHAR }]);
  await openScene();
  await until(() => ResLoader.isFetched('AndarBahar'));
  tapTile('AndarBahar');
  await settled();
  expect([sent.at(-1)?.[0], tips]).toEqual(['Lobby.join', []]);
});

it('tells a player who was sent away that they had too little gold for the next deal', async () => {
  await emptyLobby();
  const alerts = vi.spyOn(PopHelper.prototype, 'showAlert').mockReturnValue();
  LobbyModel.Instance.Init();
  listRooms([{ cls: PlayType.RUMMY_POINTS, rate: 80, base: 0.5, currency: MoneyType.GOLD }]);
  LobbyModel.Instance.kickRoomType = '1_1';
  await openScene();
  expect(alerts.mock.lastCall?.[0]).toMatchObject({ content: LanguageModel.getString('COMMON_TIPS_CASH') });
});

it.each([
  [-148_000, 'Your game is over. You lost Gold 148.'],
  [400, 'Your game is over. You won Gold 0.4.'],
  [undefined, 'You are not at this table any more.'],
])('says what the player won or lost at a table that went on without them: %s', async (win_fee, told) => {
  const { tips } = await emptyLobby({ isCash: false });
  LobbyModel.Instance.Init();
  await openScene();
  LobbyModel.Instance.isTableLost = true;
  const { Net } = EventHelper.Instance;
  for (let time = 0; time < 2; time++) Net.emit('S2C_Lobby_get_rooms', { r_cls: {}, win_fee });
  expect(tips).toEqual([told]);
});

it.each<[string, Record<number, number> | undefined, number]>([
  ['no answer', undefined, 1],
  ['that the player holds no seat', {}, 0],
  ['of a table that could not be opened', { [PlayType.RUMMY_POINTS]: 7 }, 1],
])('asks for held seats again only if there may be any: the login has heard %s', async (_, r_cls, times) => {
  const { device, sent } = await emptyLobby();
  device.http.answer = () => ({});
  LobbyModel.Instance.Init();
  if (r_cls) EventHelper.Instance.Net.emit('S2C_Lobby_get_rooms', { r_cls });
  assets.use({
    ...packaged,
    scene: (name) => (name === 'Game' ? Promise.reject(new Error('offline')) : packaged.scene(name)),
  });
  Global.Instance.choiceScene(Object.keys(r_cls ?? {}));
  await settled();
  const asked = sent.filter(([name]) => name === 'Lobby.get_rooms');
  expect([scenes.current.name, asked.length]).toEqual(['Lobby', times]);
});

it('says in gold mode that the gold has run out', async () => {
  const { tips } = await emptyLobby({ isCash: false });
  LobbyModel.Instance.Init();
  LobbyModel.Instance.kickRoomType = '1_1';
  await openScene();
  await openScene();
  expect(tips).toEqual(['Not enough gold!']);
});

it('stays open, with its loading cover on, when a game has no scene', async () => {
  await emptyLobby();
  await openScene();
  const { Global } = EventHelper.Instance;
  Global.emit(LobbyEvent.LOBBY_JOIN, { play: new Play({ cls: PlayType.GAME_REDBLACK }) });
  await settled();
  const view = scenes.stage.getBelow(LobbyView);
  expect([scenes.current.name, view?.loadingSub.active]).toEqual(['Lobby', true]);
});

it('opens a table once, however often it is told, and tries again after a failure', async () => {
  await emptyLobby();
  await openScene();
  const opened = vi.spyOn(assets, 'openScene');
  const load = vi.spyOn(assets.resources, 'loadAll');
  const join = async () => {
    const { Global } = EventHelper.Instance;
    Global.emit(LobbyEvent.LOBBY_JOIN, { play: new Play({ cls: PlayType.RUMMY_POINTS }) });
    Global.emit(LobbyEvent.LOBBY_GET_ROOMS, { [PlayType.RUMMY_POINTS]: 7 });
    await settled();
  };
  load.mockImplementationOnce((_paths, _kind, done) => done(new Error('lost'), null));
  load.mockImplementationOnce((_paths, _kind, done) => done(new Error('lost'), null));
  await join();
  expect(opened).not.toHaveBeenCalled();
  await join();
  expect(opened.mock.calls.map(([name]) => name)).toEqual(['Game']);
});

it('removes its loading cover each time a game has opened in a window over it', async () => {
  await emptyLobby();
  LobbyModel.Instance.Init();
  listRooms([{ cls: PlayType.GAME_RB_FAST }]);
  // the login loads this prefab too, so the lobby then opens at once
  ResLoader.Instance.loadRes(UIPath.LobbyView, Prefab);
  await settled();
  await openScene();
  for (let time = 0; time < 2; time++) {
    const play = new Play({ cls: PlayType.GAME_RB_FAST });
    EventHelper.Instance.Global.emit(LobbyEvent.LOBBY_JOIN, { play });
    await until(() => scenes.current.getBelow(FastWindow) !== null);
    expect(scenes.stage.getBelow(LobbyView)?.loadingSub.active).toBe(false);
    scenes.current.getBelow(FastWindow)?.onMinimizeClicked();
    advance(0.1);
  }
});

it('shows the pop-ups after a login in the next lobby if the player has gone to a table first', async () => {
  const { device } = await emptyLobby();
  const days = { current_time: 9000, list: [{ is_signed: 1 }] };
  device.http.answer = ({ url }) => (url.includes('getUserSigned') ? { code: 1, data: days } : {});
  updateUser({ isFirstLogin: false, client_func_switch: 511 });
  const seen: boolean[] = [];
  for (let visit = 0; visit < 3; visit++) {
    await openScene();
    const PlayList = scenes.current.getBelow(LobbyView)?.PlayList;
    if (visit === 0) PlayList?.open(GameType.Rummy);
    for (let n = 0; n < 4; n++) {
      advance(0.5);
      await settled();
    }
    seen.push(scenes.current.getBelow(Signin) !== null);
    scenes.run('Game', () => new Node('Canvas'));
    advance(1);
  }
  expect(seen).toEqual([false, true, false]);
});

it('tells of a new VIP level only after the table at which it was reached', async () => {
  const { device } = await emptyLobby();
  device.http.answer = ({ url }) => (url.includes('getVipConfigList') ? { code: 200, data: { 2: {} } } : {});
  updateUser({ uid: 5 });
  NewVipModel.addVipUpgradeEvent();
  scenes.run('Game', () => new Node('Canvas'));
  EventHelper.Instance.Net.emit(S2C.GAME.VIP_UPGRADE, { uid: 5, level: 2 });
  const opened = vi.spyOn(UIHelper.prototype, 'addMaskLayer');
  advance(1);
  await settled();
  expect(opened).not.toHaveBeenCalled();
  await openScene();
  await until(() => scenes.current.getBelow(VipUpgrade) !== null);
  expect(scenes.current.getBelow(VipUpgrade)?.Level.text).toContain('2');
});

it('lets the player type the invitation code when it was refused', async () => {
  await emptyLobby();
  await openScene();
  const { Global } = EventHelper.Instance;
  const opened = vi.spyOn(UIHelper.prototype, 'addMaskLayer').mockReturnValue();
  Global.emit(UserEvent.USER_BIND_INVITE, { code: 'AB12' });
  expect(opened).not.toHaveBeenCalled();
  Global.emit(UserEvent.USER_BIND_INVITE);
  expect(opened.mock.lastCall?.[0]).toBe(UIPath.ReferBindAlert);
});

it('leads a new player to a rummy table', async () => {
  // otherwise the requests of the previous test's lobby would go out here
  endRun();
  vi.spyOn(console, 'log').mockReturnValue();
  const served = await startWithService({ system: 'browser' });
  const open = async <T extends Component>(type: abstract new () => T): Promise<T> => {
    await until(() => scenes.current.getBelow(type) !== null);
    advance(0.1);
    return scenes.current.getBelow(type) ?? open(type);
  };
  const { AgreementToggle, otpButton } = await open(LoginScene);
  tap(AgreementToggle.node);
  tap(otpButton.node);
  const { PlayRummy, PlayList } = await open(LobbyView);
  tap(PlayRummy);
  await open(LobbyRoomItem);
  const isBest = ({ node }: LobbyRoomItem) => node.child('bestmatch_icon')?.active;
  tap(PlayList.node.getAll(LobbyRoomItem).find(isBest)?.PlayBtnSprite.node ?? PlayRummy);
  await until(() => scenes.current.name === 'Game');
  await served.close();
});
