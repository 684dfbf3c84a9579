/** How many cards it takes to find the match: the small areas, behind Andar and Bahar. */
export const RANGES = [
  [1, 5],
  [6, 10],
  [11, 15],
  [16, 25],
  [26, 30],
  [31, 35],
  [36, 40],
  [41, 49],
] as const;
