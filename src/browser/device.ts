import type { FilePort, NativePort } from '#engine';
import { GameConfig } from '#src/GameConfig';

interface Hardware {
  /** Identifies this browser. */
  readonly id: string;
  /** Where picked pictures lie. */
  readonly files: FilePort;
  openUrl(url: string): unknown;
}
type Method = (device: PageDevice, ...args: readonly string[]) => void;

/** The longest side of a picked picture, in pixels: more would only take longer to send. */
const LONGEST = 1600;
const BUZZ = 200;

/** What a phone does for an installed app, as far as a browser can do it. */
export class PageDevice implements NativePort {
  readonly callbacks: NativePort['callbacks'] = new Map();
  private isAwake = false;
  private pictures = 0;

  constructor(readonly hardware: Hardware) {
    document.addEventListener('visibilitychange', () => this.keepAwake(this.isAwake));
  }

  call(_: string, method: string, ...args: readonly (string | number | boolean)[]): string {
    if (method === 'getOnlyID') return this.hardware.id;
    if (Object.hasOwn(methods, method)) methods[method]?.(this, ...args.map(String));
    return '';
  }

  /** Browsers end this whenever the page is hidden, so it is asked for again afterwards. */
  keepAwake(on: boolean): void {
    this.isAwake = on;
    if (on && !document.hidden) navigator.wakeLock?.request('screen').catch(() => {});
  }

  /** Opens the browser's share sheet or, without one, a page for sharing, by default a messenger's. */
  share(text: string, title = '', page = 'https://wa.me/?text='): void {
    if (navigator.share) navigator.share({ text, title }).catch(() => {});
    else this.hardware.openUrl(page + encodeURIComponent(text));
  }

  async pick(source: 'TakePhoto' | 'PickAlbum'): Promise<void> {
    const picture = await pickFile(source === 'TakePhoto');
    if (!picture) return this.tell(`on${source}Canceled`);
    const bytes = await smaller(picture).catch(() => null);
    // a new name, since the previous picture may still be needed: an identity card has two sides
    const { files } = this.hardware;
    const path = `${files.folder}picked${++this.pictures}.jpg`;
    // without a file, the client says that the picture can't be read
    if (!bytes || !files.write(path, bytes)) files.remove(path);
    this.tell(`on${source}Completed`, path);
  }

  private tell(name: string, ...args: readonly string[]): void {
    const target = this.callbacks.get(GameConfig.IOSCallbackKey);
    const callback: unknown = target && Reflect.get(target, name);
    if (typeof callback === 'function') callback.apply(target, args);
  }
}

/** Except for `getOnlyID`, all other methods do nothing in a browser. */
const methods: Readonly<Record<string, Method>> = {
  vibrator: () => void navigator.vibrate?.(BUZZ),
  setKeepScreenOn: (device, on) => device.keepAwake(on === 'true'),
  takePhoto: (device) => void device.pick('TakePhoto'),
  pickImageFromAlbum: (device) => void device.pick('PickAlbum'),
  shareToPhoneText: (device, text = '', title) => device.share(text, title),
  shareTextToPackage: (device, text = '') => device.share(text),
  shareFb: (device, share = '{}') =>
    device.share(String(JSON.parse(share).shareUrl), '', 'https://www.facebook.com/sharer/sharer.php?u='),
};

function pickFile(isNew: boolean): Promise<File | null> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
  if (isNew) input.capture = 'environment';
  return new Promise((done) => {
    input.addEventListener('change', () => done(input.files?.[0] ?? null));
    input.addEventListener('cancel', () => done(null));
    input.click();
  });
}

async function smaller(picture: Blob): Promise<Uint8Array> {
  const bitmap = await createImageBitmap(picture);
  const scale = Math.min(1, LONGEST / Math.max(bitmap.width, bitmap.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(bitmap.width * scale);
  canvas.height = Math.round(bitmap.height * scale);
  canvas.getContext('2d')?.drawImage(bitmap, 0, 0, canvas.width, canvas.height);
  bitmap.close();
  const file = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg', 0.85));
  if (!file) throw new Error('the picture could not be read');
  return new Uint8Array(await file.arrayBuffer());
}
