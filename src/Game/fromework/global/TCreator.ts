import { type Degrees, type Node, type Point, Sprite, SpriteFrame } from '#engine';

/** Makes the node as large as the box, and cuts the picture that it shows to the box's proportions. */
export function imageAutoSize(node: Node, frame: SpriteFrame, width: number, height: number): void {
  const sprite = node.get(Sprite);
  if (sprite?.frame === frame) sprite.frame = middleOf(frame, width / height);
  node.width = width;
  node.height = height;
}

/** From one point to the other, anticlockwise from the right. */
export function getAngle(from: Point, to: Point): Degrees {
  return (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
}

/** The largest part of these proportions. */
function middleOf({ path, image, cut, width, height }: SpriteFrame, proportion: number): SpriteFrame {
  const across = Math.min(1, (height * proportion) / width);
  const down = Math.min(1, width / proportion / height);
  const part = {
    x: cut.x + (cut.width * (1 - across)) / 2,
    y: cut.y + (cut.height * (1 - down)) / 2,
    width: cut.width * across,
    height: cut.height * down,
  };
  return new SpriteFrame(path, image, part, width * across, height * down, null);
}
