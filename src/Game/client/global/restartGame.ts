import { restart } from '#engine';
import { clearSingles } from '#src/Game/fromework/global/single';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { NetHelper } from '../../fromework/net/NetHelper';
import { setLoggedOut } from '../model/lastLogin';

/** Leads the player back to the login page. */
export function logOut(): void {
  setLoggedOut(true);
  restartGame();
}

/** Ends the run in good order and begins at the first scene. The stored login stays. */
export function restartGame(): void {
  EventHelper.Instance.stop();
  NetHelper.Instance.dropWS();
  clearSingles();
  restart();
}
