import { Component, type Node, type Sprite, view } from '#engine';
import { picture } from './picture';

/** The opaque ground of a page. The layers below aren't drawn while it is open, but stay alive. */
export function ground(path: string): Sprite {
  const made = picture(path);
  made.node.attach(Ground);
  return made;
}

class Ground extends Component {
  private below: readonly Node[] = [];

  override onEnable(): void {
    const layer = this.node.parent?.parent;
    const layers = layer?.parent?.children ?? [];
    this.below = layer ? layers.slice(0, layers.indexOf(layer)) : [];
  }
  /** In each frame: the screen may get wider, and another page may show the layers again as it closes. */
  override update(): void {
    this.hide(this.node.width >= view.width);
  }
  override onDisable(): void {
    this.hide(false);
  }

  private hide(isHidden: boolean): void {
    for (const layer of this.below) layer.unseen = isHidden;
  }
}
