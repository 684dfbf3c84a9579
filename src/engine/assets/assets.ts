import type { Milliseconds } from '../geometry';
import { after, loop } from '../loop';
import { scenes } from '../scenes';
import { frameSource } from '../ui/sprite';
import { fetchAhead } from './ahead';
import { Bundle } from './bundle';
import { type CodeSource, useCode } from './code';
import { mainBundle } from './contents';
import { forgetImages, useFrame } from './images';
import { SceneAsset, type SpriteFrame } from './kinds';
import { dropWaiting } from './later';
import { type Done, deliver, dropDeliveries } from './pending';
import { forgetRemotes } from './remote';

/** How long to wait before a scene that failed to load is tried again. */
const PAUSE: Milliseconds = 3000;

const bundles = new Map<string, Bundle>();
let asked = 0;
let shown = 0;

/** Everything that the client loads by path. */
export const assets = {
  /** A folder whose pictures take the place of those with the same path outside it: 'gold' has its own 'chip/rupee'. */
  edition: '',

  /** Has to be called first: sets where the packaged build keeps its prefabs and scenes. */
  use(source: CodeSource): void {
    useCode(source);
  },

  /** The bundle "resources"; it opens itself when something of it is first loaded. */
  get resources(): Bundle {
    return bundles.get(mainBundle) ?? remember(new Bundle(mainBundle));
  },
  /** An open bundle by name, or null. */
  bundle(name: string): Bundle | null {
    return bundles.get(name) ?? null;
  },
  /** `address`: a bundle's name, or a URL that ends with it. Calls back at once if the bundle is open. */
  openBundle(address: string, done: Done<Bundle>): void {
    const [name, base] = split(address);
    const known = bundles.get(name);
    if (known) loop.guard(() => done(null, known));
    else deliver(open(new Bundle(name, base)), done);
  },
  /** Downloads a bundle ahead, while `isWanted` says so. False: not all of it came, try again later. */
  fetchAhead: (address: string, isWanted: () => boolean): Promise<boolean> =>
    fetchAhead(...split(address), isWanted),

  /**
   * Replaces the running scene once the new one is loaded, never before this returns: the calling code of the
   * old scene can finish. A failed download is repeated until it works, or until another scene is asked for.
   */
  openScene(name: string, launched?: () => void): void {
    const turn = ++asked;
    deliver(assets.resources.fetch(name, SceneAsset), (error, scene) => {
      if (error?.cause) {
        after(PAUSE, () => {
          if (turn === asked) assets.openScene(name, launched);
        });
      }
      // a scene asked for later may have come first
      if (error || turn < shown) return;
      shown = turn;
      assets.runScene(scene, launched);
    });
  },
  runScene(scene: SceneAsset, launched?: () => void): void {
    scenes.run(scene.path, scene.build, launched);
  },

  /** @internal drops all that is loaded, held or on its way */
  forget(): void {
    assets.edition = '';
    dropDeliveries();
    dropWaiting();
    bundles.clear();
    forgetImages();
    forgetRemotes();
  },
};

function split(address: string): [name: string, base: string] {
  const cut = address.lastIndexOf('/') + 1;
  return [address.slice(cut), address.slice(0, cut)];
}

/** A download that fails is tried once more. */
async function open(bundle: Bundle): Promise<Bundle> {
  await bundle.open().catch(() => bundle.open());
  return remember(bundle);
}

function remember(bundle: Bundle): Bundle {
  const known = bundles.get(bundle.name);
  if (!known) bundles.set(bundle.name, bundle);
  return known ?? bundle;
}

frameSource.get = (path) => (assets.edition && find(`${assets.edition}/${path}`)) || find(path);

function find(path: string): SpriteFrame | null {
  for (const bundle of bundles.values()) {
    const frame = bundle.frame(path);
    if (!frame) continue;
    useFrame(frame);
    return frame;
  }
  return null;
}
