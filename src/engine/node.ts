import { changes, Dirty } from './changes';
import type { Component, ComponentClass, Settable } from './component';
import { EventTable } from './events';
import {
  apply,
  boxOf,
  contains,
  type Degrees,
  invert,
  isFlat,
  type Matrix,
  multiply,
  type Point,
  type Rect,
  union,
} from './geometry';
import * as lifecycle from './lifecycle';
import { classByName, classesRequiredBy } from './registry';
import type { Touch } from './touch';

export class NodeEvent<T = unknown> {
  /** The node whose handlers run now. */
  current: Node;
  stopped = false;
  constructor(
    readonly name: string,
    readonly target: Node,
    readonly detail: T,
  ) {
    this.current = target;
  }
  /** No other node hears of it; the remaining handlers of this node do. */
  stop(): void {
    this.stopped = true;
  }
}

/** The events that the engine itself sends, with what they carry. */
export interface EngineEvents {
  'touch-start': Touch;
  'touch-move': Touch;
  'touch-end': Touch;
  'touch-cancel': Touch;
  'size-changed': undefined;
  'active-changed': undefined;
  'child-added': Node;
  'child-removed': Node;
  'child-resized': Node;
  'children-sorted': undefined;
}
export type NodeHandler<T = unknown> = (event: NodeEvent<T>) => void;

/** What the renderer draws for a node; it belongs to one component of that node. */
export interface Picture {
  readonly kind: 'sprite' | 'text' | 'graphics';
}

/** How a node cuts off what its children show beyond it. */
export type Clip = 'box' | 'ellipse' | Picture;

let added = 0;

/**
 * A place in the tree: y up, origin at the parent's anchor point, angles anticlockwise.
 * Every setter tells the renderer what changed.
 */
export class Node {
  name: string;
  readonly components: readonly Component[] = [];
  /** Another touch area than the node's box, in the node's own space; copies share it. */
  hitArea: ((at: Point, node: Node) => boolean) | null = null;

  /** @internal bits of Dirty; 0: not in the change list */
  dirty = 0;
  /** @internal the renderer's own object */
  handle: unknown = null;
  /** @internal a part of the running scene, with every parent active */
  running = false;
  /** @internal place among the siblings of the same z-order */
  order = 0;

  private _parent: Node | null = null;
  private _children: Node[] = [];
  private _x = 0;
  private _y = 0;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle: Degrees = 0;
  private _turn: Degrees = 0;
  private _opacity = 255;
  private _color = 0xffffff;
  private _zIndex = 0;
  private _active = true;
  private _unseen = false;
  private _valid = true;
  private _picture: Picture | null = null;
  private _clip: Clip | null = null;
  private _data: Record<string, unknown> | undefined;
  private bubble: EventTable<NodeEvent<never>> | undefined;
  private capture: EventTable<NodeEvent<never>> | undefined;

  constructor(name = 'Node') {
    this.name = name;
  }

  // ---- place and look

