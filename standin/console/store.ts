import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { perPlayer } from '../players';
import { text } from '../wire';
import type { Call, Controller } from '../world';
import { book } from './rewards';

/** Coins by the id of the product, which is its price. */
const products = new Map(
  Object.entries({ 89: 1000, 179: 2100, 449: 5500, 899: 12_000, 1799: 25_000, 4499: 65_000, 8900: 135_000 }),
);
const [SUCCESS, FAILED] = [1, 2];

/** The receipts for which each player has already been given coins. */
const redeemedBy = perPlayer(() => new Set<string>());

/** Coins that are bought in the phone's own store. */
export const store: Controller = {
  iosPayAmountType: () =>
    [...products].map(([price, coins]) => ({ GameCurrency: `${coins} coins`, amount: Number(price) })),
};

export function redeem({ data, player, world }: Call) {
  const coins = products.get(text(data.product_id));
  if (!coins) return { code: 1, data: { status: FAILED } };
  const receipts = redeemedBy(player);
  if (!receipts.has(text(data.receipt))) book(world, player, 'Coins', [[MoneyType.GOLD, coins * 1000]]);
  receipts.add(text(data.receipt));
  return { code: 1, data: { status: SUCCESS } };
}
