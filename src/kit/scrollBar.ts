import { Component, type Node, type NodeEvent, type ScrollView, type Touch, touches } from '#engine';

/** How far beside the thin bar a finger is accepted; less on the inner side, where the list lies. */
const REACH = { inner: 10, outer: 30 };

/** Shows which part of a scroll view is in sight, and can be dragged; hidden while all of it is. */
export class ScrollBar extends Component {
  override bound: readonly string[] = ['view', 'thumb'];
  view!: ScrollView;
  thumb!: Node;

  /** From the finger to the middle of the thumb that it holds. */
  private grip = 0;

  override onLoad(): void {
    const { node, view } = this;
    node.hitArea = ({ x, y }) =>
      node.opacity > 0 && x > -REACH.inner && x < REACH.outer && Math.abs(y) < node.height / 2;
    node.on('touch-start', this.onTouchStart, this);
    node.on('touch-move', this.onTouchMove, this);
    view.node.on('scrolling', this.refresh, this);
    view.content.on('size-changed', this.refresh, this);
    this.refresh();
  }

  private onTouchStart(e: NodeEvent<Touch>): void {
    const { node, thumb } = this;
    touches.steal(node);
    const way = thumb.y - node.toLocal(e.detail.at).y;
    this.grip = Math.abs(way) < thumb.height / 2 ? way : 0;
    this.onTouchMove(e);
  }
  private onTouchMove(e: NodeEvent<Touch>): void {
    const { node, thumb, view } = this;
    e.stop();
    const way = Math.max(1, node.height - thumb.height);
    const done = 0.5 - (node.toLocal(e.detail.at).y + this.grip) / way;
    view.scrollTo({ y: done * view.maxOffset.y });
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
