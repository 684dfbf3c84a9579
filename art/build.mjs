// Draws the pictures, plays the sounds and packs them with the texts into the data folders of the asset bundles.
// `npm run art -- index` only writes the texts and lists anew what lies in those folders, `npm run art -- ludo shop`
// draws only those atlases, `npm run art -- sounds` only plays the sounds, `npm run art -- fonts` cuts the sign of the rupee out of the fonts.
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { banners } from './draw/banners.mjs';
import { atlasesOf, buildAtlas } from './pack/atlas.mjs';
import { bundles, clear, folderOf, readIndex, writeIndex } from './pack/bundle.mjs';
import { measureFonts } from './pack/fonts.mjs';
import { buildPictures } from './pack/pictures.mjs';
import { withRenderer } from './pack/render.mjs';
import { buildSounds } from './pack/sounds.mjs';
import { writeTexts } from './pack/texts.mjs';

await writeTexts(join(folderOf('resources'), 'config'));
const names = process.argv.slice(2);
if (names[0] === 'index') {
  for (const bundle of bundles()) writeIndex(bundle, readIndex(bundle));
} else if (names[0] === 'sounds') {
  const folder = folderOf('resources');
  writeIndex('resources', { ...readIndex('resources'), sounds: await buildSounds(folder) });
} else if (names[0] === 'fonts') {
  const { cutRupee } = await import('./pack/rupee.mjs');
  await cutRupee(placeOf('assets/fonts'));
} else {
  await withRenderer(names.length ? redraw : build);
}

/** Pages that an atlas needs no more stay until everything is drawn. */
async function redraw(draw) {
  for (const bundle of bundles()) {
    const index = readIndex(bundle);
    for (const atlas of (await atlasesOf(bundle)).filter(({ image }) => names.includes(image))) {
      const drawn = await buildAtlas(atlas, draw, folderOf(bundle));
      const pages = drawn.map(nameOf);
      const others = (index.atlases ?? []).filter((page) => !pages.includes(nameOf(page)));
      index.atlases = [...others, ...drawn];
    }
    writeIndex(bundle, index);
  }
}

async function build(draw) {
  for (const bundle of bundles()) {
    clear(bundle);
    const entries = [];
    for (const atlas of await atlasesOf(bundle))
      entries.push(...(await buildAtlas(atlas, draw, folderOf(bundle))));
    const sounds = bundle === 'resources' ? await buildSounds(folderOf(bundle)) : {};
    writeIndex(bundle, { atlases: entries, sounds });
  }
  await buildPictures(banners, draw, placeOf('standin/pictures/'));
  measureFonts(placeOf('src/headless/letterWidths.json'));
}

/** The same for pixels and for a drawing. */
function nameOf({ image }) {
  return image.replace(/\.\w+$/, '');
}

function placeOf(path) {
  return fileURLToPath(new URL(`../${path}`, import.meta.url));
}
