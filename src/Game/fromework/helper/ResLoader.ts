import {
  Asset,
  type AssetKind,
  assets,
  type Bundle,
  type Done,
  onRestart,
  Prefab,
  type Progress,
  ports,
  SceneAsset,
  SpriteFrame,
} from '#engine';
import { deployment } from '#src/deployment';
import { isAndroid } from '#src/Game/platform/Platform';
import { GameConfig } from '#src/GameConfig';
import { game } from '../game';
import { BundleConfig } from '../names';

type Option = AssetKind | Progress | Done<Asset> | undefined;
type BundleDone = (bundle: Bundle | null) => void;

const loaders = new Map<BundleConfig | '', ResLoader>();
onRestart(() => loaders.clear());

/** Loads assets: `Instance` from "resources", with reference counts, other loaders from their own bundles. */
export class ResLoader {
  static get Instance(): ResLoader {
    return loaderOf('');
  }
  /** The loader of a bundle. It finds the game's scene by itself, unless several games share the bundle. */
  static of(bundle: BundleConfig): ResLoader {
    return loaderOf(bundle);
  }
  static get SlotGame(): ResLoader {
    return loaderOf(BundleConfig.SlotGame);
  }
  static get ThreeSlotLoader(): ResLoader {
    return loaderOf(BundleConfig.ThreeSlot);
  }
  static get RBFastLoader(): ResLoader {
    return loaderOf(BundleConfig.RBFast);
  }
  static get DozoZoduLoader(): ResLoader {
    return loaderOf(BundleConfig.DozoZodu);
  }
  static get DTGame(): ResLoader {
    return loaderOf(BundleConfig.DTGame);
  }
  static get TpWar(): ResLoader {
    return loaderOf(BundleConfig.TpwarGame);
  }
  static get BlashSpace(): ResLoader {
    return loaderOf(BundleConfig.BlashSpace);
  }
  static get AndarBahar(): ResLoader {
    return loaderOf(BundleConfig.AndarBahar);
  }
  static get LuckGame(): ResLoader {
    return loaderOf(BundleConfig.LuckGame);
  }
  static get TraditionAndarBahar(): ResLoader {
    return loaderOf(BundleConfig.TraditionAndarBahar);
  }

  /** Whether this phone has fetched the bundle before: then it opens without a download. */
  static isFetched(bundleName: string): boolean {
    return ports().store.get(markerOf(bundleName)) === '1';
  }

  /** Releases the prefab of a closed window. In bundles that `RELEASED` doesn't list it stays loaded. */
  static releaseBundleRes(bundleName: string, path: string): void {
    if (RELEASED.has(bundleName)) ResLoader.Instance.releaseNameBundleRes(bundleName, path);
  }

  /** The address before a bundle's name: the Android app downloads bundles from the asset store. */
  private readonly romate = isAndroid()
    ? `${deployment.assetStore}/harbor/${GameConfig.Channel}/remote/`
    : '';

  constructor(private bundleName = '') {}

  // ---- the bundle "resources"

  /**
   * The kind and the callbacks are optional; of two callbacks, the first is for the progress. Every success
   * counts as one reference, even if the asset was loaded before; `done` is then called before this returns.
   */
  loadRes(path: string, done?: Done<Asset>): void;
  loadRes(path: string, progress: Progress, done: Done<Asset>): void;
  loadRes<T extends Asset>(path: string, kind: AssetKind<T>, done?: Done<T>): void;
  loadRes<T extends Asset>(path: string, kind: AssetKind<T>, progress: Progress, done: Done<T>): void;
  loadRes(url: string, ...options: readonly Option[]): void {
    const { type, onProgess, onCompleted } = readOptions(options);
    const { resources } = assets;
    const isNew = !resources.get(url, type);
    resources.load(url, type, (...result) => {
      const [, asset] = result;
      if (asset) resources.hold(asset);
      if (asset && isNew) onProgess?.(1, 1, asset);
      onCompleted?.(...result);
    });
  }

  releaseRes(path: string, kind: AssetKind = Asset): void {
    const asset = this.getRes(path, kind);
    if (asset) assets.resources.giveBack(asset);
  }

  getRes<T extends Asset>(path: string, kind: AssetKind<T>): T | null {
    return assets.resources.get(path, kind);
  }

  // ---- the loader's own bundle

  setBundleName(name: string): void {
    this.bundleName = name;
  }
  getBundleName(): string {
    return this.bundleName;
  }
  getBundle(): Bundle | null {
    return assets.bundle(this.bundleName);
  }

  loadBundle(done: BundleDone): void {
    const isFirst = !ResLoader.isFetched(this.bundleName) && !this.getBundle();
    if (isFirst) this.download(this.bundleName, done);
    else this.loadBundleName(this.bundleName, done);
  }

