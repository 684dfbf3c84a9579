import {
  app,
  Button,
  Component,
  handler,
  Node,
  node,
  type Rect,
  scenes,
  type Touch,
  usePorts,
  type WebPage,
} from '#engine';
import { takeInput } from './input';
import { patiently, readFile } from './patience';
import { openPorts } from './ports';
import { Screen } from './screen';
import { KeyVault } from './vault';

/** What the client heard, in words. */
const heard: string[] = [];
export const listen = (): string[] => heard.splice(0);

const screen = new Screen();
const pictures = { load: async () => ({ width: 1, height: 1 }), free: () => {} };
const ports = await openPorts(screen, pictures, { phone: 'none', referrer: null });
usePorts(ports);
takeInput(screen);

/** A node that tells where it is touched. */
export function showNode(box: Rect): void {
  const root = new Node('Canvas');
  const target = node('target', { ...box, x: box.x - 640, y: box.y - 360 });
  for (const name of ['touch-start', 'touch-move', 'touch-end'] as const) {
    target.on(name, (event: { detail: Touch }) => {
      const { x, y } = event.detail.at;
      heard.push(`${name} ${Math.round(x)} ${Math.round(y)}`);
    });
  }
  root.add(target);
  scenes.run('Trial', () => root);
}

class Hearer extends Component {
  hear(_: Button, what: string): void {
    heard.push(what);
  }
}
/** Buttons over the whole screen; the first one lies at the bottom. */
export function showButtons(...keys: readonly string[]): void {
  const root = new Node('Canvas');
  const hearer = root.attach(Hearer);
  for (const key of keys) {
    const made = node(key, { width: 1280, height: 720 });
    made.attach(Button, { key, clicks: [handler(hearer, 'hear', key)] });
    root.add(made);
  }
  scenes.run('Trial', () => root);
}

export function openField(box: Rect): void {
  ports.fields.open({
    text: 'a',
    box,
    fontSize: 24,
    color: 0xffffff,
    kind: 'email',
    maxLength: 3,
    multiline: false,
    changed: (text) => heard.push(`changed ${text}`),
    ended: (confirmed) => heard.push(`ended ${confirmed}`),
  });
}

/** A tenth of a second of silence. */
export function playSound(loop: boolean): void {
  const rate = 8000;
  const size = rate / 10;
  const view = new DataView(new ArrayBuffer(44 + size));
  const letters = (at: number, text: string) =>
    [...text].forEach((letter, i) => view.setUint8(at + i, letter.charCodeAt(0)));
  letters(0, 'RIFF');
  letters(8, 'WAVEfmt ');
  letters(36, 'data');
  for (const [at, value] of [
    [4, 36 + size],
    [16, 16],
    [24, rate],
    [28, rate],
    [40, size],
  ] as const) {
    view.setUint32(at, value, true);
  }
  for (const [at, value] of [
    [20, 1],
    [22, 1],
    [32, 1],
    [34, 8],
  ] as const)
    view.setUint16(at, value, true);
  const address = URL.createObjectURL(new Blob([view]));
  const playing = ports.sound.play(address, 0.1, loop, 1, () => heard.push('silence'));
  if (loop) stopMusic = () => playing.stop();
}
export let stopMusic = (): void => {};

let web: WebPage | null = null;
export function openWeb(url: string): void {
  web?.close();
  web = ports.webViews.open({
    url,
    box: { x: 0, y: 0, width: 400, height: 300 },
    state: (state) => heard.push(state),
    callback: (message) => heard.push(message),
  });
}

/** Returns everything that lies in the database, as text. */
export async function hide(key: string, secret: string): Promise<string> {
  ports.vault.set(key, secret);
  await new Promise((resolve) => setTimeout(resolve, 300));
  const database = await new Promise<IDBDatabase>((resolve) => {
    const request = indexedDB.open('morvelle vault');
    request.onsuccess = () => resolve(request.result);
  });
  const records = await new Promise<unknown[]>((resolve) => {
    const request = database.transaction('vault').objectStore('vault').getAll();
    request.onsuccess = () => resolve(request.result);
  });
  database.close();
  return records
    .map((record) => (record instanceof Uint8Array ? new TextDecoder().decode(record) : String(record)))
    .join();
}
/** Reads it anew, as after a restart. */
export async function reveal(key: string): Promise<string | null> {
  const vault = new KeyVault();
  await vault.open();
  return vault.get(key);
}

const tellOfNewer = () => void heard.push('replaced');
export async function load(address: string): Promise<void> {
  app.add('replaced', tellOfNewer);
  const file = await (address.endsWith('.js')
    ? patiently(() => import(/* @vite-ignore */ address))
    : readFile(address));
  heard.push(file ? 'loaded' : 'missing');
}

export const restart = (): void => ports.reload?.();
