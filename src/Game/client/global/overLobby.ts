import {
  after,
  assets,
  cancelTimer,
  every,
  isOpenAt,
  type Milliseconds,
  type Node,
  Prefab,
  scenes,
} from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { isOpening } from '../logic/ui/Lobby/opening';
import { Layer, type UIPath } from './enum/game/Const';
import { openInTurn } from './openInTurn';
import { say } from './say';

const PAUSE: Milliseconds = 500;
/** For an answer. */
const PATIENCE: Milliseconds = 5000;
/** Whoever can touch the banner has nothing open. */
const BANNER = `${Layer.Canvas}/${Layer.UILayer}/LobbyView/BannerFrame/Banner`;

/**
 * A window that nobody has asked for. One that the player opens meanwhile doesn't come again. `missed`: the player has gone
 * to a table before it came.
 */
export function openOverLobby(path: UIPath, onLoaded = (_: Node): void => {}, missed = () => {}): void {
  const { Instance } = UIHelper;
  const scene = scenes.current;
  const isHere = () => scene === scenes.current;
  const isWanted = () => isHere() && !Instance.isOpenMaskLayer(path);
  const open = () => openInTurn({ path, onLoaded });
  const end = () => isHere() || missed();
  assets.resources.load(path, Prefab, () => onceLobbyIsFree(isWanted, open, end));
}

/** What comes by itself lands on nothing that the player has opened. */
export function onceLobbyIsFree(isWanted: () => boolean, open: () => void, unwanted = () => {}): void {
  const look = () => {
    const isOver = !isWanted();
    if (!isOver && isLobbyCovered()) return;
    cancelTimer(watch);
    if (isOver) unwanted();
    else open();
  };
  const watch = every(PAUSE, look);
  look();
}

/** For what opens only once the service has answered: by then the player may have turned to something else. */
export function unlessGone<Given extends readonly unknown[]>(open: (...given: Given) => void) {
  const place = whereabouts();
  // what was tapped before may never come
  const wasOpening = isOpening();
  return (...given: Given): void => {
    if (place === whereabouts() && (wasOpening || !isOpening())) open(...given);
  };
}
/** The same for what the player has tapped for, who also hears why nothing comes. */
export function onceAnswered<Given extends readonly unknown[]>(open: (...given: Given) => void) {
  const goOn = unlessGone(open);
  const timer = after(
    PATIENCE,
    unlessGone(() => say('ERROR_CODE_TIP_507')),
  );
  return (...given: Given): void => {
    cancelTimer(timer);
    goOn(...given);
  };
}
/** The lobby's banner, or the scene while that is covered or has none. */
function whereabouts(): Node {
  const banner = scenes.current.find(BANNER);
  return banner && isFree(banner) ? banner : scenes.current;
}

/** The player has opened something over it. */
export function isLobbyCovered(): boolean {
  const banner = scenes.current.find(BANNER);
  return banner !== null && (isOpening() || !isFree(banner));
}
/** The assistant, who comes by itself, stands before the lower half only. */
function isFree(banner: Node): boolean {
  const { x, y, width, height } = banner.worldBox;
  return isOpenAt(banner, { x: x + width / 2, y: y + height * 0.75 });
}
