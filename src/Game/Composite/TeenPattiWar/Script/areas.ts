import { insidePolygon, type Point } from '#engine';
import { randomFloat } from '#src/Game/fromework/global/TNumber';
import type { BettingGame } from '../../Common/Utils/BettingGame';

type Corners = readonly Point[];

const corners = (...numbers: readonly (readonly [x: number, y: number])[]): Corners =>
  numbers.map(([x, y]) => ({ x, y }));
const mirrored = (shape: Corners): Corners => shape.map(({ x, y }) => ({ x: -x, y }));

const king = corners(
  [-540, 160],
  [-5, 160],
  [-5, 40],
  [-106, 30],
  [-196, 8],
  [-246, -22],
  [-271, -66],
  [-271, -193],
  [-540, -193],
);
const gate = corners([-262, -193], [-262, -72], [-238, -38], [-190, -8], [-100, 15], [0, 24]);
/** The outlines within which a touch hits each area, from the middle of the screen. */
export const outlines: readonly Corners[] = [
  king,
  mirrored(king),
  [...gate, ...mirrored(gate).slice(0, -1).reverse()],
];

const kingsZone = corners(
  [-512, 34],
  [-244, 34],
  [-244, 124],
  [-28, 124],
  [-28, 56],
  [-116, 48],
  [-204, 24],
  [-260, -10],
  [-300, -58],
  [-302, -132],
  [-512, -132],
);
/** Where coins may lie on each area without covering its texts. */
const zones: readonly Corners[] = [
  kingsZone,
  mirrored(kingsZone),
  corners(
    [-230, -138],
    [230, -138],
    [230, -172],
    [112, -172],
    [112, -139],
    [-112, -139],
    [-112, -172],
    [-230, -172],
  ),
];

const TRIES = 100;

/** A random point in the shape, or its first corner if the shape is too thin to be hit. */
export function getRandomPointInPolygon(shape: Corners): Point {
  const xs = shape.map(({ x }) => x);
  const ys = shape.map(({ y }) => y);
  for (let n = 0; n < TRIES; n++) {
    const at = {
      x: randomFloat(Math.min(...xs), Math.max(...xs)),
      y: randomFloat(Math.min(...ys), Math.max(...ys)),
    };
    if (insidePolygon(shape, at)) return at;
  }
  return shape[0] ?? { x: 0, y: 0 };
}

/** How many coins each area has room for. */
const ROOM = [90, 90, 30];

export const onZones: Pick<BettingGame, 'landingOn' | 'roomOn'> = {
  landingOn: (area) => getRandomPointInPolygon(zones[area] ?? []),
  roomOn: (area) => ROOM[area] ?? 0,
};
