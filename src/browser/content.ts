import type { ContentPort } from '#engine';
import { patiently } from './patience';

/** The bundles' data folders: in the build beside the page, else wherever their address says. */
export const webContent: ContentPort = {
  async read(bundle, file, base) {
    const address = webContent.address(bundle, file, base);
    const response = await patiently(() => fetch(address)).catch(() => null);
    if (!response?.ok) throw new Error(`no file "${file}" in the bundle "${bundle}"`);
    return response.text();
  },
  address: (bundle, file, base) => `${base || `${import.meta.env.BASE_URL}data/`}${bundle}/${file}`,
};
