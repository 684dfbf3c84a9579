import { expect, it, test } from 'vitest';
import { GroupType } from '#src/Game/client/global/enum/game/Game';
import { getGroupType, getPokerHands, getScore, isBestDeclare } from './GroupHelper_Alpha';

const { Invalid, PureSequence, Sequence, Set: SetOfCards } = GroupType;
test.each<[string, number[], number, GroupType, number, number]>([
  ['ace, two, three', [1, 2, 3], 0, PureSequence, 0, 0],
  ['queen, king, ace', [60, 61, 49], 0, PureSequence, 0, 0],
  ['round the corner', [61, 49, 50], 0, Invalid, 22, 22],
  ['a gap and a wild card', [52, 54, 37], 5, Sequence, 10, 0],
  ['two gaps and a wild card', [52, 55, 37], 5, Invalid, 11, 11],
  ['a printed joker without another wild card', [52, 53, 66], 0, Sequence, 9, 0],
  ['three sevens', [7, 23, 39], 5, SetOfCards, 21, 0],
  ['three wild sevens', [7, 23, 39], 7, Sequence, 0, 0],
  ['four sevens', [7, 23, 39, 55], 5, SetOfCards, 28, 0],
  ['four sevens and a wild card', [7, 23, 39, 55, 5], 5, Invalid, 28, 28],
])('judges %s', (_, group, wild, type, alone, besideSequences) => {
  expect([
    getGroupType(group, wild),
    getScore(group, false, 0, wild),
    getScore(group, true, 2, wild),
  ]).toEqual([type, alone, besideSequences]);
});

it('adds up a hand, and knows whether the sorter would do better', () => {
  const hand = [
    [1, 2, 3],
    [52, 54, 37],
    [7, 23, 39],
    [10, 28],
  ];
  expect(getPokerHands(hand, 5, 80)).toEqual({ hasPureSequence: true, sequCount: 2, totalScore: 20 });
  expect(getPokerHands(hand, 5, 15).totalScore).toBe(15);
  const mixed = [
    [1, 2, 52],
    [3, 54, 37],
    [7, 23, 39],
    [10, 28],
  ];
  expect([isBestDeclare(hand, 5, 80), isBestDeclare(mixed, 5, 80)]).toEqual([true, false]);
});
