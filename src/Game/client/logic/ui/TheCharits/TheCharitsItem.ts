import type { Label, Node, Sprite } from '#engine';
import { color } from '#kit';
import { placeLook } from './places';
import { RankedPlayer } from './RankedPlayer';
import type { RankRow } from './records';
import { state } from './TheCharitsModel';

const MEDALS = 3;

/** A place in a list of the ranking. */
export class TheCharitsItem extends RankedPlayer {
  Back!: Sprite;
  /** All that is visible in the row. It stays hidden in the empty row below the last player. */
  Content!: Node;
  Crown!: Sprite;
  Rank!: Label;
  Reward!: Node;
  RewardAmount!: Label;

  onItemInitCallFunc(row: RankRow): void {
    const { uid, name, reward_num } = row;
    const rank = Number(row.rank);
    if (!uid && !name && !rank) return;
    this.Content.active = true;
    this.showPlayer(row, state.TheCharits?.RankTypeN ?? 1);
    this.Back.path = placeLook(rank);
    const hasMedal = rank > 0 && rank <= MEDALS;
    this.Crown.node.active = hasMedal;
    if (hasMedal) this.Crown.path = `contest/rank${rank}`;
    if (rank) this.Rank.text = rank;
    this.Rank.node.color = hasMedal ? color.onGold : color.soft;
    this.Reward.active = reward_num !== undefined;
    this.RewardAmount.text = reward_num ?? '';
  }
}
