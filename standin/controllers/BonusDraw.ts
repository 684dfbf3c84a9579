import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import type { Controller } from '../world';

const prizes = [1, 5, 2, 50, 3, 10, 1, 100].map((prize_num, index) => ({
  id: index + 1,
  prize_type: index % 2 ? MoneyType.CASH : MoneyType.BONUS,
  prize_num,
}));

/** The daily wheel. */
export const BonusDraw: Controller = {
  bonus_draw: () => ({
    free_prize_config: prizes,
    draw_config: { one_bonus_amount: 5, ten_bonus_amount: 45, switch: 1 },
    user_info: { free_num: 1, charge_num: 0, day_available_num: 20 },
  }),
};
