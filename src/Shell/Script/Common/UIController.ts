import { Button, Component, type Node, ProgressBar, Slider } from '#engine';
import { slideIn, slideOut } from '#src/Game/client/component/pop/slide';

/** A panel that finds its nodes by their names. */
export class UIController extends Component {
  /** All nodes below the panel; of two with one name the later one, depth first. */
  readonly NodeView = new Map<string, Node>();

  override onLoad(): void {
    this.collect(this.node);
    this.initClickEvent();
    this.initUI();
  }
  protected initClickEvent(): void {}
  protected initUI(): void {}

  /** Does nothing if the node has no button. */
  addClick(node: Node, handler: () => void): void {
    if (node.get(Button)) node.on('click', handler, this);
  }
  /** Makes the bar follow the slider on the same node. */
  initSlider(node: Node, callback: (progress: number) => void): void {
    const slider = node.get(Slider);
    const bar = node.get(ProgressBar);
    if (!slider || !bar) return;
    bar.progress = slider.progress;
    node.on(
      'slide',
      () => {
        bar.progress = slider.progress;
        callback(slider.progress);
      },
      this,
    );
  }

  openAction(node: Node, callback: () => void): void {
    slideIn(this.node, node, 0, callback);
  }
  closeCallBack(node: Node, callback: () => void): void {
    slideOut(this.node, node, callback);
  }
  onClose(): void {
    this.node.destroy();
  }

  private collect(parent: Node): void {
    for (const child of parent.children) {
      this.NodeView.set(child.name, child);
      this.collect(child);
    }
  }
}
