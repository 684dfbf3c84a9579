import type { Seconds } from '#engine';
import * as TDate from '#src/Game/fromework/global/TDate';

// The contest runs from noon to noon in the phone's own time. A period is known by its first day: "20250918".

const NOON = 12;
/** How many periods before the last settled one can be looked up. */
const KNOWN = 15;

export const lastSettled = (now: Seconds): string => dayOf(now, 1);

/** The periods before the last settled one, latest first, each with its last day: "20250918-20250919". */
export const settledBefore = (now: Seconds): string[] =>
  Array.from({ length: KNOWN }, (_, i) => `${dayOf(now, i + 2)}-${dayOf(now, i + 1)}`);

export const firstDayOf = (period: string): string => period.slice(0, 8);

/** The time until the next period begins. */
export function untilNext(now: Seconds): Seconds {
  const day = new Date(now * 1000);
  const noon = new Date(now * 1000).setHours(day.getHours() < NOON ? NOON : NOON + 24, 0, 0, 0);
  return Math.ceil(noon / 1000 - now);
}

/** The day `back` days before the running period began. */
function dayOf(now: Seconds, back: number): string {
  const day = new Date(now * 1000);
  const begun = day.getHours() < NOON ? 1 : 0;
  day.setDate(day.getDate() - begun - back);
  return TDate.format(day.getTime(), 'yyyyMMdd');
}
