import { Component } from '../component';
import type { Point, Seconds } from '../geometry';
import { loop } from '../loop';
import type { Node, NodeEvent } from '../node';
import { nodeAt, type Touch, touches } from '../touch';
import { runLayouts } from './layout';
import { isSame, ScrollMotion, within } from './scrollMotion';

/** How far the finger goes before a tap becomes a drag. */
const SLOP = 10;
/** Units a second: a touch on a view that runs faster only stops it. */
const FAST = 150;
/** The share of the finger's movement that the content follows beyond its edge. */
const STRETCH = 0.4;
/** How far rows may draw outside their own box. */
const MARGIN = 100;

const WAYS = ['x', 'y'] as const;
type Way = (typeof WAYS)[number];
const EDGES = { x: ['left', 'right'], y: ['top', 'bottom'] } as const;
export type Edge = (typeof EDGES)[Way][number];

/** @internal */
export const SCROLL_FIELDS = ['content', 'horizontal', 'vertical', 'inertia', 'bounce', 'draggable'];

/**
 * Moves its content within the content's parent, which should clip it. Offsets count rightwards and downwards from the
 * content's start. The node hears "scroll-began", "scrolling", "scroll-ended" and, as an edge is reached,
 * "scroll-to-top", "scroll-to-bottom", "scroll-to-left" or "scroll-to-right".
 */
export class ScrollView extends Component {
  override bound: readonly string[] = SCROLL_FIELDS;
  content!: Node;
  horizontal = false;
  vertical = true;
  /** Whether the content runs on after the finger has left. */
  inertia = true;
  /** Whether the content can be pulled beyond its edges; it springs back. */
  bounce = true;
  /** Off: only code moves the content. */
  draggable = true;

  protected readonly motion = new ScrollMotion();
  private touched = false;
  /** where the finger took hold, in the parent's space, and the offset then */
  private grip: { readonly at: Point; readonly offset: Point } | null = null;
  private busy = false;
  private readonly reached: Record<Way, Edge | null> = { x: null, y: null };
  /** the state after the last frame or the last move */
  private last = { offset: { x: 0, y: 0 }, x: 0, y: 0, sizes: '' };
  private lastFrame: Point = { x: 0, y: 0 };

  /** The node in which the content moves. */
  get view(): Node {
    return this.content.parent ?? this.node;
  }
  /** 0 in a direction in which the view doesn't scroll, as is `maxOffset`. */
  get offset(): Point {
    const { content, view } = this;
    return {
      x: this.horizontal ? view.box.x - content.x - content.box.x : 0,
      y: this.vertical ? content.y + content.box.y + content.height - view.box.y - view.height : 0,
    };
  }
  get maxOffset(): Point {
    this.arrange();
    const { content, view } = this;
    return {
      x: this.horizontal ? Math.max(0, content.width - view.width) : 0,
      y: this.vertical ? Math.max(0, content.height - view.height) : 0,
    };
  }

  /** Stops at the edges; goes there at once unless a time is given. */
  scrollTo(to: Partial<Point>, seconds: Seconds = 0): void {
    const max = this.maxOffset;
    const from = this.offset;
    const target = within({ ...from, ...to }, max);
    this.touched = false;
    this.grip = null;
    this.motion.halt();
    if (!isSame(from, target)) this.begin();
    if (seconds > 0) this.motion.glideTo(from, target, seconds);
    else this.move(target, max);
    this.endIfStill();
  }
  scrollToEdge(edge: Edge, seconds: Seconds = 0): void {
    const { x, y } = this.maxOffset;
    this.scrollTo({ top: { y: 0 }, bottom: { y }, left: { x: 0 }, right: { x } }[edge], seconds);
  }
  /** Brings a child of the content to the start of the view. */
  scrollToRow(index: number, seconds: Seconds = 0): void {
    // includes rows that were added in this frame
    this.settle();
    const { content } = this;
    const row = content.children[index];
    if (!row) return;
    const x = row.x + row.box.x - content.box.x;
    const y = content.box.y + content.height - row.y - row.box.y - row.height;
    this.scrollTo({ x, y }, seconds);
  }
  /** For the mouse wheel. False: the content is at its edge already. */
  scrollBy(x: number, y: number): boolean {
    const from = this.offset;
    const max = this.maxOffset;
    this.motion.halt();
    return this.move(within({ x: from.x + x, y: from.y + y }, max), max);
  }

