import { app, type Milliseconds } from '#engine';
import { reloadPage } from './reload';

const LIMIT: Milliseconds = 5000;

/** Whether another version lies at this page's address by now. */
export async function isReplaced(): Promise<boolean> {
  try {
    const response = await fetch(location.href, { cache: 'no-store', signal: AbortSignal.timeout(LIMIT) });
    const latest = startOf(new DOMParser().parseFromString(await response.text(), 'text/html'));
    return Boolean(latest) && latest !== startOf(document);
  } catch {
    return false;
  }
}

/** The name of the start script changes with everything that the package holds. */
const startOf = (page: Document) => page.querySelector('script[type=module][src]')?.getAttribute('src');

/**
 * Only the new version goes on: who waits for a file of this one waits for the restart. Before the game runs, nobody is
 * asked.
 */
export function awaitRestart(): Promise<never> {
  if (app.has('replaced')) app.emit('replaced', undefined);
  else void reloadPage();
  return new Promise(() => {});
}
