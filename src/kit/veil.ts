import { Component, type Node } from '#engine';

/** All veils on the screen. */
const veils = new Set<Node>();

/** Darkens what lies below a window. Of several windows only the topmost one does, or the lowest would turn black. */
export class Veil extends Component {
  override onEnable(): void {
    veils.add(this.node);
    showTopmost();
  }
  override onDisable(): void {
    veils.delete(this.node);
    showTopmost();
  }
}

function showTopmost(): void {
  const topmost = [...veils].map(layerOf).sort().at(-1);
  for (const veil of veils) veil.unseen = layerOf(veil) !== topmost;
}

/** A key by which nodes are sorted in the order in which they are drawn. */
function layerOf(node: Node): string {
  const { parent } = node;
  return parent ? layerOf(parent) + String.fromCharCode(parent.children.indexOf(node)) : '';
}
