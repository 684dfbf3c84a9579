import { frameSource, type Node, NodePool, type Point, type Seconds, type Sprite, scenes } from '#engine';
import { hear, hearNoMore } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { single } from '#src/Game/fromework/global/single';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { NumericLabel } from '../component/NumericLabel';
import { Alert, type AlertOptions } from '../component/pop/Alert';
import { CountDown } from '../component/pop/CountDown';
import { NumericEditorBox } from '../component/pop/NumericEditorBox';
import type { Amounts, RewardView } from '../component/pop/RewardView';
import { TableMenu, type TableMenuOptions } from '../component/pop/TableMenu';
import { Tips } from '../component/pop/Tips';
import { Waiting } from '../component/pop/Waiting';
import { calling } from './calling';
import { Layer, UIPath } from './enum/game/Const';
import { GameUIEvent } from './enum/game/Event';
import { games } from './games';
import { layerFor, PopZindex, topLayer } from './PopUps';
import { RummyWindows } from './RummyWindows';

export type { AlertOptions } from '../component/pop/Alert';
export { PopZindex } from './PopUps';

const WAITING_Z = 999;
const TIPS = 5;
const TIP_HEIGHT = 56;

/** Names of the windows that games open over the lobby. While one is open, the indicator may show there. */
const WINDOWS = games.flatMap(({ window }) => window?.split('/').at(-1) ?? []);

/**
 * The pop-ups over the running scene: in its top layer, unless a parent is given. Once its prefab has been
 * loaded, a pop-up opens within the call.
 */
export class PopHelper extends RummyWindows {
  static get Instance(): PopHelper {
    return single(PopHelper);
  }

  private readonly tips = new NodePool();
  private readonly countdowns = new Map<string | number, CountDown>();
  /** The latest call for each id: while the prefab loads, another call may follow, or `closeCountdown`. */
  private readonly askedCountdowns = new Map<string | number, object>();
  /** What the indicator is to show once it has loaded. */
  private awaited: ((waiting: Waiting) => void) | null = null;

  constructor() {
    super();
    this.initTipsPool();
  }

  Init(): void {
    hear(this, { [GameUIEvent.SHOW_NUMBER_EDITBOX]: this.showNumberEditBox });
  }

  clear(): void {
    for (const countdown of [...this.countdowns.values()]) countdown.close();
    this.countdowns.clear();
    this.tips.clear();
    hearNoMore(this);
  }

  // ---- tips

  initTipsPool(onReady?: () => void): void {
    this.load(UIPath.Tips, (prefab) => {
      for (let n = 0; n < TIPS; n++) {
        const tip = prefab.instantiate();
        tip.get(Tips)?.init(this.tips);
        this.tips.put(tip);
      }
      onReady?.();
    });
  }

  /** Shows a tip at `position` in the parent, by default in its middle. */
  showTips(text: string, parent?: Node, position: Point = { x: 0, y: 0 }, z: number = PopZindex.Tips): void {
    const tip = this.tips.get();
    if (!tip) {
      console.log(`tips pool is full!!! size is :${this.tips.size}`);
      this.initTipsPool(() => this.showTips(text, parent, position, z));
      return;
    }
    const layer = layerFor(parent);
    if (!layer) {
      this.tips.put(tip);
      return;
    }
    layer.add(Object.assign(tip, { x: position.x, y: position.y }), z);
    // an earlier tip would stick out from behind the new one
    const { y } = tip.toWorld();
    hideTips((other) => Math.abs(other.toWorld().y - y) < TIP_HEIGHT);
    tip.unseen = false;
    tip.get(Tips)?.showTips(text);
    console.log(text);
  }

  // ---- alerts, rewards, the keypad

  /** Opens an alert above all others, which stay open behind it. */
  showAlertAbove(options: AlertOptions, shown: (alert: Alert) => void): void {
    this.load(UIPath.Alert, (prefab) => {
      const alert = layerFor(undefined)
        ?.add(prefab.instantiate(), WAITING_Z + 1)
        .get(Alert);
      alert?.show(options);
      if (alert) shown(alert);
    });
  }
  /** Replaces the alert that is open, but not one with `isLast`. */
  showAlert(options: AlertOptions, parent?: Node): void {
    const z = options.isLast || options.isUrgent ? WAITING_Z + 1 : PopZindex.Alert;
    this.load(UIPath.Alert, (prefab) => {
      if (this.isLastOpen) return;
      this.closeAlert();
      this.add(prefab, Alert, z, parent, (alert) => alert.show(options));
    });
  }
  closeAlert(): void {
    if (!this.isLastOpen) this.take(UIPath.Alert, Alert)?.close();
  }
  private get isLastOpen(): boolean {
    return this.current(UIPath.Alert, Alert)?.isLast ?? false;
  }

  showReward(amounts: Amounts, onClose?: () => void, heading?: string, parent?: Node): void {
    const show = calling<RewardView>('show', amounts, onClose, heading);
    this.load(UIPath.RewardView, (prefab) => {
      const layer = layerFor(parent);
      if (layer) show(layer.add(prefab.instantiate(), PopZindex.Alert));
    });
  }

