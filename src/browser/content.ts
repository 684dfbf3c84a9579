import type { ContentPort } from '#engine';
import { patiently } from './patience';

/** Milliseconds after which a file counts as lost. */
const LONGEST_READ = 30_000;

/** The bundles' data folders: in the build beside the page, else wherever their address says. */
export const webContent: ContentPort = {
  async read(bundle, file, base) {
    const address = webContent.address(bundle, file, base);
    const text = await patiently(() => readText(address)).catch(() => null);
    if (text === null) throw new Error(`no file "${file}" in the bundle "${bundle}"`);
    return text;
  },
  address: (bundle, file, base) => `${base || `${import.meta.env.BASE_URL}data/`}${bundle}/${file}`,
};

/** null: it is not there. No file is empty. */
async function readText(address: string): Promise<string | null> {
  const response = await fetch(address, { signal: AbortSignal.timeout(LONGEST_READ) });
  const text = await response.text();
  if (response.status >= 500 || !text) throw new Error(`${address} cannot be read`);
  return response.ok ? text : null;
}
