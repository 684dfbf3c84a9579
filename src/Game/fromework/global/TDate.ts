import type { Milliseconds, Seconds } from '#engine';

export const MonthSimple = [
  'Jan',
  'Feb',
  'Mar',
  'Apr',
  'May',
  'Jun',
  'Jul',
  'Aug',
  'Sept',
  'Oct',
  'Nov',
  'Dec',
] as const;

/** The fields bear the names of the placeholders in the texts. */
export function second2Day(seconds: Seconds): { day: number; hour: number; minu: number; sec: number } {
  const { hour, minu, sec } = second2Hour(seconds);
  return { day: Math.floor(hour / 24), hour: hour % 24, minu, sec };
}

/** Days are counted as hours. */
export function second2Hour(seconds: Seconds): { hour: number; minu: number; sec: number } {
  const whole = Math.max(0, Math.floor(seconds));
  return { hour: Math.floor(whole / 3600), minu: Math.floor(whole / 60) % 60, sec: whole % 60 };
}

/** Like "01:02:03". Days are counted as hours. */
export function getTimeByTimeStamp(seconds: Seconds): string {
  const { hour, minu, sec } = second2Hour(seconds);
  return [hour, minu, sec].map(fix2).join(':');
}

/** In the phone's time zone. Only the first occurrence of each token is replaced. */
export function format(time: Milliseconds, pattern = 'yyyy-MM-dd hh:mm:ss', monthName = false): string {
  const date = new Date(time);
  const month = date.getMonth();
  return pattern
    .replace('yyyy', String(date.getFullYear()))
    .replace('MM', (monthName && MonthSimple[month]) || fix2(month + 1))
    .replace('dd', fix2(date.getDate()))
    .replace('hh', fix2(date.getHours()))
    .replace('mm', fix2(date.getMinutes()))
    .replace('ss', fix2(date.getSeconds()));
}

export function fix2(n: number): string {
  return n < 10 ? `0${n}` : String(n);
}

export function isTheSameLocalDay(a: Milliseconds, b: Milliseconds): boolean {
  return new Date(a).toDateString() === new Date(b).toDateString();
}
