import type { Sprite } from '#engine';
import { frame } from './card';
import { picture } from './picture';
import type { At } from './place';

/** A player's picture; 1 to 12 are built in, and round. Any other is set on the sprite later. */
export const head = (size: number, at: At = {}, built = 1): Sprite =>
  picture(`Texture/Head/head_portrait${built}`, {
    name: 'Head',
    width: size,
    height: size,
    ...at,
  });

/** For a man and for a woman who show no picture. */
export const defaultHeads = () => [1, 2].map((built) => frame(`Texture/Head/head_portrait${built}`));

/** The frame of a VIP level round a head of this size; it goes above the head, as its sibling. */
export function headFrame(size: number, at: At = {}, level = 0): Sprite {
  const path = level ? `prefab/ui/NewVip/res/AvatarFrame/${level}` : 'seat/frame-0';
  return picture(path, { name: 'Frame', scale: size / 80, ...at });
}
