import { Component, type Node, type Sprite, view } from '#engine';
import { picture } from './picture';

/** The opaque ground of a page: what lies in the layers below is not drawn meanwhile, but lives on. */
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
  /** Each frame: the screen may become wider than the ground, and another page that hid them may close. */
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
