// Draws the pictures, synthesises the sounds, and packs them with the texts into the data folders of the bundles.
// `npm run art -- …` does one thing only:
//   index      writes the texts, and lists what lies in those folders
//   ludo shop  draws these atlases
//   sounds     makes the sounds
//   fonts      makes the small fonts that hold nothing but the rupee sign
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

/** Draws only the named atlases. Pages that they have ceased to use stay until everything is drawn. */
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

/** The name of a page without its type, which differs between pixels and drawings. */
function nameOf({ image }) {
  return image.replace(/\.\w+$/, '');
}

function placeOf(path) {
  return fileURLToPath(new URL(`../${path}`, import.meta.url));
}
