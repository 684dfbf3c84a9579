import { expect, test } from 'vitest';
import { isBestDeclare } from '#src/Game/client/global/GroupHelper';
import { getTotalScore } from '#src/Game/client/global/melds';
import { useHeadless } from '#src/headless/testing';
import { AutoSort } from './AutoSort';
import * as AutoSortNew from './AutoSortNew';
import { sortHand } from './sortHand';
import { TestTool } from './TestTools';

const suits = 'DCHS';
const figures = ['A', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K'];
const printedJoker = 66;

/** "AH 10S * | 2C": groups of the ace of hearts, the ten of spades and a printed joker, and of the two of clubs. */
function read(hand: string): number[][] {
  const card = (name: string) =>
    name === '*' ? printedJoker : 16 * suits.indexOf(name.slice(-1)) + figures.indexOf(name.slice(0, -1)) + 1;
  return hand.split(' | ').map((group) => group.split(' ').map(card));
}
function write(groups: readonly (readonly number[])[]): string {
  const name = (card: number) =>
    card === printedJoker ? '*' : figures[(card % 16) - 1]! + suits[Math.floor(card / 16)];
  return groups.map((group) => group.map(name).join(' ')).join(' | ');
}

const tenWild = 10;

test.each([
  ['an ace that closes a run does not open one', 'AS 2S 3S QS KS', 'QS KS AS | 2S 3S'],
  ['two runs of one suit meet and share', '2H 3H 4H 5H 6H 7H 8H', '5H 6H 7H 8H | 2H 3H 4H'],
  ['of a run and a set of equal worth, the run stays', 'QS KS JS KC KH', 'JS QS KS | KH KC'],
  ['a set takes the fourth suit', '2S 3S 4S 5S 6S 7S KD KC KH KS', '5S 6S 7S | 2S 3S 4S | KS KH KC KD'],
  ['wild cards close gaps', '2S 3S 4S 6C 8C * KH KD 10C', '2S 3S 4S | 6C * 8C | KH KD 10C'],
  ['two wild cards hide a high card, not the ace', 'AH 9S * *', '9S * * | AH'],
  ['a lone wild card stays with the others', 'AH 9S *', '9S AH *'],
  [
    'leftovers share the room that is left',
    '2S 3S 4S 6H 7H 8H KC KD KH JS 2H 5C 8D',
    '6H 7H 8H | 2S 3S 4S | KH KC KD | JS | 2H | 5C 8D',
  ],
])('%s', (_, hand, sorted) => {
  expect(write(sortHand(read(hand), tenWild, { maxScore: 800, handSize: 13 }))).toBe(sorted);
});

test('an extra card joins the group that it completes when sorting gains nothing', () => {
  const hand = read('4S 5S 6S | 7D QD | 2H JH | 3S');
  const sorted = sortHand(hand, 12, { maxScore: 80, handSize: 7 });
  expect(write(sorted)).toBe('3S 4S 5S 6S | 7D QD | 2H JH | ');
  expect(write(hand)).toBe('4S 5S 6S | 7D QD | 2H JH | 3S');
});

test('sorting keeps all cards, makes at most six groups and never raises the score', () => {
  useHeadless({ seed: 7 });
  const dealer = new TestTool();
  const ordered = (groups: readonly (readonly number[])[]) => write([groups.flat().sort((a, b) => a - b)]);
  const failed = Array.from({ length: 2000 }, () => {
    dealer.reset();
    const wild = dealer.getWild();
    const cards = dealer.getHandCards();
    const hand = [cards.slice(0, 4), cards.slice(4, 7), cards.slice(7)];
    const given = write(hand);
    const sorted = sortHand(hand, wild, { maxScore: 800, handSize: 13 });
    const cost = (groups: number[][]) => getTotalScore(groups, wild, 800, 13);
    const isRight = ordered(sorted) === ordered(hand) && sorted.length <= 6 && cost(sorted) <= cost(hand);
    return isRight && write(hand) === given ? [] : `${given} with ${write([[wild]])}`;
  }).flat();
  expect(failed).toEqual([]);
});

test('the search through all divisions finds what the quick one misses', () => {
  const [hand = []] = read('AH 3H 4H 8H 10H 2S 2S 10S 10C 4D 5D 6D *');
  const cost = (groups: number[][]) => getTotalScore(groups, 5, 80, 13);
  expect(cost(sortHand([hand], 5, { maxScore: 80, handSize: 13 }))).toBe(41);
  const divided = AutoSortNew.group(hand, 5);
  expect(write(divided)).toBe('4D 5D 6D | 10C 10H 10S | AH 3H 4H * | 8H | 2S 2S');
  expect(cost(divided)).toBe(12);
});

test('a declaration is the best when sorting finds no cheaper one', () => {
  AutoSort.Instance.init(80, 10);
  const isBest = (hand: string) => isBestDeclare(read(hand), tenWild, 80, 10);
  expect(isBest('2S 3S 4S | KH KC KD | 5H 7H * 9C')).toBe(false);
  expect(isBest('2S 3S 4S | KH KC KD | 5H 7H * | 9C')).toBe(true);
});
