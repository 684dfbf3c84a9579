import { expect, it } from 'vitest';
import { division, gold, valueChips } from './coinage';

const VALUES = [10, 50, 200, 1000, 5000];
const COUNTS: Readonly<Record<number, number>> = { 10: 2, 50: 5, 200: 7, 1000: 9, 5000: 12 };
const coins = gold(
  (chip) => COUNTS[chip] ?? 0,
  () => VALUES,
);
const chips = valueChips(() => VALUES);
const lying = (count: number) => Array<number>(count).fill(0);

it.each([
  // coins on the area, the rate, coins that the banker adds, the win, coins that go to the winner
  [2, 2, 2, 20, 4],
  [2, 1.9, 2, 19, 4],
  [5, 120, 55, 6000, 60],
  [3, 1, 0, 10, 2],
  [7, 2, 7, 9, 0],
])(
  'knows how many coins the banker adds to %i at the rate %f, and how many the winner gets',
  (count, rate, paid, win, taken) => {
    expect(coins.paid(count, rate, 0)).toHaveLength(paid);
    expect(coins.taken(win, rate, lying(count + paid))).toHaveLength(taken);
  },
);

it('throws no coins for chips that it doesn’t know', () => {
  expect([coins.staked(200).length, coins.staked(20)]).toEqual([7, []]);
});

it.each([
  [19, [10, 10]],
  [25, [10, 10, 10]],
  [1250, [1000, 200, 50]],
  [90, [50, 10, 10, 10, 10]],
  [0, []],
])('divides %i into chips', (amount, expected) => {
  expect(division(amount, VALUES)).toEqual(expected);
});

it('limits the number of pieces for an absurdly large amount', () => {
  expect(division(2e12, VALUES).length).toBeLessThan(10_000);
  expect(coins.paid(5, 2e12, 0).length).toBeLessThan(10_000);
});

it('gives a winner chips that add up to the win, as far as the area has them', () => {
  expect(chips.paid(3, 2, 100)).toEqual([50, 50]);
  expect(chips.taken(70, 2, [10, 50, 10, 10])).toEqual([1, 0, 2]);
  expect(chips.taken(19, 2, [50, 10])).toEqual([1]);
});
