import { expect, it, test } from 'vitest';
import { addTo, append, arrange, moveBeside, moveTo, putTogether, swap } from './handEdits';

/** 'ab cd' are two groups of two cards. */
const groups = (text: string): string[][] => text.split(' ').map((group) => [...group]);
const written = (hand: readonly (readonly string[])[] | null) =>
  hand?.map((group) => group.join('')).join(' ');

test.each([
  ['adds cards to a group, in the order of picking', addTo(groups('abc de f'), ['f', 'a'], 1), 'bc defa'],
  ['moves a card to the end of its own group', addTo(groups('abc de'), ['a'], 0), 'bca de'],
  ['swaps neighbours', swap(groups('ab c de'), 1, 2), 'ab de c'],
  ['moves the first group no further to the left', swap(groups('ab c'), -1, 0), 'ab c'],
  ['does not swap with a group that is gone', swap(groups('ab c'), -1, -2), 'ab c'],
  [
    'puts the picked cards into a new first group',
    putTogether(groups('abc de f'), ['d', 'b'], () => true),
    'db ac e f',
  ],
  ['lets a drawn card stand alone', append(groups('ab c'), 'x'), 'ab c x'],
  ['adds a drawn card to the last of six groups', append(groups('a b c d e f'), 'x'), 'a b c d e fx'],
  ['moves a card within its group', moveTo(groups('abcd e'), 'a', { group: 0, index: 2 }), 'bcad e'],
  ['moves a card into another group', moveTo(groups('ab cd'), 'b', { group: 1, index: 1 }), 'a cbd'],
  ['opens a group on the left', moveBeside(groups('ab c'), 'b', 'left'), 'b a c'],
  ['opens a group on the right', moveBeside(groups('a bc'), 'a', 'right'), 'bc a'],
  ['arranges a hand that has changed meanwhile', arrange([...'cabax'], groups('ab d ca')), 'ab ca x'],
  ['opens no seventh group for new cards', arrange([...'abcdefx'], groups('a b c d e f')), 'a b c d e fx'],
])('%s', (_, hand, expected) => expect(written(hand)).toBe(expected));

it('joins the last two invalid groups if the picked cards would make a seventh', () => {
  const hand = groups('ab c d e f gh');
  const isInvalid = ([card]: readonly string[]) => card !== undefined && 'cdf'.includes(card);
  expect(written(putTogether(hand, ['b', 'h'], isInvalid))).toBe('bh a c e g fd');
  expect(putTogether(hand, ['b', 'h'], ([card]) => card === 'c')).toBeNull();
  expect(written(hand)).toBe('ab c d e f gh');
});

it('tells two equal cards apart', () => {
  const [one, other, last] = [{ code: 7 }, { code: 7 }, { code: 9 }];
  expect(addTo([[one, other], [last]], [other], 1)[1]?.[1]).toBe(other);
});
