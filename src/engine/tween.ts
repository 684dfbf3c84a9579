import { type Ease, ease as eases } from './easing';
import type { Point, Seconds } from './geometry';
import { loop } from './loop';
import { call, change, curve, jump, type Life, lasting, parallel, type Step, sequence } from './tweenSteps';
import { tweens } from './tweens';

export const tween = <T extends object>(target: T): Tween<T> => new Tween(target);

/** For `repeat` and `blink`, and for how often an animation plays. */
export const FOREVER = Number.POSITIVE_INFINITY;

/** The fields that a tween can move; one named `color` is mixed by channel. */
type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };
type Values<T> = { [K in keyof T as T[K] extends number | string | boolean ? K : never]?: T[K] };

const { linear } = eases;

/**
 * Steps that change a node, a component or any object over time, one after the other:
 * `tween(card).to(0.3, { x: 10, opacity: 255 }, ease.circOut).call(done).start()`.
 * Nothing moves before `start`. It stands still while the node is inactive or off the tree, and ends with it.
 * It can be started again, and be a part of others.
 */
export class Tween<T extends object = object> {
  private readonly steps: Step[] = [];
  private label: number | null = null;
  private life: Life | null = null;

  constructor(readonly target: T) {}

  to(duration: Seconds, goal: Numbers<T>, ease: Ease = linear): this {
    return this.add(change(this.target, duration, { ...goal }, false, ease));
  }
  by(duration: Seconds, difference: Numbers<T>, ease: Ease = linear): this {
    return this.add(change(this.target, duration, { ...difference }, true, ease));
  }
  /** Sets values at once: `set({ active: false })`. */
  set(values: Values<T>): this {
    return this.call(() => Object.assign(this.target, values));
  }
  delay(duration: Seconds): this {
    return this.add(lasting(duration, () => () => {}));
  }
  call(task: () => void): this {
    return this.add(call(task));
  }
  /** Calls `show` in each frame with how far the step has come, finally with 1. */
  progress(duration: Seconds, show: (share: number) => void, ease: Ease = linear): this {
    return this.add(lasting(duration, () => (share) => loop.guard(() => show(ease(share)))));
  }

  /** In `hops` arcs, each `height` high. */
  jumpTo<S extends Tween<Point>>(
    this: S,
    duration: Seconds,
    goal: Point,
    height: number,
    hops = 1,
    ease: Ease = linear,
  ): S {
    return this.add(jump(this.target, duration, goal, false, height, hops, ease));
  }
  jumpBy<S extends Tween<Point>>(
    this: S,
    duration: Seconds,
    difference: Point,
    height: number,
    hops = 1,
    ease: Ease = linear,
  ): S {
    return this.add(jump(this.target, duration, difference, true, height, hops, ease));
  }
  /** Moves along a cubic Bezier curve. */
  curveTo<S extends Tween<Point>>(
    this: S,
    duration: Seconds,
    bends: readonly [Point, Point],
    goal: Point,
    ease: Ease = linear,
  ): S {
    return this.add(curve(this.target, duration, bends, goal, ease));
  }
  /** Fades in and out, `times` times. */
  blink<S extends Tween<{ opacity: number }>>(this: S, times: number, half: Seconds = 0.5): S {
    const once = tween(this.target).to(half, { opacity: 255 }).to(half, { opacity: 0 });
    return this.repeat(times, once);
  }

  /** Goes on with all steps of the other tween, on its own target. */
  append(other: Tween): this {
    return this.add(other.whole());
  }
  repeat(times: number, other: Tween): this {
    return this.add(other.whole(times));
  }
  /** Runs all at the same time; the next step follows when the last of them ends. */
  parallel(...others: readonly Tween[]): this {
    return this.add(parallel(others.map((other) => other.whole())));
  }

  /** The label by which `tweens.stopTag` finds it. */
  tag(label: number): this {
    this.label = label;
    return this;
  }
  /** Begins with the first step; a run that is under way ends. */
  start(): this {
    this.stop();
    this.life = tweens.start(this.target, this.whole(), this.label);
    return this;
  }
  /** Leaves everything as it is; no later step runs. */
  stop(): void {
    if (this.life) this.life.on = false;
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }
  private whole(times = 1): Step {
    return sequence(this.target, [...this.steps], times);
  }
}