  /** Downloads a bundle with everything that it shows, and tells the player whether that has worked. */
  download(bundleName: string, done: BundleDone): void {
    this.loadBundleName(bundleName, (bundle) => {
      if (!bundle) {
        done(null);
        return;
      }
      bundle.loadScreens((...[error]) => {
        game().say(error ? 'DOWNLOAD_FAILED' : 'DOWNLOAD_DONE');
        done(error ? null : bundle);
      });
    });
  }

  /** Downloads the bundle before anybody needs it, without telling the player. Returns whether it is here. */
  async fetchAhead(isWanted: () => boolean): Promise<boolean> {
    const { bundleName } = this;
    if (ResLoader.isFetched(bundleName)) return true;
    const isHere = await assets.fetchAhead(this.romate + bundleName, isWanted);
    if (isHere) ports().store.set(markerOf(bundleName), '1');
    return isHere;
  }

  /** Loads a bundle, and tells the player only if that fails. */
  loadBundleName(bundleName: string, done: BundleDone): void {
    const loaded = assets.bundle(bundleName);
    if (loaded) {
      done(loaded);
      return;
    }
    assets.openBundle(this.romate + bundleName, (error, bundle) => {
      if (error) game().say('DOWNLOAD_FAILED');
      else ports().store.set(markerOf(bundleName), '1');
      done(bundle);
    });
  }

  /** Replaces the running scene once everything that the new one shows has loaded. */
  loadBundleScene(name = game().sceneOf(this.bundleName), onFailed?: () => void): void {
    if (!name) {
      console.log('loadBundleScene ====================name empty');
      return;
    }
    this.fetchScene(name, (scene) => {
      if (scene) assets.runScene(scene);
      else onFailed?.();
    });
  }
  /** Loads a scene with everything that it shows; null if that fails. */
  fetchScene(name: string, done: (scene: SceneAsset | null) => void, progress?: () => void): void {
    const bundle = this.getBundle();
    bundle?.load(name, SceneAsset, (sceneError, scene) => {
      if (sceneError) {
        done(null);
        return;
      }
      progress?.();
      bundle.loadFolder('res', Asset, (...[error]) => done(error ? null : scene), progress);
    });
  }

  loadBundleAsset<T extends Asset>(path: string, kind: AssetKind<T>, done: (asset: T) => void): void {
    this.getBundle()?.load(path, kind, (error, asset) => {
      if (!error) done(asset);
    });
  }
  /** Loads all assets of the kind below the path. */
  loadBundleAssets<T extends Asset>(
    path: string,
    kind: AssetKind<T>,
    done: (assets: readonly T[]) => void,
  ): void {
    this.getBundle()?.loadFolder(path, kind, (error, found) => {
      if (!error) done(found);
    });
  }
  loadBundleSprite(path: string, done: (frame: SpriteFrame) => void): void {
    this.loadBundleAsset(path, SpriteFrame, done);
  }
  /** A skeletal figure is a prefab with its player. */
  loadBundleSkeleton(path: string, done: (figure: Prefab) => void): void {
    this.loadBundleAsset(path, Prefab, done);
  }

  releaseBundleRes(path: string, kind?: AssetKind): void {
    this.releaseNameBundleRes(this.bundleName, path, kind);
  }
  releaseNameBundleRes(bundleName: string, path: string, kind?: AssetKind): void {
    assets.bundle(bundleName)?.release(path, kind);
  }
}

const RELEASED: ReadonlySet<string> = new Set([
  BundleConfig.SlotGame,
  BundleConfig.DTGame,
  BundleConfig.TpwarGame,
  BundleConfig.BlashSpace,
  BundleConfig.AndarBahar,
  BundleConfig.TraditionAndarBahar,
  BundleConfig.ReferAndEarn,
]);

const markerOf = (bundleName: string) => `${bundleName}_sdhjytdfsd`;

function loaderOf(bundle: BundleConfig | ''): ResLoader {
  const loader = loaders.get(bundle) ?? new ResLoader(bundle);
  loaders.set(bundle, loader);
  return loader;
}

interface LoadOptions {
  type: AssetKind;
  onProgess?: Progress;
  onCompleted?: Done<Asset>;
}

function readOptions(options: readonly Option[]): LoadOptions {
  const read: LoadOptions = { type: Asset };
  for (const [i, option] of options.entries()) {
    if (!option) continue;
    if (isKind(option)) read.type = option;
    else if (isProgress(option, options[i + 1])) read.onProgess = option;
    else read.onCompleted = option;
  }
  return read;
}

const isKind = (option: NonNullable<Option>): option is AssetKind =>
  option === Asset || option.prototype instanceof Asset;
const isProgress = (option: Progress | Done<Asset>, next: unknown): option is Progress => next !== undefined;
