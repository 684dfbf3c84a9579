// Lays drawn frames out on pages and writes these as WebP or SVG files, with index entries for the client.
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import sharp from 'sharp';
import { inBothMoneys } from '../draw/moneys.mjs';
import { drawingOf } from './drawing.mjs';

const sources = new URL('../atlases/', import.meta.url);
const pageSize = 2048;
const pageWidths = Array.from({ length: 25 }, (_, i) => pageSize - 64 * i);
/**
 * `gap` is the room between pictures; their places are multiples of `grid`. The pictures of a `small` atlas
 * are also drawn at down to an eighth of their size, from smaller images of the page, and no pixel of those
 * may hold two.
 */
const layouts = { usual: { gap: 2, grid: 1 }, small: { gap: 16, grid: 8 } };
/** Pictures at least as wide as the screen are packed at a scale of their own. */
const screenWidth = 1280;
const screenScale = 1.2;
const quality = { shapes: { nearLossless: true, quality: 60 }, pictures: { quality: 88, alphaQuality: 90 } };

export async function atlasesOf(bundle) {
  const files = readdirSync(sources).filter((file) => file.endsWith('.mjs'));
  const atlases = await Promise.all(
    files.sort().map(async (file) => ({
      image: file.replace('.mjs', ''),
      bundle: 'resources',
      ...(await import(new URL(file, sources))).default,
    })),
  );
  return atlases.filter((atlas) => atlas.bundle === bundle);
}

/**
 * Writes the atlas' pages into `folder` and returns their index entries. Pictures so large that no two fit on
 * a page get a file each, because mostly only one of them is needed at a time. The pages of a `drawn` atlas
 * are SVG files, which the browser turns into pixels.
 */
export async function buildAtlas(atlas, draw, folder) {
  const { image, scale = 1.5, drawn = false, shapes = false, small = false, frames, ...finer } = atlas;
  const layout = small ? layouts.small : layouts.usual;
  const formOf = (webp) => (drawn ? drawing : pixels(webp));
  const form = formOf({ ...(shapes ? quality.shapes : quality.pictures), ...finer.webp });
  const isScreen = ({ size: [width] }) => width >= screenWidth;
  const isLarge = ({ size }) => Math.min(...size) * scale > pageSize / 2;
  const all = frames.flat(Infinity).flatMap(inBothMoneys);
  const shared = all.filter((frame) => !isScreen(frame) && !isLarge(frame));
  const entries = shared.length
    ? await writePages({ image, scale, form, layout, frames: shared }, draw, folder)
    : [];
  for (const frame of all.filter((one) => !shared.includes(one))) {
    const look = isScreen(frame) ? { scale: screenScale, form: formOf(quality.shapes) } : { scale, form };
    entries.push(
      ...(await writePages({ image: frame.name, ...look, layout, frames: [frame] }, draw, folder)),
    );
  }
  return entries;
}

/** The two forms of a page: the type of its file, and how its content is made. */
const drawing = { type: 'svg', encode: drawingOf };
const pixels = (webp) => ({ type: 'webp', encode: (page) => encodePixels(page, webp) });

async function writePages({ image, scale, form, layout, frames }, draw, folder) {
  const pictures = frames.map((frame) => ({ frame, ...draw(frame, scale) }));
  const entries = [];
  for (const { width, height, rects } of layOut(pictures, layout)) {
    const places = rects.map(({ x, y, data }) => {
      const { name, slice, margin } = data.frame;
      const edges = margin ? [...(slice ?? [0, 0, 0, 0]), margin] : (slice ?? []);
      return [name, [x, y, data.width, data.height, ...edges]];
    });
    const file = `${image}${entries.length || ''}.${form.type}`;
    const path = join(folder, file);
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, await form.encode({ width, height, rects, edge: layout.gap >> 1 }));
    entries.push({ image: file, scale, frames: Object.fromEntries(places.sort(byName)) });
  }
  return entries;
}

function encodePixels({ width, height, rects, edge }, webp) {
  const page = Buffer.alloc(width * height * 4);
  for (const { x, y, data } of rects) copy(data, page, width, x, y, edge);
  const raw = { width, height, channels: 4 };
  return sharp(page, { raw })
    .webp({ effort: 6, smartSubsample: true, ...webp })
    .toBuffer();
}

const byName = ([a], [b]) => (a < b ? -1 : 1);

/** Uses as few pages as possible, of the width that takes the least memory. */
function layOut(pictures, { gap, grid }) {
  if (pictures.length === 1) {
    const [data] = pictures;
    return [{ width: data.width, height: data.height, rects: [{ x: 0, y: 0, data }] }];
  }
  const onGrid = (length) => Math.ceil(length / grid) * grid;
  const longest = ({ width, height }) => Math.max(width, height);
  const largestFirst = pictures.toSorted((a, b) => longest(b) - longest(a));
  // the packer loses pictures that are wider than the room between a page's borders
  const least = onGrid(Math.max(...pictures.map(({ width }) => width))) + 2 * gap;
  const widths = pageWidths.filter((pageWidth) => pageWidth >= least);
  const layouts = widths.map((pageWidth) => {
    const packer = new MaxRectsPacker(pageWidth, pageSize, gap, { smart: true, pot: false, border: gap });
    for (const data of largestFirst) packer.add(onGrid(data.width), onGrid(data.height), data);
    return packer.bins;
  });
  const [best] = layouts.sort((a, b) => a.length - b.length || areaOf(a) - areaOf(b));
  return best;
}
const areaOf = (pages) => pages.reduce((sum, { width, height }) => sum + width * height, 0);

/** Repeats the outermost pixels round a picture, which would fade at its edges when stretched or shrunk. */
function copy({ pixels, width, height }, page, pageWidth, x, y, edge) {
  const pageHeight = page.length / 4 / pageWidth;
  const within = (value, end) => Math.max(0, Math.min(end - 1, value));
  const [top, bottom] = [Math.max(-edge, -y), Math.min(height + edge, pageHeight - y)];
  const [left, right] = [Math.max(-edge, -x), Math.min(width + edge, pageWidth - x)];
  for (let row = top; row < bottom; row++) {
    const from = within(row, height) * width;
    const to = (y + row) * pageWidth + x;
    pixels.copy(page, to * 4, from * 4, (from + width) * 4);
    const repeat = (column) => {
      const pixel = (from + within(column, width)) * 4;
      pixels.copy(page, (to + column) * 4, pixel, pixel + 4);
    };
    for (let column = left; column < 0; column++) repeat(column);
    for (let column = width; column < right; column++) repeat(column);
  }
}
