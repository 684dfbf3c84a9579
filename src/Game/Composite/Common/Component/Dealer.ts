import { type Seconds, tween } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { OddsEvent } from '../Utils/CompositeEvent';

/** How long the winners are seen. */
export const WIN: Seconds = 2.5;

/** Shows on the table what the service decides. */
export abstract class Dealer extends Listener {
  /** Shows who has won, and then lets the coins change hands. Ends with the tweens of the node. */
  protected showWin(lasts = WIN, before: Seconds = 0): void {
    tween(this.node)
      .delay(before)
      .call(() => {
        this.markWinners();
        tell(OddsEvent.ODDS_SHOW_WIN);
      })
      .delay(lasts)
      .call(() => {
        this.hideMarks();
        tell(OddsEvent.ODDS_RECYCLING);
      })
      .start();
  }
  /** What only this game shows with its areas. */
  protected markWinners(): void {}
  protected hideMarks(): void {}
}
