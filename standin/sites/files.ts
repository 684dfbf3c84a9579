import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { folderOf, INDEX, MANIFEST, manifest, stampedIndex } from '../../tools/dataFolders';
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
  const inside = normalize(`/${path}`);
  try {
    const body = await readFile(join(folder, inside));
    return { status: 200, type: types[extname(inside)] ?? 'application/octet-stream', body };
  } catch {
    return undefined;
  }
}

/** The data folders of the asset bundles, under "/harbor/<channel>/remote/<bundle>/" or just "/<bundle>/". */
export function bundleData(assets: string): Site {
  return async ({ path, query }) => {
    const [, bundle, rest] = /^(?:\/harbor\/[^/]+\/remote)?\/(\w+)\/(.+)$/.exec(path) ?? [];
    if (!bundle || !rest) return undefined;
    if (bundle === 'resources' && rest === MANIFEST) return json(manifest(assets));
    if (rest === INDEX) return { status: 200, type: 'application/json', body: stampedIndex(assets, bundle) };
    const found = await file(folderOf(assets, bundle), rest);
    return found && { ...found, isLasting: Object.keys(query).some(Boolean) };
  };
}
