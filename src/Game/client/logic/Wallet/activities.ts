import type { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { RedDotModel } from '#src/Game/client/model/RedDotModel';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { second2Day } from '#src/Game/fromework/global/TDate';
import { WalletEvent } from '../../global/enum/game/Event';

// What the cards of the recharge activities have in common.

export type Activity = Common.ActivityData;

/** Told once; it does not count down. */
export function expiresIn({ end_time = 0, now_time = 0 }: Activity): string {
  const num = LanguageModel.getString('COMMON_SURPLUS_TIME', second2Day(end_time - now_time));
  return LanguageModel.getString('ADD_EX', { num });
}

/** The screen below takes it for the next deposit. */
export function join(activity: Activity): void {
  RedDotModel.Instance.delRechargeRedDot(activity);
  tell(WalletEvent.ACTIVITY_SELECT, activity);
}
