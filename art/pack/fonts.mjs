// The letter widths of the two font families, for measuring text without a browser.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tablesOf } from './woff.mjs';

const { resolve } = createRequire(import.meta.url);
const subsets = ['latin', 'devanagari'];
const families = {
  ui: { name: 'baloo-2', weights: [500, 600, 700, 800] },
  display: { name: 'rozha-one', weights: [400] },
};

/** Writes the widths by family and weight. */
export function measureFonts(file) {
  const widths = Object.entries(families).map(([family, { name, weights }]) => [
    family,
    Object.fromEntries(weights.map((weight) => [weight, measure(name, weight)])),
  ]);
  writeFileSync(file, `${JSON.stringify(Object.fromEntries(widths))}\n`);
}

/** In thousandths of the font size; each run of widths stands under its first code point. */
function measure(name, weight) {
  const fonts = subsets.map((subset) =>
    tablesOf(readFileSync(resolve(`@fontsource/${name}/files/${name}-${subset}-${weight}-normal.woff`))),
  );
  const em = fonts[0].head.readUInt16BE(18);
  const widths = new Map(fonts.toReversed().flatMap((font) => advancesOf(font)));
  const runs = {};
  let run = [];
  for (const code of [...widths.keys()].sort((a, b) => a - b)) {
    if (!widths.has(code - 1)) runs[code] = run = [];
    run.push(Math.round((widths.get(code) * 1000) / em));
  }
  return runs;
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
