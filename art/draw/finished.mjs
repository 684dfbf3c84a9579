import { existsSync, readdirSync } from 'node:fs';
import { frame } from './frame.mjs';
import { group, picture } from './svg.mjs';

/**
 * The pictures of a folder in art/svg as they are, by folder and name. It may still have to come. `boxes` says of some
 * how wide the `margin` in the picture is, and how far the corners reach into the box (`slice`).
 */
export function finished(folder, boxes = {}) {
  const place = new URL(`../svg/${folder}`, import.meta.url);
  const files = existsSync(place) ? readdirSync(place).sort() : [];
  return files.map((file) => {
    const short = file.replace('.svg', '');
    const name = `${folder}/${short}`;
    const { width, height, body } = picture(name);
    const { margin = 0, slice } = boxes[short] ?? {};
    const draw = () => group({ x: -margin, y: -margin }, body);
    return frame(name, [width - 2 * margin, height - 2 * margin], draw, { margin, slice });
  });
}
