import { ports } from '#engine';
import { uint8arrayToBase64 } from '#src/Game/fromework/global/Base64';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { hasPhone, pickImageFromAlbum, takePhoto } from '#src/Game/platform/Platform';
import { PlatformEvent } from './enum/game/Event';
import { say } from './say';

/** Stands for the picture in a browser, where the client has no camera and no album. */
const PIXEL =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** The player's head, or a side of the identity card. */
type Subject = 'head' | 'card';
let subject: Subject | undefined;

/** Lets the player take or choose a picture. The platform's event comes when there is one. */
export function pickPicture(source: 'camera' | 'album', wanted: Subject): void {
  subject = wanted;
  const isNew = source === 'camera';
  if (hasPhone()) (isNew ? takePhoto : pickImageFromAlbum)();
  else tell(PlatformEvent[isNew ? 'PLATFORM_TAKE_PHOTO_COMPLETED' : 'PLATFORM_PICK_ALBUM_COMPLETED']);
}

/** Whether the last picture was picked for this purpose. The event reaches every open window. */
export const isPictureOf = (wanted: Subject): boolean => subject === wanted;

/**
 * The picture at the path that the phone has reported, as a data URL, or null if there is none. Tells the
 * player if it can't be read.
 */
export function pickedPicture(path = ''): string | null {
  if (!hasPhone()) return PIXEL;
  if (!path) return null;
  const bytes = ports().files.readBytes(path);
  if (!bytes) say('PICTURE_UNREADABLE');
  return bytes && uint8arrayToBase64(bytes);
}
