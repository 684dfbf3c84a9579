import { Component } from '../component';
import { boxOf, invert, type Rect } from '../geometry';
import type { Node } from '../node';
import { view } from '../view';

/**
 * Holds the node at distances from the edges of its parent or of the visible area, whatever their size. Two
 * opposite edges stretch it; `centerX` and `centerY` are distances from the middle, to the right and up.
 */
export class Align extends Component {
  override bound: readonly string[] = ['to', 'left', 'right', 'top', 'bottom', 'centerX', 'centerY'];
  to: 'parent' | 'view' = 'parent';
  left: number | null = null;
  right: number | null = null;
  top: number | null = null;
  bottom: number | null = null;
  centerX: number | null = null;
  centerY: number | null = null;

  private parent: Node | null = null;

  override onEnable(): void {
    this.parent = this.node.parent;
    this.parent?.on('size-changed', this.align, this);
    this.node.on('size-changed', this.align, this);
    view.events.add('resize', this.align, this);
    this.align();
  }
  override onDisable(): void {
    this.parent?.off('size-changed', this.align, this);
    this.node.off('size-changed', this.align, this);
    view.events.remove('resize', this.align, this);
  }

  /** Aligns the node at once; to be called after the distances have changed. */
  align(): void {
    const { node } = this;
    if (!node.parent) return;
    const frame = this.to === 'parent' ? node.parent.box : visibleAreaIn(node.parent);
    const x = along(frame.x, frame.width, this.left, this.right, this.centerX, node.width);
    const y = along(frame.y, frame.height, this.bottom, this.top, this.centerY, node.height);
    if (x) {
      node.width = x.size;
      node.x = x.from + node.anchorX * x.size;
    }
    if (y) {
      node.height = y.size;
      node.y = y.from + node.anchorY * y.size;
    }
  }
}

const visibleAreaIn = (parent: Node): Rect =>
  boxOf(invert(parent.worldMatrix), { x: 0, y: 0, width: view.width, height: view.height });

type Distance = number | null;
/** Where the node begins in one direction, and its size there; null: nothing holds it. */
function along(start: number, length: number, near: Distance, far: Distance, middle: Distance, size: number) {
  if (near !== null && far !== null) return { from: start + near, size: length - near - far };
  if (near !== null) return { from: start + near, size };
  if (far !== null) return { from: start + length - far - size, size };
  if (middle !== null) return { from: start + (length - size) / 2 + middle, size };
  return null;
}
