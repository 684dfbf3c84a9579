/** How the money on a table is shown in pieces (coins or chips), which are given by their values in units. */
export interface Coinage {
  /** The pieces that are thrown for a staked chip. */
  staked(chip: number): readonly number[];
  /** The pieces that the banker adds on an area that has won; `owed` is what he owes there, in units. */
  paid(lying: number, rate: number, owed: number): readonly number[];
  /** The indices of those pieces on an area that go to somebody who has won this amount there. */
  taken(amount: number, rate: number, lying: readonly number[]): readonly number[];
}

const COIN = 0;
/** The most pieces of one value, however large an amount is. */
const MOST_PIECES = 1000;

/**
 * Coins, which have no value of their own. `countOf` says how many stand for a chip, and may be a fraction.
 * Other amounts are first divided into chips of `values`.
 */
export function gold(countOf: (chip: number) => number, values: () => readonly number[]): Coinage {
  const coins = (count: number) => Array<number>(Math.min(MOST_PIECES, Math.ceil(count))).fill(COIN);
  /** How many coins the banker adds for each one that lies there. It grows with the rate. */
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

/** Divides an amount into chips, as large as possible. A rest below the smallest chip is rounded up to it. */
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
