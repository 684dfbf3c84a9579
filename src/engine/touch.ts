import type { Point } from './geometry';
import { loop } from './loop';
import type { Node } from './node';
import { scenes } from './scenes';

export const TOUCHES = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel'] as const;

/** One finger, all points in the world's space. */
export interface Touch {
  readonly start: Point;
  readonly at: Point;
  /** since the last event */
  readonly delta: Point;
  /** the node that the finger came down on, or that has taken it over */
  readonly target: Node;
  /** True once a node has taken the finger over; scroll views leave it alone then. */
  readonly taken: boolean;
}

interface Finger {
  readonly id: number;
  touch: Touch;
  /** the target and its parents, as they were when the finger came to it */
  way: readonly Node[];
}
let current: Finger | null = null;
/** Where the finger was last lifted; null after a touch that the client made itself. */
let lifted: Point | null = null;
/** The id of touches that the client makes itself. */
const NO_FINGER = -1;

/** Fed by the browser, or by tests; a second finger is ignored. */
export const touches = {
  begin(at: Point, id = 0): void {
    if (current) return;
    const target = nodeAt(at);
    if (!target) return;
    const touch = { start: at, at, delta: { x: 0, y: 0 }, target, taken: false };
    current = { id, touch, way: wayUp(target) };
    deliver('touch-start', current);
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

  /** A short touch on the node's middle. */
  tap(node: Node): void {
    tapAt(middleOf(node));
  },

  /** Taps again where the finger last tapped, on what that tap has uncovered. Ignored after a key. */
  repeat(): void {
    if (lifted) tapAt(lifted);
  },

  /** Takes the finger over, as a scroll view does once it is dragged; the nodes that lose it get a cancel. */
  steal(by: Node): void {
    if (!current) return;
    const { touch, way } = current;
    current.touch = { ...touch, target: by, taken: true };
    current.way = wayUp(by);
    for (const node of way) if (!current.way.includes(node)) node.emit('touch-cancel', touch);
  },
};

function tapAt(at: Point): void {
  touches.begin(at, NO_FINGER);
  touches.end(at, NO_FINGER);
}

function middleOf(node: Node): Point {
  const { x, y, width, height } = node.worldBox;
  return { x: x + width / 2, y: y + height / 2 };
}

function wayUp(from: Node): Node[] {
  const way: Node[] = [];
  for (let at: Node | null = from; at; at = at.parent) way.push(at);
  return way;
}

function send(name: (typeof TOUCHES)[number], at: Point): void {
  if (!current) return;
  current.touch = movedTo(at, current.touch);
  deliver(name, current);
}

/** Forgets the finger before telling anybody, so that nothing a handler does can leave it pressed. */
function finish(name: 'touch-end' | 'touch-cancel', at: Point): void {
  const finger = current;
  if (!finger) return;
  current = null;
  finger.touch = movedTo(at, finger.touch);
  lifted = finger.id === NO_FINGER ? null : at;
  deliver(name, finger);
}

const movedTo = (at: Point, last: Touch): Touch => ({
  ...last,
  at,
  delta: { x: at.x - last.at.x, y: at.y - last.at.y },
});

/** If the target has left the scene, like a row of a rebuilt list, the nearest parent still there gets it. */
function deliver(name: (typeof TOUCHES)[number], finger: Finger): void {
  const hearer = finger.way.find((node) => node.running);
  loop.guard(() => hearer?.dispatch(name, finger.touch));
}

/** The topmost node under the point that listens to touches. */
export const nodeAt = (at: Point): Node | null => search(scenes.stage, at);

/** Whether a finger that came down there now would reach the node. */
export function isOpenAt(node: Node, at = middleOf(node)): boolean {
  const top = nodeAt(at);
  return top !== null && wayUp(top).includes(node);
}

function search(node: Node, at: Point): Node | null {
  if (!node.active || (node.clip && !node.hit(at))) return null;
  for (let i = node.children.length - 1; i >= 0; i--) {
    const found = search(node.children[i]!, at);
    if (found) return found;
  }
  return TOUCHES.some((name) => node.hears(name)) && node.hit(at) ? node : null;
}
