/** The middle and width of each column of the level table, for heads and cells. */
export const columns = {
  Level: { x: -468, width: 150 },
  Exp: { x: -292, width: 170 },
  BonusReward: { x: -102, width: 190 },
  BonusRelease: { x: 100, width: 190 },
  MinWithdraw: { x: 302, width: 190 },
  WithdrawTimes: { x: 478, width: 150 },
} as const;
export type Column = keyof typeof columns;
