import type { Milliseconds } from '../geometry';
import { loop } from '../loop';
import { ports } from '../ports';
import { Contents } from './contents';
import { hasWaiting } from './later';
import { isLoading } from './pending';

/** How long nothing else must have been loaded before something is fetched ahead. */
const REST: Milliseconds = 2000;

const isBusy = (): boolean => isLoading() || hasWaiting();
let busyAt: Milliseconds = 0;
loop.on('start', () => {
  if (isBusy()) busyAt = loop.time;
});

type Wanted = () => boolean;

/**
 * Downloads a bundle that may be opened soon: its data one file at a time, and only while nothing else is
 * being loaded. None of the data is decoded or kept in memory. False: it failed or is no longer wanted.
 */
export async function fetchAhead(bundle: string, base: string, isWanted: Wanted): Promise<boolean> {
  if (!(await rest(isWanted))) return false;
  const contents = await Contents.open(bundle, base, true).catch(() => null);
  for (const address of contents?.addresses ?? []) {
    let outcome: Outcome = 'cut';
    while (outcome === 'cut' && (await rest(isWanted))) outcome = await fetchFile(address, isWanted);
    if (outcome !== 'done') return false;
  }
  return contents !== null;
}

/** Waits until nothing else has been loaded for a while. False: the bundle is no longer wanted. */
function rest(isWanted: Wanted): Promise<boolean> {
  return new Promise((done) => {
    const end = loop.on('start', () => {
      const isOver = !isWanted();
      if (!isOver && loop.time - busyAt < REST) return;
      end();
      done(!isOver);
    });
  });
}

type Outcome = 'done' | 'failed' | 'cut';

/** Downloads a file, but stops as soon as something else has to be loaded. */
function fetchFile(url: string, isWanted: Wanted): Promise<Outcome> {
  return new Promise((done) => {
    const finish = (outcome: Outcome) => {
      end();
      done(outcome);
    };
    const cancel = ports().http.send({ method: 'GET', url, headers: {}, binary: true }, (result) =>
      finish(result.kind === 'loaded' && result.status === 200 ? 'done' : 'failed'),
    );
    const end = loop.on('start', () => {
      if (isWanted() && !isBusy()) return;
      cancel();
      finish('cut');
    });
  });
}
