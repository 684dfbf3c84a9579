// SVG text to pixels. Marks on cards and dice are letters, so the renderer needs the font as a plain file.
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { likeRendered } from './likeness.mjs';
import { unpack } from './woff.mjs';

/**
 * Runs `work` with a function that draws a frame at a scale: {width, height, pixels, drawing}. Its colours are not
 * premultiplied; `drawing` makes the markup from which a browser draws the same pixels.
 */
export async function withRenderer(work) {
  const folder = mkdtempSync(join(tmpdir(), 'art-'));
  const file = join(folder, 'baloo.ttf');
  const source = createRequire(import.meta.url).resolve(
    '@fontsource/baloo-2/files/baloo-2-latin-800-normal.woff',
  );
  writeFileSync(file, unpack(readFileSync(source)));
  const font = { loadSystemFonts: false, fontFiles: [file] };
  try {
    return await work((frame, scale) => {
      const svg = frame.svg();
      const { width, height, pixels } = new Resvg(svg, {
        font,
        fitTo: { mode: 'zoom', value: scale },
      }).render();
      return { width, height, pixels: straight(pixels), drawing: () => likeRendered(svg, font) };
    });
  } finally {
    rmSync(folder, { recursive: true });
  }
}

function straight(pixels) {
  for (let at = 0; at < pixels.length; at += 4) {
    const alpha = pixels[at + 3];
    if (alpha === 0 || alpha === 255) continue;
    for (let channel = at; channel < at + 3; channel++) {
      pixels[channel] = Math.min(255, Math.round((pixels[channel] * 255) / alpha));
    }
  }
  return pixels;
}
