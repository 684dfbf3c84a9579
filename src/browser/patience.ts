import type { Milliseconds } from '#engine';
import { awaitRestart, isReplaced } from './version';

/** Pauses between the tries, since the network of a phone comes and goes. */
const PAUSES: readonly Milliseconds[] = [500, 1000, 2000, 4000];
/** How long the first try may take; each further one gets twice as long, since the line may be slow. */
const LIMIT: Milliseconds = 30_000;

/** The options of `fetch` for a try. */
type Way = Pick<RequestInit, 'signal' | 'cache'>;

/**
 * Loads a part of the client. Tries again if that fails or takes too long; the last failure is thrown. If a
 * new version has replaced this one, only one more try follows, then the wait for a restart.
 */
export async function patiently<T>(work: (way: Way) => Promise<T>): Promise<T> {
  let isOld = false;
  for (const [tries, pause] of PAUSES.entries()) {
    try {
      return await work(wayAfter(tries));
    } catch {
      // the network works, and still the file doesn't come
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

/** Tries once. An empty answer is a failure, a page a missing file, since many servers answer with one. */
export async function fetchFile(address: string, way = wayAfter(0)): Promise<Blob | null> {
  const response = await fetch(address, way);
  // blob() may never end while the page preloads the same file
  const bytes = await response.arrayBuffer();
  if (response.status >= 500 || !bytes.byteLength) throw new Error(`${address} cannot be read`);
  const type = response.headers.get('Content-Type') ?? '';
  return response.ok && !type.startsWith('text/html') ? new Blob([bytes], { type }) : null;
}

/** The options for the next try, after this many have failed. */
export const wayAfter = (tries: number): Way => ({
  signal: AbortSignal.timeout(LIMIT * 2 ** Math.min(tries, PAUSES.length)),
  // otherwise the browser would go on waiting for a request that hangs
  ...(tries && { cache: 'reload' }),
});
