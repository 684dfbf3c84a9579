import { say } from '#src/Game/client/global/say';
import { toInteger } from '#src/Game/client/model/common/record';
import { ReferearnProxy } from '#src/Game/client/model/ReferearnProxy';
import { user } from '#src/Game/client/model/user';

// Binds the friend who invited the player. The code that the player types is the friend's id.

const BOUND = 1;

export function submitInvite(code: string): void {
  if (!code) say('ERROR_RETRY');
  else if (code === String(user.uid)) say('REFER_BIND_SELF');
  else ReferearnProxy.Instance.sendBindInvite(code);
}

/** Tells the player how it went; true when the friend is bound. */
export function tellBinding(answer: unknown): boolean {
  const isBound = toInteger(answer) === BOUND;
  say(isBound ? 'REFER_BIND_SUCCESS' : 'REFER_BIND_FAILED');
  return isBound;
}
