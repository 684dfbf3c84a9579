// Where the cards of Andar Bahar lie.

/** From the middle of the table; the i-th card from the newest. Many cards lie close together. */
export function distanceOf(i: number): number {
  return i < 5 ? 259 + 28 * i : Math.min(405, 399 + 2 * (i - 5));
}

const LAYERS = 11;
/** How many layers of the pile are seen after so many cards. */
export function layersAfter(dealt: number): number {
  const left = 51 - dealt;
  return left > 48 ? LAYERS : Math.floor(left / 5) + 1;
}
