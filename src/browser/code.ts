import { fetchFile, wayAfter } from './patience';

/** Files that are loaded or on their way, by name. */
const files = new Map<string, Promise<void>>();
/** How often each file has failed to load. */
const failures = new Map<string, number>();

/**
 * Runs a piece of the packaged code once the browser has all its files. Firefox never asks again for code
 * that has once failed to load, so a game would stay closed until the page is reloaded. The build calls this
 * for every `import()`.
 */
export async function loadCode<T>(run: () => Promise<T>, names: readonly string[] = []): Promise<T> {
  await Promise.all(names.map(fetchOnce));
  return run();
}

function fetchOnce(name: string): Promise<void> {
  const known = files.get(name);
  if (known !== undefined) return known;
  const tries = failures.get(name) ?? 0;
  const fetching = fetchCode(import.meta.env.BASE_URL + name, tries);
  files.set(name, fetching);
  fetching.catch(() => {
    files.delete(name);
    failures.set(name, tries + 1);
  });
  return fetching;
}

async function fetchCode(address: string, tries: number): Promise<void> {
  // files that the page itself links to are running already
  if (document.querySelector(`[href="${address}"], [src="${address}"]`)) return;
  if (!(await fetchFile(address, wayAfter(tries)))) throw new Error(`${address} is missing`);
}
