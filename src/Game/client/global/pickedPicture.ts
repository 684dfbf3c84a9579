import { ports } from '#engine';
import { uint8arrayToBase64 } from '#src/Game/fromework/global/Base64';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { hasPhone, pickImageFromAlbum, takePhoto } from '#src/Game/platform/Platform';
import { PlatformEvent } from './enum/game/Event';

/** What a browser has in place of a camera and an album. */
const PIXEL =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** The platform's event tells when the player has one; browsers have it at once. */
export function pickPicture(source: 'camera' | 'album'): void {
  const isNew = source === 'camera';
  if (hasPhone()) (isNew ? takePhoto : pickImageFromAlbum)();
  else tell(PlatformEvent[isNew ? 'PLATFORM_TAKE_PHOTO_COMPLETED' : 'PLATFORM_PICK_ALBUM_COMPLETED']);
}

/** The picture at the path that the phone has reported, as an address that holds all of it; null without one. */
export function pickedPicture(path = ''): string | null {
  if (!hasPhone()) return PIXEL;
  const bytes = path && ports().files.readBytes(path);
  return bytes ? uint8arrayToBase64(bytes) : null;
}
