import { type Milliseconds, ports } from '#engine';

const LONGEST: Milliseconds = 30_000;

/**
 * Before the next try: twice as long after each one in vain. Chance keeps the clients of a service that was away from
 * coming back to it all at once.
 */
export function growingPause(first: Milliseconds, tries: number): Milliseconds {
  return Math.min(LONGEST, first * 2 ** tries) * (0.75 + ports().random() / 2);
}
