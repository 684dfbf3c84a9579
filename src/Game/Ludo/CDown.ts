import { Component, type Sprite, type SpriteFrame, tween } from '#engine';

/** Each picture comes in large. */
const LARGE = 1.6;

/** Counts down over the table before a game begins; nothing below can be touched meanwhile. */
export class CDown extends Component {
  countDown!: Sprite;
  spriteFrames: readonly SpriteFrame[] = [];

  override onLoad(): void {
    this.countDown.node.active = false;
  }

  /** A second each; with the last step it is gone. */
  PlayerAnimation(steps: number): void {
    let step = 0;
    const next = () => {
      const frame = this.spriteFrames[steps - 2 - step++];
      if (!frame) {
        this.node.destroy();
        return;
      }
      this.countDown.frame = frame;
      const { node } = this.countDown;
      Object.assign(node, { active: true, scale: LARGE });
      tween(node).to(0.2, { scale: 1 }).start();
    };
    next();
    this.schedule(next, 1, steps - 1);
  }
}
