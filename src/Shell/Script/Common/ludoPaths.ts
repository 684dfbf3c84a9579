import type { Point } from '#engine';
import { type Cell, line, middleOf } from '#src/Game/Ludo/paths';

// The ways of the offline game. Seat 0 is at the lower left, 1 lower right, 2 upper left, 3 upper right.

/** By seat and step. The first entry only stands for the yard. The ways of seats 1 and 3 cut a corner. */
export const ways: readonly (readonly Cell[])[] = [
  '6,1-6,5 5,6-0,6 0,7-0,8 1,8-5,8 6,9-6,14 7,14-8,14 8,13-8,9 9,8-14,8 14,7-14,6 13,6-9,6 8,5-8,0 7,0-7,6',
  '13,6-9,6 8,5-8,0 7,0-6,0 6,1-6,5 5,6-0,6 0,7-0,8 1,8-5,8 6,9-6,14 7,14-8,14 8,13-8,10 9,8-14,8 14,7-7,7',
  '1,8-5,8 6,9-6,14 7,14-8,14 8,13-8,9 9,8-14,8 14,7-14,6 13,6-9,6 8,5-8,0 7,0-6,0 6,1-6,5 5,6-0,6 0,7-6,7',
  '8,13-8,9 9,8-14,8 14,7-14,6 13,6-9,6 8,5-8,0 7,0-6,0 6,1-6,5 4,6-0,6 0,7-0,8 1,8-5,8 6,9-6,14 7,14-7,7',
].map((runs) => [[0, 0], ...runs.split(' ').flatMap(cellsOf)]);

/** Reads a straight line of cells, like '6,1-6,5'. */
function cellsOf(run: string): readonly Cell[] {
  const [column = 0, row = 0, toColumn = 0, toRow = 0] = run.split(/[,-]/).map(Number);
  return line([column, row], [toColumn, toRow]);
}

/** How much lower the board lies than online. */
export const LOWER = 5;
export function placeOf(seat: number, step: number): Point {
  const { x, y } = middleOf(ways[seat]?.[step] ?? [0, 0]);
  return { x, y: y - LOWER };
}
