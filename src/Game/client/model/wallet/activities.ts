import { RedDotKey } from '../../global/enum/game/Game';
import type { Common } from '../CommonModel';
import { RedDotModel, showRedDot } from '../RedDotModel';

/** An activity that the player has not looked at yet wears a red dot. */
export function showRedDots(activities: readonly Common.ActivityData[]): void {
  const { RechargeActivity } = RedDotKey;
  let due = 0;
  for (const { id, red_dot_type } of activities) {
    const isDue = RedDotModel.Instance.checkRedDotTime(RechargeActivity + id, red_dot_type);
    if (isDue) due++;
    showRedDot(RechargeActivity + id, isDue ? 1 : 0);
  }
  showRedDot(RechargeActivity, due);
  RedDotModel.Instance.refreshRecharge(activities);
}
