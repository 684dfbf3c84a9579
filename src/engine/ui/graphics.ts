import type { Degrees } from '../geometry';
import { Drawing } from './drawing';
import type { GraphicsPicture, PathStep, Shape } from './pictures';

/**
 * A pen, in the node's own space. The steps since the last paint make a path; `fill` and `stroke` paint it:
 * `graphics.clear().circle(0, 0, 20).fill(0xc9184f).stroke(0xffe08a, 2)`.
 */
export class Graphics extends Drawing implements GraphicsPicture {
  readonly kind = 'graphics';
  declare shapes: readonly Shape[];

  static {
    Graphics.settings(Graphics, { shapes: [] });
  }

  private path: PathStep[] = [];
  private painted = false;

  moveTo(x: number, y: number): this {
    return this.step(['move', x, y]);
  }
  lineTo(x: number, y: number): this {
    return this.step(['line', x, y]);
  }
  /** Two control points, then the end. */
  curveTo(x1: number, y1: number, x2: number, y2: number, x: number, y: number): this {
    return this.step(['curve', x1, y1, x2, y2, x, y]);
  }
  /** From the bottom left corner. */
  rect(x: number, y: number, width: number, height: number): this {
    return this.roundRect(x, y, width, height, 0);
  }
  roundRect(x: number, y: number, width: number, height: number, radius: number): this {
    return this.step(['box', x, y, width, height, radius]);
  }
  circle(x: number, y: number, radius: number): this {
    return this.step(['circle', x, y, radius]);
  }
  /** Anticlockwise. */
  arc(x: number, y: number, radius: number, from: Degrees, to: Degrees): this {
    return this.step(['arc', x, y, radius, (from * Math.PI) / 180, (to * Math.PI) / 180]);
  }
  close(): this {
    return this.step(['close']);
  }

  fill(color: number, alpha = 1): this {
    return this.paint({ path: this.path, fill: { color, alpha }, line: null });
  }
  stroke(color: number, width = 1, alpha = 1): this {
    return this.paint({ path: this.path, fill: null, line: { color, alpha, width } });
  }

  clear(): this {
    this.path = [];
    if (this.shapes.length) this.shapes = [];
    return this;
  }

  private step(step: PathStep): this {
    if (this.painted) this.path = [];
    this.painted = false;
    this.path.push(step);
    return this;
  }

  private paint(shape: Shape): this {
    this.painted = true;
    this.shapes = [...this.shapes, shape];
    return this;
  }
}
