import { ports } from '#engine';
import { uint8arrayToBase64 } from '#src/Game/fromework/global/Base64';
import { isNative } from '#src/Game/platform/Platform';

/** What a browser has in place of a camera and an album. */
const PIXEL =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** The picture at the path that the phone has reported, as an address that holds all of it; null without one. */
export function pickedPicture(path = ''): string | null {
  if (!isNative()) return PIXEL;
  const bytes = path && ports().files.readBytes(path);
  return bytes ? uint8arrayToBase64(bytes) : null;
}
