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
 * For a file that a new version has taken away. Asks the player to restart or, before the game runs, reloads
 * at once. The result never settles, so that nothing goes on without the file.
 */
export function awaitRestart(): Promise<never> {
  if (app.has('replaced')) app.emit('replaced', undefined);
  else void reloadPage();
  return new Promise(() => {});
}
