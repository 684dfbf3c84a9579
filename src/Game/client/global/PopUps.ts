import { assets, type Component, type Node, Prefab, scenes } from '#engine';
import { Layer } from './enum/game/Const';

/** The order of pop-ups within the top layer: higher ones lie above. */
export const PopZindex = {
  RBFast: 5,
  /** Announces who has won the jackpot. The jackpot's own window covers it, and celebrates in its own way. */
  Banner: 6,
  DozoZodu: 7,
  AddCash: 9,
  CountDown: 10,
  Tips: 20,
  TableMenu: 30,
  BestDeclare: 40,
  Alert: 50,
  NumberEditBox: 60,
} as const;

/** How pop-ups open, and which of them are open. */
export abstract class PopUps {
  /** The latest pop-up of each prefab. */
  private readonly latest = new Map<string, Node>();
  /** Paths of the prefabs that stay loaded. Each is held once. */
  private readonly held = new Set<string>();
  private calls = 0;
  /** By path of the prefab: the latest call of `openOne` that was shown. */
  private readonly shown = new Map<string, number>();

  protected open<T extends Component>(
    path: string,
    type: abstract new () => T,
    z: number,
    parent: Node | undefined,
    show: (pop: T) => void,
  ): void {
    this.load(path, (prefab) => this.add(prefab, type, z, parent, show));
  }
  /** Uses the pop-up of this path that is open once the prefab has loaded, or else opens a new one. */
  protected openOne<T extends Component>(
    path: string,
    type: abstract new () => T,
    z: number,
    parent: Node | undefined,
    show: (pop: T, isNew: boolean) => void,
  ): void {
    const call = ++this.calls;
    this.load(path, (prefab) => {
      // if the same window is loaded twice, the later call may be done first
      if (call < (this.shown.get(path) ?? 0)) return;
      this.shown.set(path, call);
      const open = this.current(path, type);
      if (open) show(open, false);
      else this.add(prefab, type, z, parent, (pop) => show(pop, true));
    });
  }
  protected add<T extends Component>(
    prefab: Prefab,
    type: abstract new () => T,
    z: number,
    parent: Node | undefined,
    show: (pop: T) => void,
  ): void {
    const layer = layerFor(parent);
    if (!layer) return;
    const node = prefab.instantiate();
    layer.add(node, z);
    this.latest.set(prefab.path, node);
    const pop = node.get(type);
    if (pop) show(pop);
  }

  protected load(path: string, done: (prefab: Prefab) => void): void {
    const { resources } = assets;
    resources.load(path, Prefab, (_, prefab) => {
      if (!prefab) return;
      if (!this.held.has(path)) resources.hold(prefab);
      this.held.add(path);
      done(prefab);
    });
  }

  /** The latest pop-up of this path, if it is still open. */
  protected current<T extends Component>(path: string, type: abstract new () => T): T | null {
    const node = this.latest.get(path);
    return node?.isValid ? node.get(type) : null;
  }
  protected take<T extends Component>(path: string, type: abstract new () => T): T | null {
    const pop = this.current(path, type);
    this.latest.delete(path);
    return pop;
  }
}

export const topLayer = () => scenes.current.find(`${Layer.Canvas}/${Layer.TopLayer}`);

export function layerFor(parent: Node | undefined): Node | null {
  const layer = parent ?? topLayer();
  if (layer?.isValid) return layer;
  console.error('no layer for a pop-up');
  return null;
}
