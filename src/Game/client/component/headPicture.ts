import { type Node, type Sprite, SpriteFrame, showRemote } from '#engine';
import { imageAutoSize } from '#src/Game/fromework/global/TCreator';
import { PopHelper } from '../global/PopHelper';
import { updatePlayerAvatarFrame } from '../logic/ui/NewVip/NewVipModel';

/** The service's fields for a player's looks. */
export interface Looks {
  readonly head_url?: string | undefined;
  readonly vip_status?: number | undefined;
  readonly vip_avatar_frame_status?: number | undefined;
  readonly vip_level_val?: number | undefined;
}

/** A longer text is the address of a picture. */
const LONGEST_NUMBER = 12;

/** The picture and the fallback that each sprite was last told to show. */
const wanted = new WeakMap<Sprite, string>();

/**
 * Shows a player's picture, `size` wide and high: a built-in one by its number, any other from its address,
 * cut round. Until it has loaded, and if it can't be, `fallback` shows, or the first built-in picture; never
 * the picture that was there before.
 */
export function showHead(sprite: Sprite, picture = '', size: number, fallback?: SpriteFrame): void {
  const look = `${picture} or ${fallback?.path}`;
  if (wanted.get(sprite) === look) return;
  wanted.set(sprite, look);
  showRemote(sprite, '');
  Object.assign(sprite.node, { width: size, height: size, clip: null });
  if (fallback) sprite.frame = fallback;
  else PopHelper.changeHeadUrl('', sprite);
  if (picture.length > LONGEST_NUMBER) loadHead(sprite, picture, size);
  else if (picture) PopHelper.changeHeadUrl(picture, sprite);
}

function loadHead(sprite: Sprite, address: string, size: number): void {
  showRemote(sprite, address, (error) => {
    if (error) console.log(`Game load head error:${error.message}`);
    const { frame, node } = sprite;
    if (!sprite.isValid || !(frame instanceof SpriteFrame) || frame.image !== address) return;
    imageAutoSize(node, frame, size, size);
    node.clip = 'ellipse';
  });
}

/** The frame of a VIP level round a player's picture, for those who have one and show it. */
export function showVipFrame(frame: Node, head: Sprite, { vip_status, ...looks }: Looks): void {
  frame.active = vip_status === 1 && looks.vip_avatar_frame_status === 1;
  if (frame.active) updatePlayerAvatarFrame(head.node, frame, looks.vip_level_val);
}
