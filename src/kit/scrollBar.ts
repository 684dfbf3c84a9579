import { Component, type Node, type ScrollView } from '#engine';

/** Shows which part of a scroll view's content is in sight; gone while all of it is. */
export class ScrollBar extends Component {
  override bound: readonly string[] = ['view', 'thumb'];
  view!: ScrollView;
  thumb!: Node;

  override onLoad(): void {
    const { view } = this;
    view.node.on('scrolling', this.refresh, this);
    view.content.on('size-changed', this.refresh, this);
    this.refresh();
  }

  private refresh(): void {
    const { node, thumb, view } = this;
    const seen = view.view.height / Math.max(1, view.content.height);
    node.opacity = seen < 1 ? 255 : 0;
    thumb.height = Math.max(30, node.height * seen);
    const way = Math.max(1, view.content.height - view.view.height);
    const done = Math.max(0, Math.min(1, view.offset.y / way));
    thumb.y = (0.5 - done) * (node.height - thumb.height);
  }
}
