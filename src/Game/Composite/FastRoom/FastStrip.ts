import type { ResultLook } from '../Common/Component/ResultItem';
import { RecordStrip } from '../Common/UI/RecordStrip';
import { RBFastEvent, RBFastGameEvent } from '../RedAndBlack/RBFastEvent';
import type { FastGame } from './FastGame';

/** The last results of a fast room, with a border round the newest. */
export class FastStrip extends RecordStrip<unknown> {
  game!: FastGame;

  protected override readonly events = {
    [RBFastGameEvent.GAME_RECONNECT]: () => this.refreshTopRecord(),
    [RBFastEvent.S2C_RESET_FAST]: () => this.refreshTopRecord(true),
  };

  protected get history() {
    return this.game.model.declearHistory;
  }
  protected look(round: unknown): ResultLook {
    return { ...this.game.lookOf(round), isGold: round === this.history.historyArray.at(-1) };
  }
}