  get x(): number {
    return this._x;
  }
  set x(v: number) {
    if (v === this._x) return;
    this._x = v;
    this.mark(Dirty.Transform);
  }
  get y(): number {
    return this._y;
  }
  set y(v: number) {
    if (v === this._y) return;
    this._y = v;
    this.mark(Dirty.Transform);
  }
  get width(): number {
    return this._width;
  }
  set width(v: number) {
    if (v === this._width) return;
    this._width = v;
    this.resized();
  }
  get height(): number {
    return this._height;
  }
  set height(v: number) {
    if (v === this._height) return;
    this._height = v;
    this.resized();
  }
  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(v: number) {
    if (v === this._anchorX) return;
    this._anchorX = v;
    this.mark(Dirty.Picture);
  }
  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(v: number) {
    if (v === this._anchorY) return;
    this._anchorY = v;
    this.mark(Dirty.Picture);
  }
  /** Negative mirrors. */
  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(v: number) {
    if (v === this._scaleX) return;
    this._scaleX = v;
    this.mark(Dirty.Transform);
  }
  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(v: number) {
    if (v === this._scaleY) return;
    this._scaleY = v;
    this.mark(Dirty.Transform);
  }
  /** Both directions at once; reads as that of x. */
  get scale(): number {
    return this._scaleX;
  }
  set scale(v: number) {
    this.scaleX = v;
    this.scaleY = v;
  }
  /** Kept as it was set, far beyond a full turn too. */
  get angle(): Degrees {
    return this._angle;
  }
  set angle(v: Degrees) {
    if (v === this._angle) return;
    this._angle = v;
    this.mark(Dirty.Transform);
  }
  /** About the vertical axis, as a card is turned over; beyond a quarter the back side shows, mirrored. */
  get turn(): Degrees {
    return this._turn;
  }
  set turn(v: Degrees) {
    if (v === this._turn) return;
    this._turn = v;
    this.mark(Dirty.Transform);
  }
  /** 0 to 255; the children share it. */
  get opacity(): number {
    return this._opacity;
  }
  set opacity(v: number) {
    if (v === this._opacity) return;
    this._opacity = v;
    this.mark(Dirty.Look);
  }
  /** 0xRRGGBB; tints the node's own picture or text, not the children. */
  get color(): number {
    return this._color;
  }
  set color(v: number) {
    if (v === this._color) return;
    this._color = v;
    this.mark(Dirty.Look);
  }
  /** Drawing order among the siblings; equals keep the order in which they were added. */
  get zIndex(): number {
    return this._zIndex;
  }
  set zIndex(v: number) {
    if (v === this._zIndex) return;
    this._zIndex = v;
    this._parent?.sort();
  }
  get picture(): Picture | null {
    return this._picture;
  }
  set picture(v: Picture | null) {
    if (v === this._picture) return;
    this._picture = v;
    this.mark(Dirty.Picture);
  }
  get clip(): Clip | null {
    return this._clip;
  }
  set clip(v: Clip | null) {
    if (v === this._clip) return;
    this._clip = v;
    this.mark(Dirty.Picture);
  }
  /** Fields that callers keep on the node. */
  get data(): Record<string, unknown> {
    return (this._data ??= {});
  }

  /** Puts the node on the renderer's list. */
  mark(bits: number): void {
    if (this.dirty === 0) changes.nodes.push(this);
    this.dirty |= bits;
  }

  // ---- tree

  get parent(): Node | null {
    return this._parent;
  }
  /** In drawing order. */
  get children(): readonly Node[] {
    return this._children;
  }
  /** False from the moment the node is destroyed. */
  get isValid(): boolean {
    return this._valid;
  }
  get active(): boolean {
    return this._active;
  }
  set active(v: boolean) {
    if (v === this._active || !this._valid) return;
    this._active = v;
    this.mark(Dirty.Look);
    this._parent?.emit('active-changed', undefined);
    if (!this._parent?.running) return;
    if (v) lifecycle.wake(this);
    else lifecycle.rest(this);
  }

  /** Alive and in its place, but scrolled out of sight: the renderer leaves it out. */
  get unseen(): boolean {
    return this._unseen;
  }
  set unseen(v: boolean) {
    if (v === this._unseen) return;
    this._unseen = v;
    this._parent?.mark(Dirty.Children);
  }

  /** Takes the child from wherever it is. Its load and enable handlers run before this returns. */
  add(child: Node, zIndex = child.zIndex): Node {
    if (!this._valid || !child._valid) return child;
    if (child === this || child.holds(this)) throw new Error(`${child.name} cannot become a child of itself`);
    child.remove();
    child._parent = this;
    child._zIndex = zIndex;
    child.order = ++added;
    const last = this._children.at(-1);
    this._children = [...this._children, child];
    if (last && last._zIndex > zIndex) this.sort();
    this.mark(Dirty.Children);
    child.mark(Dirty.All);
    this.emit('child-added', child);
    if (this.running && child._active) lifecycle.wake(child);
    return child;
  }

