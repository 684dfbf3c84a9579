import { number } from '../wire';
import { type Call, type Goods, Refusal } from '../world';

// Offers that a deposit can buy. An order names the offer by a field of its own, such as `vip_gift_id`.

export const NO_OFFER = 6001;
export const WRONG_AMOUNT = 6003;

/** Money is ordered in whole units. */
export const isAllowed = (amount: number, { min, max }: { min: number; max: number }): boolean =>
  Number.isInteger(amount) && amount >= min && amount <= max;

/** What a payment brings, by the field in which orders name the offer. */
export type Shelf = Readonly<Record<string, (call: Call, id: number) => Goods>>;

/** Refuses the order unless it is for the price, in units. Without a price, the offer isn't for sale. */
export function sell({ data }: Call, price: number | undefined, goods: Goods): Goods {
  if (price === undefined) throw new Refusal(NO_OFFER);
  if (number(data.amount) !== price) throw new Refusal(WRONG_AMOUNT);
  return goods;
}
