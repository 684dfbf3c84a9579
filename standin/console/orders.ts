import { number } from '../wire';
import { type Call, type Goods, Refusal } from '../world';

// What a deposit can be ordered for. The order names it by a field of its own.

export const NO_OFFER = 6001;
export const WRONG_AMOUNT = 6003;

/** Money is ordered in whole units. */
export const isAllowed = (amount: number, { min, max }: { min: number; max: number }): boolean =>
  Number.isInteger(amount) && amount >= min && amount <= max;

/** By the field that names it, what the payment brings. */
export type Shelf = Readonly<Record<string, (call: Call, id: number) => Goods>>;

/** Only at its price, in units; without one it is not for sale. */
export function sell({ data }: Call, price: number | undefined, goods: Goods): Goods {
  if (price === undefined) throw new Refusal(NO_OFFER);
  if (number(data.amount) !== price) throw new Refusal(WRONG_AMOUNT);
  return goods;
}
