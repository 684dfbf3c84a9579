import { NetHelper } from '../../fromework/net/NetHelper';
import type { C2S } from '../global/enum/net/C2S';
import { user } from './user';

// Requests of the logged-in player. The answers come as messages.

/** To the game service, over the socket. */
export function send(row: C2S, data: object = {}): void {
  const { Instance } = NetHelper;
  Instance.send(Instance.makeMsg(row, { ...sender(), ...data }));
}

/** To the login service. */
export function sendHttp(row: C2S, data: object = {}): void {
  const { Instance } = NetHelper;
  Instance.sendHttp(Instance.makeMsg(row, { ...sender(), ...data }));
}

const sender = () => ({ u: user.uid, t: user.token });
