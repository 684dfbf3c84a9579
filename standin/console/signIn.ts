import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import type { Controller } from '../world';

const DAY = 86_400;

/** Rewards for coming each day. */
export const signIn: Controller = {
  /** Today's reward has been collected. */
  getUserSigned: () => ({ code: 1, data: { current_time: DAY, list: [2, 2, 0, 0, 0, 0, 0].map(signDay) } }),
  getuserwhethersign: () => ({ code: 200, data: { sign_status: 1 } }),
};

const signDay = (is_signed: number, index: number) => ({
  rule_id: index + 1,
  is_signed,
  jar_type: index === 6 ? 2 : 1,
  currency: MoneyType.BONUS,
  amount: String(index + 1),
});
