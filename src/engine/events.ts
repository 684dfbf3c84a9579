/** Something that binds event handlers; they are removed when it is destroyed. */
export interface BindingOwner {
  readonly isValid: boolean;
  /** @internal */
  readonly boundTo: Set<{ removeTarget(target: unknown): void }>;
}

type Handler<E> = (event: E) => void;

interface Binding<E> {
  readonly handler: Handler<E>;
  readonly target: unknown;
  live: boolean;
}

const isOwner = (target: unknown): target is BindingOwner =>
  typeof target === 'object' && target !== null && 'boundTo' in target;

/** Listeners by name: one registration for each (name, handler, target), called in the order of binding. */
export class EventTable<E> {
  private readonly byName = new Map<string, Binding<E>[]>();

  /** The handler is called with `target` as its `this`. */
  add(name: string, handler: Handler<E>, target?: unknown): void {
    const list = this.byName.get(name);
    if (list?.some((b) => b.handler === handler && b.target === target)) return;
    const binding = { handler, target, live: true };
    // a fresh list, so that an emit under way keeps to those bound when it began
    this.byName.set(name, list ? [...list, binding] : [binding]);
    if (isOwner(target)) target.boundTo.add(this);
  }

  remove(name: string, handler: Handler<E>, target?: unknown): void {
    this.drop(name, (b) => b.handler === handler && b.target === target);
  }

  removeTarget(target: unknown): void {
    for (const name of [...this.byName.keys()]) this.drop(name, (b) => b.target === target);
  }

  clear(): void {
    for (const name of [...this.byName.keys()]) this.drop(name, () => true);
  }

  has(name: string): boolean {
    return this.byName.has(name);
  }

  get size(): number {
    let n = 0;
    for (const list of this.byName.values()) n += list.length;
    return n;
  }

  emit(name: string, event: E): void {
    for (const b of this.byName.get(name) ?? []) if (b.live) this.call(b.handler, b.target, event);
  }

  protected call(handler: Handler<E>, target: unknown, event: E): void {
    handler.call(target, event);
  }

  private drop(name: string, which: (b: Binding<E>) => boolean): void {
    const list = this.byName.get(name);
    if (!list) return;
    const rest = list.filter((b) => {
      if (!which(b)) return true;
      b.live = false;
      return false;
    });
    if (rest.length) this.byName.set(name, rest);
    else this.byName.delete(name);
  }
}
