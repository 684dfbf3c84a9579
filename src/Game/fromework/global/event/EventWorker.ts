import { EventTable, loop, Node, scenes } from '#engine';

/** What a handler gets: `detail` is there only when the emitted value was truthy. */
export interface BusEvent<T = unknown> {
  readonly name: string;
  readonly detail?: T;
}
export type BusHandler<T = unknown> = (event: BusEvent<T>) => void;
/** By the name of the event. Methods of the listener need no binding: they are called on it. */
export type Handlers<T = unknown> = Readonly<Record<string, BusHandler<T>>>;

/** When a handler throws, the other handlers and the caller still go on. */
class Bindings extends EventTable<BusEvent<never>> {
  protected override call(handler: BusHandler<never>, target: unknown, event: BusEvent<never>): void {
    loop.guard(() => handler.call(target, event));
  }
}

/** One bus: a node that is never drawn, which may outlive every scene, and the listeners bound to it. */
export class EventWorker {
  private node: Node | null;
  private readonly table = new Bindings();
  persist = false;

  private constructor(name?: string) {
    this.node = new Node(name);
  }

  static create(name?: string): EventWorker {
    return new EventWorker(name);
  }

  get root(): Node | null {
    return this.node;
  }

  bind<T = unknown>(name: string, handler: BusHandler<T>, target?: unknown): BusHandler<T> {
    if (this.node) this.table.add(name, handler, target);
    return handler;
  }

  /** 0, false, an empty text and NaN arrive as no payload at all. */
  emit(name: string, detail?: unknown): void {
    if (this.node) this.table.emit(name, detail ? { name, detail: detail as never } : { name });
  }

  unbind<T = unknown>(name: string, handler: BusHandler<T>, target?: unknown): void {
    this.table.remove(name, handler, target);
  }

  unbindByTarget(target: unknown): void {
    this.table.removeTarget(target);
  }

  start(persist = false): void {
    if (!this.node) return;
    this.persist = persist;
    if (persist) scenes.keep(this.node);
    else scenes.current.add(this.node);
  }

  stop(destroy = false): void {
    if (!this.node) return;
    this.table.removeTarget(this.node);
    this.persist = false;
    this.node.remove();
    if (!destroy) return;
    this.table.clear();
    this.node.destroy();
    this.node = null;
  }
}
