import { type Asset, type AssetKind, assets, type Bundle, type Done } from '#engine';
import { single } from '#src/Game/fromework/global/single';

/** Loads what the shell's tables need while they run. */
export class AssetsManager {
  static getInstance(): AssetsManager {
    return single(AssetsManager);
  }

  loadBundle(name: string, callback: Done<Bundle>): void {
    assets.openBundle(name, callback);
  }
  /** Finds only what is loaded already. */
  getRes<T extends Asset>(path: string, type: AssetKind<T>, bundleName = 'resources'): T | null {
    return assets.bundle(bundleName)?.get(path, type) ?? null;
  }
  /** Calls back only if the asset could be loaded. */
  getPrefab<T extends Asset>(path: string, type: AssetKind<T>, callback: (asset: T) => void): void {
    assets.resources.load(path, type, (error, asset) => {
      if (!error) callback(asset);
    });
  }
}
