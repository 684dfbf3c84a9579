import { cancelTimer, every, loop, onRestart, type Seconds } from '#engine';

interface Entry {
  left: Seconds;
  ended: boolean;
  timer: number;
  readonly complete: (done: boolean) => void;
  readonly progress: (left: Seconds) => void;
}

/** A countdown that starts here or below never ends by itself. */
const endless: Seconds = -99;

const entries = new Map<number, Entry>();
let lastTag = 0;

onRestart(() => entries.clear());

/**
 * Counts down once a second, and returns a tag for `deleta`. The callbacks run with `target` as their `this`.
 * Leaving a table ends all of these countdowns. For seconds that a screen shows, use `countDown`.
 */
export function creat(
  seconds: Seconds,
  complete: (done: boolean) => void = () => {},
  progress: (left: Seconds) => void = () => {},
  target?: unknown,
): number {
  const tag = ++lastTag;
  const entry: Entry = {
    left: seconds,
    ended: false,
    timer: every(1000, () => tick(tag, entry)),
    complete: (done) => complete.call(target, done),
    progress: (left) => progress.call(target, left),
  };
  entries.set(tag, entry);
  return tag;
}

/** Ends a countdown early. Its `complete` gets `done`. */
export function deleta(tag: number, done = true): void {
  const entry = entries.get(tag);
  if (entry) end(tag, entry, done);
}

/** Ends all countdowns, and reports them as not completed. */
export function clear(): void {
  for (const [tag, entry] of [...entries]) end(tag, entry, false);
}

function tick(tag: number, entry: Entry): void {
  entry.left--;
  if (entry.left <= 0 && entry.left > endless) end(tag, entry, entry.left !== -1);
  entry.progress(entry.left);
}

function end(tag: number, entry: Entry, done: boolean): void {
  if (entry.ended) return;
  entry.ended = true;
  cancelTimer(entry.timer);
  loop.guard(() => entry.complete(done));
  entries.delete(tag);
}
