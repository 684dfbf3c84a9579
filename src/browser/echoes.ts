import { type Milliseconds, type Node, nodeAt, type Point } from '#engine';

/** Between two taps that belong together. */
const HASTE: Milliseconds = 300;
const NEAR = 20;

interface Tap {
  readonly at: Point;
  readonly target: Node | null;
  time: Milliseconds;
}

/**
 * Quick taps in one place are all meant for what lay there at the first. Where that has made way for something else,
 * the others are echoes: whoever taps a close button three times does not press what it covered.
 */
export class Echoes {
  private last: Tap | undefined;

  /** A finger comes down. */
  isEcho(at: Point, time: Milliseconds): boolean {
    const { last } = this;
    const target = nodeAt(at);
    if (last && last.target !== target && time - last.time < HASTE && isNear(at, last.at)) {
      last.time = time;
      return true;
    }
    this.last = { at, target, time };
    return false;
  }

  /** It goes; a drag is no tap. */
  release(at: Point): void {
    if (this.last && !isNear(at, this.last.at)) this.last = undefined;
  }
}

const isNear = (a: Point, b: Point): boolean => Math.hypot(a.x - b.x, a.y - b.y) < NEAR;
