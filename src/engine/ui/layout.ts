import { Component } from '../component';
import { loop } from '../loop';
import type { Node } from '../node';
import type { Border } from './pictures';

const NO_PADDING: Border = { left: 0, right: 0, top: 0, bottom: 0 };
/** How often layouts that change each other are run again within a frame, at most. */
const ROUNDS = 8;

/**
 * Places the active children one after the other, from the left or from the top; in the other direction they
 * stay where they are. A grid fills rows as wide as the node. Scales are ignored.
 */
export class Layout extends Component {
  override bound: readonly string[] = ['direction', 'spacingX', 'spacingY', 'padding', 'resize'];
  direction: 'horizontal' | 'vertical' | 'grid' = 'horizontal';
  spacingX = 0;
  spacingY = 0;
  padding: Partial<Border> = NO_PADDING;
  /** Whether the node takes the size of what it holds; a grid keeps its width. */
  resize = true;

  private placing = false;

  override onLoad(): void {
    for (const name of CHANGES) this.node.on(name, this.changed, this);
  }
  override onEnable(): void {
    pending.add(this);
  }

  /** Lays out at once, even off the tree. Otherwise it happens before a frame is drawn, after any change. */
  updateLayout(): void {
    pending.delete(this);
    this.placing = true;
    const children = this.node.children.filter((c) => c.active);
    const padding = { ...NO_PADDING, ...this.padding };
    PLACERS[this.direction](this, children, padding);
    this.placing = false;
  }

  private changed(): void {
    if (!this.placing) pending.add(this);
  }
}

const CHANGES = [
  'child-added',
  'child-removed',
  'child-resized',
  'children-sorted',
  'active-changed',
  'size-changed',
];

const pending = new Set<Layout>();

/** Lays out what has changed; to be called before nodes in a layout are measured. */
export function runLayouts(): void {
  for (let round = 0; pending.size && round < ROUNDS; round++) {
    const now = [...pending];
    pending.clear();
    for (const layout of now) if (layout.isOn) layout.updateLayout();
  }
}
loop.on('layout', runLayouts);

type Placer = (layout: Layout, children: readonly Node[], padding: Border) => void;

const PLACERS: Record<Layout['direction'], Placer> = {
  horizontal({ node, resize, spacingX }, children, padding) {
    const length = lengthOf(children, 'width', spacingX);
    if (resize) node.width = padding.left + length + padding.right;
    placeRow(children, node.box.x + padding.left, spacingX);
  },

  vertical({ node, resize, spacingY }, children, padding) {
    const length = lengthOf(children, 'height', spacingY);
    if (resize) node.height = padding.top + length + padding.bottom;
    let top = node.box.y + node.height - padding.top;
    for (const child of children) {
      placeBelow(child, top);
      top -= child.height + spacingY;
    }
  },

  grid({ node, resize, spacingX, spacingY }, children, padding) {
    const rows = rowsWithin(node.width - padding.left - padding.right, children, spacingX);
    const heights = rows.map((row) => Math.max(...row.map((child) => child.height)));
    const length = heights.reduce((sum, h) => sum + h, 0) + spacingY * Math.max(0, rows.length - 1);
    if (resize) node.height = padding.top + length + padding.bottom;
    let top = node.box.y + node.height - padding.top;
    for (const [i, row] of rows.entries()) {
      placeRow(row, node.box.x + padding.left, spacingX);
      for (const child of row) placeBelow(child, top);
      top -= heights[i]! + spacingY;
    }
  },
};

const lengthOf = (children: readonly Node[], side: 'width' | 'height', spacing: number) =>
  children.reduce((sum, c) => sum + c[side], 0) + spacing * Math.max(0, children.length - 1);

function placeRow(children: readonly Node[], left: number, spacing: number): void {
  let x = left;
  for (const child of children) {
    child.x = x + child.anchorX * child.width;
    x += child.width + spacing;
  }
}

function placeBelow(child: Node, top: number): void {
  child.y = top - (1 - child.anchorY) * child.height;
}

/** At least one child a row, however wide. */
function rowsWithin(width: number, children: readonly Node[], spacing: number): Node[][] {
  const rows: Node[][] = [];
  let used = 0;
  for (const child of children) {
    const row = rows.at(-1);
    const next = used + spacing + child.width;
    if (row && next <= width + 0.01) {
      row.push(child);
      used = next;
    } else {
      rows.push([child]);
      used = child.width;
    }
  }
  return rows;
}
