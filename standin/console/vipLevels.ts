import { MoneyType } from '#src/Game/client/global/enum/game/Game';

/** The points that each level needs, and its prizes in units: for reaching it, and each week. */
const steps = [
  [0, 5, 0],
  [100, 10, 1],
  [250, 20, 3],
  [500, 40, 8],
  [900, 80, 15],
  [1400, 150, 30],
  [2000, 250, 50],
  [3000, 500, 80],
  [5000, 800, 120],
  [8000, 1200, 200],
  [12_000, 1800, 300],
  [18_000, 2500, 400],
  [27_000, 4000, 600],
  [40_000, 6000, 900],
  [60_000, 10_000, 1500],
];

const given = (isGiven: boolean) => (isGiven ? '1' : '0');

/** What each level brings, by its number. */
export const levels = Object.fromEntries(
  steps.map(([wp = 0, upgrade = 0, weekly = 0], index) => {
    const level = index + 1;
    const row = {
      level: String(level),
      wp,
      extra_withdraw_status: given(level > 1),
      extra_withdraw_num: Math.ceil(level / 3),
      free_withdraw_num_status: given(level > 3),
      free_withdraw_num: Math.max(0, level - 3),
      upgrade_prize_status: '1',
      upgrade_prize_type: '4',
      upgrade_prize_num: upgrade * 1000,
      weekly_prize_status: given(weekly > 0),
      weekly_prize_type: '4',
      weekly_prize_num: weekly * 1000,
      avatar_frame_status: '1',
      join_show_status: given(level > 4),
      charges_fee_discount_status: given(level > 6),
      charges_fee_discount_percent: (level - 6) * 5,
      dedicated_customer_service_status: given(level > 7),
      open_vip_price: 100,
    };
    return [level, row];
  }),
);

export const levelOf = (points: number): number => steps.filter(([wp = 0]) => wp <= points).length;

/** What a deposit of `price` units brings on top, from the level `vip` on. `num` is in thousandths. */
export const gifts = [
  { id: 1, name: 'Festival box', vip: 2, type: MoneyType.BONUS, num: 500_000, price: 1000 },
  { id: 2, name: 'Silk box', vip: 5, type: MoneyType.CASH, num: 150_000, price: 1500 },
  { id: 3, name: 'Royal chest', vip: 9, type: MoneyType.CASH, num: 900_000, price: 5000 },
];
