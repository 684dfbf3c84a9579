import { expect, test } from 'vitest';
import { getFigure, getPattern } from './cards';
import { GroupType } from './enum/game/Game';
import { getGroupType, getPokerHands, getTotalScore } from './melds';

const suits = 'DCHS';
const figures = ['A', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K'];

/** "AH 10S *": ace of hearts, ten of spades, printed joker. */
function cards(text: string): number[] {
  return text.split(' ').map((name) => {
    if (name === '*') return 65;
    return 16 * suits.indexOf(name.slice(-1)) + figures.indexOf(name.slice(0, -1)) + 1;
  });
}

const [sevenWild = 0] = cards('7D');

test('a card code holds suit and figure, and the printed jokers have suits of their own', () => {
  expect(cards('KS AD').map((card) => [getPattern(card), getFigure(card)])).toEqual([
    [3, 13],
    [0, 1],
  ]);
  expect([65, 66].map(getPattern)).toEqual([4, 5]);
});

test.each([
  ['QS KS AS', 'PureSequence'],
  ['JS QS KS AS', 'PureSequence'],
  ['3H AH 2H', 'PureSequence'],
  ['AC 2C 3C 4C 5C 6C 7C 8C 9C 10C JC QC KC', 'PureSequence'],
  ['6H 7H 8H', 'PureSequence'],
  ['KS AS 2S', 'Invalid'],
  ['4H 5H', 'Invalid'],
  ['4H 5H 6S', 'Invalid'],
  ['4H 4H 5H', 'Invalid'],
  ['4H 5H *', 'Sequence'],
  ['3H 7C 5H', 'Sequence'],
  ['KH AH 7C', 'Sequence'],
  ['AH 7C 3H', 'Sequence'],
  ['2H 5H *', 'Invalid'],
  ['2H 5H * 7S', 'Sequence'],
  ['4H 4H *', 'Invalid'],
  ['5H * 7S', 'Sequence'],
  ['* * *', 'Sequence'],
  ['KC KD KH', 'Set'],
  ['KC KD *', 'Set'],
  ['KC KD KH KS * 7S', 'Set'],
  ['5H 5H 5S', 'Invalid'],
  ['5H 5S', 'Invalid'],
] as const)('%s with sevens wild: %s', (group, type) => {
  expect(getGroupType(cards(group), sevenWild)).toBe(GroupType[type]);
});

test.each([
  { hand: ['AH 2H 3H', '5S 6S 7D', 'KC KD KH', '9S JD 4C 2C'], size: 13, score: 25 },
  { hand: ['AH 5H 3H', '5S 6S 7D', 'KC KD KH', '9S JD 4C 2C'], size: 13, score: 80 },
  { hand: ['4H 5H 6H', 'KC KD KH', '9S JD 4C'], size: 13, score: 53 },
  { hand: ['4H 5H 6H', 'KC KD KH', '9S JD 4C'], size: 10, score: 23 },
  { hand: ['4H 5H *', 'KC KD *', 'AC 7S'], size: 10, score: 39 },
])('a hand of $size cards, $hand, costs $score', ({ hand, size, score }) => {
  expect(getTotalScore(hand.map(cards), sevenWild, 80, size)).toBe(score);
});

test('a hand reports its sequences', () => {
  const hand = ['AH 2H 3H', '5S 6S *', 'KC KD KH'].map(cards);
  expect(getPokerHands(hand, sevenWild, 80, 13)).toEqual({
    hasPureSequence: true,
    sequCount: 2,
    totalScore: 0,
  });
});
