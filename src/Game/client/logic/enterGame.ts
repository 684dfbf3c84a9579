import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { HearBeat } from '../../fromework/net/HearBeat';
import { NetHelper } from '../../fromework/net/NetHelper';
import { SocketState } from '../../fromework/net/NetWebSocket';
import { Global } from '../global/Global';

// From a login to the first screen, for the launch and the login scene.

/** Connects to the game service; over a connection that is there, the game is entered at once. */
export function connectAfterLogin(): void {
  if (NetHelper.Instance.getConnectState() <= SocketState.OPEN) {
    enterGame();
    return;
  }
  HearBeat.Instance.intervalTime = 15_000;
  NetHelper.Instance.WebSocketUrl = GlobalValue.getInstance().WebSocketUrl;
  NetHelper.Instance.connect();
}

/** Both scenes call it whenever the connection opens. */
export function enterGame(): void {
  Global.Instance.loginRequest((held) => Global.Instance.choiceScene(held));
}
