import type { Point } from './geometry';
import type { Node } from './node';
import { scenes } from './scenes';

const TOUCHES = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel'] as const;

/** One finger, all points in the world's space. */
export interface Touch {
  readonly start: Point;
  readonly at: Point;
  /** since the last event */
  readonly delta: Point;
  /** the node that the finger came down on */
  readonly target: Node;
}

let current: { id: number; touch: Touch } | null = null;

/** Fed by the browser, or by tests; a second finger is ignored. */
export const touches = {
  begin(at: Point, id = 0): void {
    if (current) return;
    const target = nodeAt(at);
    if (!target) return;
    current = { id, touch: { start: at, at, delta: { x: 0, y: 0 }, target } };
    target.dispatch('touch-start', current.touch);
  },
  move(at: Point, id = 0): void {
    if (current?.id === id) send('touch-move', at);
  },
  end(at: Point, id = 0): void {
    if (current?.id === id) finish('touch-end', at);
  },
  cancel(id = 0): void {
    if (current?.id === id) finish('touch-cancel', current.touch.at);
  },

  /** Takes the finger over, as a scroll view does once it is dragged; the node below it gets a cancel. */
  steal(by: Node): void {
    if (!current || current.touch.target === by) return;
    const { touch } = current;
    current.touch = { ...touch, target: by };
    if (touch.target.isValid) touch.target.emit('touch-cancel', touch);
  },
};

function send(name: (typeof TOUCHES)[number], at: Point): void {
  if (!current) return;
  const last = current.touch;
  current.touch = { ...last, at, delta: { x: at.x - last.at.x, y: at.y - last.at.y } };
  if (last.target.isValid) last.target.dispatch(name, current.touch);
}

function finish(name: 'touch-end' | 'touch-cancel', at: Point): void {
  send(name, at);
  current = null;
}

/** The topmost node under the point that listens to touches. */
export function nodeAt(at: Point): Node | null {
  return scenes.stage ? search(scenes.stage, at) : null;
}

function search(node: Node, at: Point): Node | null {
  if (!node.active || (node.clip && !node.hit(at))) return null;
  for (let i = node.children.length - 1; i >= 0; i--) {
    const found = search(node.children[i]!, at);
    if (found) return found;
  }
  return TOUCHES.some((name) => node.hears(name)) && node.hit(at) ? node : null;
}
