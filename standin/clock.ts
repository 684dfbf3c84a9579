export interface Clock {
  /** Milliseconds since 1970. */
  now(): number;
  /** Runs a task once; the result cancels it. */
  after(milliseconds: number, task: () => void): () => void;
}

export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;
/** Days since 1970. */
export const today = (clock: Clock): number => Math.floor(clock.now() / DAY);
/** Seconds. */
export const untilTomorrow = (clock: Clock): number => Math.ceil((DAY - (clock.now() % DAY)) / 1000);

export const systemClock: Clock = {
  now: Date.now,
  after(milliseconds, task) {
    // what a closed service had planned doesn't keep the process alive
    const timer = setTimeout(task, milliseconds).unref();
    return () => clearTimeout(timer);
  },
};

/** Stands still until a test moves it on. */
export class HandClock implements Clock {
  private readonly tasks = new Set<{ due: number; run: () => void }>();

  constructor(private time = Date.UTC(2025, 0, 1)) {}

  now() {
    return this.time;
  }

  after(milliseconds: number, run: () => void) {
    const task = { due: this.time + milliseconds, run };
    this.tasks.add(task);
    return () => void this.tasks.delete(task);
  }

  advance(milliseconds: number) {
    const end = this.time + milliseconds;
    for (let task = this.next(end); task; task = this.next(end)) {
      this.tasks.delete(task);
      this.time = task.due;
      task.run();
    }
    this.time = end;
  }

  private next(end: number) {
    return [...this.tasks].filter((task) => task.due <= end).sort((a, b) => a.due - b.due)[0];
  }
}
