import { expect, it } from 'vitest';
import { compareHandCode, compareSeatHands, getBestHandCode, getHandCode } from './handCodes';

/** Reads cards like 'AS 10H'. */
const cards = (text: string) =>
  text.split(' ').map((card) => {
    const figure = card.slice(0, -1);
    const value = '2 3 4 5 6 7 8 9 10 J Q K A'.split(' ').indexOf(figure);
    return 'SHCD'.indexOf(card.at(-1) ?? '') * 13 + value;
  });

/** From the lowest hand up. */
const ranking = [
  ['2S 5H 8C JD KS', '258bd'],
  ['2S 3H 4C 6D AS', '2346e'],
  ['7S 7H 3C 10D AS', 's73ae'],
  ['8S 8H 2C 3D 4S', 's8234'],
  ['QS QH 9C 9D AS', 'tc9e'],
  ['QS QH 10C 10D 2S', 'tca2'],
  ['KS KH 4C 4D 9S', 'td49'],
  ['8S 8H 8C 3D QS', 'u83c'],
  ['AS 2H 3C 4D 5S', 'v2'],
  ['2H 3C 4D 5S 6S', 'v6'],
  ['6S 7H 8C 9D 10S', 'va'],
  ['2S 3S 5S 8S KS', 'w2358d'],
  ['2S 5S 9S JS AS', 'w259be'],
  ['2S 2H 2C 7D 7S', 'x27'],
  ['7S 7H 7C 2D 2S', 'x72'],
  ['9S 9H 9C 9D 3S', 'y93'],
  ['AH 2H 3H 4H 5H', 'z2'],
  ['10C JC QC KC AC', 'ze'],
] as const;

it('codes hands so that they can be put in their order', () => {
  const codes = ranking.map(([hand]) => getHandCode(cards(hand)));
  expect(codes).toEqual(ranking.map(([, code]) => code));
  for (const [i, code] of codes.entries()) {
    expect(codes.map((other) => compareHandCode(code, other))).toEqual(codes.map((_, j) => j <= i));
  }
});

it('takes the best five of seven', () => {
  expect(getBestHandCode(cards('2S 7H 7C 7D AS AH KD')).num).toBe('x7e');
  expect(getBestHandCode(cards('2S 9S AS KS 4S AH AD')).num).toBe('w249de');
});

it('lets a kicker decide between two seats, and the board make them equal', () => {
  const shown = (...codes: number[]) => codes.map((idx16) => ({ idx16 }));
  const board = shown(49, 1, 10, 24, 39); // pair of aces, ten, eight, seven
  expect(compareSeatHands(shown(13, 2), shown(12, 11), board)).toBe(true);
  expect(compareSeatHands(shown(12, 11), shown(13, 2), board)).toBe(false);
  expect(compareSeatHands(shown(2, 3), shown(18, 19), board)).toBe(true);
  expect(compareSeatHands(shown(18, 19), shown(2, 3), board)).toBe(true);
});
