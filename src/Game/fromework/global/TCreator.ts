import { type Degrees, type Node, type Point, type Rect, Sprite, SpriteFrame } from '#engine';

/** Makes the node as large as the box, and cuts the picture that it shows to the box's proportions. */
export function imageAutoSize(node: Node, frame: SpriteFrame, width: number, height: number): void {
  const sprite = node.get(Sprite);
  if (sprite?.frame === frame) sprite.frame = middleOf(frame, width / height);
  node.width = width;
  node.height = height;
}

/** The direction from one point to the other, anticlockwise from the right. */
export function getAngle(from: Point, to: Point): Degrees {
  return (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
}

/** Cuts out a part of a picture. The box counts from the top left, in shares of the whole picture. */
export function partOf(frame: SpriteFrame, { x, y, width, height }: Rect): SpriteFrame {
  const { path, image, cut } = frame;
  const part = {
    x: cut.x + x * cut.width,
    y: cut.y + y * cut.height,
    width: width * cut.width,
    height: height * cut.height,
  };
  return new SpriteFrame(path, image, part, width * frame.width, height * frame.height, null);
}

/** The largest part that has these proportions, from the middle of the picture. */
function middleOf(frame: SpriteFrame, proportion: number): SpriteFrame {
  const width = Math.min(1, (frame.height * proportion) / frame.width);
  const height = Math.min(1, frame.width / proportion / frame.height);
  return partOf(frame, { x: (1 - width) / 2, y: (1 - height) / 2, width, height });
}
