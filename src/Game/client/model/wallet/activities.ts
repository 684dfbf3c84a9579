import { RedDotKey } from '../../global/enum/game/Game';
import type { Common } from '../CommonModel';
import { toNumber, toRecord } from '../common/record';
import { RedDotModel, showRedDot } from '../RedDotModel';

/** A deposit of an activity and what comes on top of it, in units. */
export interface RechargeGoods {
  readonly amount: number;
  readonly deposit: number;
  readonly bonus: number;
  readonly gift_rate: number;
}

export function readGoods(row: unknown): RechargeGoods {
  const { amount, deposit, bonus, gift_rate } = toRecord(row);
  return {
    amount: toNumber(amount),
    deposit: toNumber(deposit),
    bonus: toNumber(bonus),
    gift_rate: toNumber(gift_rate),
  };
}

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
