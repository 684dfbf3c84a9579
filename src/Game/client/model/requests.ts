import { NetHelper } from '../../fromework/net/NetHelper';
import { SocketState } from '../../fromework/net/NetWebSocket';
import type { C2S } from '../global/enum/net/C2S';
import { user } from './user';

// The answers come as messages.

/** A request of the logged-in player. */
export function send(row: C2S, data: object = {}): void {
  sendUnnamed(row, { ...sender(), ...data });
}
/** The few that go without the player's token, since the connection knows the player; a new one doesn't yet. */
export function sendPlain(row: C2S, data: object): void {
  const isKnown = NetHelper.Instance.getConnectState() === SocketState.OPEN;
  sendUnnamed(row, isKnown ? data : { ...sender(), ...data });
}
/** Says nothing of who asks. */
export function sendUnnamed(row: C2S, data: object): void {
  const { Instance } = NetHelper;
  const message = Instance.makeMsg(row, data);
  if (row[2] === 'http') Instance.sendHttp(message);
  else Instance.send(message);
}

const sender = () => ({ u: user.uid, t: user.token });
