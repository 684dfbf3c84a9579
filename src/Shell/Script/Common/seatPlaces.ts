import type { Degrees, Point } from '#engine';

/** How a seat's cards lie, by the direction in which it sits: they fan out towards the table's middle. */
interface Fan {
  /** The place of each card, from the middle of the fan. */
  readonly slots: readonly Point[];
  readonly tilts: readonly Degrees[];
  /** The way from the seat to the middle of the fan. */
  readonly offset: Point;
  readonly angle: Degrees;
  readonly scale: number;
  /** Whether the first card lies on top, which lets all of them show their figures. */
  readonly isFirstOnTop?: boolean;
}

export interface CardPlace extends Point {
  readonly angle: Degrees;
  readonly scale: number;
  /** How many cards of the fan lie above it. */
  readonly depth: number;
}

const leaning = [10, 0, -10];

const at = (x: number, y: number): Point => ({ x, y });
/** The player's own seat, then lower right, upper right, upper left, lower left, and straight below. */
export const FANS: readonly Fan[] = [
  {
    slots: [at(-40, -70), at(0, -68), at(40, -73)],
    tilts: leaning,
    offset: at(0, 120),
    angle: 0,
    scale: 1.3,
  },
  { slots: [at(0, -15), at(-3, 0), at(0, 15)], tilts: leaning, offset: at(-100, -50), angle: 90, scale: 0.7 },
  {
    slots: [at(15, -15), at(0, 0), at(-5, 15)],
    tilts: leaning,
    offset: at(-80, -100),
    angle: 130,
    scale: 0.66,
  },
  {
    slots: [at(-15, -15), at(-3, 0), at(0, 15)],
    tilts: [-10, 0, 10],
    offset: at(100, -100),
    angle: -130,
    scale: 0.66,
    isFirstOnTop: true,
  },
  {
    slots: [at(0, -15), at(-3, 0), at(0, 15)],
    tilts: [-10, 0, 10],
    offset: at(100, -50),
    angle: -90,
    scale: 0.7,
    isFirstOnTop: true,
  },
  {
    slots: [at(15, 70), at(0, 68), at(-15, 73)],
    tilts: leaning,
    offset: at(0, -220),
    angle: -180,
    scale: 0.66,
  },
];

export function placeIn(fan: Fan | undefined, seat: Point, slot: number): CardPlace {
  const { x = 0, y = 0 } = fan?.slots[slot] ?? {};
  const { offset = at(0, 0), angle = 0, scale = 1, tilts = [], isFirstOnTop = false } = fan ?? {};
  return {
    x: seat.x + x + offset.x,
    y: seat.y + y + offset.y,
    angle: (tilts[slot] ?? 0) + angle,
    scale,
    depth: isFirstOnTop ? slot : 0,
  };
}
