import { type Sprite, SpriteFrame, showRemote } from '#engine';
import { imageAutoSize } from '#src/Game/fromework/global/TCreator';
import { PopHelper } from '../global/PopHelper';
import { Play } from '../model/Play';
import { user } from '../model/user';

/** A text of this length is the address of a picture, a shorter one the number of a built-in one. */
const ADDRESS = 12;

/** Shows the player's own picture, cut round unless built in. The picker gets a built-in one's number. */
export function showOwnHead(sprite: Sprite, failed: (error: Error) => void): void {
  const { headUrl } = user;
  const isAddress = headUrl.length >= ADDRESS;
  sprite.node.clip = isAddress ? 'ellipse' : null;
  showRemote(sprite, isAddress ? headUrl : '', (error) => {
    const { frame, node } = sprite;
    if (error) failed(error);
    else if (frame instanceof SpriteFrame && frame.image === headUrl)
      imageAutoSize(node, frame, node.width, node.height);
  });
  if (isAddress) return;
  Play.head_index = Number(headUrl) || 0;
  PopHelper.changeHeadUrl(Play.head_index, sprite);
}
