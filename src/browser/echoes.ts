import { type Milliseconds, type Node, nodeAt, type Point, scenes } from '#engine';

/** The longest pause between two taps that belong together. */
const HASTE: Milliseconds = 300;
/** How long somebody who goes on tapping takes to notice that another scene has opened. */
const SURPRISE: Milliseconds = 1000;
const NEAR = 20;

interface Tap {
  readonly at: Point;
  readonly target: Node | null;
  readonly scene: Node;
  time: Milliseconds;
}

/**
 * Quick taps in one place are all meant for what lay there at the first one. If something else has appeared
 * there since, the others are echoes: three taps on a close button must not press what it covered.
 */
export class Echoes {
  private last: Tap | undefined;

  /** To be called when a finger comes down. True: the tap is an echo, and to be ignored. */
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

  /** To be called when the finger is lifted: a drag doesn't count as a tap. */
  release(at: Point): void {
    if (this.last && !isNear(at, this.last.at)) this.last = undefined;
  }
}

const isNear = (a: Point, b: Point): boolean => Math.hypot(a.x - b.x, a.y - b.y) < NEAR;
