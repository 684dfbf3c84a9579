import { sub } from '#src/Game/fromework/global/TFloat';

const VALUES = [10000, 5000, 1000, 500, 100, 50, 10, 5, 1, 0.5, 0.1, 0.01];
/** The most chips for one amount, however large it is. */
const MOST = 100;

/** The fewest chips that make up an amount, the largest first. A rest below the smallest chip is dropped. */
export function division(amount: number): number[] {
  const chips: number[] = [];
  let left = amount;
  for (const value of VALUES) {
    for (let rest = sub(left, value); rest >= 0 && chips.length < MOST; rest = sub(left, value)) {
      chips.push(value);
      left = rest;
    }
  }
  return chips;
}
