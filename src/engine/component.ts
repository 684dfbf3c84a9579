import type { BindingOwner } from './events';
import type { Seconds } from './geometry';
import * as lifecycle from './lifecycle';
import type { Node } from './node';
import { Schedules, type Task } from './schedules';

export interface ComponentClass<T extends Component = Component> {
  new (): T;
  /** Classes that must stand on the same node; missing ones are added. */
  readonly requires?: readonly ComponentClass[];
}

type Method = (...args: never[]) => unknown;
/** The fields of a component that may be set from outside: no methods, nothing that all components have. */
export type Settable<T extends Component> = {
  [K in Exclude<keyof T, keyof Component> as T[K] extends Method ? never : K]?: T[K];
};

/**
 * Behaviour of a node. Its methods, all optional, are called in this order: `preload` (on the whole new
 * subtree, before anything else), `onLoad` (parents first), `onEnable`, `start` (when the next frame begins),
 * `update` (each frame), `onDisable`, `onDestroy`. An inactive node's components load when it is first
 * activated.
 */
export abstract class Component implements BindingOwner {
  /** @internal */
  readonly boundTo: BindingOwner['boundTo'] = new Set();
  /** @internal the fields that copies of the node take over, such as those that a prefab has set */
  bound: readonly string[] = [];
  /** @internal how far the component has come */
  life = { preloaded: false, loaded: false, on: false, started: false, ended: false };

  private _node: Node | null = null;
  private _enabled = true;
  private _schedules: Schedules | undefined;
  private _data: Record<string, unknown> | undefined;

  preload?(): void;
  onLoad?(): void;
  onEnable?(): void;
  start?(): void;
  update?(dt: Seconds): void;
  onDisable?(): void;
  onDestroy?(): void;

  get node(): Node {
    if (!this._node) throw new Error('a component without a node');
    return this._node;
  }
  get isValid(): boolean {
    return !this.life.ended;
  }
  get enabled(): boolean {
    return this._enabled;
  }
  set enabled(v: boolean) {
    if (v === this._enabled) return;
    this._enabled = v;
    if (!this._node?.running) return;
    if (v) lifecycle.begin([this]);
    else lifecycle.pause(this);
  }
  /** Enabled on an active node of the running scene. */
  get isOn(): boolean {
    return this.life.on;
  }
  /** For values that callers want to keep on the component. */
  get data(): Record<string, unknown> {
    return (this._data ??= {});
  }

  /**
   * Calls `task` every `every` seconds (0: each frame), `times` times in all, first after `delay`. Pauses
   * while the component is off, and ends with it. Scheduling a task again replaces its schedule.
   */
  schedule(task: Task, every: Seconds = 0, times = Number.POSITIVE_INFINITY, delay: Seconds = every): void {
    if (!this.isValid) return;
    this._schedules ??= new Schedules();
    this._schedules.add(task, every, times, delay);
    if (this.life.on) lifecycle.scheduled.add(this);
  }
  /** Without a delay: in the next frame. */
  scheduleOnce(task: Task, delay: Seconds = 0): void {
    this.schedule(task, 0, 1, delay);
  }
  unschedule(task: Task): void {
    this._schedules?.remove(task);
  }
  unscheduleAll(): void {
    this._schedules?.clear();
  }

  /** Takes the component off its node. */
  destroy(): void {
    if (!this.isValid) return;
    const node = this._node;
    lifecycle.finish(this);
    node?.disown(this);
  }

  /** @internal */
  get schedules(): Schedules | undefined {
    return this._schedules;
  }
  /** @internal */
  join(node: Node): void {
    if (this._node) throw new Error('a component stands on one node only');
    this._node = node;
  }
}
