import { ease, type Node, type Seconds, type Tween, tween } from '#engine';

const GLIDE: Seconds = 0.14;
const KEYS = ['x', 'y', 'scaleX', 'scaleY', 'width'] as const;
type Spot = Record<(typeof KEYS)[number], number>;

/** Lets nodes glide to where they are put, from where they are seen. */
export class Glides {
  private readonly running = new WeakMap<Node, { readonly goal: Spot; readonly tween: Tween }>();

  /** `put` gets the node at rest and moves it to its new place, to which the node then glides. */
  run(node: Node, put: () => void, duration = GLIDE): void {
    const seen = spotOf(node);
    this.settle(node);
    put();
    const goal = spotOf(node);
    if (KEYS.every((key) => seen[key] === goal[key])) return;
    Object.assign(node, seen);
    const glide = tween(node)
      .to(duration, goal, ease.circOut)
      .call(() => this.running.delete(node));
    this.running.set(node, { goal, tween: glide.start() });
  }

  /** Where the node is, or where it will be. */
  restOf(node: Node): Spot {
    return this.running.get(node)?.goal ?? spotOf(node);
  }

  /** Puts the node at its goal at once. */
  settle(node: Node): void {
    const glide = this.running.get(node);
    if (!glide) return;
    this.running.delete(node);
    glide.tween.stop();
    Object.assign(node, glide.goal);
  }
}

const spotOf = ({ x, y, scaleX, scaleY, width }: Node): Spot => ({ x, y, scaleX, scaleY, width });
