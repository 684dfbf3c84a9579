import { say } from '#src/Game/client/global/say';
import { calling } from '../../global/calling';
import { UIPath } from '../../global/enum/game/Const';
import type { VerificationType } from '../../global/enum/game/Game';
import { openPanel } from '../ui/Lobby/opening';

/** Goes on with the one-time code that is sent to the phone; the tip is for a player who types none. */
export function askForCode(
  phone: string,
  purpose: VerificationType,
  goOn: (code: string) => void,
  tip = 'KYC_OPT_FAILED',
): void {
  const done = (code?: string) => (code ? goOn(code) : say(tip));
  openPanel(UIPath.BindAlert, calling('show', phone, purpose, done));
}
