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
 * One tile a game: some open a room list, the others join at once, if their bundle is on the phone. Games that open a
 * window over the lobby have entries of their own on their tiles.
 */
export class GameTiles {
  /** What was tapped before there was a list of games. */
  private awaited: (() => void) | null = null;

  constructor(private readonly view: LobbyView) {}

  /** Whether the service offers rooms shows on the tiles. */
  refreshPlayButton(): void {
    for (const [cls, tile] of this.view.Tiles) {
      const figure = tile.active && tile.child('Background')?.get(ArmatureDisplay);
      if (!figure) continue;
      figure.armature = 'Armature';
      figure.play(hasRooms(cls) ? 'animation_lobby' : 'animation_close', FOREVER);
    }
  }

  /** Without a list of games, which can get lost, the tap counts once it has come. */
  onPlayClicked(button: Button | null, cls: string): void {
    if (lobby.plays.size > 0) {
      this.open(button, cls);
      return;
    }
    this.view.showWaiting(true);
    this.awaited = () => this.open(button, cls);
    LobbyModel.Instance.sendGetGames();
  }

  /** The player is told that it has failed: nothing opens later by itself. */
  giveUp(): void {
    this.awaited = null;
  }

  /** The list of games is here. */
  onGames(): void {
    const { awaited } = this;
    this.awaited = null;
    this.refreshPlayButton();
    if (!awaited) return;
    this.view.showWaiting(false);
    awaited();
  }

  /** Without a button, as from a task, nothing is fetched: the confirmed join does that. */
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

  /** A bundle that was never on the phone is only fetched: the player taps again. Otherwise the join opens it. */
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