  override onLoad(): void {
    if (!this.content) {
      this.enabled = false;
      throw new Error(`the scroll view "${this.node.name}" has no content`);
    }
    this.content.on('child-removed', (e) => void (e.detail.unseen = false), this);
    this.place({ x: 0, y: 0 });
    this.remember();
  }
  override onEnable(): void {
    const { node } = this;
    node.on('touch-start', this.onTouchStart, this, true);
    node.on('touch-move', this.onTouchMove, this, true);
    for (const name of ['touch-end', 'touch-cancel']) node.on(name, this.onTouchEnd, this, true);
    // `touches.steal` sends the cancel to this node alone, where a capturing handler doesn't hear it
    node.on('touch-cancel', this.onTouchEnd, this);
    this.last.sizes = '';
    running.add(this);
  }
  override onDisable(): void {
    const { node } = this;
    node.off('touch-start', this.onTouchStart, this);
    node.off('touch-move', this.onTouchMove, this);
    for (const name of ['touch-end', 'touch-cancel']) node.off(name, this.onTouchEnd, this);
    running.delete(this);
    this.touched = false;
    this.grip = null;
    if (node.running) for (const row of this.content.children) row.unseen = false;
  }

  override update(dt: Seconds): void {
    if (this.grip) this.watchFinger(dt);
    else if (this.motion.isGoing) this.advance(dt);
  }

  private advance(dt: Seconds): void {
    const max = this.maxOffset;
    const next = this.motion.step(this.offset, max, dt);
    this.move(this.bounce ? next : within(next, max), max);
    this.endIfStill();
  }

  /** Adapts to changed sizes at once; otherwise that happens before the frame is drawn. */
  settle(): void {
    this.arrange();
    const { content, last } = this;
    const movedByHand = content.x !== last.x || content.y !== last.y;
    if (this.sizes !== last.sizes && !movedByHand) this.refit(last.offset);
    this.remember();
    this.leaveOutUnseen();
  }

  /** Brings the content's size and its children's places up to date. */
  protected arrange(): void {
    runLayouts();
  }
  /** Called when the sizes have changed. */
  protected refit(offset: Point): void {
    const max = this.maxOffset;
    if (this.grip || this.motion.isGoing) this.place(offset);
    else this.move(within(offset, max), max);
  }
  /** Called when the finger has left the view, which may still be moving. */
  protected release(): void {
    if (!this.inertia) this.motion.halt();
    this.motion.letGo(this.offset, this.maxOffset);
  }

  private get sizes(): string {
    const { content, view } = this;
    return `${content.width} ${content.height} ${view.width} ${view.height}`;
  }

  private scrolls(way: Way): boolean {
    return this.draggable && this.isOn && this.maxOffset[way] > 0;
  }

  // ---- the finger

  private onTouchStart(e: NodeEvent<Touch>): void {
    if (!this.draggable) return;
    const fast = this.motion.pace > FAST;
    this.motion.halt();
    this.reached.x = this.reached.y = null;
    this.touched = true;
    if (fast) this.take(e);
  }

  private onTouchMove(e: NodeEvent<Touch>): void {
    if (!this.touched) return;
    if (this.grip) this.drag(this.grip, e.detail.at);
    else if (this.isMeant(e.detail)) this.take(e);
  }

  private onTouchEnd(): void {
    if (!this.touched) return;
    this.touched = false;
    this.grip = null;
    this.release();
    this.endIfStill();
  }

  /** Whether the drag is meant for this view: the innermost one that scrolls in its direction. */
  private isMeant({ start, at, target, taken }: Touch): boolean {
    const x = Math.abs(at.x - start.x);
    const y = Math.abs(at.y - start.y);
    if (taken || Math.max(x, y) < SLOP) return false;
    const way = x > y ? 'x' : 'y';
    for (let node: Node | null = target; node && node !== this.node; node = node.parent) {
      if (node.get(ScrollView)?.scrolls(way)) return false;
    }
    return this.scrolls(way);
  }

