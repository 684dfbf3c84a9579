import { Container, type Effect, type Graphics, type PointData } from 'pixi.js';
import type { Node } from '#engine';
import type { ShapeView } from './shapes';
import type { CutSprite, PlainSprite } from './sprites';
import type { TextView } from './texts';

export type View = PlainSprite | CutSprite | TextView | ShapeView;

const NATURAL: PointData = { x: 1, y: 1 };
const NONE: readonly Effect[] = [];

/**
 * Represents a node in the renderer. Most nodes have either a picture or children, and one object is enough;
 * a node with both gets a group for them.
 */
export class Peer {
  view: View | null = null;
  /** The shape that the group is clipped to. */
  stencil: View | Graphics | null = null;
  group: Container | null = null;
  /** The node's colour when the view was last painted. */
  color = 0;
  private stretch = NATURAL;
  private effects: readonly Effect[] = NONE;

  constructor(readonly node: Node) {}

  static of(node: Node): Peer | null {
    return node.handle instanceof Peer ? node.handle : null;
  }

  /** The object that goes into the parent's group. */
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
    this.fit(this.stretch);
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

  /** Makes the view as large as the node wants it. */
  fit(stretch = NATURAL): void {
    this.stretch = stretch;
    if (this.group) this.view?.scale.copyFrom(stretch);
  }

  /** Adds or removes an effect of this kind. */
  affect(kind: new (node: Node) => Effect, isOn: boolean): void {
    const old = this.effects.find((effect) => effect instanceof kind);
    if (isOn === (old !== undefined)) return;
    const group = this.makeGroup();
    if (old) {
      group.removeEffect(old);
      this.effects = this.effects.filter((effect) => effect !== old);
    } else {
      const made = new kind(this.node);
      group.addEffect(made);
      this.effects = [...this.effects, made];
    }
  }

  place(): void {
    const { node, group, box } = this;
    const { x, y } = group ? NATURAL : this.stretch;
    const turned = node.turn === 0 ? 1 : Math.cos((node.turn * Math.PI) / 180);
    box.position.set(node.x, -node.y);
    box.scale.set(node.scaleX * turned * x, node.scaleY * y);
    box.rotation = (-node.angle * Math.PI) / 180;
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
