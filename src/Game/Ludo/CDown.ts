import { Component, type Sprite, type SpriteFrame, tween } from '#engine';

/** The scale at which each picture appears. */
const LARGE = 1.6;

/** Counts down over the table before a game begins; nothing below can be touched meanwhile. */
export class CDown extends Component {
  countDown!: Sprite;
  spriteFrames: readonly SpriteFrame[] = [];

  override onLoad(): void {
    this.countDown.node.active = false;
  }

  PlayerAnimation(steps: number): void {
    this.show(this.spriteFrames.slice(0, steps - 1).reverse());
  }

  /** Shows each picture for a second, then ends. */
  protected show(frames: readonly SpriteFrame[]): void {
    const left = frames.values();
    const next = () => {
      const { value } = left.next();
      if (!value) {
        this.finish();
        return;
      }
      this.countDown.frame = value;
      const { node } = this.countDown;
      Object.assign(node, { active: true, scale: LARGE });
      tween(node).to(0.2, { scale: 1 }).start();
    };
    next();
    this.schedule(next, 1, frames.length);
  }
  protected finish(): void {
    this.node.destroy();
  }
}
