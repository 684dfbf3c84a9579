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
/** How long to wait for an answer before the player is told that the service is busy. */
const PATIENCE: Milliseconds = 5000;
/** The lobby's banner. While it can be touched, nothing is open over the lobby. */
const BANNER = `${Layer.Canvas}/${Layer.UILayer}/LobbyView/BannerFrame/Banner`;

/**
 * Opens a window for which the player hasn't asked, once nothing else is open. If the player opens it
 * meanwhile, it doesn't come again. `missed` is called if they go to a table before it comes.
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

/** Opens something that comes by itself, once the player has nothing open over the lobby. */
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

/** Makes a callback for an answer. It opens nothing if the player has turned to something else by then. */
export function unlessGone<Given extends readonly unknown[]>(open: (...given: Given) => void) {
  const place = whereabouts();
  // what was tapped before this may never come, so it doesn't count
  const wasOpening = isOpening();
  return (...given: Given): void => {
    if (place === whereabouts() && (wasOpening || !isOpening())) open(...given);
  };
}
/** The same for what the player has tapped. If no answer comes, they are told that the service is busy. */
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
/** The lobby's banner, or the scene if the banner is covered or missing. */
function whereabouts(): Node {
  const banner = scenes.current.find(BANNER);
  return banner && isFree(banner) ? banner : scenes.current;
}

/** The player has opened something over the lobby. */
export function isLobbyCovered(): boolean {
  const banner = scenes.current.find(BANNER);
  return banner !== null && (isOpening() || !isFree(banner));
}
/** Looks at the upper half only: the assistant, which opens by itself, may cover the lower one. */
function isFree(banner: Node): boolean {
  const { x, y, width, height } = banner.worldBox;
  return isOpenAt(banner, { x: x + width / 2, y: y + height * 0.75 });
}
