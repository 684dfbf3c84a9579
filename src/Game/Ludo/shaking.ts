import { FOREVER, type Node, type Point, ports, type Seconds, tween, tweens } from '#engine';

const SHAKES: readonly (readonly [x: number, y: number])[] = [
  [5, 7],
  [-6, 7],
  [-13, 3],
  [3, -6],
  [-5, 5],
  [2, -8],
  [-8, -10],
  [3, 10],
  [0, 0],
];
const SHAKE: Seconds = 0.018;

/** Shakes a dice around the place where it lies, until `still` is called. */
export function shake(node: Node, { x, y }: Point): void {
  const once = tween(node);
  for (const [dx, dy] of SHAKES) once.to(SHAKE, { x: x + dx, y: y + dy });
  tween(node).repeat(FOREVER, once).start();
}
export function still(node: Node, { x, y }: Point): void {
  tweens.stopTarget(node);
  Object.assign(node, { x, y });
}

const FACES = 6;
/** A face from 0 to 5 that differs from the last one. */
export function drawFace(last: number): number {
  const drawn = Math.floor(ports().random() * FACES);
  return drawn === last ? (drawn + 1) % FACES : drawn;
}
