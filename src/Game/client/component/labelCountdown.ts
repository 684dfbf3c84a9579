import { type Label, ports, type Seconds } from '#engine';

const running = new WeakMap<Label, () => void>();

/**
 * Calls back now and then once a second with the whole seconds that are left, for the last time with 0. It goes by the
 * clock, so a phone that slept does not stretch it. A label has one countdown, which ends with it.
 */
export function countDown(label: Label, seconds: Seconds, show: (left: Seconds) => void): void {
  endCountDown(label);
  const end = ports().now() + seconds * 1000;
  const tick = () => {
    const left = Math.max(0, Math.round((end - ports().now()) / 1000));
    if (left === 0) endCountDown(label);
    show(left);
  };
  running.set(label, tick);
  label.schedule(tick, 1);
  tick();
}

export function endCountDown(label: Label): void {
  const tick = running.get(label);
  if (tick) label.unschedule(tick);
  running.delete(label);
}
