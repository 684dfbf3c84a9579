import { addColors, mixColors } from './colors';
import { Component } from './component';
import type { Ease } from './easing';
import type { Point, Seconds } from './geometry';
import { loop } from './loop';
import { Node } from './node';

/** Begins a step. Each run has its own state, so one step can run in several tweens at once. */
export type Step = (life: Life) => Run;
/** Takes the time that has passed and gives back what it didn't need, or RUNNING. */
export type Run = (dt: Seconds) => Seconds;
export const RUNNING = -1;

/** What the steps of a started tween share. */
export interface Life {
  /** Off once the tween is stopped, even by one of its own steps. */
  on: boolean;
  /** How much of this frame's time the tween got. */
  share: Seconds;
}

/** During a step's callback, the time left in this frame: a tween started there gets it. */
export const moment = { left: 0 };

/** Sums of frame times are never exact. */
const SLACK: Seconds = 1e-9;

/** Whether the node or component is gone. */
export const hasEnded = (target: object): boolean =>
  (target instanceof Node || target instanceof Component) && !target.isValid;

/** Runs the steps one after the other, `times` times; ends early when the target is gone. */
export function sequence(target: object, steps: readonly Step[], times = 1): Step {
  return (life) => {
    let at = 0;
    let rounds = 0;
    let current: Run | null = null;
    return (dt) => {
      let left = dt;
      let roundBegan = at === 0 && !current ? left : null;
      while (rounds < times && life.on && !hasEnded(target)) {
        const step = steps[at];
        if (step) {
          current ??= step(life);
          left = current(left);
          if (left === RUNNING) return RUNNING;
          current = null;
          at++;
          continue;
        }
        rounds++;
        at = 0;
        // endless rounds that take no time would never end the frame
        if (times === Number.POSITIVE_INFINITY && left === roundBegan) return RUNNING;
        roundBegan = left;
      }
      return left;
    };
  };
}

/** Runs the steps at the same time; ends with the last of them. */
export const parallel =
  (steps: readonly Step[]): Step =>
  (life) => {
    let open = steps.map((step) => step(life));
    return (dt) => {
      let least = dt;
      open = open.filter((run) => {
        const left = run(dt);
        if (left !== RUNNING) least = Math.min(least, left);
        return left === RUNNING;
      });
      return open.length ? RUNNING : least;
    };
  };

export const call =
  (task: () => void): Step =>
  (life) =>
  (dt) => {
    // a tween without length that starts itself again waits for the next frame
    moment.left = dt < life.share ? dt : 0;
    loop.guard(task);
    moment.left = 0;
    return dt;
  };

/** `begin` returns a function that is called in each frame with how far the step has come, from 0 to 1. */
export const lasting =
  (duration: Seconds, begin: () => (share: number) => void): Step =>
  () => {
    const show = begin();
    let passed = 0;
    return (dt) => {
      passed += dt;
      const left = passed - duration;
      if (left < -SLACK) {
        show(passed / duration);
        return RUNNING;
      }
      show(1);
      return left < SLACK ? 0 : left;
    };
  };

/** Moves numbers to a goal, or by a difference. */
export const change = (
  target: object,
  duration: Seconds,
  goal: object,
  relative: boolean,
  ease: Ease,
): Step => {
  const keys = Object.keys(goal);
  return lasting(duration, () => {
    if (!hasNumbers(target, keys) || !hasNumbers(goal, keys)) throw new Error(`not all numbers: ${keys}`);
    const from = keys.map((key) => target[key]!);
    const to = keys.map((key, i) => (relative ? sum(key, from[i]!, goal[key]!) : goal[key]!));
    return (share) => {
      const f = share === 1 ? 1 : ease(share);
      for (let i = 0; i < keys.length; i++) {
        const key = keys[i]!;
        target[key] = key === 'color' ? mixColors(from[i]!, to[i]!, f) : between(from[i]!, to[i]!, f);
      }
    };
  });
};

/** Moves to a place in hops, each `height` high. */
export const jump = (
  target: Point,
  duration: Seconds,
  goal: Point,
  relative: boolean,
  height: number,
  hops: number,
  ease: Ease,
): Step =>
  lasting(duration, () => {
    const from = { x: target.x, y: target.y };
    const to = relative ? { x: from.x + goal.x, y: from.y + goal.y } : goal;
    return (share) => {
      const f = ease(share);
      const hop = (f * hops) % 1;
      target.x = between(from.x, to.x, f);
      target.y = between(from.y, to.y, f) + 4 * height * hop * (1 - hop);
    };
  });

/** Moves along a cubic Bezier curve. */
export const curve = (
  target: Point,
  duration: Seconds,
  [bend1, bend2]: readonly [Point, Point],
  goal: Point,
  ease: Ease,
): Step =>
  lasting(duration, () => {
    const from = { x: target.x, y: target.y };
    return (share) => {
      const f = ease(share);
      const rest = 1 - f;
      const [a, b, c, d] = [rest ** 3, 3 * rest ** 2 * f, 3 * rest * f ** 2, f ** 3];
      target.x = a * from.x + b * bend1.x + c * bend2.x + d * goal.x;
      target.y = a * from.y + b * bend1.y + c * bend2.y + d * goal.y;
    };
  });

/** Exact at both ends. */
const between = (from: number, to: number, share: number) => (share === 1 ? to : from + (to - from) * share);

const sum = (key: string, a: number, b: number) => (key === 'color' ? addColors(a, b) : a + b);

const hasNumbers = (target: object, keys: readonly string[]): target is Record<string, number> =>
  keys.every((key) => typeof Reflect.get(target, key) === 'number');
