import type { Milliseconds, Rect, Seconds, Size } from './geometry';

/**
 * Everything that lies outside the engine. The browser, the simulated phone and the tests each hand in
 * their own; no other module asks where the client runs.
 */
export interface Ports {
  readonly device: Device;
  /** Milliseconds since the epoch. */
  now(): Milliseconds;
  /** 0 up to, not including, 1. */
  random(): number;
  /** Resolves once the device has handled whatever else is due, such as touches. */
  pause(): Promise<void>;
  readonly content: ContentPort;
  readonly pictures: PicturePort;
  readonly text: TextPort;
  readonly sound: SoundPort;
  readonly http: HttpPort;
  readonly sockets: SocketPort;
  /** Survives restarts. */
  readonly store: TextStore;
  /** Keeps credentials; opened before the launch, so that they can then be read without waiting. */
  readonly vault: Vault;
  readonly files: FilePort;
  readonly clipboard: ClipboardPort;
  readonly fields: FieldPort;
  readonly webViews: WebViewPort;
  /** None outside the native app. */
  readonly native: NativePort | null;
  /** None outside the native app. */
  readonly updates: UpdatePort | null;
  /** Opens it outside the client. False: nothing has opened, as when a browser blocks it as a pop-up. */
  openUrl(url: string): boolean;
  /** Closes the app. */
  exit(): void;
  /** Reloads the page; null: the engine restarts in place. */
  readonly reload: (() => void) | null;
}

export interface Device {
  readonly system: 'android' | 'ios' | 'browser';
  /** 'en', 'hi', … */
  readonly language: string;
  /** The mobile country code of its operator: 405 for India. */
  readonly country: number;
}

/** The data of the asset bundles: an index, atlases, sounds, tables. */
export interface ContentPort {
  /**
   * The text of a bundle's file; `base` is '' for the build's own bundles. Fails with an error that names the file.
   * `isAhead`: nobody waits for it yet, so it is tried only once, and the player isn't asked to restart if a
   * new version has taken it away.
   */
  read(bundle: string, file: string, base: string, isAhead?: boolean): Promise<string>;
  /** Where the file can be loaded from, or its path on the phone. */
  address(bundle: string, file: string, base: string): string;
}

/** Decoded pictures, by address. */
export interface PicturePort {
  load(address: string): Promise<Size>;
  free(address: string): void;
}

export interface FontStyle {
  readonly family: 'ui' | 'display';
  readonly weight: 500 | 600 | 700 | 800;
  readonly size: number;
  readonly letterSpacing: number;
}
export interface TextPort {
  /** Natural width of one line. */
  width(text: string, font: FontStyle): number;
  /** Loads the Hindi letters, which a start in English doesn't need. */
  loadHindi(): Promise<void>;
}

export interface SoundPort {
  /** The sound starts as soon as the device allows it; `ended` is not called after `stop`. */
  play(address: string, length: Seconds, loop: boolean, volume: number, ended: () => void): Playing;
  preload(address: string): Promise<void>;
}
export interface Playing {
  setVolume(volume: number): void;
  pause(): void;
  /** Goes on where it was paused. */
  resume(): void;
  stop(): void;
}

export interface HttpRequest {
  readonly method: 'GET' | 'POST';
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string;
  /** If left out, the request waits for ever. */
  readonly timeout?: Milliseconds;
  readonly binary?: boolean;
}
/** Exactly one of these is the outcome; `done` is never called before `send` returns. */
export type HttpResult =
  | {
      readonly kind: 'loaded';
      readonly status: number;
      readonly text: string;
      readonly bytes: Uint8Array | null;
    }
  | { readonly kind: 'failed' }
  | { readonly kind: 'timeout' };
export interface HttpPort {
  /** Returns a function that cancels the request; `done` isn't called then. */
  send(request: HttpRequest, done: (result: HttpResult) => void): () => void;
}

/** The part of the standard WebSocket that the client uses. */
export interface Socket {
  readonly readyState: number;
  onopen: (() => void) | null;
  onmessage: ((event: { readonly data: unknown }) => void) | null;
  onerror: ((event: unknown) => void) | null;
  onclose: (() => void) | null;
  send(text: string): void;
  close(): void;
}
export interface SocketPort {
  /** `caFile`: the path of the certificate authorities, which phones need. */
  open(url: string, caFile?: string): Socket;
}