  /** Off the tree, not destroyed: it can be added again. */
  remove(): void {
    const parent = this._parent;
    if (!parent) return;
    if (this.running) lifecycle.rest(this);
    if (this._parent !== parent) return;
    parent._children = parent._children.filter((c) => c !== this);
    this._parent = null;
    parent.mark(Dirty.Children);
    parent.emit('child-removed', this);
  }

  removeChildren(): void {
    for (const c of [...this._children]) c.remove();
  }

  /** The node, all below it and their components end at once. */
  destroy(): void {
    if (!this._valid) return;
    this.remove();
    lifecycle.end(this);
  }

  destroyChildren(): void {
    for (const c of [...this._children]) c.destroy();
  }

  /** @internal */
  forget(): void {
    this._valid = false;
    this.bubble?.clear();
    this.capture?.clear();
    this._picture = null;
    this._clip = null;
    changes.removed.push(this);
  }

  /** Whether `node` stands anywhere below this one. */
  holds(node: Node): boolean {
    for (let at = node._parent; at; at = at._parent) if (at === this) return true;
    return false;
  }

  child(name: string): Node | null {
    return this._children.find((c) => c.name === name) ?? null;
  }

  /** By path from here: 'panel/title'. */
  find(path: string): Node | null {
    let at: Node | null = this;
    for (const name of path.split('/')) at = at?.child(name) ?? null;
    return at;
  }

  /** Every node below this one by its name; of equal names the first in drawing order. */
  names(): Map<string, Node> {
    const found = new Map<string, Node>();
    const visit = (node: Node) => {
      for (const c of node._children) {
        if (!found.has(c.name)) found.set(c.name, c);
        visit(c);
      }
    };
    visit(this);
    return found;
  }

  private sort(): void {
    this._children = [...this._children].sort((a, b) => a._zIndex - b._zIndex || a.order - b.order);
    this.mark(Dirty.Children);
    this.emit('children-sorted', undefined);
  }

  // ---- components

  /** Adds a component, with those that it requires; on a running node it loads at once. */
  attach<T extends Component>(type: ComponentClass<T>, settings?: Settable<T>): T {
    for (const needed of classesRequiredBy(type)) if (!this.get(needed)) this.attach(needed);
    const component = new type();
    this.adopt(component);
    if (settings) Object.assign(component, settings);
    if (this.running) lifecycle.begin([component]);
    return component;
  }

  attachNamed(className: string): Component | null {
    const type = classByName(className);
    return type ? this.attach(type) : null;
  }

  /** Takes a component that was made apart, as prefabs do. */
  adopt(component: Component): void {
    component.join(this);
    (this.components as Component[]).push(component);
  }

  /** @internal */
  disown(component: Component): void {
    const list = this.components as Component[];
    const at = list.indexOf(component);
    if (at >= 0) list.splice(at, 1);
  }

  get<T extends Component>(type: abstract new () => T): T | null {
    for (const c of this.components) if (c instanceof type) return c;
    return null;
  }

  /** The first one on this node or below it. */
  getBelow<T extends Component>(type: abstract new () => T): T | null {
    const own = this.get(type);
    if (own) return own;
    for (const child of this._children) {
      const found = child.getBelow(type);
      if (found) return found;
    }
    return null;
  }

  /** All on this node and below it, parents first. */
  getAll<T extends Component>(type: abstract new () => T): T[] {
    const found: T[] = [];
    const visit = (node: Node) => {
      for (const c of node.components) if (c instanceof type) found.push(c);
      node._children.forEach(visit);
    };
    visit(this);
    return found;
  }

  // ---- events

