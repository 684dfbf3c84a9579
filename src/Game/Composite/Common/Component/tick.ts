import type { Seconds } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';

/** From here on the clock ticks loudly. */
const LAST: Seconds = 4;

/** The clock of a betting time goes on. */
export function tick(left: Seconds): void {
  if (left > LAST) return;
  AudioHelper.Instance.playEffect(
    left === 0 ? SoundPath.composite_countdown_0 : SoundPath.composite_countdown_1,
  );
}
