import type { Milliseconds, Seconds } from './geometry';

/** In the order in which a frame runs them. */
const PHASES = ['start', 'schedule', 'tween', 'update', 'layout', 'draw'] as const;
export type Phase = (typeof PHASES)[number];
type Step = (dt: Seconds) => void;

/** Longer frames, as after a pause, count as this long, so that tweens and countdowns don't jump. */
const LONGEST_FRAME: Seconds = 0.25;

const steps = new Map<Phase, readonly Step[]>(PHASES.map((p) => [p, []]));

/** Tolerance when timers are compared with the time: sums of frame times are never exact. */
const SLACK: Milliseconds = 1e-3;

interface Timer {
  readonly id: number;
  due: Milliseconds;
  readonly every: Milliseconds | null;
  readonly task: () => void;
}
const timers = new Map<number, Timer>();
let lastTimer = 0;
let elapsed: Milliseconds = 0;

/** The one clock of frames and timers. The browser steps it; tests do by hand. */
export const loop = {
  frame: 0,
  /** Time since the start, by which timers run. */
  get time(): Milliseconds {
    return elapsed;
  },
  /** Called with every error that a handler throws; the client goes on. */
  report: (error: unknown): void => console.error(error),

  /** Adds a step to every frame; returns a function that removes it. */
  on(phase: Phase, step: Step): () => void {
    steps.set(phase, [...steps.get(phase)!, step]);
    return () =>
      void steps.set(
        phase,
        steps.get(phase)!.filter((other) => other !== step),
      );
  },

  step(passed: Milliseconds): void {
    loop.frame++;
    elapsed += passed;
    runTimers();
    const dt = Math.min(passed / 1000, LONGEST_FRAME);
    for (const phase of PHASES) for (const step of steps.get(phase)!) loop.guard(() => step(dt));
  },

  /** For time that passes without a frame: due timers run with the next one, new timers count from here. */
  sleep(passed: Milliseconds): void {
    elapsed += passed;
  },

  guard(run: () => void): void {
    try {
      run();
    } catch (error) {
      loop.report(error);
    }
  },

  /** @internal */
  endTimers(): void {
    timers.clear();
  },
  get timerCount(): number {
    return timers.size;
  },
};

/** Calls back once; outlives nodes and scenes. */
export function after(delay: Milliseconds, task: () => void): number {
  return addTimer(delay, null, task);
}

/** Calls back again and again, at most once a frame. */
export function every(period: Milliseconds, task: () => void): number {
  return addTimer(period, period, task);
}

/** An id that is not running does nothing. */
export function cancelTimer(id: number | undefined): void {
  if (id !== undefined) timers.delete(id);
}

function addTimer(delay: Milliseconds, every: Milliseconds | null, task: () => void): number {
  const id = ++lastTimer;
  timers.set(id, { id, due: elapsed + Math.max(0, delay), every, task });
  return id;
}

function runTimers(): void {
  const due = [...timers.values()].filter((t) => t.due <= elapsed + SLACK);
  due.sort((a, b) => a.due - b.due || a.id - b.id);
  for (const t of due) {
    if (timers.get(t.id) !== t) continue;
    if (t.every === null) timers.delete(t.id);
    else t.due = Math.max(t.due + t.every, elapsed + SLACK);
    loop.guard(t.task);
  }
}
