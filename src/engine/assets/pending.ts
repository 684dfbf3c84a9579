import { loop } from '../loop';

/** One of the two is null. */
export type Done<T> = (...result: [error: null, asset: T] | [error: Error, asset: null]) => void;

const pending = new Set<Promise<void>>();
let run = 0;

/** Calls back with the outcome; a failure also writes its line. What an earlier run asked for is dropped. */
export function deliver<T>(work: Promise<T>, done: Done<T>): void {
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
  pending.add(delivery);
}

export const isLoading = (): boolean => pending.size > 0;

/** Until nothing is on its way any more. */
export async function allDelivered(): Promise<void> {
  while (pending.size) await Promise.all(pending);
}

export function dropDeliveries(): void {
  run++;
}
