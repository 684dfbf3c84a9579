import type { Component } from '../component';
import type { Seconds } from '../geometry';
import type { Node } from '../node';
import { Label } from './label';
import { Sprite } from './sprite';

/** A value for each state. If one is missing, that of the state without the finger is used, or else `up`. */
type ByState<T> = { readonly up: T } & { readonly [state in Exclude<ButtonState, 'up'>]?: T };
export type ButtonState = 'up' | 'pressed' | 'disabled' | 'checked';

/** How a button answers to the finger; what is left out does not change. */
export interface ButtonLook {
  /** Frames of the node's own sprite, by path. */
  readonly frames?: ByState<string>;
  /** Colours of the texts and glyphs on it; a part in any other colour keeps it. */
  readonly inks?: ByState<Ink>;
  /** The button's size while it is pressed. */
  readonly scale?: number;
  /** How far its children sink while it is pressed. */
  readonly sink?: number;
}
export interface Ink {
  readonly color: number;
  /** The colour of a text's shadow. */
  readonly shadow: number;
}

const DOWN: Seconds = 0.06;
const BACK: Seconds = 0.12;

/** Shows a button's state, but leaves alone what other code moves meanwhile. */
export class PressLook {
  private sunk: { child: Node; from: number; to: number }[] = [];
  /** 0 up, 1 fully pressed */
  private depth = 0;
  private pressed = false;
  private smaller = 1;
  /** the scale before the press, and the one that was set last */
  private scale: { x: number; y: number; shown: number } | null = null;

  constructor(private readonly owner: Component) {}

  /** `resting`: the state without the finger. */
  show(look: ButtonLook, state: ButtonState, resting: ButtonState): void {
    const { frames, inks } = look;
    const sprite = frames && this.owner.node.get(Sprite);
    if (sprite) sprite.path = frames[state] ?? frames[resting] ?? frames.up;
    if (inks) this.paint(Object.values(inks), inks[state] ?? inks[resting] ?? inks.up);
    const pressed = state === 'pressed';
    if (pressed === this.pressed) return;
    this.pressed = pressed;
    if (look.sink) this.sink(pressed ? look.sink : 0);
    if (look.scale === undefined) return;
    this.smaller = look.scale;
    this.owner.schedule(this.shrink);
  }

  /** Releases the button at once, as when it is switched off under the finger. */
  reset(look: ButtonLook, resting: ButtonState): void {
    this.show(look, resting, resting);
    if (this.scale) this.shrink(BACK);
  }

  private paint(inks: readonly Ink[], ink: Ink, node = this.owner.node): void {
    for (const child of node.children) {
      this.paint(inks, ink, child);
      if (child.color === ink.color || !inks.some(({ color }) => color === child.color)) continue;
      child.color = ink.color;
      const label = child.get(Label);
      if (label?.shadow) label.shadow = { ...label.shadow, color: ink.shadow };
    }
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
