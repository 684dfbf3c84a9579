import { add, sub } from '#src/Game/fromework/global/TFloat';

// The multiples at which a player can choose to leave.

export const MIN_RATE = 2;
const MAX_RATE = 999;

/** From each multiple on, by how much one tap changes it. */
const STEPS = [
  [400, 50],
  [200, 20],
  [100, 10],
  [40, 5],
  [20, 2],
  [10, 1],
  [5, 0.5],
  [3, 0.2],
  [2, 0.1],
] as const;
const stepAt = (rate: number): number => STEPS.find(([from]) => rate >= from)?.[1] ?? 0.1;

export const clampRate = (rate: number): number => Math.min(MAX_RATE, Math.max(MIN_RATE, rate));
export const higherRate = (rate: number): number => clampRate(add(rate, stepAt(rate)));
export const lowerRate = (rate: number): number => clampRate(sub(rate, stepAt(rate)));
