import { expect, test } from 'vitest';
import { checkCardType, checkCompare, TeenPattiCardType } from './TeenPattiCheckTools';

test.each([
  ['Trail', [1, 17, 33]],
  ['Trail', [65, 1, 33]],
  ['PureSequence', [49, 60, 61]],
  ['Sequence', [1, 18, 35]],
  ['Sequence', [65, 66, 3]],
  ['Color', [13, 1, 2]],
  ['Pair', [5, 21, 40]],
  ['HighCardA', [61, 1, 18]],
  ['HighCard', [4, 23, 44]],
] as const)('%s: %j', (type, cards) => {
  expect(checkCardType(cards)).toBe(TeenPattiCardType[type]);
});

/** Hands, the highest first. */
const ranking = [
  [1, 17, 33],
  [13, 29, 45],
  [1, 13, 12],
  [1, 2, 3],
  [13, 12, 11],
  [49, 29, 12],
  [49, 50, 35],
  [23, 21, 38],
  [1, 2, 5],
  [13, 12, 10],
  [13, 12, 9],
  [1, 17, 45],
  [13, 29, 33],
  [13, 29, 44],
  [5, 21, 33],
  [37, 53, 13],
  [33, 18, 4],
  [61, 3, 18],
  [10, 25, 34],
];
test('puts hands in their order', () => {
  for (const [i, hand] of ranking.entries()) {
    const beaten = ranking.map((other) => checkCompare(hand, other));
    expect(beaten).toEqual(ranking.map((_, j) => j > i));
  }
});
