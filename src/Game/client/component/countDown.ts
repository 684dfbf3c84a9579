import { type Component, cancelTimer, every, ports, type Seconds } from '#engine';

const running = new WeakMap<Component, number>();
/** So long after the end of a day or another period the service has begun the next one. */
const CERTAIN: Seconds = 2;

/**
 * Calls back now and then once a second with the whole seconds that are left, for the last time with 0. It goes by the
 * clock, so a phone that slept does not stretch it. Its owner, mostly the label that shows it, has one countdown, which
 * ends with it.
 */
export function countDown(owner: Component, seconds: Seconds, show: (left: Seconds) => void): void {
  endCountDown(owner);
  let end = ports().now() + seconds * 1000;
  let left = seconds;
  const tick = () => {
    // a clock that is set back brings no time back
    end = Math.min(end, ports().now() + left * 1000);
    left = Math.max(0, Math.round((end - ports().now()) / 1000));
    if (left === 0 || !owner.isValid) endCountDown(owner);
    if (owner.isValid) show(left);
  };
  running.set(owner, every(1000, tick));
  tick();
}

/** Calls back when the period that ends in so many seconds has given way to the next one. */
export function awaitNext(owner: Component, left: Seconds, begin: () => void): void {
  countDown(owner, left + CERTAIN, (seconds) => {
    if (seconds === 0) begin();
  });
}

export function endCountDown(owner: Component): void {
  cancelTimer(running.get(owner));
  running.delete(owner);
}