  /** `capture`: heard on the way down, before the node that the event is meant for. */
  on<K extends keyof EngineEvents>(
    name: K,
    handler: NodeHandler<EngineEvents[K]>,
    target?: unknown,
    capture?: boolean,
  ): void;
  on(name: string, handler: NodeHandler<never>, target?: unknown, capture?: boolean): void;
  on(name: string, handler: NodeHandler<never>, target?: unknown, capture = false): void {
    if (!this._valid) return;
    const table = capture ? (this.capture ??= new EventTable()) : (this.bubble ??= new EventTable());
    table.add(name, handler, target);
  }

  off(name: string, handler: NodeHandler<never>, target?: unknown): void {
    this.bubble?.remove(name, handler, target);
    this.capture?.remove(name, handler, target);
  }

  offTarget(target: unknown): void {
    this.bubble?.removeTarget(target);
    this.capture?.removeTarget(target);
  }

  hears(name: string): boolean {
    return (this.bubble?.has(name) || this.capture?.has(name)) ?? false;
  }

  /** To this node's own listeners only. */
  emit<K extends keyof EngineEvents>(name: K, detail: EngineEvents[K]): void;
  emit(name: string, detail?: unknown): void;
  emit(name: string, detail?: unknown): void {
    if (this.bubble?.has(name)) this.bubble.emit(name, new NodeEvent(name, this, detail as never));
  }

  /** Down from the root to this node, then back up. */
  dispatch(name: string, detail?: unknown): void {
    const event = new NodeEvent(name, this, detail as never);
    const way: Node[] = [];
    for (let at: Node | null = this; at; at = at._parent) way.push(at);
    for (const node of [...way].reverse()) {
      if (!this.deliver(event, node, node.capture)) return;
    }
    for (const node of way) {
      if (!this.deliver(event, node, node.bubble)) return;
    }
  }

  private deliver(
    event: NodeEvent<never>,
    node: Node,
    table: EventTable<NodeEvent<never>> | undefined,
  ): boolean {
    event.current = node;
    table?.emit(event.name, event);
    return !event.stopped;
  }

  // ---- geometry

  /** From this node's space into its parent's. */
  get matrix(): Matrix {
    const turned = this._turn === 0 ? this._scaleX : this._scaleX * Math.cos((this._turn * Math.PI) / 180);
    const r = (this._angle * Math.PI) / 180;
    const cos = Math.cos(r);
    const sin = Math.sin(r);
    return {
      a: cos * turned,
      b: sin * turned,
      c: -sin * this._scaleY,
      d: cos * this._scaleY,
      tx: this._x,
      ty: this._y,
    };
  }

  get worldMatrix(): Matrix {
    let m = this.matrix;
    for (let at = this._parent; at; at = at._parent) m = multiply(at.matrix, m);
    return m;
  }

  /** From this node's space, whose origin is its anchor point. */
  toWorld(p: Point = { x: 0, y: 0 }): Point {
    return apply(this.worldMatrix, p);
  }

  toLocal(world: Point): Point {
    return apply(invert(this.worldMatrix), world);
  }

  /** The node's own box in its own space. */
  get box(): Rect {
    return {
      x: -this._anchorX * this._width,
      y: -this._anchorY * this._height,
      width: this._width,
      height: this._height,
    };
  }

  get worldBox(): Rect {
    return boxOf(this.worldMatrix, this.box);
  }

  /** With all active nodes below. */
  get worldBoxBelow(): Rect {
    let all = this.worldBox;
    for (const c of this._children) if (c._active) all = union(all, c.worldBoxBelow);
    return all;
  }

  /** Whether a touch at this point of the world is on the node. */
  hit(world: Point): boolean {
    const m = this.worldMatrix;
    if (isFlat(m)) return false;
    const p = apply(invert(m), world);
    return this.hitArea ? this.hitArea(p, this) : contains(this.box, p);
  }

  private resized(): void {
    this.mark(Dirty.Picture);
    this.emit('size-changed', undefined);
    this._parent?.emit('child-resized', this);
  }
}
