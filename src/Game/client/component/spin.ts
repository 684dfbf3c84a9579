import { type Component, type Degrees, type Node, ports, type Seconds } from '#engine';

/** How a wheel turns; speeds in degrees a tick. */
interface SpinPace {
  /** What it gains with each tick, as long as it is not faster than `full`. */
  readonly gain: Degrees;
  readonly full: Degrees;
  /** After so many it begins to brake. */
  readonly ticks: number;
}

const TICK: Seconds = 0.01;
const ROUND: Degrees = 360;
/** What is still to come when it begins to brake, at least and without the way to the goal. */
const BRAKING = 3 * ROUND;
/** Keeps a wheel moving that has hardly any way left: less so once it is slow. */
const PUSH = { first: 0.2, last: 0.01, slow: 0.5 };

/**
 * Turns a wheel clockwise until it rests exactly at the goal, then calls `stopped`. It takes as long at any frame rate,
 * stands still while the owner is off and ends with it. `ticked` hears how far each tick turned the wheel.
 */
export function spin(
  owner: Component,
  wheel: Node,
  { gain, full, ticks }: SpinPace,
  goal: Degrees,
  stopped: () => void,
  ticked: (by: Degrees) => void = () => {},
): void {
  let speed = 1 + Math.floor(5 * ports().random()) / 10;
  let done = 0;
  let push = PUSH.first;
  let way = 0;

  const turn = (by: Degrees) => {
    wheel.angle -= by;
    ticked(by);
  };
  const gather = () => {
    turn(speed);
    if (speed <= full) speed += gain;
    if (++done < ticks) return;
    wheel.angle = (wheel.angle % ROUND) + BRAKING;
    way = wheel.angle - (goal % ROUND);
  };
  const brake = () => {
    const left = wheel.angle - (goal % ROUND);
    const by = (speed * left) / way + push;
    if (by < PUSH.slow) push = PUSH.last;
    turn(by);
    if (left > 0) return;
    owner.unschedule(tick);
    wheel.angle = goal;
    stopped();
  };
  const tick = () => (done < ticks ? gather() : brake());
  owner.schedule(tick, TICK);
}
