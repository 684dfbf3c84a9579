import type { Point } from '../geometry';
import type { Picture } from '../placed';
import type { FontStyle } from '../ports';

/** A part of a loaded image. Sizes are in the units in which screens are drawn. */
export interface SpriteFrame {
  readonly path: string;
  /** Where the image was loaded from: the key of the renderer's texture. */
  readonly image: string;
  /** The part of the image, in its own pixels, from its top left. */
  readonly cut: { readonly x: number; readonly y: number; readonly width: number; readonly height: number };
  readonly width: number;
  readonly height: number;
  /** The edges that keep their size when the frame is stretched. */
  readonly border: Border | null;
  /** How far shadows and glows reach beyond the width and height, on all four sides. */
  readonly margin?: number;
}
export interface Border {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** What the renderer reads of a sprite; the node has its size, anchor, colour and opacity. */
export interface SpritePicture extends Picture {
  readonly kind: 'sprite';
  readonly frame: SpriteFrame | null;
  readonly mode: 'simple' | 'sliced' | 'tiled' | 'bar' | 'radial';
  /**
   * How far a bar or a radial picture is filled. All values are from 0 to 1; a negative range runs the other
   * way. A bar starts at the left or at the bottom, a radial fill at the right, and runs anticlockwise.
   */
  readonly fill: Fill;
  readonly gray: boolean;
  /** Colours at the corners, from the bottom left anticlockwise. */
  readonly corners: readonly [number, number, number, number] | null;
}
export interface Fill {
  readonly upright: boolean;
  readonly start: number;
  readonly range: number;
  readonly center: Point;
}

/** Text that has been laid out: runs at their places, from the node's anchor point, y up. */
export interface TextPicture extends Picture {
  readonly kind: 'text';
  readonly runs: readonly TextRun[];
  readonly gray: boolean;
  readonly shadow: { readonly color: number; readonly x: number; readonly y: number } | null;
  readonly outline: { readonly color: number; readonly width: number } | null;
  /** Colours at the top and at the foot of the letters, instead of the node's colour. */
  readonly gradient: readonly [number, number] | null;
}
export interface TextRun {
  readonly text: string;
  readonly font: FontStyle;
  /** Left end of the baseline. */
  readonly x: number;
  readonly y: number;
  readonly width: number;
  /** null: the node's colour. */
  readonly color: number | null;
  readonly underline: boolean;
}

/** Shapes in the order of drawing, from the node's anchor point, y up. */
export interface GraphicsPicture extends Picture {
  readonly kind: 'graphics';
  readonly shapes: readonly Shape[];
}
export interface Shape {
  readonly path: readonly PathStep[];
  readonly fill: Paint | null;
  readonly line: (Paint & { readonly width: number }) | null;
}
export interface Paint {
  readonly color: number;
  /** 0 to 1 */
  readonly alpha: number;
}
/** 'curve' has two control points, 'box' a corner radius, 'arc' the centre, the radius and two angles in radians. */
export type PathStep =
  | readonly ['move', number, number]
  | readonly ['line', number, number]
  | readonly ['curve', number, number, number, number, number, number]
  | readonly ['box', number, number, number, number, number]
  | readonly ['circle', number, number, number]
  | readonly ['arc', number, number, number, number, number]
  | readonly ['close'];
