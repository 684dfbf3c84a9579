import { ports } from '#engine';
import { isTheSameLocalDay } from '../../fromework/global/TDate';

// Marks that last until the end of the day. The store keeps when each was set.

export function markToday(key: string): void {
  ports().store.set(key, String(ports().now()));
}
export function isMarkedToday(key: string): boolean {
  return isTheSameLocalDay(Number.parseInt(ports().store.get(key) ?? '', 10), ports().now());
}
