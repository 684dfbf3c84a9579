// The data folder of an asset bundle: files that the art build makes, and an index of all that lie there.
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { extname, join, sep } from 'node:path';
import { fileURLToPath } from 'node:url';

const assets = fileURLToPath(new URL('../../assets/', import.meta.url));
const indexFile = 'index.json';

export const bundles = () => ['resources', ...readdirSync(join(assets, 'bundles')).sort()];

export const folderOf = (bundle) =>
  join(assets, bundle === 'resources' ? bundle : join('bundles', bundle), 'data');

/** Removes what earlier builds made, because some of its names may have changed since. */
export function clear(bundle) {
  for (const file of filesIn(bundle)) {
    if (isOurs(file)) rmSync(join(folderOf(bundle), file));
  }
}

export function readIndex(bundle) {
  const place = join(folderOf(bundle), indexFile);
  return existsSync(place) ? JSON.parse(readFileSync(place, 'utf8')) : {};
}

/** Writes the bundle's index, unless it has nothing to list. */
export function writeIndex(bundle, { atlases = [], sounds = {} }) {
  const others = filesIn(bundle).filter((file) => file !== indexFile && !isOurs(file));
  const listed = (isTable) =>
    Object.fromEntries(
      others
        .filter((file) => (extname(file) === '.json') === isTable)
        .map((file) => [file.replace(/\.\w+$/, ''), file]),
    );
  const index = {
    atlases: [...atlases].sort((a, b) => (a.image < b.image ? -1 : 1)),
    sounds: sorted(sounds),
    tables: listed(true),
    files: listed(false),
  };
  if (!atlases.length && !others.length && !Object.keys(sounds).length) return;
  mkdirSync(folderOf(bundle), { recursive: true });
  writeFileSync(join(folderOf(bundle), indexFile), readable(index));
}

/** Paths from the data folder, with "/" on Windows too. */
function filesIn(bundle) {
  const folder = folderOf(bundle);
  if (!existsSync(folder)) return [];
  const entries = readdirSync(folder, { recursive: true, withFileTypes: true }).filter(
    // macOS puts a file of its own into each folder that is looked at
    (entry) => entry.isFile() && entry.name !== '.DS_Store',
  );
  const placeOf = ({ parentPath, name }) => join(parentPath, name).slice(folder.length + 1);
  return entries.map((entry) => placeOf(entry).replaceAll(sep, '/')).sort();
}

const isOurs = (file) => ['.webp', '.svg'].includes(extname(file)) || file.startsWith('sound/');
const sorted = (record) => Object.fromEntries(Object.entries(record).sort(([a], [b]) => (a < b ? -1 : 1)));

/** JSON with one line for each picture, sound and file, so that a diff shows only those that have changed. */
function readable(index) {
  const lines = JSON.stringify(
    index,
    (_, value) => (isLine(value) ? `#${JSON.stringify(value)}#` : value),
    1,
  );
  return `${lines.replace(/"#(.*)#"/g, (_, line) => JSON.parse(`"${line}"`))}\n`;
}
const isLine = (value) => Array.isArray(value) && typeof value[0] !== 'object' && value.length > 0;
