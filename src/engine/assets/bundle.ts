import { loop } from '../loop';
import { ports } from '../ports';
import { Contents } from './contents';
import type { Asset, AssetKind, SpriteFrame } from './kinds';
import { type Done, deliver } from './pending';

export type Progress = (done: number, total: number, latest: Asset) => void;

/** A named set of assets. Its code comes from the packaged build, its data from there or from an address. */
export class Bundle {
  private contents: Contents | null = null;
  private opening: Promise<Contents> | null = null;
  private readonly loaded = new Map<string, readonly Asset[]>();
  private readonly counts = new Map<Asset, number>();

  constructor(
    readonly name: string,
    /** The address in front of the bundle's data; '' if that comes with the build. */
    readonly base = '',
  ) {}

  /** If the asset is loaded already, `done` is called before this returns. */
  load<T extends Asset>(path: string, kind: AssetKind<T>, done: Done<T>): void {
    const known = this.get(path, kind);
    if (known) loop.guard(() => done(null, known));
    else deliver(this.fetch(path, kind), done);
  }

  /** Loads all of them or fails; `done` gets them in the order of the paths. */
  loadAll<T extends Asset>(
    paths: readonly string[],
    kind: AssetKind<T>,
    done: Done<readonly T[]>,
    progress?: Progress,
  ): void {
    deliver(this.fetchAll(paths, kind, progress), done);
  }

  /** Loads everything of that kind below a folder, such as 'config'. */
  loadFolder<T extends Asset>(
    folder: string,
    kind: AssetKind<T>,
    done: Done<readonly T[]>,
    progress?: Progress,
  ): void {
    const paths = this.open().then((contents) => contents.pathsBelow(folder, kind));
    deliver(
      paths.then((found) => this.fetchAll(found, kind, progress)),
      done,
    );
  }

  /**
   * Loads all scenes and prefabs with their pictures, so that each then opens at once. It pauses between
   * them, so that the game doesn't freeze meanwhile.
   */
  loadScreens(done: Done<readonly Asset[]>): void {
    const load = async () => {
      const { screens } = await this.open();
      let free = Promise.resolve();
      const fetchNext = ([path, kind]: (typeof screens)[number]) => {
        const asset = free.then(() => this.fetch(path, kind));
        free = free.then(() => ports().pause());
        return asset;
      };
      return Promise.all(screens.map(fetchNext));
    };
    deliver(load(), done);
  }

  /** The loaded asset or null; nothing is loaded. */
  get<T extends Asset>(path: string, kind: AssetKind<T>): T | null {
    for (const asset of this.loaded.get(path) ?? []) if (asset instanceof kind) return asset;
    return null;
  }

  hold(asset: Asset): void {
    this.counts.set(asset, this.countOf(asset) + 1);
  }
  /** Frees the asset when nobody holds it any more. */
  giveBack(asset: Asset): void {
    const left = this.countOf(asset) - 1;
    if (left > 0) this.counts.set(asset, left);
    else this.free(asset);
  }
  countOf(asset: Asset): number {
    return this.counts.get(asset) ?? 0;
  }
  /** Frees what is loaded at the path, however often it is held. */
  release(path: string, kind?: AssetKind): void {
    for (const asset of this.loaded.get(path) ?? []) if (!kind || asset instanceof kind) this.free(asset);
  }

  /** A frame of this bundle's atlases, whether its image is loaded or not. */
  frame(path: string): SpriteFrame | null {
    return this.contents?.index.frames.get(path) ?? null;
  }

  /** @internal a failed opening can be tried again */
  open(): Promise<Contents> {
    this.opening ??= Contents.open(this.name, this.base).then(
      (contents) => (this.contents = contents),
      (error) => {
        this.opening = null;
        throw new Error(`the bundle "${this.name}" cannot be opened`, { cause: error });
      },
    );
    return this.opening;
  }

  private free(asset: Asset): void {
    this.counts.delete(asset);
    const rest = (this.loaded.get(asset.path) ?? []).filter((a) => a !== asset);
    if (rest.length) this.loaded.set(asset.path, rest);
    else this.loaded.delete(asset.path);
  }

  private async fetchAll<T extends Asset>(
    paths: readonly string[],
    kind: AssetKind<T>,
    progress?: Progress,
  ): Promise<readonly T[]> {
    let done = 0;
    const fetchOne = async (path: string) => {
      const asset = await this.fetch(path, kind);
      done++;
      loop.guard(() => progress?.(done, paths.length, asset));
      return asset;
    };
    return Promise.all(paths.map(fetchOne));
  }

  /** @internal */
  async fetch<T extends Asset>(path: string, kind: AssetKind<T>): Promise<T> {
    const contents = await this.open();
    const known = this.get(path, kind);
    if (known) return known;
    const asked = `${kind.what} "${path}" in the bundle "${this.name}"`;
    const made = await contents.make(path, kind).catch((cause) => {
      throw new Error(`the ${asked} cannot be loaded`, { cause });
    });
    if (!(made instanceof kind)) throw new Error(`no ${asked}`);
    return this.keep(made, kind);
  }

  /** Another load of the same path may have been faster. */
  private keep<T extends Asset>(made: T, kind: AssetKind<T>): T {
    const first = this.get(made.path, kind);
    if (!first) this.loaded.set(made.path, [...(this.loaded.get(made.path) ?? []), made]);
    return first ?? made;
  }
}
