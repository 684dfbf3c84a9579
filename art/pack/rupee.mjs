// Font files with nothing but the rupee sign: the fonts that have it also hold all of Devanagari.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';

const { resolve } = createRequire(import.meta.url);
const fonts = {
  'baloo-2': '@fontsource-variable/baloo-2/files/baloo-2-devanagari-wght-normal.woff2',
  'rozha-one': '@fontsource/rozha-one/files/rozha-one-devanagari-400-normal.woff2',
};

export async function cutRupee(folder) {
  for (const [name, file] of Object.entries(fonts)) {
    const cut = await subsetFont(readFileSync(resolve(file)), '₹', { targetFormat: 'woff2' });
    writeFileSync(`${folder}/${name}-rupee.woff2`, cut);
  }
}
