/** Bets on how many cards are dealt until one matches. Their areas follow those of Andar and Bahar. */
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
