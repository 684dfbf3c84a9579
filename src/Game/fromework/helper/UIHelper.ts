import { assets, type Bundle, type Node, Prefab, scenes } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { ResLoader } from './ResLoader';
import { UILayer } from './UILayer';

/** How a screen was opened: over the others, or in place of them. */
export const UIAddType = { ADD: 0, CHANGE: 1 } as const;
export type UIAddType = (typeof UIAddType)[keyof typeof UIAddType];

type Loaded = (node: Node) => void;
/** A prefab whose component is looked up by name. */
interface PrefabConfig {
  readonly prefab: string;
  readonly clsname: string;
}
interface Opening {
  readonly path: string;
  readonly z: number;
  readonly onLoaded: Loaded | undefined;
  readonly clsname?: string;
  readonly addType?: UIAddType;
}

/** The usual z-index of a screen in its layer. */
const Z = 10;

/**
 * The layers of the running scene, and what was opened in them by path. Screens go into the UI layer and form
 * a stack to go back on; panels go into the mask layer, which lies on top. Close here what was opened here.
 */
export class UIHelper {
  static get Instance(): UIHelper {
    return single(UIHelper);
  }

  private readonly ui = new UILayer();
  private readonly bg = new UILayer();
  private readonly mask = new UILayer();
  private stack: { readonly layer: Node; readonly addType: UIAddType }[] = [];
  private readonly bundles = new Map<string, Bundle>();

  /** Forgets everything and closes nothing. */
  init(): void {
    for (const { opened } of [this.ui, this.bg, this.mask]) opened.clear();
    this.stack = [];
    this.bundles.clear();
  }

  /** Called by each scene as it loads, with its layers. Those of the previous scene end. */
  setLayers(bg: Node, ui: Node, mask: Node): void {
    this.endLayers([bg, ui, mask]);
    this.bg.node = bg;
    this.ui.node = ui;
    this.mask.move(mask);
    scenes.events.add('ending', this.mask.rescue, this.mask);
  }
  release(): void {
    this.endLayers([]);
  }

  get uiLayer(): Node | undefined {
    return this.ui.node;
  }

  // ---- screens

  addLayer(path: string, onLoaded?: Loaded, z = Z): void {
    this.open(this.ui, { path, z, onLoaded, addType: UIAddType.ADD });
  }
  /** Closes the other screens at once. */
  changeLayer(path: string, onLoaded?: Loaded, z = Z): void {
    for (const screen of [...this.ui.opened.keys()]) this.removeLayer(screen);
    this.open(this.ui, { path, z, onLoaded, addType: UIAddType.CHANGE });
  }
  removeLayer(node: Node): void {
    this.stack = this.stack.filter(({ layer }) => layer !== node);
    this.ui.close(node);
  }
  /** Returns to the previous screen. If the top one had replaced it, the previous one is opened again. */
  back(onLoaded?: Loaded, z = Z): void {
    const [below, top] = this.stack.slice(-2);
    if (!below || !top) return;
    const path = this.ui.opened.get(below.layer);
    if (top.addType === UIAddType.ADD) this.removeLayer(top.layer);
    else if (path !== undefined) this.changeLayer(path, onLoaded, z);
  }
  /** Only makes the screen: the caller has to add it to a node. */
  loadLayer(path: string, onLoaded: Loaded): void {
    ResLoader.Instance.loadRes(path, Prefab, (_, prefab) => {
      if (prefab) onLoaded(prefab.instantiate());
    });
  }

  addBgLayer(path: string, onLoaded?: Loaded, z = Z): void {
    this.open(this.bg, { path, z, onLoaded });
  }
  removeBGLayer(node: Node): void {
    this.bg.close(node);
  }

  // ---- panels

