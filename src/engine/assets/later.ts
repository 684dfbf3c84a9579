import { loop } from '../loop';
import { isLoading } from './pending';

let waiting: { readonly work: () => void; readonly asked: number }[] = [];

/**
 * For what can wait until the screen that asks can be seen: one after the other, each in a frame of its own, and only
 * while nothing is being loaded.
 */
export function later(work: () => void): void {
  waiting.push({ work, asked: loop.frame });
}

export const hasWaiting = (): boolean => waiting.length > 0;

export function dropWaiting(): void {
  waiting = [];
}

loop.on('start', () => {
  const [next] = waiting;
  if (!next || isLoading() || loop.frame < next.asked + 2) return;
  waiting.shift();
  next.work();
});
