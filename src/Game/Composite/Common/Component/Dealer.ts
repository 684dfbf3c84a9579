import { type Seconds, tween } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { OddsEvent } from '../Utils/CompositeEvent';

/** How long the winners stay marked. */
export const WIN: Seconds = 2.5;

/** Shows on the table what the service decides. */
export abstract class Dealer extends Listener {
  /** Marks the winners, then has the coins change hands. Stopping the tweens of `node` cancels both. */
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
  /** Shows the game's own marks, if it has any; the areas light up by themselves. */
  protected markWinners(): void {}
  protected hideMarks(): void {}
}
