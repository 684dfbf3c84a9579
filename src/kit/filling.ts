import { Component, type Node } from '#engine';

/** Scales its content with the node's width. */
export class Filling extends Component {
  override bound: readonly string[] = ['content'];
  content!: Node;
  /** The largest scale. */
  most = 1;
  /** Free space at either side of the content. */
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
