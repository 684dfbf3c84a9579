import {
  type ContentPort,
  type Device,
  type Field,
  type FieldOptions,
  loop,
  type NativePort,
  type Ports,
  type Size,
  type TextPort,
  type UpdatePort,
} from '#engine';
import { MemoryFiles } from '../engine/memoryFiles';
import { diskContent } from './content';
import { FakeHttp } from './http';
import { evenLetters, storedMetrics } from './metrics';
import { FakeSockets } from './sockets';
import { SilentSounds } from './sound';
import { MemoryStore, MemoryVault } from './stores';
import { FakeWebViews } from './web';

export interface HeadlessOptions {
  readonly system?: Device['system'];
  readonly language?: string;
  readonly country?: number;
  /** Milliseconds since the epoch at which the client starts. */
  readonly now?: number;
  readonly seed?: number;
  readonly native?: NativePort | null;
  readonly updates?: UpdatePort | null;
  /** The width of every letter, as a share of the font size; by default that of the client's fonts. */
  readonly letterWidth?: number;
}

/** The engine's ports for tests: all but the bundles' data is in memory, for tests to see and change. */
export class HeadlessPorts implements Ports {
  readonly device: Device;
  readonly content: ContentPort = { ...diskContent };
  readonly pictures = {
    load: async (_address: string): Promise<Size> => ({ width: 100, height: 100 }),
    free: (_address: string): void => {},
  };
  readonly text: TextPort;
  readonly sound = new SilentSounds();
  readonly http = new FakeHttp();
  readonly sockets = new FakeSockets();
  readonly store = new MemoryStore();
  readonly vault = new MemoryVault();
  readonly files = new MemoryFiles();
  readonly webViews = new FakeWebViews();
  readonly native: NativePort | null;
  readonly updates: UpdatePort | null;
  readonly reload = null;

  /** What the clipboard holds. */
  clip = '';
  readonly clipboard = {
    read: () => this.clip,
    write: (text: string) => {
      this.clip = text;
    },
  };
  /** The text field under edit: a test types by `field?.changed('abc')`. */
  field: FieldOptions | null = null;
  readonly fields = {
    open: (options: FieldOptions): Field => {
      this.field = options;
      const close = () => {
        if (this.field === options) this.field = null;
      };
      return { setText: () => {}, setBox: () => {}, close };
    },
  };
  /** Addresses that were opened outside the client. */
  readonly openedUrls: string[] = [];
  /** Lets `openUrl` fail, as in browsers when it isn't called for a tap. */
  blocksPages = false;
  readonly openUrl = (url: string): boolean => {
    if (!this.blocksPages) this.openedUrls.push(url);
    return !this.blocksPages;
  };
  readonly exit = (): void => {};

  /** Milliseconds that have passed without a frame, while the app is out of sight. */
  unseen = 0;
  readonly now: () => number;
  readonly random: () => number;
  readonly pause = async (): Promise<void> => {};

  constructor(options: HeadlessOptions = {}) {
    const { system = 'browser', language = 'en', country = 405, letterWidth } = options;
    const { now = new Date(2026, 0, 15, 12).getTime() } = options;
    this.device = { system, language, country };
    this.native = options.native ?? null;
    this.updates = options.updates ?? null;
    this.text = letterWidth === undefined ? storedMetrics : evenLetters(letterWidth);
    const begun = now - loop.time;
    this.now = () => Math.round(begun + loop.time + this.unseen);
    this.random = seeded(options.seed ?? 1);
  }
}

/** The same numbers for the same seed. */
export function seeded(seed: number): () => number {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let t = Math.imul(state ^ (state >>> 15), state | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}
