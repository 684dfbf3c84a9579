import { ErrorCode, MoneyType } from '#src/Game/client/global/enum/game/Game';
import { type Clock, today } from '../clock';
import { book, spend } from '../console/rewards';
import { draw } from '../draws';
import { type Player, perPlayer } from '../players';
import { number } from '../wire';
import { type Controller, Refusal } from '../world';

const { CASH, BONUS } = MoneyType;

interface Prize {
  readonly id: number;
  /** 0: the top prize, which is no money. */
  readonly prize_type: MoneyType | 0;
  readonly prize_num: number;
}
/** In the order of the wheel; amounts in units. */
const prizes: readonly Prize[] = [
  { id: 1, prize_type: CASH, prize_num: 20 },
  { id: 2, prize_type: BONUS, prize_num: 50 },
  { id: 3, prize_type: CASH, prize_num: 1000 },
  { id: 4, prize_type: CASH, prize_num: 100 },
  { id: 5, prize_type: BONUS, prize_num: 200 },
  { id: 6, prize_type: CASH, prize_num: 500 },
  { id: 7, prize_type: CASH, prize_num: 5000 },
];
/** It has a place of its own on the wheel. */
const topPrize: Prize = { id: 8, prize_type: 0, prize_num: 1 };
const weights = { 1: 400, 2: 300, 3: 3, 4: 60, 5: 30, 6: 10, 7: 1 };

const FREE = 1;
const MOST_BOUGHT = 20;
const prices: Readonly<Record<number, number>> = { 1: 5, 10: 45 };

/** The spins that the player has left, and how many were bought on `day`. */
const spinsOf = perPlayer(() => ({ day: 0, free: 0, paid: 0, bought: 0 }));

function spinsToday(player: Player, clock: Clock) {
  const spins = spinsOf(player);
  const day = today(clock);
  return spins.day === day ? spins : Object.assign(spins, { day, free: FREE, bought: 0 });
}

const infoOf = ({ free, paid, bought }: ReturnType<typeof spinsOf>) => ({
  free_num: free,
  charge_num: paid,
  day_available_num: MOST_BOUGHT - bought,
});

/** The daily wheel. */
export const BonusDraw: Controller = {
  bonus_draw: ({ player, world }) => ({
    free_prize_config: prizes,
    draw_config: { one_bonus_amount: prices[1], ten_bonus_amount: prices[10], switch: 1 },
    user_info: infoOf(spinsToday(player, world.clock)),
  }),

  user_draw({ player, world }) {
    const spins = spinsToday(player, world.clock);
    if (spins.free > 0) spins.free--;
    else if (spins.paid > 0) spins.paid--;
    else throw new Refusal(ErrorCode.FUNC_INVALID);
    const id = draw(world, player, weights);
    const prize = prizes.find((each) => each.id === id) ?? topPrize;
    const { prize_type, prize_num } = prize;
    if (prize_type) book(world, player, 'Lucky wheel', [[prize_type, prize_num * 1000]]);
    return { user_info: infoOf(spins), prize_info: [{ prize_data: prize }] };
  },

  buy_draw({ data, player, world }) {
    const spins = spinsToday(player, world.clock);
    const count = number(data.draw_num);
    const price = (prices[count] ?? Number.POSITIVE_INFINITY) * 1000;
    if (spins.bought + count > MOST_BOUGHT || (player.wallet.get(BONUS) ?? 0) < price)
      throw new Refusal(ErrorCode.FUNC_INVALID);
    spend(world, player, 'Lucky wheel', BONUS, price);
    spins.paid += count;
    spins.bought += count;
    return { user_info: infoOf(spins) };
  },
};
