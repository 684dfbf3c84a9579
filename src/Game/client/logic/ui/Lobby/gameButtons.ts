import { ArmatureDisplay, type Button, FOREVER, type Node, type Seconds } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { GameUIEvent, LobbyEvent } from '../../../global/enum/game/Event';
import type { GameType, PlayType } from '../../../global/enum/game/Game';
import { showDownTip } from '../../../global/enum/game/UIUtils';
import { gameOf, RUMMY } from '../../../global/games';
import { LobbyModel, lobby } from '../../../model/LobbyModel';
import type { LobbyView } from './LobbyView';
import { sayComingSoon } from './opening';

// One button a game: some open a room list, the others join at once, if their bundle is on the phone. Games that open
// a window over the lobby have entries of their own on their tiles.

/** When the service takes longer, a list opens with the rooms that are known. */
const LONGEST_WAIT: Seconds = 1;

/** Whether the service offers rooms shows on the buttons. */
export function refreshPlayButton(this: LobbyView): void {
  for (const [cls, button] of this.Tiles) {
    const figure = button.active && button.child('Background')?.get(ArmatureDisplay);
    if (!figure) continue;
    figure.armature = 'Armature';
    figure.play(hasRooms(cls) ? 'animation_lobby' : 'animation_close', FOREVER);
  }
}

/** Without a list of games, which can get lost, the tap counts once it has come. */
export function onPlayClicked(this: LobbyView, button: Button | null, cls: string): void {
  if (lobby.plays.size > 0) {
    this.openGame(button, cls);
    return;
  }
  this.showWaiting(true);
  this.awaitedGame = () => this.openGame(button, cls);
  LobbyModel.Instance.sendGetGames();
}

/** The list of games is here. */
export function onGames(this: LobbyView): void {
  const { awaitedGame } = this;
  this.awaitedGame = null;
  this.refreshPlayButton();
  if (!awaitedGame) return;
  this.showWaiting(false);
  awaitedGame();
}

/** Without a button, as from a task, nothing is fetched: the confirmed join does that. */
export function openGame(this: LobbyView, button: Button | null, cls: string): void {
  const game = gameOf(Number(cls));
  if (!game || game.tile?.isClosed || !hasRooms(game.cls)) {
    sayComingSoon();
    return;
  }
  if (game.family !== undefined && !game.bundle) {
    this.openPlayList(game.family, game.cls);
    return;
  }
  const [play] = LobbyModel.Instance.getGamePlayByCls(game.cls);
  if (!play) console.log(`Can not find play:${cls}`);
  else if (button) this.playLoad(game.cls, play.rtype, button.node);
  else join(play.rtype);
}

/** A bundle that was never on the phone is only fetched: the player taps again. */
export function playLoad(this: LobbyView, cls: PlayType, rtype: string, button: Node): void {
  const { bundle, family } = gameOf(cls) ?? {};
  if (!bundle) return;
  const loader = ResLoader.of(bundle);
  if (!ResLoader.isFetched(loader.getBundleName())) {
    showDownTip(button, loader);
    return;
  }
  loader.loadBundle((loaded) => {
    if (!this.isValid || !loaded) return;
    if (family === undefined) join(rtype);
    else this.openPlayList(family, cls);
  });
}

/** With a class, its rooms are asked for first. A hidden list joins by itself. */
export function openPlayList(this: LobbyView, family: GameType, cls?: PlayType, hidden = false): void {
  this._curOpenGameType = cls === undefined ? null : family;
  this._curOpenGameCls = cls ?? null;
  const { PlayList } = this;
  PlayList.node.opacity = hidden ? 0 : 255;
  if (cls === undefined) {
    PlayList.node.active = true;
    PlayList.refreshData(family);
    return;
  }
  LobbyModel.Instance.sendGetGames(cls);
  this.unschedule(openKnownRooms);
  this.scheduleOnce(openKnownRooms, LONGEST_WAIT);
}
const openKnownRooms = (): void => tell(LobbyEvent.LOBBY_OPEN_ROOM_LIST);

export function closePlayList(this: LobbyView): void {
  this.PlayList.node.active = false;
}

function hasRooms(cls: PlayType): boolean {
  return RUMMY.includes(cls) ? LobbyModel.Instance.checkRummy() : LobbyModel.Instance.checkGamePlay(cls);
}

function join(rtype: string): void {
  tell(GameUIEvent.LOBBY_CASH_JOIN, rtype);
}
