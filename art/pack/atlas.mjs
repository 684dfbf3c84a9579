// Drawn frames laid out on pages and written as WebP files, with the entries by which the client finds them.
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import sharp from 'sharp';

const sources = new URL('../atlases/', import.meta.url);
const pageSize = 2048;
const gap = 2;
/** What is as wide as the screen. */
const screenWidth = 1280;
const screenScale = 1.2;
const quality = { shapes: { nearLossless: true, quality: 60 }, pictures: { quality: 88, alphaQuality: 90 } };

/** The atlases that belong into the bundle. */
export async function atlasesOf(bundle) {
  const files = readdirSync(sources).sort();
  const atlases = await Promise.all(
    files.map(async (file) => ({
      image: file.replace('.mjs', ''),
      bundle: 'resources',
      ...(await import(new URL(file, sources))).default,
    })),
  );
  return atlases.filter((atlas) => atlas.bundle === bundle);
}

/**
 * Writes the atlas' pages into `folder` and returns their index entries. Pictures of which no two fit on a page have an
 * image each: mostly one of them is needed at a time.
 */
export async function buildAtlas({ image, scale = 1.5, shapes = false, frames, ...finer }, draw, folder) {
  const webp = { ...(shapes ? quality.shapes : quality.pictures), ...finer.webp };
  const isScreen = ({ size: [width] }) => width >= screenWidth;
  const isLarge = ({ size }) => Math.min(...size) * scale > pageSize / 2;
  const all = frames.flat(Infinity);
  const shared = all.filter((frame) => !isScreen(frame) && !isLarge(frame));
  const entries = shared.length ? await writePages({ image, scale, webp, frames: shared }, draw, folder) : [];
  for (const frame of all.filter((one) => !shared.includes(one))) {
    const look = isScreen(frame) ? { scale: screenScale, webp: quality.shapes } : { scale, webp };
    entries.push(...(await writePages({ image: frame.name, ...look, frames: [frame] }, draw, folder)));
  }
  return entries;
}

async function writePages({ image, scale, webp, frames }, draw, folder) {
  const pictures = frames.map((frame) => ({ frame, ...draw(frame, scale) }));
  const entries = [];
  for (const { width, height, rects } of layOut(pictures)) {
    const page = Buffer.alloc(width * height * 4);
    const places = rects.map(({ x, y, data }) => {
      copy(data, page, width, x, y);
      const { name, slice, margin } = data.frame;
      const edges = margin ? [...(slice ?? [0, 0, 0, 0]), margin] : (slice ?? []);
      return [name, [x, y, data.width, data.height, ...edges]];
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

/** With the outermost pixels once more round it, or a stretched picture would fade at its edges. */
function copy({ pixels, width, height }, page, pageWidth, x, y) {
  const pageHeight = page.length / 4 / pageWidth;
  const within = (value, end) => Math.max(0, Math.min(end - 1, value));
  for (let row = -1; row <= height; row++) {
    if (y + row < 0 || y + row >= pageHeight) continue;
    const from = within(row, height) * width * 4;
    const to = ((y + row) * pageWidth + x) * 4;
    pixels.copy(page, to, from, from + width * 4);
    if (x > 0) pixels.copy(page, to - 4, from, from + 4);
    if (x + width < pageWidth) pixels.copy(page, to + width * 4, from + (width - 1) * 4, from + width * 4);
  }
}
