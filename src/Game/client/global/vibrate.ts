import * as Platform from '#src/Game/platform/Platform';
import { settings } from '../model/lobbySet';

/** Vibrates once, if the player has it switched on. */
export function vibrate(): void {
  if (settings.isPlayVibration) Platform.vibrator();
}
