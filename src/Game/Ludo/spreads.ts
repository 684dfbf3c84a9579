// How tokens stand beside each other on a shared cell, and at the goal.

export interface Spread {
  readonly x: number;
  readonly y: number;
  readonly scale: number;
  /** See `LudoToken.priority`. If left out, the token keeps the one that it has. */
  readonly priority?: number;
}

const spread = (scale: number, ...places: readonly (readonly [x: number, y: number, priority?: number])[]) =>
  places.map(([x, y, priority]) => ({ x, y, scale, ...(priority !== undefined && { priority }) }));

const shared: readonly (readonly Spread[])[] = [
  spread(1, [0, 0]),
  spread(0.65, [-10, 10], [10, -10]),
  spread(0.6, [-10, 10, 1], [10, 10, 1], [0, -10, 2]),
];
const crowd = spread(0.5, [-10, 10, 1], [10, 10, 1], [-10, -10, 2], [10, -10, 2]);

/** The places of tokens that share a cell, in drawing order. */
export function onOneCell(count: number): readonly Spread[] {
  const places = shared[count - 1];
  return places ?? Array.from({ length: count }, (_, i) => crowd[Math.min(i, 3)] ?? { x: 0, y: 0, scale: 1 });
}

/** For two to four tokens at the goal, by seat: below, left of, above and right of the middle. */
const finished: readonly (readonly (readonly Spread[])[])[] = [
  [
    spread(0.65, [-20, 0], [20, 0]),
    spread(0.6, [-30, -5], [30, -5], [0, -5]),
    spread(0.55, [-30, -5, 2], [30, -5, 2], [0, -5, 2], [0, 20, 1]),
  ],
  [
    spread(0.65, [0, -20], [0, 20]),
    spread(0.6, [-5, -30], [-5, 30], [-5, 0]),
    spread(0.55, [-5, -30, 3], [-5, 30, 1], [-5, 0, 2], [20, 0, 1]),
  ],
  [
    spread(0.65, [-20, 0], [20, 0]),
    spread(0.6, [-30, 5], [30, 5], [0, 5]),
    spread(0.55, [-30, 5, 1], [30, 5, 1], [0, 5, 1], [0, -20, 2]),
  ],
  [
    spread(0.65, [0, -20], [0, 20]),
    spread(0.6, [5, -30], [5, 30], [5, 0]),
    spread(0.55, [5, -30, 3], [5, 30, 1], [5, 0, 2], [-20, 0, 1]),
  ],
];

/** The places of a seat's tokens at the goal, from A to D. A single one only gets smaller. */
export const atGoal = (seat: number, count: number): readonly Partial<Spread>[] =>
  count === 1 ? [{ scale: 0.65 }] : (finished[seat]?.[count - 2] ?? []);
