import { type Asset, type AssetKind, assets, type Bundle, type Done } from '#engine';
import { single } from '#src/Game/fromework/global/single';

export const BUNDLE_SOURCE = { LUDO: 'Ludo', Dudora: 'Dudora' } as const;

/** Asset bundles as promises. */
export class BundleManager {
  static get Instance(): BundleManager {
    return single(BundleManager);
  }

  private readonly bundleList = new Map<string, Bundle>();

  getBundle(name: string): Bundle | null {
    return this.bundleList.get(name) ?? null;
  }
  /** Undefined for an empty name. */
  async getBundleBySource(name: string): Promise<Bundle | undefined> {
    if (!name) return undefined;
    const bundle = this.getBundle(name) ?? (await result<Bundle>((done) => assets.openBundle(name, done)));
    this.bundleList.set(name, bundle);
    return bundle;
  }

  /** Each call holds the asset once more. */
  async getBundleResByName<T extends Asset>(
    bundleName: string,
    path: string,
    type: AssetKind<T>,
  ): Promise<T | undefined> {
    return this.getBundleRes(await this.getBundleBySource(bundleName), path, type);
  }
  async getBundleRes<T extends Asset>(
    bundle: Bundle | undefined,
    path: string,
    type: AssetKind<T>,
  ): Promise<T | undefined> {
    if (!bundle) return undefined;
    const asset = await result<T>((done) => bundle.load(path, type, done));
    bundle.hold(asset);
    return asset;
  }
  async releaseRes(bundleName: string, path: string, type: AssetKind): Promise<void> {
    (await this.getBundleBySource(bundleName))?.release(path, type);
  }
}

function result<T>(ask: (done: Done<T>) => void): Promise<T> {
  return new Promise((resolve, reject) =>
    ask((...[error, asset]) => {
      if (error) reject(error);
      else resolve(asset);
    }),
  );
}
