import { type Node, Prefab } from '#engine';
import { ResLoader } from './ResLoader';

/** One layer of the running scene, and by which path each node was opened into it. */
export class UILayer {
  node: Node | undefined;
  readonly opened = new Map<Node, string>();
  /** The opened nodes that move along to the next scene. */
  private readonly lasting = new Set<Node>();

  outlast(node: Node): void {
    this.lasting.add(node);
  }
  /** Takes the lasting nodes out before the layer ends with its scene. */
  rescue(): void {
    for (const node of this.lasting) node.remove();
  }
  /** Makes another node the layer, and takes the lasting nodes there. */
  move(to: Node): void {
    this.node = to;
    for (const node of this.lasting) if (node.parent !== to) to.add(node);
  }

  /** Closes a node and releases its prefab: in "resources", each open node counts as one reference. */
  close(node: Node, giveBack = release): void {
    const path = this.opened.get(node);
    this.opened.delete(node);
    this.lasting.delete(node);
    node.destroy();
    if (path !== undefined) giveBack(path);
  }

  /** Closes what was opened, except for lasting nodes. Destroys the layer's node unless it stays. */
  end(stays: boolean): void {
    for (const node of [...this.opened.keys()]) if (!this.lasting.has(node)) this.close(node);
    if (!stays) this.node?.destroy();
    this.node = undefined;
  }
}

const release = (path: string) => ResLoader.Instance.releaseRes(path, Prefab);
