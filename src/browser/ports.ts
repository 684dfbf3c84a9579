import type { PicturePort, Ports } from '#engine';
import { startPhone } from '../phone/start';
import { watchClipboard } from './clipboard';
import { webContent } from './content';
import { fieldsOver } from './fields';
import { noFiles, PageFiles } from './files';
import { layLine } from './fontMetrics';
import { loadHindi } from './fonts';
import { http } from './http';
import { reloadPage } from './reload';
import type { Screen } from './screen';
import { sockets } from './sockets';
import { WebSounds } from './sound';
import { PageStore } from './store';
import { KeyVault } from './vault';
import { webViewsOver } from './webViews';

export interface PageOptions {
  /** Whose app the client plays; 'browser': none. */
  readonly system: Ports['device']['system'];
  readonly referrer: string | null;
  /** What the share page has put on the clipboard. */
  readonly copied?: string | undefined;
  /** Without it India. */
  readonly country?: number | undefined;
}

/** The browser as the engine's outside world, with a simulated phone in it unless it is to be a plain one. */
export async function openPorts(
  screen: Screen,
  pictures: PicturePort,
  { system, referrer, copied, country = 405 }: PageOptions,
): Promise<Ports> {
  const store = new PageStore();
  const vault = new KeyVault();
  const files = new PageFiles();
  await Promise.all([vault.open(), files.open()]);
  const page: Ports = {
    device: { system, language: navigator.language.slice(0, 2), country },
    now: () => Date.now(),
    random: () => Math.random(),
    content: webContent,
    pictures,
    text: { width: (text, font) => layLine(text, font).width, loadHindi },
    sound: new WebSounds(),
    http,
    sockets,
    store,
    vault,
    files: noFiles,
    clipboard: watchClipboard(),
    fields: fieldsOver(screen),
    webViews: webViewsOver(screen),
    native: null,
    updates: null,
    openUrl,
    // a page may not close itself: it leaves nothing behind
    exit: () => location.replace('about:blank'),
    reload: () => void Promise.allSettled([vault.written, files.written]).then(reloadPage),
  };
  if (system === 'browser') return page;
  return { ...page, ...startPhone({ ...page, system, files, referrer, copied }) };
}

/** The new page never gets hold of this one; asked for that by an option, a browser doesn't say whether it has opened. */
function openUrl(url: string): boolean {
  const page = window.open('', '_blank');
  if (!page) return false;
  page.opener = null;
  page.location.replace(url);
  return true;
}
