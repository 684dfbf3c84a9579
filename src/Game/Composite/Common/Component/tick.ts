import type { Seconds } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';

/** The clock can be heard from this many seconds before the end. */
const LAST: Seconds = 4;

/** Plays the sound of the clock; to be called for each second of the betting time. */
export function tick(left: Seconds): void {
  if (left > LAST) return;
  AudioHelper.Instance.playEffect(
    left === 0 ? SoundPath.composite_countdown_0 : SoundPath.composite_countdown_1,
  );
}
