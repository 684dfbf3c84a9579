import { NetHelper } from '../../fromework/net/NetHelper';
import { SocketState } from '../../fromework/net/NetWebSocket';
import type { C2S } from '../global/enum/net/C2S';
import { user } from './user';

// Requests whose answers come as messages.

/** A request of the logged-in player. */
export function send(row: C2S, data: object = {}): void {
  sendUnnamed(row, { ...sender(), ...data });
}
/** Leaves out the player's id and token if the connection is open, since it then knows the player. */
export function sendPlain(row: C2S, data: object): void {
  const isKnown = NetHelper.Instance.getConnectState() === SocketState.OPEN;
  sendUnnamed(row, isKnown ? data : { ...sender(), ...data });
}
/** A request without the player's id and token. */
export function sendUnnamed(row: C2S, data: object): void {
  const { Instance } = NetHelper;
  const message = Instance.makeMsg(row, data);
  if (row[2] === 'http') Instance.sendHttp(message);
  else Instance.send(message);
}

const sender = () => ({ u: user.uid, t: user.token });
