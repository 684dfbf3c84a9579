import type { Label } from '#engine';
import { RunBoard } from '../Common/UI/RecordBoard';
import type { FastGame } from './FastGame';

/** The results of a fast room, and how often each came. */
export class FastBoard extends RunBoard<unknown> {
  game!: FastGame;
  /** In the order of the game's counts. */
  Counts!: readonly Label[];

  protected get history() {
    return this.game.model.declearHistory;
  }
  protected look(round: unknown) {
    return this.game.lookOf(round);
  }

  override onLoad(): void {
    super.onLoad();
    for (const [index, count] of this.game.counts().entries()) {
      const label = this.Counts[index];
      if (label) label.text = count;
    }
  }
}
