import type { ContentPort, FilePort, HttpPort, Ports, TextStore } from '#engine';
import { FOLDER } from '#src/Game/Silent/localManifest';
import { versionCompareHandle } from '#src/Game/Silent/versionCompareHandle';
import { version } from '../../package.json';
import { updatedContent } from './content';
import { readVersion } from './manifest';
import { Phone } from './phone';
import { Updates } from './updates';

interface Hardware {
  readonly system: 'android' | 'ios';
  readonly store: TextStore;
  readonly files: FilePort;
  readonly http: HttpPort;
  /** The data that came with the app. */
  readonly content: ContentPort;
  /** null: the phone never says how the app was installed. */
  readonly referrer: string | null;
  /** What the share page has put on the clipboard. */
  readonly copied?: string | undefined;
  random(): number;
}

/** The key under which the client stores the folders of a finished update. */
const SEARCH_PATHS = 'HotUpdateSearchPaths';
const ID = 'simulated phone';

/** Starts a simulated phone: the ports that an app has there, and a browser hasn't. */
export function startPhone(
  hardware: Hardware,
): Pick<Ports, 'native' | 'updates' | 'files' | 'content'> & { readonly native: Phone } {
  const { system, store, files, http, content, referrer, copied } = hardware;
  const id = store.get(ID) ?? `phone-${Math.floor(hardware.random() * 1e9)}`;
  store.set(ID, id);
  if (isOutdated(files.readText(`${FOLDER}/project.manifest`))) files.remove(FOLDER);
  const updates = new Updates(files, http);
  updates.searchPaths = readPaths(store.get(SEARCH_PATHS)).filter((path) => path.startsWith(files.folder));
  return {
    native: new Phone({ system, files, id, referrer, copied }),
    updates,
    files,
    content: updatedContent(content, files, updates),
  };
}

/** Whether the app from the store is newer than the update on the phone, or the update is damaged. */
function isOutdated(manifest: string | null): boolean {
  try {
    return manifest !== null && versionCompareHandle(version, readVersion(manifest)) > 0;
  } catch {
    return true;
  }
}

function readPaths(text: string | null): string[] {
  try {
    const list: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(list) ? list.filter((path) => typeof path === 'string') : [];
  } catch {
    return [];
  }
}
