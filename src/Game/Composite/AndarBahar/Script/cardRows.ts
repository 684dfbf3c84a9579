// Where the cards of Andar Bahar lie.

/** How far the i-th newest card lies from the middle of the table. Older cards lie closer together. */
export function distanceOf(i: number): number {
  return i < 5 ? 259 + 28 * i : Math.min(405, 399 + 2 * (i - 5));
}

const LAYERS = 11;
/** How many layers of the pile are visible after this many cards have been dealt. */
export function layersAfter(dealt: number): number {
  const left = 51 - dealt;
  return left > 48 ? LAYERS : Math.floor(left / 5) + 1;
}
