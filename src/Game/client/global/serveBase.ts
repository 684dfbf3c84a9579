import { useGame } from '../../fromework/game';
import { tell } from '../../fromework/global/event/EventHelper';
import { isInRoom } from '../model/lobby';
import { RedDotEvent } from './enum/game/Event';
import { RedDotKey } from './enum/game/Game';
import { games } from './games';
import { endNetworkAlert, showNetworkAlert } from './networkAlert';
import { PopHelper } from './PopHelper';
import { say } from './say';

/** Hands the base (`fromework`) what it needs from the game. */
export function serveBase(): void {
  useGame({
    say,
    showWaiting: (delay, text) => PopHelper.Instance.showWaiting(delay, text),
    hideWaiting: () => PopHelper.Instance.hideWaiting(),
    isPlaying: isInRoom,
    showNetworkAlert,
    endNetworkAlert,
    showUnread: (value) => tell(RedDotEvent.REFRESH_RED_DOT_DATA, { key: RedDotKey.ServiceUnread, value }),
    sceneOf(bundle) {
      const [scene, ...others] = games.flatMap((game) => (game.bundle === bundle && game.scene) || []);
      return others.length ? undefined : scene;
    },
  });
}
