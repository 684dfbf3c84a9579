import { ports } from '#engine';

export { md5 } from 'js-md5';

/** A text of random characters from the alphabet. */
export function randomText(length: number, alphabet: string): string {
  const draw = () => alphabet[Math.floor(ports().random() * alphabet.length)];
  return Array.from({ length }, draw).join('');
}

/** A text of random decimal digits. */
export function GenerateID(length: number): string {
  return randomText(length, '0123456789');
}

/** A new random UUID, in lower case. */
export function GenerateUUID(): string {
  const form = 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx';
  return form.replace(/[xy]/g, (place) => randomText(1, place === 'x' ? '0123456789abcdef' : '89ab'));
}
