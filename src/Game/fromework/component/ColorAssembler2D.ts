import { Component, Sprite } from '#engine';

/** Gives each corner of its node's picture a colour, with a gradient between them. */
export class ColorAssembler2D extends Component {
  static readonly requires = [Sprite];

  override bound: readonly string[] = ['colors'];
  /** Anticlockwise, from the bottom left. */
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
