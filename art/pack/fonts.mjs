// The letter widths of the two font families, for measuring text without a browser.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tablesOf } from './woff.mjs';

const { resolve } = createRequire(import.meta.url);
const baloo = (subset, weight) => `baloo-2/files/baloo-2-${subset}-${weight}`;
/** The files of each face; what the first one lacks comes from the second. */
const families = {
  ui: Object.fromEntries(
    [500, 600, 700, 800].map((weight) => [weight, [baloo('latin', weight), baloo('devanagari', weight)]]),
  ),
  display: { 800: ['rozha-one/files/rozha-one-latin-400', baloo('devanagari', 800)] },
};

/** Writes the widths by family and weight. */
export function measureFonts(file) {
  const widths = Object.entries(families).map(([family, faces]) => [
    family,
    Object.fromEntries(Object.entries(faces).map(([weight, files]) => [weight, measure(files)])),
  ]);
  writeFileSync(file, `${JSON.stringify(Object.fromEntries(widths))}\n`);
}

/** In thousandths of the font size; each run of widths stands under its first code point. */
function measure(files) {
  const fonts = files.map((file) => tablesOf(readFileSync(resolve(`@fontsource/${file}-normal.woff`))));
  const widths = new Map(fonts.toReversed().flatMap((font) => advancesOf(font)));
  const runs = {};
  let run = [];
  for (const code of [...widths.keys()].sort((a, b) => a - b)) {
    if (!widths.has(code - 1)) runs[code] = run = [];
    run.push(Math.round(widths.get(code)));
  }
  return runs;
}

function advancesOf({ head, hhea, hmtx, cmap }) {
  const counted = hhea.readUInt16BE(34);
  const em = head.readUInt16BE(18);
  const advance = (glyph) => (hmtx.readUInt16BE(Math.min(glyph, counted - 1) * 4) * 1000) / em;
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
