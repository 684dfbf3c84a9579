import { type Component, cancelTimer, every, ports, type Seconds } from '#engine';

const running = new WeakMap<Component, number>();
/** How long after the end of a day or another period the service has surely begun the next one. */
const CERTAIN: Seconds = 2;

/**
 * Calls `show` at once and then every second with the seconds that are left, for the last time with 0. It
 * goes by the clock, so the time that a phone sleeps counts too. Each owner, usually the label that shows
 * the seconds, has one countdown at a time, which ends with the owner.
 */
export function countDown(owner: Component, seconds: Seconds, show: (left: Seconds) => void): void {
  endCountDown(owner);
  let end = ports().now() + seconds * 1000;
  let left = seconds;
  const tick = () => {
    // setting the clock back doesn't add time
    end = Math.min(end, ports().now() + left * 1000);
    left = Math.max(0, Math.round((end - ports().now()) / 1000));
    if (left === 0 || !owner.isValid) endCountDown(owner);
    if (owner.isValid) show(left);
  };
  running.set(owner, every(1000, tick));
  tick();
}

/** Calls `begin` once the period that ends in `left` seconds has given way to the next one. */
export function awaitNext(owner: Component, left: Seconds, begin: () => void): void {
  countDown(owner, left + CERTAIN, (seconds) => {
    if (seconds === 0) begin();
  });
}

export function endCountDown(owner: Component): void {
  cancelTimer(running.get(owner));
  running.delete(owner);
}
