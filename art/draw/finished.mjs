import { existsSync, readdirSync } from 'node:fs';
import { frame } from './frame.mjs';
import { picture } from './svg.mjs';

/** The pictures of a folder in art/svg as they are, by folder and name. It may still have to come. */
export function finished(folder) {
  const place = new URL(`../svg/${folder}`, import.meta.url);
  const files = existsSync(place) ? readdirSync(place).sort() : [];
  return files.map((file) => {
    const name = `${folder}/${file.replace('.svg', '')}`;
    const { width, height, body } = picture(name);
    return frame(name, [width, height], () => body);
  });
}
