import { Component, type Label, type NodePool, tween, view } from '#engine';

/** The space that a long tip leaves free at both sides of the screen together. */
const MARGIN = 100;

/** A line of text that comes and goes by itself, then waits in its pool for the next one. */
export class Tips extends Component {
  Text!: Label;

  private pool: NodePool | undefined;

  init(pool: NodePool): void {
    this.pool = pool;
  }

  showTips(text: string): void {
    if (!text) {
      this.node.destroy();
      return;
    }
    this.Text.maxWidth = Math.min(view.frame.width, view.width) - MARGIN;
    this.Text.text = text;
    this.node.opacity = 0;
    tween(this.node)
      .to(0.2, { opacity: 255 })
      .delay(2)
      .to(1, { opacity: 0 })
      .call(() => {
        this.Text.text = '';
        this.pool?.put(this.node);
      })
      .start();
  }
}
