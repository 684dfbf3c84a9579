import { ports } from '#engine';
import { uint8arrayToBase64 } from '#src/Game/fromework/global/Base64';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { hasPhone, pickImageFromAlbum, takePhoto } from '#src/Game/platform/Platform';
import { PlatformEvent } from './enum/game/Event';
import { say } from './say';

/** What a browser has in place of a camera and an album. */
const PIXEL =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** The player's head, or a side of the identity card. */
type Subject = 'head' | 'card';
let subject: Subject | undefined;

/** The platform's event tells when the player has one; browsers have it at once. */
export function pickPicture(source: 'camera' | 'album', wanted: Subject): void {
  subject = wanted;
  const isNew = source === 'camera';
  if (hasPhone()) (isNew ? takePhoto : pickImageFromAlbum)();
  else tell(PlatformEvent[isNew ? 'PLATFORM_TAKE_PHOTO_COMPLETED' : 'PLATFORM_PICK_ALBUM_COMPLETED']);
}

/** The event reaches every open window: what the player has been asked for last. */
export const isPictureOf = (wanted: Subject): boolean => subject === wanted;

/**
 * The picture at the path that the phone has reported, as an address that holds all of it; null without one. Tells the
 * player when it cannot be read.
 */
export function pickedPicture(path = ''): string | null {
  if (!hasPhone()) return PIXEL;
  if (!path) return null;
  const bytes = ports().files.readBytes(path);
  if (!bytes) say('PICTURE_UNREADABLE');
  return bytes && uint8arrayToBase64(bytes);
}
