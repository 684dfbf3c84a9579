import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { ContentPort } from '#engine';

const assets = new URL('../../assets/', import.meta.url);

/** The bundles' data folders, read from disk, even if the client would load them from an address. */
export const diskContent: ContentPort = {
  async read(bundle, file) {
    const place = folderOf(bundle) + file;
    if (existsSync(place)) return readFileSync(place, 'utf8');
    if (file === 'index.json') return '{}';
    throw new Error(`no file "${file}" in the bundle "${bundle}"`);
  },
  address: (bundle, file) => folderOf(bundle) + file,
};

const folderOf = (bundle: string): string =>
  fileURLToPath(new URL(bundle === 'resources' ? 'resources/data/' : `bundles/${bundle}/data/`, assets));
