import { ports } from '#engine';

const REFUSED: readonly string[] = [
  'javascript:',
  'vbscript:',
  'data:',
  'blob:',
  'file:',
  'filesystem:',
  'content:',
];

/**
 * Opens an address that came from outside, a web page or a link into another app; false: one that would run as
 * script here or read the device's files stays closed.
 */
export function openAddress(address: string): boolean {
  const scheme = schemeOf(address);
  if (scheme === null || REFUSED.includes(scheme)) return false;
  ports().openUrl(address);
  return true;
}

/** As the system will read it: it passes over blanks and line breaks. */
function schemeOf(address: string): string | null {
  try {
    return new URL(address, 'https://none').protocol;
  } catch {
    return null;
  }
}
