import { existsSync, readdirSync } from 'node:fs';
import { frame } from './frame.mjs';
import { group, picture } from './svg.mjs';

/**
 * The pictures of a folder in art/svg as they are, named by folder and file; none if the folder doesn't exist
 * yet. `boxes` says for some of them how wide the `margin` in the picture is (one number, or left, top,
 * right, bottom), and how far the corners reach into the box (`slice`).
 */
export function finished(folder, boxes = {}) {
  const place = new URL(`../svg/${folder}`, import.meta.url);
  const files = existsSync(place) ? readdirSync(place) : [];
  const pictures = files.filter((file) => file.endsWith('.svg')).sort();
  return pictures.map((file) => {
    const short = file.replace('.svg', '');
    const name = `${folder}/${short}`;
    const { width, height, body } = picture(name);
    const { margin = 0, slice } = boxes[short] ?? {};
    const [left, top, right, bottom] = Array.isArray(margin) ? margin : Array(4).fill(margin);
    const draw = () => group({ x: -left, y: -top }, body);
    const box = [width - left - right, height - top - bottom];
    return frame(name, box, draw, { margin: Math.max(left, top, right, bottom), slice });
  });
}
