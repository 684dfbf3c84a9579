import { type Node, Prefab } from '#engine';
import { ResLoader } from './ResLoader';

/** One layer of the running scene, and by which path each node was opened into it. */
export class UILayer {
  node: Node | undefined;
  readonly opened = new Map<Node, string>();

  /** An open prefab of "resources" is one reference. */
  close(node: Node, giveBack = release): void {
    const path = this.opened.get(node);
    this.opened.delete(node);
    node.destroy();
    if (path !== undefined) giveBack(path);
  }

  /** The layer's node ends, or if it stays, only what was opened into it. */
  end(stays: boolean): void {
    for (const node of [...this.opened.keys()]) this.close(node);
    if (!stays) this.node?.destroy();
    this.node = undefined;
  }
}

const release = (path: string) => ResLoader.Instance.releaseRes(path, Prefab);
