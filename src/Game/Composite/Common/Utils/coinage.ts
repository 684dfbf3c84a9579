/** How the money on a table is shown in pieces; a piece is told by its value in units. */
export interface Coinage {
  /** What a chip is thrown as. */
  staked(chip: number): readonly number[];
  /** What the banker adds to the pieces on an area that has won; `owed` is his due in units. */
  paid(lying: number, rate: number, owed: number): readonly number[];
  /** Which of the pieces on an area go to who has won this amount there. */
  taken(amount: number, rate: number, lying: readonly number[]): readonly number[];
}

const COIN = 0;
/** Of a kind, however large an amount is. */
const MOST_PIECES = 1000;

/**
 * Coins stand for money only by their number. `countOf` is that of a chip and may be a fraction; amounts are counted in
 * the chips of `values`.
 */
export function gold(countOf: (chip: number) => number, values: () => readonly number[]): Coinage {
  const coins = (count: number) => Array<number>(Math.min(MOST_PIECES, Math.ceil(count))).fill(COIN);
  /** The higher the rate, the more of what lies there the banker has paid. */
  const share = (rate: number) => Math.sqrt(Math.max(0, rate - 1));
  return {
    staked: (chip) => coins(countOf(chip)),
    paid: (lying, rate) => coins(lying * share(rate)),
    taken(amount, rate, lying) {
      const { chips } = divide(amount, values());
      const count = chips.reduce((sum, chip) => sum + countOf(chip) * (share(rate) + 1), 0);
      return lying.map((_, index) => index).slice(0, Math.ceil(count));
    },
  };
}

/** Chips that bear their values. */
export function valueChips(values: () => readonly number[]): Coinage {
  return {
    staked: (chip) => [chip],
    paid: (_lying, _rate, owed) => division(owed, values()),
    taken(amount, _rate, lying) {
      const left = new Set(lying.keys());
      return division(amount, values()).flatMap((value) => {
        const found = [...left].find((index) => lying[index] === value);
        if (found === undefined) return [];
        left.delete(found);
        return [found];
      });
    },
  };
}

/** An amount in chips, the largest first. What is less than the smallest one is rounded up to it. */
export function division(amount: number, values: readonly number[]): number[] {
  const { chips, rest } = divide(amount, values);
  return rest > 0 ? [Math.min(...values), ...chips] : chips;
}

function divide(amount: number, values: readonly number[]): { chips: number[]; rest: number } {
  const chips: number[] = [];
  let rest = amount;
  for (const value of values.toSorted((a, b) => b - a)) {
    const count = Math.min(MOST_PIECES, Math.floor(rest / value));
    chips.push(...Array<number>(count).fill(value));
    rest -= count * value;
  }
  return { chips, rest };
}