export interface TextStore {
  /** null: never set; an empty text is a value. */
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
  clear(): void;
}
export interface Vault extends TextStore {
  open(): Promise<void>;
}

/** Paths are relative to the app's writable folder or absolute below it. */
export interface FilePort {
  /** With a closing slash; '' where there are no files. */
  readonly folder: string;
  exists(path: string): boolean;
  readText(path: string): string | null;
  readBytes(path: string): Uint8Array | null;
  write(path: string, data: string | Uint8Array): boolean;
  rename(from: string, to: string): boolean;
  remove(path: string): void;
  makeFolder(path: string): boolean;
  /** An address under which pictures can load the file. */
  address(path: string): string;
}

export interface ClipboardPort {
  read(): string;
  write(text: string): void;
}

/** The native text field that lies over an edit box while it is edited. */
export interface FieldPort {
  open(field: FieldOptions): Field;
}
export interface FieldOptions {
  readonly text: string;
  readonly box: Rect;
  readonly fontSize: number;
  readonly color: number;
  readonly kind: 'text' | 'number' | 'phone' | 'email' | 'password';
  readonly maxLength: number;
  readonly multiline: boolean;
  changed(text: string): void;
  ended(confirmed: boolean): void;
}
export interface Field {
  setText(text: string): void;
  setBox(box: Rect): void;
  close(): void;
}

/** Pages shown inside the app; the box is in the world's space. */
export interface WebViewPort {
  open(options: WebViewOptions): WebPage;
}
export interface WebViewOptions {
  readonly url: string;
  readonly box: Rect;
  /** Called whenever the page's state changes. */
  state(state: 'loading' | 'loaded' | 'error'): void;
  /**
   * Called with an address of the callback scheme that the page opens or, in a browser, with each message
   * that it posts to the window around it.
   */
  callback(url: string): void;
}
export interface WebPage {
  setUrl(url: string): void;
  setBox(box: Rect): void;
  setVisible(visible: boolean): void;
  /** Calls a function of the page by its name. */
  call(name: string, ...texts: string[]): void;
  /** In a browser only: posts a message to the page's window. */
  post(message: string): void;
  close(): void;
}

/** Static calls into the phone's native layer; the native layer calls back through `callbacks`. */
export interface NativePort {
  /** `target`: on Android the path of a Java class, on iOS the name of a class. */
  call(target: string, method: string, ...args: readonly (string | number | boolean)[]): string;
  /** The objects through which the native layer calls back, by the names agreed with it. */
  readonly callbacks: Map<string, object>;
}

/** The manifest-based update of the app's files. */
export interface UpdatePort {
  create(options: UpdateOptions): UpdateManager;
  searchPaths: readonly string[];
}
export interface UpdateOptions {
  readonly folder: string;
  readonly concurrent: number;
  /** Below 0: the second version is newer. */
  compare(local: string, remote: string): number;
  /** Whether the file's content is the one that the manifest lists. */
  verify(path: string, content: Uint8Array, digest: string): boolean;
  event(event: UpdateEvent): void;
}
export interface UpdateEvent {
  readonly code:
    | 'no-local-manifest'
    | 'manifest-download-failed'
    | 'manifest-parse-failed'
    | 'new-version'
    | 'up-to-date'
    | 'progress'
    | 'asset-updated'
    | 'error-updating'
    | 'finished'
    | 'failed'
    | 'decompress-failed';
  readonly percent?: number;
  readonly message?: string;
  readonly asset?: string;
}
export interface UpdateManager {
  readonly initialised: boolean;
  readonly localVersion: string | null;
  readonly searchPaths: readonly string[];
  readonly totalBytes: number;
  load(manifestPath: string): void;
  check(): void;
  update(): void;
  downloadFailed(): void;
}

let current: Ports | null = null;

/** The ports of this run. */
export const ports = (): Ports => {
  if (!current) throw new Error('no ports: usePorts comes first');
  return current;
};
export function usePorts(given: Ports): void {
  current = given;
}
