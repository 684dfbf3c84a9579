// Drawn frames laid out on pages and written as WebP files, with the entries by which the client finds them.
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import sharp from 'sharp';

const pageSize = 2048;
const gap = 2;

/** Writes the atlas' pages into `folder` and returns their index entries. */
export async function buildAtlas({ image, scale, webp, frames }, draw, folder) {
  const pictures = frames.flat(Infinity).map((frame) => ({ frame, ...draw(frame, scale) }));
  const entries = [];
  for (const { width, height, rects } of layOut(pictures)) {
    const page = Buffer.alloc(width * height * 4);
    const places = rects.map(({ x, y, data }) => {
      copy(data, page, width, x, y);
      const slice = data.frame.slice ?? [];
      return [data.frame.name, [x, y, data.width, data.height, ...slice]];
    });
    const file = `${image}${entries.length || ''}.webp`;
    const path = join(folder, file);
    mkdirSync(dirname(path), { recursive: true });
    const raw = { width, height, channels: 4 };
    writeFileSync(
      path,
      await sharp(page, { raw })
        .webp({ effort: 6, smartSubsample: true, ...webp })
        .toBuffer(),
    );
    entries.push({ image: file, scale, frames: Object.fromEntries(places.sort(byName)) });
  }
  return entries;
}

const byName = ([a], [b]) => (a < b ? -1 : 1);

function layOut(pictures) {
  if (pictures.length === 1) {
    const [data] = pictures;
    return [{ width: data.width, height: data.height, rects: [{ x: 0, y: 0, data }] }];
  }
  const packer = new MaxRectsPacker(pageSize, pageSize, gap, { smart: true, pot: false, border: gap });
  for (const data of pictures) packer.add(data.width, data.height, data);
  return packer.bins;
}

function copy({ pixels, width, height }, page, pageWidth, x, y) {
  for (let row = 0; row < height; row++) {
    pixels.copy(page, ((y + row) * pageWidth + x) * 4, row * width * 4, (row + 1) * width * 4);
  }
}
