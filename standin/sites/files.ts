import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { dataFile, isStamped, MANIFEST, manifest } from '../../tools/dataFolders';
import { type Answer, json, type Site } from './site';

const types: Readonly<Record<string, string>> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** A file below a folder, or undefined; no path leads out of the folder. */
export async function file(folder: string, path: string): Promise<Answer | undefined> {
  // join leaves no "//" in front, which Windows takes for another machine
  const inside = join('/', path);
  try {
    const body = await readFile(join(folder, inside));
    return answerOf(inside, body);
  } catch {
    return undefined;
  }
}

const answerOf = (name: string, body: Uint8Array): Answer => ({
  status: 200,
  type: types[extname(name)] ?? 'application/octet-stream',
  body,
});

/** Reads a file of the client's data, such as '/resources/index.json'. */
export type DataReader = (path: string) => Answer | undefined | Promise<Answer | undefined>;

/** Reads the client's data from the sources, under the names that they have in the package. */
export function dataIn(assets: string): DataReader {
  return (path) => {
    const [, bundle, name] = /^\/(\w+)\/(.+)$/.exec(path) ?? [];
    if (!bundle || !name) return undefined;
    if (bundle === 'resources' && name === MANIFEST) return json(manifest(assets));
    const found = dataFile(assets, bundle, name);
    return found && answerOf(name, found);
  };
}

/** The data folders of the asset bundles, under "/harbor/<channel>/remote/<bundle>/" or just "/<bundle>/". */
export function bundleData(read: DataReader): Site {
  return async ({ path }) => {
    const found = await read(path.replace(/^\/harbor\/[^/]+\/remote(?=\/)/, ''));
    return found && { ...found, isLasting: isStamped(path) };
  };
}