  /** Every call opens another panel, even for the same path. */
  addMaskLayer(path: string, onLoaded?: Loaded, z = Z): void {
    this.open(this.mask, { path, z, onLoaded });
  }
  addMaskLayer2(config: Partial<PrefabConfig>, onLoaded?: Loaded, z = Z): void {
    if (demandComplete(config)) this.open(this.mask, { ...config, path: config.prefab, z, onLoaded });
  }
  removeMaskLayer(node: Node): void {
    this.mask.close(node);
  }
  /** Keeps a panel open when the scene changes, so that what the player types there isn't lost. */
  outlast(panel: Node): void {
    this.mask.outlast(panel);
  }

  /** Does nothing unless the bundle is loaded. */
  addMaskLayerBundle(bundleName: string, path: string, onLoaded?: Loaded, z = Z): void {
    this.addMaskLayerForSubPackage(assets.bundle(bundleName), path, onLoaded, z);
  }
  addMaskLayerBundle2(bundleName: string, config: Partial<PrefabConfig>, onLoaded?: Loaded, z = Z): void {
    if (!demandComplete(config)) return;
    this.openFrom(assets.bundle(bundleName), { ...config, path: config.prefab, z, onLoaded });
  }
  addMaskLayerForSubPackage(bundle: Bundle | null, path: string, onLoaded?: Loaded, z = Z): void {
    this.openFrom(bundle, { path, z, onLoaded });
  }
  removeMaskLayerBundlle(bundleName: string, node: Node): void {
    this.mask.close(node, (path) => ResLoader.releaseBundleRes(bundleName, path));
  }

  isOpenMaskLayer(path: string): boolean {
    return this.getMaskLayer(path) !== undefined;
  }
  /** The latest one, if several panels have this path. */
  getMaskLayer(path: string): Node | undefined {
    return [...this.mask.opened].findLast(([, from]) => from === path)?.[0];
  }

  // ---- bundles

  SetSubBundle(name: string, onLoaded?: () => void): void {
    assets.openBundle(name, (_, bundle) => {
      if (!bundle) return;
      this.bundles.set(name, bundle);
      onLoaded?.();
    });
  }
  /** undefined if the bundle isn't loaded yet; it then begins to load. */
  getSubBundle(name: string): Bundle | undefined {
    const bundle = this.bundles.get(name);
    if (!bundle) this.SetSubBundle(name);
    return bundle;
  }

  /** Opens nothing if the scene ends while the prefab is loading. */
  private open(layer: UILayer, opening: Opening): void {
    const { path } = opening;
    const { node } = layer;
    ResLoader.Instance.loadRes(path, Prefab, (error, prefab) => {
      if (error) console.log('add mask layer error==================', error.message);
      else if (!node?.isValid || !this.show(layer, prefab, opening))
        ResLoader.Instance.releaseRes(path, Prefab);
    });
  }

  private openFrom(bundle: Bundle | null, opening: Opening): void {
    const { node } = this.mask;
    bundle?.load(opening.path, Prefab, (error, prefab) => {
      if (error) console.log('addMaskLayerBundle===', error);
      else if (node?.isValid) this.show(this.mask, prefab, opening);
    });
  }

  /** Returns false if nothing was opened. */
  private show(layer: UILayer, prefab: Prefab, { path, z, onLoaded, clsname, addType }: Opening): boolean {
    if (!layer.node?.isValid) return false;
    const node = prefab.instantiate();
    if (clsname !== undefined && !node.attachNamed(clsname)) {
      node.destroy();
      return false;
    }
    if (addType !== undefined) this.stack.push({ layer: node, addType });
    layer.opened.set(node, path);
    layer.node.add(node, z);
    onLoaded?.(node);
    return true;
  }

  private endLayers(staying: readonly Node[]): void {
    for (const layer of [this.ui, this.bg, this.mask]) {
      layer.end(layer.node !== undefined && staying.includes(layer.node));
    }
    this.stack = [];
  }
}

function demandComplete(config: Partial<PrefabConfig>): config is PrefabConfig {
  if (config.prefab && config.clsname) return true;
  console.log(`error config =============${JSON.stringify(config)}`);
  return false;
}
