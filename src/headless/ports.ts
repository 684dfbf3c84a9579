import {
  type Device,
  type Field,
  type FieldOptions,
  type FontStyle,
  loop,
  type NativePort,
  type Ports,
} from '#engine';
import { diskContent } from './content';
import { FakeHttp } from './http';
import { FakeSockets } from './sockets';
import { SilentSounds } from './sound';
import { MemoryFiles, MemoryStore, MemoryVault } from './stores';

export interface HeadlessOptions {
  readonly system?: Device['system'];
  readonly language?: string;
  /** Milliseconds since the epoch at which the client starts. */
  readonly now?: number;
  readonly seed?: number;
  readonly native?: NativePort | null;
}

/** Everything outside the engine, played in memory and open to tests. */
export class HeadlessPorts implements Ports {
  readonly device: Device;
  readonly content = diskContent;
  readonly pictures = { load: async () => ({ width: 100, height: 100 }), free: () => {} };
  readonly text = {
    width: (text: string, font: FontStyle) => text.length * (font.size * 0.5 + font.letterSpacing),
  };
  readonly sound = new SilentSounds();
  readonly http = new FakeHttp();
  readonly sockets = new FakeSockets();
  readonly store = new MemoryStore();
  readonly vault = new MemoryVault();
  readonly files = new MemoryFiles();
  readonly native: NativePort | null;
  readonly updates = null;
  readonly reload = null;
  /** Addresses that were opened outside the client. */
  readonly openedUrls: string[] = [];
  clip = '';
  readonly clipboard = {
    read: () => this.clip,
    write: (text: string) => {
      this.clip = text;
    },
  };
  /** The field under edit. */
  field: FieldOptions | null = null;
  readonly fields = {
    open: (options: FieldOptions): Field => {
      this.field = options;
      return {
        setText: () => {},
        setBox: () => {},
        close: () => {
          if (this.field === options) this.field = null;
        },
      };
    },
  };
  readonly webViews = {
    open: () => ({
      setUrl: () => {},
      setBox: () => {},
      setVisible: () => {},
      call: () => {},
      close: () => {},
    }),
  };

  readonly now: () => number;
  readonly random: () => number;

  constructor(options: HeadlessOptions = {}) {
    this.device = { system: options.system ?? 'browser', language: options.language ?? 'en' };
    this.native = options.native ?? null;
    const begun = (options.now ?? Date.UTC(2026, 0, 15, 12)) - loop.time;
    this.now = () => begun + loop.time;
    this.random = seeded(options.seed ?? 1);
  }

  openUrl(url: string): void {
    this.openedUrls.push(url);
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
