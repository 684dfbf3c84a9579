import type { Seconds } from './geometry';
import { loop } from './loop';

export type Task = (dt: Seconds) => void;

interface Entry {
  readonly task: Task;
  readonly every: Seconds;
  left: number;
  wait: Seconds;
  /** the frame in which it was made, which does not count */
  readonly born: number;
  live: boolean;
}

/** Sums of frame times are never exact. */
const SLACK = 1e-9;

export class Schedules {
  private entries: Entry[] = [];

  get size(): number {
    return this.entries.length;
  }

  add(task: Task, every: Seconds, times: number, delay: Seconds): void {
    this.remove(task);
    this.entries = [...this.entries, { task, every, left: times, wait: delay, born: loop.frame, live: true }];
  }

  remove(task: Task): void {
    this.keep((e) => e.task !== task);
  }

  clear(): void {
    this.keep(() => false);
  }

  /** A task with an interval shorter than a frame runs several times in that frame. */
  advance(dt: Seconds): void {
    for (const e of this.entries) {
      if (!e.live || e.born === loop.frame) continue;
      e.wait -= dt;
      while (e.live && e.wait <= SLACK) {
        if (--e.left <= 0) this.keep((other) => other !== e);
        loop.guard(() => e.task(e.every || dt));
        if (!e.every) {
          e.wait = 0;
          break;
        }
        e.wait += e.every;
      }
    }
  }

  private keep(which: (e: Entry) => boolean): void {
    this.entries = this.entries.filter((e) => {
      if (which(e)) return true;
      e.live = false;
      return false;
    });
  }
}