  private take(e: NodeEvent<Touch>): void {
    e.stop();
    touches.steal(this.node);
    this.grip = { at: this.view.toLocal(e.detail.at), offset: this.offset };
    this.lastFrame = this.grip.offset;
    this.begin();
  }

  private drag(grip: NonNullable<ScrollView['grip']>, finger: Point): void {
    const at = this.view.toLocal(finger);
    const max = this.maxOffset;
    const to = { x: grip.offset.x - at.x + grip.at.x, y: grip.offset.y + at.y - grip.at.y };
    const inside = within(to, max);
    const beyond = this.bounce ? STRETCH : 0;
    this.move({ x: inside.x + (to.x - inside.x) * beyond, y: inside.y + (to.y - inside.y) * beyond }, max);
  }

  private watchFinger(dt: Seconds): void {
    const now = this.offset;
    const { speed } = this.motion;
    for (const way of WAYS) {
      if (dt > 0) speed[way] = (speed[way] + (now[way] - this.lastFrame[way]) / dt) / 2;
    }
    this.lastFrame = now;
  }

  // ---- the content

  /** False: it is there already. */
  private move(to: Point, max: Point): boolean {
    const from = this.offset;
    this.place(to);
    this.remember();
    const now = this.last.offset;
    if (isSame(now, from)) return false;
    this.node.emit('scrolling', this);
    for (const way of WAYS) this.tellEdge(way, from[way], now[way], max[way]);
    return true;
  }

  private place(offset: Point): void {
    const { content, view } = this;
    if (this.horizontal) content.x = view.box.x - content.box.x - offset.x;
    if (this.vertical) content.y = view.box.y + view.height - content.box.y - content.height + offset.y;
  }

  private remember(): void {
    const { x, y } = this.content;
    this.last = { offset: this.offset, x, y, sizes: this.sizes };
  }

  private tellEdge(way: Way, from: number, to: number, max: number): void {
    const inside = to > 0 && to < max;
    const outwards = to <= 0 ? to < from : to > from;
    const edge = EDGES[way][to <= 0 ? 0 : 1];
    if (inside) this.reached[way] = null;
    if (inside || !outwards || this.reached[way] === edge) return;
    this.reached[way] = edge;
    this.node.emit(`scroll-to-${edge}`, this);
  }

  private begin(): void {
    if (this.busy) return;
    this.busy = true;
    this.node.emit('scroll-began', this);
  }
  private endIfStill(): void {
    if (!this.busy || this.grip || this.motion.isGoing) return;
    this.busy = false;
    this.node.emit('scroll-ended', this);
  }

  /** Keeps rows that are out of sight from the renderer, so that long lists cost no more than short ones. */
  private leaveOutUnseen(): void {
    const { content, view } = this;
    const top = view.box.y + view.height - content.y + MARGIN;
    const bottom = view.box.y - content.y - MARGIN;
    const left = view.box.x - content.x - MARGIN;
    const right = view.box.x + view.width - content.x + MARGIN;
    for (const row of content.children) {
      const { x, y, width, height, anchorX, anchorY } = row;
      const low = y - anchorY * height;
      const near = x - anchorX * width;
      const above = this.vertical && height > 0 && (low >= top || low + height <= bottom);
      const aside = this.horizontal && width > 0 && (near >= right || near + width <= left);
      row.unseen = above || aside;
    }
  }
}

const running = new Set<ScrollView>();
loop.on('layout', () => {
  for (const view of running) view.settle();
});

/** For the mouse wheel: scrolls the innermost view at that point of the world that can still move. */
export function scrollAt(at: Point, x: number, y: number): void {
  for (let node = nodeAt(at); node; node = node.parent) {
    const found = node.get(ScrollView);
    if (found?.isOn && found.draggable && found.scrollBy(x, y)) return;
  }
}
