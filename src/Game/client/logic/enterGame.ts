import { app, assets, Prefab, SceneAsset } from '#engine';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { HearBeat } from '../../fromework/net/HearBeat';
import { NetHelper } from '../../fromework/net/NetHelper';
import { SocketState } from '../../fromework/net/NetWebSocket';
import { Scene, UIPath } from '../global/enum/game/Const';
import { Global } from '../global/Global';

// From a login to the first screen, for the launch and the login scene.

/** Loads what most players see next, so that it opens at once. */
export function prepareLobby(): void {
  assets.resources.load(Scene.Lobby, SceneAsset, () => {});
  assets.resources.load(UIPath.LobbyView, Prefab, () => {});
}

/** Connects to the game service. If it is connected or connecting already, enters the game at once. */
export function connectAfterLogin(): void {
  if (NetHelper.Instance.getConnectState() <= SocketState.OPEN) {
    enterGame();
    return;
  }
  HearBeat.Instance.intervalTime = 15_000;
  NetHelper.Instance.WebSocketUrl = GlobalValue.getInstance().WebSocketUrl;
  NetHelper.Instance.connect();
}

/** The launch and the login scene call this whenever the connection opens. */
export function enterGame(): void {
  Global.Instance.loginRequest((...answers) => Global.Instance.choiceScene(...answers));
}

/** For the rest of the run, keeps the connection alive only while the app is shown. */
export function connectWhileShown(): void {
  app.add('shown', resume);
  app.add('hidden', pause);
}

function resume(): void {
  if (NetHelper.Instance.getConnectState() !== SocketState.OPEN) NetHelper.Instance.connect();
  else if (!HearBeat.Instance.begun) HearBeat.Instance.begin();
}

function pause(): void {
  HearBeat.Instance.end();
}
