import { Component, type ScrollView } from '#engine';

/**
 * Makes a panel no higher than the rows of its list need, and keeps its middle in place. The panel's anchor
 * has to be at its top edge; what stands below the list has to be placed by `bottom`.
 */
export class FittedPanel extends Component {
  override bound: readonly string[] = ['list'];
  list!: ScrollView;

  private full = { y: 0, height: 0 };

  override onLoad(): void {
    this.full = { y: this.node.y, height: this.node.height };
    this.list.content.on('size-changed', this.fit, this);
    this.fit();
  }

  private fit(): void {
    const { node, list, full } = this;
    const unused = Math.max(0, list.view.height - list.content.height);
    node.height = full.height - unused;
    node.y = full.y - unused / 2;
  }
}
