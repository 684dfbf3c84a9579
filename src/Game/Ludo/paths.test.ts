import { expect, it } from 'vitest';
import { GOAL } from './moves';
import { paths, placeOf } from './paths';

it('leads every seat cell by cell from its start round the board to its own goal', () => {
  const ends = paths.map((path) => [path[1], path[51], path[52], path[GOAL]].join(' '));
  expect(ends).toEqual(['6,1 7,0 7,1 7,6', '1,8 0,7 1,7 6,7', '8,13 7,14 7,13 7,8', '13,6 14,7 13,7 8,7']);
  for (const path of paths) {
    const [, ...way] = path;
    expect(new Set(way.map(String)).size).toBe(GOAL);
    for (const [i, [x, y]] of way.slice(1).entries()) {
      const [lastX, lastY] = way[i] ?? [0, 0];
      expect(Math.max(Math.abs(x - lastX), Math.abs(y - lastY))).toBe(1);
    }
  }
});

it('places cells where the board shows them', () => {
  expect([placeOf(0, 1), placeOf(2, 9), placeOf(3, GOAL)]).toEqual([
    { x: -44, y: -248 },
    { x: 216, y: 49 },
    { x: 44, y: 5 },
  ]);
});
