import { Container, type Graphics } from 'pixi.js';
import type { Node } from '#engine';
import type { ShapeView } from './shapes';
import { type CutSprite, PlainSprite } from './sprites';
import type { TextView } from './texts';

export type View = PlainSprite | CutSprite | TextView | ShapeView;

/**
 * Stands for one node. Most nodes have a picture or children: then one object of the renderer is enough.
 * A node with both has a group for them.
 */
export class Peer {
  view: View | null = null;
  /** What the group shows nothing beyond. */
  stencil: View | Graphics | null = null;
  group: Container | null = null;
  /** The node's colour, as the view was painted. */
  color = 0;

  constructor(readonly node: Node) {}

  static of(node: Node): Peer | null {
    return node.handle instanceof Peer ? node.handle : null;
  }

  /** What the parent's group holds. */
  get box(): Container {
    return this.group ?? this.view ?? this.makeGroup();
  }

  makeGroup(): Container {
    if (this.group) return this.group;
    const group = new Container();
    const { view } = this;
    if (view) {
      replace(view, group);
      view.position.set(0, 0);
      view.rotation = 0;
      view.alpha = 1;
      view.visible = true;
      group.addChild(view);
    }
    this.group = group;
    this.place();
    this.look();
    return group;
  }

  /** A new view takes the old one's place. */
  take(view: View | null): void {
    const { view: old, group } = this;
    this.view = view;
    if (group) {
      if (view) group.addChildAt(view, 0);
    } else if (old) {
      replace(old, view ?? this.makeGroup());
      this.look();
    }
    old?.destroy();
  }

  place(): void {
    const { node, box, view } = this;
    const turned = node.turn === 0 ? node.scaleX : node.scaleX * Math.cos((node.turn * Math.PI) / 180);
    box.position.set(node.x, -node.y);
    box.rotation = (-node.angle * Math.PI) / 180;
    if (box === view && view instanceof PlainSprite) {
      box.scale.set(turned * view.stretch.x, node.scaleY * view.stretch.y);
    } else {
      box.scale.set(turned, node.scaleY);
      if (view instanceof PlainSprite) view.scale.copyFrom(view.stretch);
    }
  }

  look(): void {
    const { node, box } = this;
    box.alpha = node.opacity / 255;
    box.visible = node.active && !node.unseen;
  }

  destroy(): void {
    this.view?.destroy();
    this.stencil?.destroy();
    this.group?.destroy();
  }
}

function replace(old: Container, by: Container): void {
  const { parent } = old;
  if (!parent) return;
  const at = parent.getChildIndex(old);
  parent.removeChildAt(at);
  parent.addChildAt(by, at);
}
