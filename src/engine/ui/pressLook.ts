import type { Component } from '../component';
import type { Seconds } from '../geometry';
import type { Node } from '../node';
import { Sprite } from './sprite';

/** How a button answers to the finger; what is left out does not change. */
export interface ButtonLook {
  /** Frames of the node's own sprite, by path; a state without one shows `up`. */
  readonly frames?: { readonly up: string; readonly pressed?: string; readonly disabled?: string };
  /** The button's size while it is pressed. */
  readonly scale?: number;
  /** How far its children sink while it is pressed. */
  readonly sink?: number;
}
export type ButtonState = 'up' | 'pressed' | 'disabled';

const DOWN: Seconds = 0.06;
const BACK: Seconds = 0.12;

/** Shows a button's state, and leaves alone whatever somebody else moves meanwhile. */
export class PressLook {
  private sunk: { child: Node; from: number; to: number }[] = [];
  /** 0 up, 1 fully pressed */
  private depth = 0;
  private pressed = false;
  private smaller = 1;
  /** the scale before the press, and the one that was set last */
  private scale: { x: number; y: number; shown: number } | null = null;

  constructor(private readonly owner: Component) {}

  show(look: ButtonLook, state: ButtonState): void {
    const { frames } = look;
    const sprite = frames && this.owner.node.get(Sprite);
    if (sprite) sprite.path = frames[state] ?? frames.up;
    const pressed = state === 'pressed';
    if (pressed === this.pressed) return;
    this.pressed = pressed;
    if (look.sink) this.sink(pressed ? look.sink : 0);
    if (look.scale === undefined) return;
    this.smaller = look.scale;
    this.owner.schedule(this.shrink);
  }

  /** Up at once, as when the button is switched off under the finger. */
  reset(look: ButtonLook, state: ButtonState): void {
    this.show(look, state);
    if (this.scale) this.shrink(BACK);
  }

  private sink(by: number): void {
    for (const { child, from, to } of this.sunk) if (child.y === to) child.y = from;
    this.sunk = [];
    if (!by) return;
    for (const child of this.owner.node.children) {
      this.sunk.push({ child, from: child.y, to: child.y - by });
      child.y -= by;
    }
  }

  private readonly shrink = (dt: Seconds): void => {
    const { node } = this.owner;
    this.depth = this.pressed ? Math.min(1, this.depth + dt / DOWN) : Math.max(0, this.depth - dt / BACK);
    this.scale ??= { x: node.scaleX, y: node.scaleY, shown: node.scaleX };
    const mine = node.scaleX === this.scale.shown;
    if (mine) {
      const part = 1 - this.depth * (1 - this.smaller);
      node.scaleX = this.scale.x * part;
      node.scaleY = this.scale.y * part;
      this.scale.shown = node.scaleX;
    }
    if (mine && this.depth !== (this.pressed ? 1 : 0)) return;
    this.owner.unschedule(this.shrink);
    if (!this.pressed) this.scale = null;
  };
}
