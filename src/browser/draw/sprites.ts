import { Sprite, Texture } from 'pixi.js';
import type { Node, Rect, Size, SpritePicture } from '#engine';
import type { Images } from './images';
import { Triangulated } from './meshes';
import { bar, borderScale, joinQuads, radial, sliced, type Triangles, tiled } from './quads';

export class PlainSprite extends Sprite {
  /** The scale from the texture's size to the node's. */
  readonly stretch = { x: 1, y: 1 };

  show(node: Node, picture: SpritePicture, images: Images): void {
    const texture = picture.frame && images.texture(node, picture.frame, picture);
    this.texture = texture ?? Texture.EMPTY;
    if (!texture) return;
    const { x, y, width, height } = drawnBox(node, picture);
    this.anchor.set(-x / (width || 1), -y / (height || 1));
    this.stretch.x = width / texture.width;
    this.stretch.y = height / texture.height;
    this.tint = node.color;
  }
}

/** Nine slices, tiles and partly filled pictures. */
export class CutSprite extends Triangulated {
  show(node: Node, picture: SpritePicture, images: Images): void {
    const texture = picture.frame && images.texture(node, picture.frame, picture);
    if (texture) {
      const box = drawnBox(node, picture);
      this.cut(texture, trianglesOf(box, picture), box);
    } else {
      this.cut(Texture.EMPTY, joinQuads([]));
    }
    this.tint = node.color;
  }
}

/** The node's box with the margin of the frame around it, from the node's anchor point, y down. */
function drawnBox(node: Node, { frame, mode }: SpritePicture): Rect {
  const { width, height, anchorX, anchorY } = node;
  const { x, y } = frame?.margin ? marginOf(node, frame, mode === 'sliced') : { x: 0, y: 0 };
  return {
    x: -anchorX * width - x,
    y: (anchorY - 1) * height - y,
    width: width + 2 * x,
    height: height + 2 * y,
  };
}

type Frame = NonNullable<SpritePicture['frame']>;
function marginOf(box: Size, { width, height, margin = 0, border }: Frame, isSliced: boolean) {
  if (!isSliced) return { x: (margin * box.width) / width, y: (margin * box.height) / height };
  const scale = border ? borderScale(box, border, margin) : 1;
  return { x: margin * scale, y: margin * scale };
}

function trianglesOf(box: Size, { mode, frame, fill }: SpritePicture): Triangles {
  if (mode === 'radial') return radial(box, fill);
  if (mode === 'bar') return joinQuads(bar(box, fill));
  if (!frame) return joinQuads([]);
  const { width, height, margin = 0 } = frame;
  const whole = { width: width + 2 * margin, height: height + 2 * margin };
  if (mode === 'tiled') return joinQuads(tiled(box, whole));
  return joinQuads(sliced(box, whole, frame.border ?? { left: 0, top: 0, right: 0, bottom: 0 }));
}
