import { type Milliseconds, ports } from '#engine';

const LONGEST: Milliseconds = 30_000;

/**
 * The pause before the next try. It doubles with each failure, and is partly random: otherwise all clients
 * would come back together after an outage.
 */
export function growingPause(first: Milliseconds, tries: number): Milliseconds {
  return Math.min(LONGEST, first * 2 ** tries) * (0.75 + ports().random() / 2);
}
