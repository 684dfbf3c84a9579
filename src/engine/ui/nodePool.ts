import type { Node } from '../node';

/** Keeps nodes off the tree until they are used again. */
export class NodePool {
  private idle: Node[] = [];

  get size(): number {
    return this.idle.length;
  }

  /** null: none is idle. */
  get(): Node | null {
    this.idle = this.idle.filter((node) => node.isValid);
    return this.idle.pop() ?? null;
  }

  put(node: Node): void {
    if (!node.isValid || this.idle.includes(node)) return;
    node.remove();
    this.idle.push(node);
  }

  /** Destroys the idle nodes. */
  clear(): void {
    for (const node of this.idle) node.destroy();
    this.idle = [];
  }
}
