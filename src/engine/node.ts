import { changes, Dirty } from './changes';
import type { Component, ComponentClass, Settable } from './component';
import { EventTable } from './events';
import {
  apply,
  boxOf,
  contains,
  invert,
  isFlat,
  type Matrix,
  multiply,
  type Point,
  type Rect,
} from './geometry';
import * as lifecycle from './lifecycle';
import { Placed } from './placed';
import { classByName } from './registry';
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

let added = 0;

/** A place in the tree, with its components and listeners. */
export class Node extends Placed {
  name: string;
  readonly components: readonly Component[] = [];
  /** Replaces the node's box as its touch area; `at` is in the node's own space. Copies share it. */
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
  private _zIndex = 0;
  private _active = true;
  private _unseen = false;
  private _valid = true;
  private _data: Record<string, unknown> | undefined;
  private bubble: EventTable<NodeEvent<never>> | undefined;
  private capture: EventTable<NodeEvent<never>> | undefined;

  constructor(name = 'Node') {
    super();
    this.name = name;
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
  /** For values that callers want to keep on the node. */
  get data(): Record<string, unknown> {
    return (this._data ??= {});
  }

  /** Puts the node on the renderer's list of changes. */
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
    // a handler of the event may have switched it back
    if (this._active) lifecycle.wake(this);
    else lifecycle.rest(this);
  }

  /** Alive and in its place, but out of sight: the renderer leaves it out. */
  get unseen(): boolean {
    return this._unseen;
  }
  set unseen(v: boolean) {
    if (v === this._unseen) return;
    this._unseen = v;
    this.mark(Dirty.Look);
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
    this.picture = null;
    this.clip = null;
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

  /** Finds a node by its path from here: 'panel/title'. */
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
    for (const needed of type.requires ?? []) if (!this.get(needed)) this.attach(needed);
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

  /** Adds a component that was created without a node, as prefabs do. */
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

  /** Sends the event to this node's own listeners only. */
  emit<K extends keyof EngineEvents>(name: K, detail: EngineEvents[K]): void;
  emit(name: string, detail?: unknown): void;
  emit(name: string, detail?: unknown): void {
    if (this.bubble?.has(name)) this.bubble.emit(name, new NodeEvent(name, this, detail as never));
  }

  /** Sends the event down from the root to this node, then back up. */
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

  get worldMatrix(): Matrix {
    let m = this.matrix;
    for (let at = this._parent; at; at = at._parent) m = multiply(at.matrix, m);
    return m;
  }

  /** Converts a point from this node's space, whose origin is its anchor point. */
  toWorld(p: Point = { x: 0, y: 0 }): Point {
    return apply(this.worldMatrix, p);
  }

  toLocal(world: Point): Point {
    return apply(invert(this.worldMatrix), world);
  }

  get worldBox(): Rect {
    return boxOf(this.worldMatrix, this.box);
  }

  /** Whether a touch at this point of the world is on the node. */
  hit(world: Point): boolean {
    const m = this.worldMatrix;
    if (isFlat(m)) return false;
    const p = apply(invert(m), world);
    return this.hitArea ? this.hitArea(p, this) : contains(this.box, p);
  }

  protected override resized(): void {
    this.mark(Dirty.Picture);
    this.emit('size-changed', undefined);
    this._parent?.emit('child-resized', this);
  }
}
