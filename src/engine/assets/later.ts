import { loop } from '../loop';
import { isLoading } from './pending';

let waiting: { readonly work: () => void; readonly asked: number }[] = [];

/**
 * Postpones work until the screen that asks for it is visible. One task runs per frame, and none while
 * anything is being loaded.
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
