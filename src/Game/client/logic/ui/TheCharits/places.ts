/** The background of a row: gold and silver for the first two places. */
export const placeLook = (rank: number): string =>
  rank === 1 || rank === 2 ? `contest/row${rank}` : 'ui/row-0';
