// The two font families as files for the browser, and their letter widths for measuring text without one.
import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { tablesOf } from './woff.mjs';

const { resolve } = createRequire(import.meta.url);
const subsets = ['latin', 'devanagari'];
const families = {
  ui: {
    package: '@fontsource/baloo-2',
    weights: [500, 600, 700, 800],
    covers: '400 800',
    file: (subset) => `@fontsource-variable/baloo-2/files/baloo-2-${subset}-wght-normal.woff2`,
  },
  display: {
    package: '@fontsource/rozha-one',
    weights: [400],
    covers: '400',
    file: (subset) => `@fontsource/rozha-one/files/rozha-one-${subset}-400-normal.woff2`,
  },
};

/** Copies the fonts into `folder` and writes metrics.json beside them. */
export function buildFonts(folder) {
  mkdirSync(folder, { recursive: true });
  const files = [];
  const metrics = {};
  for (const [family, { package: source, weights, covers, file }] of Object.entries(families)) {
    const ranges = JSON.parse(readFileSync(resolve(`${source}/unicode.json`), 'utf8'));
    for (const subset of subsets) {
      const name = `${family}-${subset}.woff2`;
      copyFileSync(resolve(file(subset)), join(folder, name));
      files.push({ family, file: name, weight: covers, range: ranges[subset] });
    }
    metrics[family] = Object.fromEntries(weights.map((weight) => [weight, measure(source, weight)]));
  }
  writeFileSync(join(folder, 'metrics.json'), `${JSON.stringify({ files, metrics })}\n`);
}

/** In thousandths of the font size; `advances` holds a run of widths under its first code point. */
function measure(source, weight) {
  const name = source.split('/')[1];
  const fonts = subsets.map((subset) =>
    tablesOf(readFileSync(resolve(`${source}/files/${name}-${subset}-${weight}-normal.woff`))),
  );
  const em = fonts[0].head.readUInt16BE(18);
  const thousandths = (units) => Math.round((units * 1000) / em);
  const widths = new Map(fonts.toReversed().flatMap((font) => advancesOf(font)));
  const advances = {};
  let run = [];
  for (const code of [...widths.keys()].sort((a, b) => a - b)) {
    if (!widths.has(code - 1)) advances[code] = run = [];
    run.push(thousandths(widths.get(code)));
  }
  const [ascent, descent] = [4, 6].map((at) => thousandths(fonts[0].hhea.readInt16BE(at)));
  return { ascent, descent: -descent, advances };
}

function advancesOf({ hhea, hmtx, cmap }) {
  const counted = hhea.readUInt16BE(34);
  const advance = (glyph) => hmtx.readUInt16BE(Math.min(glyph, counted - 1) * 4);
  return glyphsOf(cmap).map(([code, glyph]) => [code, advance(glyph)]);
}

/** Pairs of code point and glyph from the table's format 4 part, which holds all that these fonts have. */
function glyphsOf(cmap) {
  const parts = Array.from({ length: cmap.readUInt16BE(2) }, (_, index) => cmap.readUInt32BE(8 + index * 8));
  const table = cmap.subarray(parts.find((offset) => cmap.readUInt16BE(offset) === 4));
  const segments = table.readUInt16BE(6);
  const pairs = [];
  for (let at = 14; at < 14 + segments; at += 2) {
    const last = table.readUInt16BE(at);
    const first = table.readUInt16BE(at + segments + 2);
    const shift = table.readUInt16BE(at + 2 * segments + 2);
    const list = at + 3 * segments + 2;
    const offset = table.readUInt16BE(list);
    for (let code = first; code <= last && code < 0xffff; code++) {
      const listed = offset ? table.readUInt16BE(list + offset + (code - first) * 2) : code;
      if (listed) pairs.push([code, (listed + shift) & 0xffff]);
    }
  }
  return pairs;
}
