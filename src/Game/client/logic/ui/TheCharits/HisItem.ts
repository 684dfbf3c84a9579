import { Component, type Label, type Sprite } from '#engine';
import { placeLook } from './places';
import type { RankRow } from './records';

/** A player in the final standing of a period. */
export class HisItem extends Component {
  Back!: Sprite;
  Rank!: Label;
  Name!: Label;
  Reward!: Label;

  onItemInitCallFunc({ rank, name, reward_num }: RankRow): void {
    this.Back.path = placeLook(Number(rank));
    if (rank) this.Rank.text = rank;
    if (name) this.Name.text = name;
    if (reward_num) this.Reward.text = reward_num;
  }
}
