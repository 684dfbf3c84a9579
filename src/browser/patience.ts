import type { Milliseconds } from '#engine';
import { awaitRestart, isReplaced } from './version';

/** Between the tries: the network of a phone comes and goes. */
const PAUSES: readonly Milliseconds[] = [500, 1000, 2000, 4000];
/** After which a first try counts as lost; each new one has twice as long, since a slow line needs it. */
const LIMIT: Milliseconds = 30_000;

/** How a try fetches. */
type Way = Pick<RequestInit, 'signal' | 'cache'>;

/**
 * Loads a part of the client. Tries again what has failed or takes too long; the last failure counts. What a new version
 * has taken away is not tried for long.
 */
export async function patiently<T>(work: (way: Way) => Promise<T>): Promise<T> {
  let isOld = false;
  for (const [tries, pause] of PAUSES.entries()) {
    try {
      return await work(wayAfter(tries));
    } catch {
      // the line holds, and still it doesn't come
      if (isOld) return awaitRestart();
      [isOld] = await Promise.all([isReplaced(), new Promise((done) => setTimeout(done, pause))]);
    }
  }
  return work(wayAfter(PAUSES.length));
}

/** A file of the client's own; null: it is not there. */
export async function readFile(address: string): Promise<Blob | null> {
  const file = await patiently((way) => fetchFile(address, way));
  return file || !(await isReplaced()) ? file : awaitRestart();
}

/** One try. No file is empty, and none is a page: many servers answer with theirs for what they lack. */
export async function fetchFile(address: string, way = wayAfter(0)): Promise<Blob | null> {
  const response = await fetch(address, way);
  // blob() may never end while the page preloads the same file
  const bytes = await response.arrayBuffer();
  if (response.status >= 500 || !bytes.byteLength) throw new Error(`${address} cannot be read`);
  const type = response.headers.get('Content-Type') ?? '';
  return response.ok && !type.startsWith('text/html') ? new Blob([bytes], { type }) : null;
}

/** After so many tries in vain. */
export const wayAfter = (tries: number): Way => ({
  signal: AbortSignal.timeout(LIMIT * 2 ** Math.min(tries, PAUSES.length)),
  // without it the browser joins a load that hangs
  ...(tries && { cache: 'reload' }),
});
