import { Component } from './component';
import type { Seconds } from './geometry';
import { loop } from './loop';
import { Node } from './node';
import { hasEnded, type Life, moment, RUNNING, type Run, type Step } from './tweenSteps';

interface Running extends Life {
  readonly target: object;
  readonly tag: number | null;
  readonly begin: Step;
  run: Run | null;
  /** The frame in which it was started, and how much of that frame's time it gets. */
  readonly born: number;
  readonly firstShare: Seconds;
}

const running: Running[] = [];

/** All tweens that have been started and have not ended. */
export const tweens = {
  get count(): number {
    return running.filter((t) => t.on && !hasEnded(t.target)).length;
  },
  /** With a target, stops only those on it. */
  stopTag(tag: number, target?: object): void {
    stop((t) => t.tag === tag && (!target || t.target === target));
  },
  stopTarget(target: object): void {
    stop((t) => t.target === target);
  },
  stopAll(): void {
    stop(() => true);
  },

  /** @internal */
  start(target: object, begin: Step, tag: number | null): Life {
    const started: Running = {
      on: true,
      share: 0,
      target,
      tag,
      begin,
      run: null,
      born: loop.frame,
      firstShare: moment.left,
    };
    running.push(started);
    return started;
  },
};

function isAwake(target: object): boolean {
  if (target instanceof Node) return target.running;
  return target instanceof Component ? target.isOn : true;
}

function advance(t: Running, dt: Seconds): void {
  if (hasEnded(t.target)) t.on = false;
  if (!t.on || !isAwake(t.target)) return;
  t.share = dt;
  try {
    t.run ??= t.begin(t);
    if (t.run(dt) !== RUNNING) t.on = false;
  } catch (error) {
    t.on = false;
    loop.report(error);
  }
}

function stop(which: (t: Running) => boolean): void {
  for (const t of running) if (which(t)) t.on = false;
}

loop.on('tween', (dt) => {
  let kept = 0;
  // tweens that are started meanwhile join at the end
  for (let i = 0; i < running.length; i++) {
    const t = running[i]!;
    if (t.born !== loop.frame) advance(t, dt);
    else if (t.firstShare) advance(t, t.firstShare);
    if (t.on) running[kept++] = t;
  }
  running.length = kept;
});
