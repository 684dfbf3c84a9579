import { Component, type Node } from '#engine';

/** Lets what stands in its node grow with the node's width. */
export class Filling extends Component {
  override bound: readonly string[] = ['content'];
  content!: Node;
  /** How many times as large it gets at most. */
  most = 1;
  /** Stays free at either side. */
  private static readonly margin = 14;

  override onLoad(): void {
    this.node.on('size-changed', this.fill, this);
    this.fill();
  }

  private fill(): void {
    const { content, node, most } = this;
    content.scale = Math.min(most, (node.width - 2 * Filling.margin) / content.width);
  }
}
