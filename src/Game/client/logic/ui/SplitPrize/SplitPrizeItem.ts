import type { Label } from '#engine';
import type { SplitData } from '#src/Game/client/model/common/room';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { ellipsisString } from '#src/Game/fromework/global/TStr';

const NAME_LENGTH = 12;
const VOTES: Readonly<Record<number, string>> = {
  1: 'SPLIT_PRIZE_STATE1',
  2: 'SPLIT_PRIZE_STATE2',
  3: 'SPLIT_PRIZE_STATE3',
};

/** A player's share of the prize, and the player's vote. */
export class SplitPrizeItem extends FadingRow {
  UserName!: Label;
  Score!: Label;
  Drops!: Label;
  Amount!: Label;
  Accepted!: Label;

  onItemInitCallFunc({ user_name = '', score, drop, amount, accepted = 0 }: SplitData): void {
    this.UserName.text = ellipsisString(user_name, NAME_LENGTH);
    this.Score.text = score;
    this.Drops.text = drop;
    this.Amount.text = amount;
    const vote = VOTES[accepted];
    if (vote) this.Accepted.text = LanguageModel.getString(vote);
  }
}
