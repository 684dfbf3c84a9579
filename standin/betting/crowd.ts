import type { Thousandths } from '../players';
import type { Fields } from '../wire';
import type { Random } from './rules';

// How those bet whom nobody plays.

/** The less an area pays, the more like it. */
export function someArea(options: readonly Fields[], random: Random): number {
  const weights = options.map(({ x }) => 1 / Math.max(1.5, Number(x ?? 0)));
  let left = random() * weights.reduce((sum, weight) => sum + weight, 0);
  return Math.max(
    0,
    weights.findIndex((weight) => (left -= weight) < 0),
  );
}

/** Small ones are thrown more often. */
export const someChip = (chips: readonly Thousandths[], random: Random): Thousandths =>
  chips[Math.floor(random() ** 2 * chips.length)] ?? 0;
