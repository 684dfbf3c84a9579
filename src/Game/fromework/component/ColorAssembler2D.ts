import { Component, Sprite } from '#engine';

/** Colours the corners of its node's picture, and what lies between them gradually. */
export class ColorAssembler2D extends Component {
  static readonly requires = [Sprite];

  override bound: readonly string[] = ['colors'];
  /** From the bottom left anticlockwise. */
  colors: Sprite['corners'] = null;

  override onEnable(): void {
    this.paint(this.colors);
  }
  override onDisable(): void {
    this.paint(null);
  }

  private paint(corners: Sprite['corners']): void {
    const sprite = this.node.get(Sprite);
    if (sprite) sprite.corners = corners;
  }
}
