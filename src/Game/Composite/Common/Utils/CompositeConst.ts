/** Who bets must have deposited so much in all, in units. */
export const COMPOSITE_MIN_RECHARGE = 10;
