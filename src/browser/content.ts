import type { ContentPort } from '#engine';
import { readFile } from './patience';

/** The bundles' data folders: in the build beside the page, else wherever their address says. */
export const webContent: ContentPort = {
  async read(bundle, file, base) {
    const found = await readFile(webContent.address(bundle, file, base)).catch(() => null);
    if (!found) throw new Error(`no file "${file}" in the bundle "${bundle}"`);
    return found.text();
  },
  address: (bundle, file, base) => `${base || `${import.meta.env.BASE_URL}data/`}${bundle}/${file}`,
};
