import type { ContentPort } from '#engine';
import { fetchFile, readFile } from './patience';

/** By bundle, the file name of the index that was packaged with this code. */
const INDEXES: Readonly<Record<string, string>> = import.meta.env.INDEXES ?? {};

/** The bundles' data folders: in the build beside the page, else wherever their address says. */
export const webContent: ContentPort = {
  async read(bundle, file, base, isAhead) {
    const fetching = isAhead ? fetchFile : readFile;
    const found = await fetching(webContent.address(bundle, file, base)).catch(() => null);
    if (!found) throw new Error(`no file "${file}" in the bundle "${bundle}"`);
    return found.text();
  },
  address(bundle, file, base) {
    if (base) return `${base}${bundle}/${file}`;
    const name = file === 'index.json' ? (INDEXES[bundle] ?? file) : file;
    return `${import.meta.env.BASE_URL}data/${bundle}/${name}`;
  },
};
