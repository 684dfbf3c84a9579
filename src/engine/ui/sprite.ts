import type { Node } from '../node';
import { Drawing } from './drawing';
import type { Fill, SpriteFrame, SpritePicture } from './pictures';

/** Looks up frames by path; `assets.ts` sets it to search the loaded bundles. */
export const frameSource: { get(path: string): SpriteFrame | null } = { get: () => null };

/** The loaded frame at a path; a missing one is logged. */
export function frameAt(path: string): SpriteFrame | null {
  const frame = frameSource.get(path);
  if (!frame) console.error(`no picture "${path}"`);
  return frame;
}

/** Shows a frame. A node that has a size keeps it; one that has none takes the frame's. */
export class Sprite extends Drawing implements SpritePicture {
  readonly kind = 'sprite';
  /** 'natural': the node is as large as the frame. */
  declare fit: 'own' | 'natural';
  declare frame: SpriteFrame | null;
  declare mode: SpritePicture['mode'];
  declare fill: Fill;
  declare gray: boolean;
  declare corners: SpritePicture['corners'];

  static {
    Sprite.settings(Sprite, {
      fit: 'natural',
      frame: null,
      mode: 'simple',
      fill: { upright: false, start: 0, range: 1, center: { x: 0.5, y: 0.5 } },
      gray: false,
      corners: null,
    });
  }

  /** The frame by its path; '' shows nothing. */
  get path(): string {
    return this.frame?.path ?? '';
  }
  set path(v: string) {
    if (v !== this.path) this.frame = v ? frameAt(v) : null;
  }

  get fillStart(): number {
    return this.fill.start;
  }
  set fillStart(start: number) {
    if (start !== this.fill.start) this.fill = { ...this.fill, start };
  }
  get fillRange(): number {
    return this.fill.range;
  }
  set fillRange(range: number) {
    if (range !== this.fill.range) this.fill = { ...this.fill, range };
  }

  override join(node: Node): void {
    super.join(node);
    if (node.width || node.height) this.fit = 'own';
  }
  protected override changed(): void {
    const { frame, node } = this;
    if (frame && this.fit === 'natural') {
      node.width = frame.width;
      node.height = frame.height;
    }
    super.changed();
  }
}
