import { expect, test } from 'vitest';
import { division } from './chipDivision';

test.each([
  [15.75, [10, 5, 0.5, 0.1, 0.1, 0.01, 0.01, 0.01, 0.01, 0.01]],
  [0.3, [0.1, 0.1, 0.1]],
  [20_000, [10_000, 10_000]],
  [0.005, []],
  [0, []],
  [-5, []],
  [2e12, Array(100).fill(10_000)],
])('%f is paid in %j', (amount, chips) => {
  expect(division(amount)).toEqual(chips);
});
