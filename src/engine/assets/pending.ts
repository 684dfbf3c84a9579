import { loop } from '../loop';

/** One of the two is null. */
export type Done<T> = (...result: [error: null, asset: T] | [error: Error, asset: null]) => void;

/** Everything that is being loaded. True: from the client's own bundles; false: from anywhere else. */
const pending = new Map<Promise<void>, boolean>();
let run = 0;

/** Calls `done` with the outcome, and logs a failure. What was requested before a restart is dropped. */
export function deliver<T>(work: Promise<T>, done: Done<T>, isOwn = true): void {
  const begun = run;
  const delivery = work
    .then(
      (asset) => {
        if (begun === run) loop.guard(() => done(null, asset));
      },
      (thrown: unknown) => {
        const error = thrown instanceof Error ? thrown : new Error(String(thrown));
        console.error(error.message, ...(error.cause ? [error.cause] : []));
        if (begun === run) loop.guard(() => done(error, null));
      },
    )
    .finally(() => pending.delete(delivery));
  pending.set(delivery, isOwn);
}

/** Other servers don't count: they may never answer. */
export const isLoading = (): boolean => [...pending.values()].includes(true);

/** Resolves once nothing is being loaded any more. */
export async function allDelivered(): Promise<void> {
  while (pending.size) await Promise.all(pending.keys());
}

export function dropDeliveries(): void {
  run++;
}
