import { fetchFile, wayAfter } from './patience';

/** Here, or on their way. */
const files = new Map<string, Promise<void>>();
/** How often each has failed to come. */
const failures = new Map<string, number>();

/**
 * Runs a piece of the packaged code once the browser has all its files. Firefox never asks again for code that has failed
 * to load, and a game would stay shut until the page is loaded anew. The build calls this for every `import()`.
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
  // what the page itself names has been running since the start
  if (document.querySelector(`[href="${address}"], [src="${address}"]`)) return;
  if (!(await fetchFile(address, wayAfter(tries)))) throw new Error(`${address} is missing`);
}
