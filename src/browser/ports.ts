import type { PicturePort, Ports } from '#engine';
import { startPhone } from '../phone/start';
import { watchClipboard } from './clipboard';
import { webContent } from './content';
import { ifAnswered } from './database';
import { PageDevice } from './device';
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
  /** What stands in for a phone: a simulated one, the browser as far as it can ('page'), or nothing. */
  readonly phone: 'android' | 'ios' | 'page' | 'none';
  readonly referrer: string | null;
  /** What the share page has put on the clipboard. */
  readonly copied?: string | undefined;
  /** The mobile country code; India by default. */
  readonly country?: number | undefined;
}

/** The engine's ports in a browser. */
export async function openPorts(
  screen: Screen,
  pictures: PicturePort,
  { phone, referrer, copied, country = 405 }: PageOptions,
): Promise<Ports> {
  const store = new PageStore();
  const vault = new KeyVault();
  const files = new PageFiles();
  await Promise.all([vault.open(), files.open()]);
  const reload = () => void ifAnswered(Promise.all([vault.written, files.written])).then(reloadPage);
  const system = phone === 'android' || phone === 'ios' ? phone : 'browser';
  const page: Ports = {
    device: { system, language: navigator.language.slice(0, 2), country },
    now: () => Date.now(),
    random: () => Math.random(),
    pause: () => new Promise((done) => setTimeout(done)),
    content: webContent,
    pictures,
    text: { width: (text, font) => layLine(text, font).width, loadHindi },
    sound: new WebSounds(),
    http,
    sockets,
    store,
    vault,
    files: noFiles,
    clipboard: watchClipboard(copied),
    fields: fieldsOver(screen),
    webViews: webViewsOver(screen),
    native: null,
    updates: null,
    openUrl,
    // a page can't close itself, so it starts again
    exit: reload,
    reload,
  };
  if (phone === 'none') return page;
  if (system === 'browser')
    return { ...page, files, native: new PageDevice({ id: idIn(store), files, openUrl: page.openUrl }) };
  return { ...page, ...startPhone({ ...page, system, files, referrer, copied }) };
}

/** Opens a page that can't reach this one. The option for that would hide whether a page has opened. */
function openUrl(url: string): boolean {
  const page = window.open('', '_blank');
  if (!page) return false;
  page.opener = null;
  page.location.replace(url);
  return true;
}

/** Stands in for the id of a phone, by which the service knows a guest. */
function idIn(store: PageStore): string {
  const ID = 'device';
  const id = store.get(ID) ?? `page-${crypto.getRandomValues(new Uint32Array(4)).join('')}`;
  store.set(ID, id);
  return id;
}
