import type { Button } from '#engine';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { lobby } from '#src/Game/client/model/lobby';
import { FastEntry } from '../FastRoom/FastEntry';
import { RBFastModel } from './RBFastModel';
import { RBFastProxy } from './RBFastProxy';

/** The button that leads into the fast Red & Black room. It shows whether "Auto" is on there. */
export class RBFastManager extends FastEntry {
  protected readonly cls = PlayType.GAME_RB_FAST;

  protected get animation(): string {
    const isThere = this.proxy.checkRoomID(lobby.roomIDFast);
    const playsByItself = isThere && this.model.userData?.auto;
    return playsByItself ? 'red_black_window_auto' : 'red_black_window';
  }
  protected get proxy(): RBFastProxy {
    return RBFastProxy.Instance;
  }
  protected get model(): RBFastModel {
    return RBFastModel.Instance;
  }

  onRBFastClicked({ node }: Button): void {
    this.enter(node);
  }
}
