import * as Platform from '#src/Game/platform/Platform';
import { settings } from '../model/lobbySet';

/** Once, for players who want that. */
export function vibrate(): void {
  if (settings.isPlayVibration) Platform.vibrator();
}
