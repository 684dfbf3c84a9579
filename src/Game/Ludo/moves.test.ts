import { expect, it, test } from 'vitest';
import { type Board, destination, hits, isSafe, movable, ringCell, type Tokens, walk } from './moves';

const at = (A = 0, B = 0, C = 0, D = 0): Tokens => ({ A, B, C, D });

test.each([
  [1, 3, [2, 3, 4]],
  [51, 6, [52, 53, 54, 55, 56, 57]],
  [55, 4, [56, 57, 56, 55]],
  [56, 6, [57, 56, 55, 54, 53, 52]],
  [1, 1e9, [2, 3, 4, 5, 6, 7]],
])('a token on %i walks %i cells and turns back at the goal', (from, steps, way) => {
  expect(walk(from, steps)).toEqual(way);
  expect(destination(from, steps)).toBe(way.at(-1));
});

test.each([
  [at(), 5, ''],
  [at(), 6, 'ABCD'],
  [at(12, 0, 57, 56), 2, 'AD'],
  [at(57, 57, 57, 0), 5, ''],
])('with %j and a roll of %i one can move "%s"', (tokens, point, pieces) => {
  expect(movable(tokens, point).join('')).toBe(pieces);
});

it('has eight safe cells: each start and the star eight cells after it', () => {
  const safe = Array.from({ length: 52 }, (_, cell) => cell).filter(isSafe);
  expect(safe).toEqual([0, 8, 13, 21, 26, 34, 39, 47]);
});

it('lets colours meet only on the ring, where each skips the cell before its start', () => {
  const cells = Array.from({ length: 58 }, (_, index) => ringCell(2, index));
  expect([cells[0], cells[1], cells[27], cells[51], cells[52]]).toEqual([undefined, 26, 0, 24, undefined]);
  expect(cells).not.toContain(25);
});

test.each<[string, Board, number, string[]]>([
  ['every token of other colours on its cell', [at(15), at(2, 2), undefined, at(28)], 15, ['1A', '1B', '3A']],
  ['nobody on a star', [at(9), at(48)], 9, []],
  ['nobody on a start', [at(14), at(1)], 14, []],
  ['nobody on the way home', [at(52), at(39)], 52, []],
  ['no token of its own colour', [at(5, 5)], 5, []],
])('hits %s', (_, board, index, expected) => {
  expect(hits(board, 0, index).map(({ colour, piece }) => `${colour}${piece}`)).toEqual(expected);
});
