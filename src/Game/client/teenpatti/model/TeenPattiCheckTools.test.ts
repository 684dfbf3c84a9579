import { expect, test } from 'vitest';
import { checkCardType, TeenPattiCardType } from './TeenPattiCheckTools';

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
