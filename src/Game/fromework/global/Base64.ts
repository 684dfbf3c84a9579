import { md5 } from 'js-md5';

/** Makes a data URL of a picture's bytes. It says PNG, whatever their format is. */
export function uint8arrayToBase64(bytes: Uint8Array): string {
  return `data:image/png;base64,${toBase64(bytes)}`;
}

/** Wraps a text with a key. The game service and the share page unwrap it. */
export function encode(text: string, key: string): string {
  return btoa(toBase64(new TextEncoder().encode(text)) + md5(key));
}

/** Undoes `encode`. It verifies nothing: a text that wasn't encoded gives garbage. */
export function decode(text: string, key: string): string {
  const inner = fromBase64(text).replace(md5(key), '');
  const binary = fromBase64(inner);
  // most messages are plain ASCII, which needs no decoding from UTF-8
  return /[\x80-\xff]/.test(binary) ? new TextDecoder().decode(bytesOf(binary)) : binary;
}

/** A plain loop takes a tenth of the time of `Uint8Array.from`. */
function bytesOf(binary: string): Uint8Array {
  const bytes = new Uint8Array(binary.length);
  for (let i = 0; i < binary.length; i++) bytes[i] = binary.charCodeAt(i);
  return bytes;
}

const CHUNK = 32768;

function toBase64(bytes: Uint8Array): string {
  let binary = '';
  for (let i = 0; i < bytes.length; i += CHUNK) {
    binary += String.fromCharCode(...bytes.subarray(i, i + CHUNK));
  }
  return btoa(binary);
}

/** Returns one character for each byte. Skips what isn't Base64, and an end that is too short for a byte. */
function fromBase64(text: string): string {
  try {
    return atob(text);
  } catch {
    const digits = text.replace(/[^A-Za-z0-9+/]/g, '');
    return atob(digits.length % 4 === 1 ? digits.slice(0, -1) : digits);
  }
}
