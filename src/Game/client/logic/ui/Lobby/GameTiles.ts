import { ArmatureDisplay, type Button, FOREVER, type Node } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { GameUIEvent } from '../../../global/enum/game/Event';
import type { PlayType } from '../../../global/enum/game/Game';
import { showDownTip } from '../../../global/enum/game/UIUtils';
import { gameOf, RUMMY } from '../../../global/games';
import { LobbyModel, lobby } from '../../../model/LobbyModel';
import type { LobbyView } from './LobbyView';
import { sayComingSoon } from './opening';

/**
 * The tiles of the games: some open a room list, the others join a room at once, if their bundle is on the
 * phone. Fast rooms open in a window over the lobby; their tiles have a `WindowEntry` for it.
 */
export class GameTiles {
  /** Opens the game that was tapped before the list of games had arrived. */
  private awaited: (() => void) | null = null;

  constructor(private readonly view: LobbyView) {}

  /** Shows on each tile whether the service has rooms for the game. */
  refreshPlayButton(): void {
    for (const [cls, tile] of this.view.Tiles) {
      const figure = tile.active && tile.child('Background')?.get(ArmatureDisplay);
      if (!figure) continue;
      figure.armature = 'Armature';
      figure.play(hasRooms(cls) ? 'animation_lobby' : 'animation_close', FOREVER);
    }
  }

  /** Without a list of games, which may have got lost, asks for it and opens the game once it is here. */
  onPlayClicked(button: Button | null, cls: string): void {
    if (lobby.plays.size > 0) {
      this.open(button, cls);
      return;
    }
    this.view.showWaiting(true);
    this.awaited = () => this.open(button, cls);
    LobbyModel.Instance.sendGetGames();
  }

  /** Called when the player is told that opening has failed: the game must not open later by itself. */
  giveUp(): void {
    this.awaited = null;
  }

  /** Called when the list of games has arrived. */
  onGames(): void {
    const { awaited } = this;
    this.awaited = null;
    this.refreshPlayButton();
    if (!awaited) return;
    this.view.showWaiting(false);
    awaited();
  }

  /** Without a button, as from a task, the bundle isn't fetched here: the join does that. */
  private open(button: Button | null, cls: string): void {
    const game = gameOf(Number(cls));
    if (!game || game.tile?.isClosed || !hasRooms(game.cls)) {
      sayComingSoon();
      return;
    }
    if (game.family !== undefined && !game.bundle) {
      this.view.openPlayList(game.family, game.cls);
      return;
    }
    const [play] = LobbyModel.Instance.getGamePlayByCls(game.cls);
    if (!play) console.log(`Can not find play:${cls}`);
    else if (button) this.playLoad(game.cls, play.rtype, button.node);
    else join(play.rtype);
  }

  /** If the bundle was never on the phone, this only fetches it, and the player taps again. */
  playLoad(cls: PlayType, rtype: string, button: Node): void {
    const { bundle, family } = gameOf(cls) ?? {};
    if (!bundle) return;
    const loader = ResLoader.of(bundle);
    if (!ResLoader.isFetched(loader.getBundleName())) showDownTip(button, loader);
    else if (family === undefined) join(rtype);
    else this.view.openPlayList(family, cls);
  }
}

function hasRooms(cls: PlayType): boolean {
  return RUMMY.includes(cls) ? LobbyModel.Instance.checkRummy() : LobbyModel.Instance.checkGamePlay(cls);
}

function join(rtype: string): void {
  tell(GameUIEvent.LOBBY_CASH_JOIN, rtype);
}
