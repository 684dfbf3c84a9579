import { contains, type Point } from '../geometry';
import type { Node } from '../node';

/** The least width and height of a touch area for a finger, even if the picture is smaller. */
const FINGER = 48;

/** A hit area: the node's box, grown about its middle to the size of a finger. */
export function fingerSized(at: Point, node: Node): boolean {
  return inGrownBox(at, node, Math.max(0, FINGER - node.width) / 2, Math.max(0, FINGER - node.height) / 2);
}

/** A hit area: the node's box and half a finger round it, where a handle stands out. */
export const fingerAround = (at: Point, node: Node) => inGrownBox(at, node, FINGER / 2, FINGER / 2);

function inGrownBox(at: Point, node: Node, byX: number, byY: number): boolean {
  const { x, y, width, height } = node.box;
  return contains({ x: x - byX, y: y - byY, width: width + 2 * byX, height: height + 2 * byY }, at);
}
