import type { Point } from '#engine';
import type { Piece } from './moves';

// Where things stand on the board as it is drawn, from the middle of its node. Seat 0, the player's own, is at the
// lower left, the others follow clockwise.

export type Cell = readonly [column: number, row: number];

const posX = [-301, -260, -217, -175, -133, -90, -44, 0, 44, 89, 132, 174, 216, 257, 300];
const posY = [-292, -248, -205, -163, -122, -79, -38, 5, 49, 94, 137, 180, 222, 262, 306];

/** Once round the board from the start of seat 0. */
const ring: readonly Cell[] = [
  ...line([6, 1], [6, 5]),
  ...line([5, 6], [0, 6]),
  [0, 7],
  ...line([0, 8], [5, 8]),
  ...line([6, 9], [6, 14]),
  [7, 14],
  ...line([8, 14], [8, 9]),
  ...line([9, 8], [14, 8]),
  [14, 7],
  ...line([14, 6], [9, 6]),
  ...line([8, 5], [8, 0]),
  [7, 0],
  [6, 0],
];
/** The way to the goal, by seat. */
const waysHome: readonly (readonly Cell[])[] = [
  line([7, 1], [7, 6]),
  line([1, 7], [6, 7]),
  line([7, 13], [7, 8]),
  line([13, 7], [8, 7]),
];
const SHARED = 51;
const noPlace: Cell = [0, 0];

/** The cell of each index, by seat. Index 0 is the yard, which has no cell. */
export const paths: readonly (readonly Cell[])[] = waysHome.map((home, seat) => {
  const start = (seat * ring.length) / waysHome.length;
  return [noPlace, ...[...ring, ...ring].slice(start, start + SHARED), ...home];
});

export function placeOf(seat: number, index: number): Point {
  return middleOf(paths[seat]?.[index] ?? noPlace);
}
export const middleOf = ([column, row]: Cell): Point => ({ x: posX[column] ?? 0, y: posY[row] ?? 0 });

/** The tokens' spots in the yards, by seat. */
export const chessFirstPos1: readonly Readonly<Record<Piece, Point>>[] = [
  yard([-235, -143.224], [-152, -143.224], [-235, -226], [-152, -226]),
  yard([-235.684, 245.724], [-152, 245.948], [-235.717, 162.948], [-152, 162.948]),
  yard([150.907, 245.337], [233.874, 245.561], [150.874, 162.561], [233.874, 162.561]),
  yard([150.907, -143.224], [233.874, -143], [150.874, -226], [233.874, -226]),
];

function yard(a: Cell, b: Cell, c: Cell, d: Cell): Record<Piece, Point> {
  const spot = ([x, y]: Cell): Point => ({ x, y });
  return { A: spot(a), B: spot(b), C: spot(c), D: spot(d) };
}

/** All cells from one to another. */
export function line([column, row]: Cell, [toColumn, toRow]: Cell): Cell[] {
  const steps = Math.max(Math.abs(toColumn - column), Math.abs(toRow - row));
  return Array.from({ length: steps + 1 }, (_, i) => [
    column + i * Math.sign(toColumn - column),
    row + i * Math.sign(toRow - row),
  ]);
}
