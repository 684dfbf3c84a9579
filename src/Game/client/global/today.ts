import { ports } from '#engine';
import { isTheSameLocalDay } from '../../fromework/global/TDate';

// What holds until the day is over: the store keeps, under a key of its own, when it began.

export function markToday(key: string): void {
  ports().store.set(key, String(ports().now()));
}
export function isMarkedToday(key: string): boolean {
  return isTheSameLocalDay(Number.parseInt(ports().store.get(key) ?? '', 10), ports().now());
}
