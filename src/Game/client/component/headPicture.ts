import { type Sprite, SpriteFrame, showRemote } from '#engine';
import { imageAutoSize } from '#src/Game/fromework/global/TCreator';
import { PopHelper } from '../global/PopHelper';

/** A longer text is the address of a picture. */
const LONGEST_NUMBER = 12;

/**
 * Shows a player's picture as large as `size`: a built-in one by its number, any other from its address, cut round.
 * `done` hears how the loading of the latter went; until then the sprite stays as it is.
 */
export function showHead(
  sprite: Sprite,
  picture: string,
  size: number,
  done: (error: Error | null) => void = () => {},
): void {
  const { node } = sprite;
  if (picture.length <= LONGEST_NUMBER) {
    showRemote(sprite, '');
    PopHelper.changeHeadUrl(picture, sprite);
    Object.assign(node, { width: size, height: size, clip: null });
    return;
  }
  showRemote(sprite, picture, (error) => {
    const { frame } = sprite;
    if (!sprite.isValid) return;
    if (frame instanceof SpriteFrame && frame.image === picture) {
      imageAutoSize(node, frame, size, size);
      node.clip = 'ellipse';
    }
    done(error);
  });
}
