import type { Label } from '#engine';
import { RunBoard } from '../Common/UI/RecordBoard';
import { RBFastEvent, RBFastGameEvent } from '../RedAndBlack/RBFastEvent';
import type { FastGame } from './FastGame';

/** The history board of a fast room, which also shows how often each result came. */
export class FastBoard extends RunBoard<unknown> {
  game!: FastGame;
  /** In the order of `FastGame.counts`. */
  Counts!: readonly Label[];

  protected override readonly events = {
    [RBFastGameEvent.GAME_RECONNECT]: this.refresh,
    [RBFastEvent.S2C_RESET_FAST]: this.refresh,
  };

  protected get history() {
    return this.game.model.declearHistory;
  }
  protected look(round: unknown) {
    return this.game.lookOf(round);
  }

  protected override refresh(): void {
    super.refresh();
    for (const [index, count] of this.game.counts().entries()) {
      const label = this.Counts[index];
      if (label) label.text = count;
    }
  }
}
