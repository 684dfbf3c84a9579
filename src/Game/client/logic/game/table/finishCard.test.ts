import { expect, test } from 'vitest';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { getPokerHands, getScore } from '#src/Game/client/global/melds';
import { findFinishCard } from './finishCard';

const { RUMMY_POINTS, RUMMY_POOL, RUMMY_TENCARD } = PlayType;
const WILD = 7;
const spades = [52, 53, 54, 55];
const hearts = [40, 41, 42];
const kings = [61, 29, 13];

const cardOf = (cls: number, hand: number[][]) => {
  const { hasPureSequence, sequCount } = getPokerHands(hand, WILD, 0, 13);
  const scores = hand.map((group) => getScore(group, hasPureSequence, sequCount, WILD, 13));
  const slot = findFinishCard(hand, scores, WILD, cls);
  return slot && hand[slot.group]?.[slot.index];
};

test.each<[string, number, number[][], number | null]>([
  ['the lonely card', RUMMY_POINTS, [spades, hearts, kings, [2, 3, 4], [17]], 17],
  ['the lowest of a run that can spare one', RUMMY_POINTS, [hearts, kings, [2, 3, 4], [...spades, 56]], 52],
  ['one that is not wild', RUMMY_POINTS, [hearts, kings, [2, 3, 4], [55, 56, 57, 58, 59]], 56],
  ['none with two costly groups', RUMMY_POINTS, [spades, hearts, kings, [2, 3, 9], [17]], null],
  ['none of a pair', RUMMY_POINTS, [spades, hearts, [2, 3, 4, 5], kings.slice(1)], null],
  ['none before the draw', RUMMY_POINTS, [spades, hearts, kings, [2, 3, 4]], null],
  ['a card even before the draw in a pool', RUMMY_POOL, [spades, hearts, kings, [2, 3, 4]], 52],
  ['the eleventh card at a table for ten', RUMMY_TENCARD, [spades, hearts, kings, [17]], 17],
])('suggests a card to finish with: %s', (_, cls, hand, card) => expect(cardOf(cls, hand)).toBe(card));
