import type { Seconds } from '#engine';

// How the multiple rises with the time of the flight.

const DELAY: Seconds = 0.0228;
const SLOWNESS = 16.609;

/** Far above any flight: higher multiples couldn't be drawn. */
const HIGHEST = 1e6;

export const rateAt = (time: Seconds): number =>
  time <= 0 ? 1 : Math.min(HIGHEST, Math.exp((time - DELAY) / SLOWNESS));
/** The time after the launch at which the flight reaches a multiple. */
export const timeOf = (rate: number): Seconds => SLOWNESS * Math.log(rate) + DELAY;
