import { randomMinMax } from '#src/Game/fromework/global/TNumber';

export type Strip = readonly number[];

const ICONS = 9;
const LENGTH = 50;
export const newStrip = (): Strip => Array.from({ length: LENGTH }, () => randomMinMax(0, ICONS - 1));

/** The cells at which the reels stop, by line from the top; the middle reel runs the other way. */
const LINES = [
  [47, 49, 47],
  [48, 48, 48],
  [49, 47, 49],
] as const;
/** What each line is worth, from the top. */
export const judge = (strips: readonly Strip[]): number[] =>
  LINES.map((cells) => checkReward(cells.map((cell, reel) => strips[reel]?.[cell] ?? 0)));

/** Counts from the left: two of a kind bring the number of their picture, three twice as much. */
export function checkReward([first = 0, second, third]: readonly number[]): number {
  if (first !== second) return 0;
  return second === third ? 2 * first : first;
}
