import { ports } from '#engine';
import { GameConfig } from '#src/GameConfig';
import { toRecord } from '../client/model/common/record';

/** Where updates are kept, in the app's writable folder. */
export const FOLDER = 'remoteAssets';
const CACHED = `${FOLDER}/project.manifest`;
const ADDRESS_KEY = 'appHotUpdateUrl';

/**
 * Points the manifest of the data in use at the update server; `packaged` is the one that came with the app.
 * Returns the path of the written manifest, or null if there was no readable one.
 */
export function prepareManifest(packaged: string, url: string): string | null {
  const { files, store } = ports();
  if (store.get(ADDRESS_KEY) === null) store.set(ADDRESS_KEY, GameConfig.HotUpdateUrl);
  try {
    if (!files.exists(CACHED)) files.makeFolder(FOLDER);
    const manifest = {
      ...toRecord(JSON.parse(files.readText(CACHED) ?? packaged)),
      packageUrl: url,
      remoteManifestUrl: `${url}project.manifest`,
      remoteVersionUrl: `${url}version.manifest`,
    };
    if (files.write(CACHED, JSON.stringify(manifest))) store.set(ADDRESS_KEY, url);
    return files.folder + CACHED;
  } catch (error) {
    console.log('Error reading and writing manifest file!!! (see error details -- >) ', error);
    return null;
  }
}

/** The version of the data in use. */
export const localVersion = (packaged: string): string =>
  versionOf(ports().files.readText(CACHED) || packaged);

export function versionOf(manifest: string): string {
  try {
    return String(toRecord(JSON.parse(manifest)).version ?? FIRST);
  } catch {
    return FIRST;
  }
}
const FIRST = '1.0.0';