  showNumberEditBox({ detail: field }: BusEvent<NumericLabel>): void {
    this.openOne(UIPath.NumericEditorBox, NumericEditorBox, PopZindex.NumberEditBox, undefined, (keypad) =>
      keypad.show(field),
    );
  }

  // ---- the waiting indicator

  /** `mode`: a text, true for "searching for players", or the place of the ring in the world. */
  showWaiting(delay: Seconds, mode: string | boolean | Point = '', scale = 1): void {
    if (isLobbyAlone() || isPageOpen()) return;
    const show = (waiting: Waiting) => {
      if (mode === true) waiting.showMatching();
      else if (typeof mode === 'object') waiting.showCardWaiting(delay, mode, scale);
      else waiting.show(mode || '', delay);
    };
    const waiting = this.current(UIPath.Waiting, Waiting);
    if (waiting) {
      show(waiting);
      return;
    }
    this.awaited = show;
    this.load(UIPath.Waiting, (prefab) => {
      const { awaited } = this;
      this.awaited = null;
      if (awaited && topLayer()) this.add(prefab, Waiting, WAITING_Z, undefined, awaited);
    });
  }

  /** `cardOnly`: for whoever has shown the ring. A text on the screen is hidden as well. */
  hideWaiting(cardOnly = false): void {
    this.awaited = null;
    const waiting = this.current(UIPath.Waiting, Waiting);
    if (!cardOnly) {
      waiting?.hide();
      waiting?.hideMatching();
    }
    waiting?.hideCardWaiting();
  }

  // ---- countdowns, each under an id of the caller's

  /** `onEnd` runs with `target` as `this`, even if the countdown is closed. At -99 seconds it never ends. */
  showCountdown(
    text: string,
    seconds: Seconds,
    id: string | number,
    onEnd?: () => void,
    target?: unknown,
    parent?: Node,
    position?: Point,
    showReady = false,
  ): void {
    const asked = {};
    this.askedCountdowns.set(id, asked);
    this.open(UIPath.CountDown, CountDown, PopZindex.CountDown, parent, (countdown) => {
      if (this.askedCountdowns.get(id) !== asked) {
        countdown.node.destroy();
        return;
      }
      if (position) Object.assign(countdown.node, { x: position.x, y: position.y });
      // onEnd may show the next one under the same id
      const end = () => {
        this.countdowns.delete(id);
        onEnd?.call(target);
      };
      this.forgetEndedCountdowns();
      this.countdowns.set(id, countdown);
      countdown.show(text, seconds, end, undefined, showReady);
    });
  }
  closeCountdown(id: string | number): void {
    this.askedCountdowns.delete(id);
    this.countdowns.get(id)?.close();
  }
  getSurplusCountdown(id: string | number): Seconds {
    this.forgetEndedCountdowns();
    return this.countdowns.get(id)?.surplusTime ?? 0;
  }

  /** Forgets those that were destroyed without calling `onEnd`, for example with their scene. */
  private forgetEndedCountdowns(): void {
    for (const [id, countdown] of this.countdowns) if (!countdown.isValid) this.countdowns.delete(id);
  }

  // ---- tables

  showTableMenu(options: TableMenuOptions, parent?: Node): void {
    this.open(UIPath.TableMenu, TableMenu, PopZindex.TableMenu, parent, (menu) => menu.show(options));
  }
  hideTableMenu(): void {
    this.take(UIPath.TableMenu, TableMenu)?.close();
  }

  addDozoZoduMarquee(parent = topLayer()): void {
    this.load(UIPath.DozoZoduMarquee, (prefab) => {
      if (parent?.isValid) parent.add(prefab.instantiate(), PopZindex.Banner);
    });
  }

  /** Shows a built-in head by its number. 0, '' and undefined stand for the first one. */
  static changeHeadUrl(index: string | number | undefined, sprite: Sprite): void {
    const path = `Texture/Head/head_portrait${Number(index ?? 0) === 0 ? 1 : index}`;
    const frame = frameSource.get(path);
    if (frame) sprite.frame = frame;
    else console.log(`Lobby load image error, path:${path}`);
  }
}

/** Hides tips in all layers: those that `isMeant` picks. */
export function hideTips(isMeant: (tip: Node) => boolean = () => true): void {
  for (const { node } of scenes.stage.getAll(Tips)) if (isMeant(node)) node.unseen = true;
}

/** Whether a payment or support page is open. Whatever covers it hides it, so nothing may open by itself. */
export const isPageOpen = (): boolean =>
  [UIPath.RechargeView, UIPath.ServiceView].some((path) => UIHelper.Instance.isOpenMaskLayer(path));

/** Whether the lobby is open, with no game's window over it: it has a waiting sign of its own. */
function isLobbyAlone(): boolean {
  const scene = scenes.current;
  if (!scene.find(`${Layer.Canvas}/${Layer.UILayer}/LobbyView`)) return false;
  return !WINDOWS.some((name) => scene.find(`${Layer.Canvas}/${Layer.TopLayer}/${name}`));
}
