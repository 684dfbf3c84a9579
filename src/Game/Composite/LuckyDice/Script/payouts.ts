/** The odds by the number of equal dice, as printed on the table. */
export const payouts: ReadonlyMap<number, number> = new Map([
  [2, 3],
  [3, 5],
  [4, 10],
  [5, 20],
  [6, 100],
]);
