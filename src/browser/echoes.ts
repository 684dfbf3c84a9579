import { type Milliseconds, type Node, nodeAt, type Point, scenes } from '#engine';

/** Between two taps that belong together. */
const HASTE: Milliseconds = 300;
/** Until somebody who taps on has seen that another scene has opened. */
const SURPRISE: Milliseconds = 1000;
const NEAR = 20;

interface Tap {
  readonly at: Point;
  readonly target: Node | null;
  readonly scene: Node;
  time: Milliseconds;
}

/**
 * Quick taps in one place are all meant for what lay there at the first. Where that has made way for something else,
 * the others are echoes: whoever taps a close button three times does not press what it covered.
 */
export class Echoes {
  private last: Tap | undefined;

  /** A finger comes down. */
  catchEcho(at: Point, time: Milliseconds): boolean {
    const { last } = this;
    const target = nodeAt(at);
    const scene = scenes.current;
    if (last && last.target !== target && isNear(at, last.at)) {
      const pause = time - last.time;
      if (pause < HASTE) last.time = time;
      if (pause < (last.scene === scene ? HASTE : SURPRISE)) return true;
    }
    this.last = { at, target, scene, time };
    return false;
  }

  /** It goes; a drag is no tap. */
  release(at: Point): void {
    if (this.last && !isNear(at, this.last.at)) this.last = undefined;
  }
}

const isNear = (a: Point, b: Point): boolean => Math.hypot(a.x - b.x, a.y - b.y) < NEAR;
