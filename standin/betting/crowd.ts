import type { Thousandths } from '../players';
import type { Fields } from '../wire';
import type { Random } from './rules';

// How the computers bet.

/** Picks an area: the less it pays, the more often. */
export function someArea(options: readonly Fields[], random: Random): number {
  const weights = options.map(({ x }) => 1 / Math.max(1.5, Number(x ?? 0)));
  let left = random() * weights.reduce((sum, weight) => sum + weight, 0);
  return Math.max(
    0,
    weights.findIndex((weight) => (left -= weight) < 0),
  );
}

/** Picks a chip: small ones more often. */
export const someChip = (chips: readonly Thousandths[], random: Random): Thousandths =>
  chips[Math.floor(random() ** 2 * chips.length)] ?? 0;
