import { assets, type Bundle, type Node, onRestart, Prefab, scenes } from '#engine';
import { say } from '#src/Game/client/global/say';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { UIPath } from '../../../global/enum/game/Const';
import { GameUIEvent, LobbyEvent } from '../../../global/enum/game/Event';
import type { PlayType } from '../../../global/enum/game/Game';
import { showDownTipBundleName } from '../../../global/enum/game/UIUtils';
import { LobbyModel } from '../../../model/LobbyModel';

// What a tap opens: once, however often the player taps meanwhile. A screen that this build does not have yet says so.

export function openPanel(path: UIPath, onLoaded?: (panel: Node) => void, z?: number): void {
  ifThere(assets.resources, path, () => UIHelper.Instance.addMaskLayer(path, onLoaded, z));
}

/** From an asset bundle that is loaded; once, also while it is open. */
export function openBundlePanel(
  bundleName: string,
  path: string,
  onLoaded?: (panel: Node) => void,
  z?: number,
): void {
  const bundle = assets.bundle(bundleName);
  if (!bundle || UIHelper.Instance.isOpenMaskLayer(path)) return;
  ifThere(bundle, path, () => UIHelper.Instance.addMaskLayerBundle(bundleName, path, onLoaded, z));
}

/** For screens that are opened elsewhere. */
export function openScreen(path: UIPath, open: () => void): void {
  ifThere(assets.resources, path, open);
}

/** Joins a game's first room. */
export function joinGame(cls: PlayType): void {
  const [play] = LobbyModel.Instance.getGamePlayByCls(cls);
  if (play) tell(GameUIEvent.LOBBY_CASH_JOIN, play.rtype);
  else console.log(`Can not find play:${cls}`);
}

/**
 * A page of an asset bundle; the first tap of all only fetches the bundle. The lobby is covered until the page is
 * there, or `open` has opened it.
 */
export function openPage(
  bundleName: string,
  path: string,
  button: Node,
  open = () => UIHelper.Instance.addMaskLayerBundle(bundleName, path, uncover),
): void {
  showDownTipBundleName(bundleName, button, (bundle) => {
    if (bundle) ifThere(bundle, path, open, uncover);
    else uncover();
  });
}

/** The lobby takes no taps while something is on its way. */
export function cover(): void {
  tell(LobbyEvent.WAITING_SUB, { show: true });
}
export function uncover(): void {
  tell(LobbyEvent.WAITING_SUB, { show: false });
}

export function sayComingSoon(): void {
  say('PROMPT_COME');
}

/** What is on its way, with the scene in which the player has asked for it. */
const coming = new Map<string, Node>();
onRestart(() => coming.clear());

export const isOpening = (): boolean => [...coming.values()].includes(scenes.current);
/** Of what isn't opened here. */
export function noteOpening(name: string, isComing: boolean): void {
  if (isComing) coming.set(name, scenes.current);
  else coming.delete(name);
}

/** What comes when the player is in another scene is no longer wanted. */
function ifThere(bundle: Bundle, path: string, open: () => void, missing = () => {}): void {
  if (coming.has(path)) return;
  const scene = scenes.current;
  coming.set(path, scene);
  bundle.load(path, Prefab, (error, _) => {
    coming.delete(path);
    if (scenes.current !== scene) return;
    if (!error) {
      open();
      return;
    }
    missing();
    sayComingSoon();
  });
}
