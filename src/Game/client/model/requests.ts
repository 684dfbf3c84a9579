import { NetHelper } from '../../fromework/net/NetHelper';
import { SocketState } from '../../fromework/net/NetWebSocket';
import type { C2S } from '../global/enum/net/C2S';
import { user } from './user';

// Requests of the logged-in player. The answers come as messages.

/** To the game service, over the socket. */
export function send(row: C2S, data: object = {}): void {
  sendPlain(row, { ...sender(), ...data });
}
/** The few that go without the player's token, since the connection knows the player; a new one doesn't yet. */
export function sendPlain(row: C2S, data: object): void {
  const { Instance } = NetHelper;
  const isKnown = Instance.getConnectState() === SocketState.OPEN;
  Instance.send(Instance.makeMsg(row, isKnown ? data : { ...sender(), ...data }));
}

/** To the login service. */
export function sendHttp(row: C2S, data: object = {}): void {
  const { Instance } = NetHelper;
  Instance.sendHttp(Instance.makeMsg(row, { ...sender(), ...data }));
}

const sender = () => ({ u: user.uid, t: user.token });
