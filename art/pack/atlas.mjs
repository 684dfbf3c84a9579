// Drawn frames laid out on pages and written as WebP or SVG files, with the entries by which the client finds them.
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
 * Between pictures, and what their places are multiples of. `small`: they are also drawn at an eighth of their size, from
 * smaller images of the page, and no pixel of those may hold two pictures.
 */
const layouts = { usual: { gap: 2, grid: 1 }, small: { gap: 16, grid: 8 } };
/** What is as wide as the screen. */
const screenWidth = 1280;
const screenScale = 1.2;
const quality = { shapes: { nearLossless: true, quality: 60 }, pictures: { quality: 88, alphaQuality: 90 } };

/** The atlases that belong into the bundle. */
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
 * Writes the atlas' pages into `folder` and returns their index entries. Pictures of which no two fit on a page have an
 * image each: mostly one of them is needed at a time. `drawn`: they come as drawings, of which the browser makes pixels.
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

/** What becomes of a page: the type of its file, and its content. */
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

/** On the fewest pages, and of all widths on the one that takes the least memory. */
function layOut(pictures, { gap, grid }) {
  if (pictures.length === 1) {
    const [data] = pictures;
    return [{ width: data.width, height: data.height, rects: [{ x: 0, y: 0, data }] }];
  }
  const onGrid = (length) => Math.ceil(length / grid) * grid;
  const longest = ({ width, height }) => Math.max(width, height);
  const largestFirst = pictures.toSorted((a, b) => longest(b) - longest(a));
  // the packer loses what is wider than the room between a page's borders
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

/** With the outermost pixels repeated round it, or a picture that is stretched or shrunk would fade at its edges. */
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
