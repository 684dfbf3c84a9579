import { type Component, type Degrees, type Node, ports, type Seconds } from '#engine';

/** How a wheel turns; speeds in degrees a tick. */
interface SpinPace {
  /** Added to the speed with each tick, until the speed is above `full`. */
  readonly gain: Degrees;
  readonly full: Degrees;
  /** The number of ticks after which the wheel begins to brake. */
  readonly ticks: number;
}

const TICK: Seconds = 0.01;
const ROUND: Degrees = 360;
/** How far the wheel still turns once it begins to brake, apart from the way to the goal. */
const BRAKING = 3 * ROUND;
/** Added to each tick's turn while braking, so that the wheel arrives; `last` once that is below `slow`. */
const PUSH = { first: 0.2, last: 0.01, slow: 0.5 };

/**
 * Turns a wheel clockwise until it rests exactly at the goal, then calls `stopped`. It takes the same time at
 * any frame rate, stands still while the owner is inactive, and ends with it. `ticked` gets how far each tick
 * has turned the wheel.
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
