import type { Degrees, Point, Rect } from '#engine';

/** The player's own seat first, then round the table. */
export const SEATS: readonly Point[] = [
  { x: -80, y: -315 },
  { x: 540, y: 65 },
  { x: 345, y: 220 },
  { x: -345, y: 220 },
  { x: -540, y: 65 },
];
export const OWN = 0;

/** The areas of heads and hands; `x` and `y` are their middles. */
export const TAKEN: readonly Rect[] = SEATS.map(({ x, y }, seat) =>
  seat === OWN ? { x: 0, y: -170, width: 280, height: 212 } : { x, y: y - 38, width: 150, height: 212 },
);

/** Where a card of a hand lies in its holder. */
export interface Place extends Point {
  readonly scale: number;
  readonly angle: Degrees;
}
const TILT: readonly Degrees[] = [10, 0, -10];
const fan = (scale: number, places: readonly Point[]): readonly Place[] =>
  places.map((place, i) => ({ ...place, scale, angle: TILT[i] ?? 0 }));

const OWN_HAND = fan(0.8, [
  { x: -40, y: -70 },
  { x: 0, y: -68 },
  { x: 40, y: -73 },
]);
const OTHER_HAND = fan(0.3, [
  { x: -15, y: 0 },
  { x: 0, y: 3 },
  { x: 15, y: 0 },
]);
export const handAt = (seat: number): readonly Place[] => (seat === OWN ? OWN_HAND : OTHER_HAND);
