import { assets, type Bundle, type Node, onRestart, Prefab, scenes } from '#engine';
import { say } from '#src/Game/client/global/say';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { UIPath } from '../../../global/enum/game/Const';
import { GameUIEvent, LobbyEvent } from '../../../global/enum/game/Event';
import type { PlayType } from '../../../global/enum/game/Game';
import { showDownTipBundleName } from '../../../global/enum/game/UIUtils';
import { LobbyModel } from '../../../model/LobbyModel';

// Opens what the player taps, only once however often they tap. For a screen that this build lacks, the
// player is told that it is still to come.

export function openPanel(path: UIPath, onLoaded?: (panel: Node) => void, z?: number): void {
  ifThere(assets.resources, path, () => UIHelper.Instance.addMaskLayer(path, onLoaded, z));
}

/** Opens a panel from an asset bundle that is loaded, unless the panel is open already. */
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

/** For screens that open in a way of their own: calls `open` once the prefab has loaded. */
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
 * Opens a page of an asset bundle; the very first tap only fetches the bundle. The lobby is covered until the
 * page is there. A caller's own `open` has to uncover it itself.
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

/** Covers the lobby, which then takes no taps, while something is being loaded. */
export function cover(): void {
  tell(LobbyEvent.WAITING_SUB, { show: true });
}
export function uncover(): void {
  tell(LobbyEvent.WAITING_SUB, { show: false });
}

export function sayComingSoon(): void {
  say('PROMPT_COME');
}

/** What is being loaded, by path, with the scene in which the player has asked for it. */
const coming = new Map<string, Node>();
onRestart(() => coming.clear());

export const isOpening = (): boolean => [...coming.values()].includes(scenes.current);
/** For what is opened elsewhere, such as the room list. */
export function noteOpening(name: string, isComing: boolean): void {
  if (isComing) coming.set(name, scenes.current);
  else coming.delete(name);
}

/** Opens nothing if the player is in another scene by the time the prefab has loaded. */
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
