import { ports } from '#engine';

/** Whether someone born on this day is 18 today; months count from 1. */
export const isOfAge = (year: number, month: number, day: number): boolean =>
  new Date(year + 18, month - 1, day).getTime() <= ports().now();
