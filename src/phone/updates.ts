import {
  type FilePort,
  type HttpPort,
  type HttpResult,
  loop,
  type UpdateEvent,
  type UpdateManager,
  type UpdateOptions,
  type UpdatePort,
} from '#engine';
import { type Manifest, readManifest, readVersion } from './manifest';

const NAME = 'project.manifest';
const TIMEOUT = 30_000;

/** Brings the app's data files up to date by their manifests. */
export class Updates implements UpdatePort {
  searchPaths: readonly string[] = [];
  constructor(
    private readonly files: FilePort,
    private readonly http: HttpPort,
  ) {}
  create(options: UpdateOptions): UpdateManager {
    return new Update(this.files, this.http, options);
  }
}

class Update implements UpdateManager {
  private local: Manifest | null = null;
  private remote: Manifest | null = null;
  private remoteText = '';
  private missing: string[] = [];
  private done = 0;

  constructor(
    private readonly files: FilePort,
    private readonly http: HttpPort,
    private readonly options: UpdateOptions,
  ) {}

  get initialised(): boolean {
    return this.local !== null;
  }
  get localVersion(): string | null {
    return this.local?.version ?? null;
  }
  get searchPaths(): readonly string[] {
    return ['', ...(this.local?.searchPaths ?? [])].map((path) => `${this.folder}${path && `${path}/`}`);
  }
  get totalBytes(): number {
    return this.changed().reduce((sum, path) => sum + (this.remote?.files[path]?.size ?? 0), 0);
  }

  load(manifestPath: string): void {
    try {
      this.local = readManifest(this.files.readText(manifestPath) ?? '');
    } catch {
      this.local = null;
    }
  }

  check(): void {
    this.run(async () => {
      const isNew = await this.lookForNew();
      this.tell({ code: isNew ? 'new-version' : 'up-to-date' });
    });
  }

  update(): void {
    this.run(async () => {
      if (!(await this.lookForNew())) return this.tell({ code: 'up-to-date' });
      this.missing = this.changed();
      this.done = 0;
      await this.download();
    });
  }

  downloadFailed(): void {
    this.run(() => this.download());
  }

  private get folder(): string {
    return `${this.options.folder.replace(/\/$/, '')}/`;
  }
  /** Where files wait until all have come: a half-finished update changes nothing. */
  private get waiting(): string {
    return `${this.folder.slice(0, -1)}_temp/`;
  }

  private run(work: () => Promise<void>): void {
    if (!this.local) {
      this.tell({ code: 'no-local-manifest' });
      return;
    }
    work().catch((error: unknown) => {
      if (error instanceof Failure) this.tell({ code: error.code });
      else loop.report(error);
    });
  }

  private async lookForNew(): Promise<boolean> {
    const { remoteVersionUrl, remoteManifestUrl, version } = this.local!;
    const remote = parse(readVersion, await this.text(remoteVersionUrl));
    if (this.options.compare(version, remote) >= 0) return false;
    this.remoteText = await this.text(remoteManifestUrl);
    this.remote = parse(readManifest, this.remoteText);
    return true;
  }

  /** The files that are new or changed in the remote version. */
  private changed(): string[] {
    const remote = this.remote?.files ?? {};
    const known = this.local?.files ?? {};
    return Object.keys(remote).filter((path) => remote[path]?.digest !== known[path]?.digest);
  }

  private async download(): Promise<void> {
    const queue = this.missing;
    this.missing = [];
    const total = this.changed().length;
    const worker = async () => {
      for (let path = queue.pop(); path !== undefined; path = queue.pop()) {
        const problem = await this.fetchFile(path);
        if (problem) {
          this.missing.push(path);
          this.tell({ code: 'error-updating', asset: path, message: problem });
        } else {
          this.done++;
          this.tell({ code: 'asset-updated', asset: path });
          this.tell({ code: 'progress', percent: (100 * this.done) / total });
        }
      }
    };
    await Promise.all(Array.from({ length: this.options.concurrent }, worker));
    if (this.missing.length)
      return this.tell({ code: 'failed', message: `${this.missing.length} files missing` });
    this.finish();
    this.tell({ code: 'finished' });
  }

  /** Returns what went wrong, or null. */
  private async fetchFile(path: string): Promise<string | null> {
    const result = await this.get(`${this.local!.packageUrl}${path}`, true);
    if (result.kind !== 'loaded' || result.status !== 200 || !result.bytes) return 'not loaded';
    const target = this.waiting + path;
    if (!this.options.verify(target, result.bytes, this.remote!.files[path]!.digest)) return 'wrong digest';
    return this.write(target, result.bytes) ? null : 'not written';
  }

  private finish(): void {
    for (const path of this.changed()) {
      this.files.makeFolder(folderOf(this.folder + path));
      this.files.rename(this.waiting + path, this.folder + path);
    }
    this.files.remove(this.waiting);
    this.write(this.folder + NAME, this.remoteText);
    this.local = this.remote;
  }

  private write(path: string, data: string | Uint8Array): boolean {
    return this.files.makeFolder(folderOf(path)) && this.files.write(path, data);
  }

  private async text(url: string): Promise<string> {
    const result = await this.get(url, false);
    if (result.kind !== 'loaded' || result.status !== 200) throw new Failure('manifest-download-failed');
    return result.text;
  }
  private get(url: string, binary: boolean): Promise<HttpResult> {
    return new Promise((resolve) => {
      this.http.send({ method: 'GET', url, headers: {}, timeout: TIMEOUT, binary }, resolve);
    });
  }

  private tell(event: UpdateEvent): void {
    loop.guard(() => this.options.event(event));
  }
}

class Failure extends Error {
  constructor(readonly code: UpdateEvent['code']) {
    super(code);
  }
}

function parse<T>(read: (text: string) => T, text: string): T {
  try {
    return read(text);
  } catch {
    throw new Failure('manifest-parse-failed');
  }
}

const folderOf = (path: string): string => path.slice(0, path.lastIndexOf('/') + 1);
