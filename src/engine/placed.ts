import { Dirty } from './changes';
import type { Degrees, Matrix, Rect } from './geometry';

/** What the renderer draws for a node; it belongs to one component of that node. */
export interface Picture {
  readonly kind: 'sprite' | 'text' | 'graphics';
}

/** What a node's children are cut off by: its box, an ellipse in it, or a picture. */
export type Clip = 'box' | 'ellipse' | Picture;

/**
 * Where a node stands in its parent's space and how it looks: y up, origin at the parent's anchor point, angles
 * anticlockwise. Every setter tells the renderer what changed.
 */
export abstract class Placed {
  private _x = 0;
  private _y = 0;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle: Degrees = 0;
  private _turn: Degrees = 0;
  private _opacity = 255;
  private _color = 0xffffff;
  private _picture: Picture | null = null;
  private _clip: Clip | null = null;
  private _solid: number | null = null;

  /** Puts the node on the renderer's list of changes. */
  abstract mark(bits: number): void;
  protected abstract resized(): void;

  get x(): number {
    return this._x;
  }
  set x(v: number) {
    if (v === this._x) return;
    this._x = v;
    this.mark(Dirty.Transform);
  }
  get y(): number {
    return this._y;
  }
  set y(v: number) {
    if (v === this._y) return;
    this._y = v;
    this.mark(Dirty.Transform);
  }
  get width(): number {
    return this._width;
  }
  set width(v: number) {
    if (v === this._width) return;
    this._width = v;
    this.resized();
  }
  get height(): number {
    return this._height;
  }
  set height(v: number) {
    if (v === this._height) return;
    this._height = v;
    this.resized();
  }
  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(v: number) {
    if (v === this._anchorX) return;
    this._anchorX = v;
    this.mark(Dirty.Picture);
  }
  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(v: number) {
    if (v === this._anchorY) return;
    this._anchorY = v;
    this.mark(Dirty.Picture);
  }
  /** A negative scale mirrors. */
  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(v: number) {
    if (v === this._scaleX) return;
    this._scaleX = v;
    this.mark(Dirty.Transform);
  }
  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(v: number) {
    if (v === this._scaleY) return;
    this._scaleY = v;
    this.mark(Dirty.Transform);
  }
  /** Sets both directions; reads as that of x. */
  get scale(): number {
    return this._scaleX;
  }
  set scale(v: number) {
    this.scaleX = v;
    this.scaleY = v;
  }
  /** Kept as it was set, even beyond a full turn. */
  get angle(): Degrees {
    return this._angle;
  }
  set angle(v: Degrees) {
    if (v === this._angle) return;
    this._angle = v;
    this.mark(Dirty.Transform);
  }
  /** Rotation about the vertical axis, as when a card is turned over; beyond 90, the picture is mirrored. */
  get turn(): Degrees {
    return this._turn;
  }
  set turn(v: Degrees) {
    if (v === this._turn) return;
    this._turn = v;
    this.mark(Dirty.Transform);
  }
  /** 0 to 255; applies to the children, too. */
  get opacity(): number {
    return this._opacity;
  }
  set opacity(v: number) {
    if (v === this._opacity) return;
    this._opacity = v;
    this.mark(Dirty.Look);
  }
  /** 0xRRGGBB; tints the node's own picture or text, not the children. */
  get color(): number {
    return this._color;
  }
  set color(v: number) {
    if (v === this._color) return;
    this._color = v;
    this.mark(Dirty.Look);
  }
  get picture(): Picture | null {
    return this._picture;
  }
  set picture(v: Picture | null) {
    if (v === this._picture) return;
    this._picture = v;
    this.mark(Dirty.Picture);
  }
  get clip(): Clip | null {
    return this._clip;
  }
  set clip(v: Clip | null) {
    if (v === this._clip) return;
    this._clip = v;
    this.mark(Dirty.Picture);
  }

  /** The picture is opaque from this far inside its edges on, and hides what lies behind; null: it isn't. */
  get solid(): number | null {
    return this._solid;
  }
  set solid(v: number | null) {
    if (v === this._solid) return;
    this._solid = v;
    this.mark(Dirty.Picture);
  }

  /** Converts from this node's space to its parent's. */
  get matrix(): Matrix {
    const turned = this._turn === 0 ? this._scaleX : this._scaleX * Math.cos((this._turn * Math.PI) / 180);
    const r = (this._angle * Math.PI) / 180;
    const cos = Math.cos(r);
    const sin = Math.sin(r);
    return {
      a: cos * turned,
      b: sin * turned,
      c: -sin * this._scaleY,
      d: cos * this._scaleY,
      tx: this._x,
      ty: this._y,
    };
  }

  /** The node's own box in its own space. */
  get box(): Rect {
    return {
      x: -this._anchorX * this._width,
      y: -this._anchorY * this._height,
      width: this._width,
      height: this._height,
    };
  }
}
