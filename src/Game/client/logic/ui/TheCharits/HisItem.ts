import { Component, type Label, type Sprite } from '#engine';
import { type Sent, toNumber } from '#src/Game/client/model/common/record';
import { placeLook } from './places';

/** A player in the final standing of a period. */
export class HisItem extends Component {
  Back!: Sprite;
  Rank!: Label;
  Name!: Label;
  Reward!: Label;

  onItemInitCallFunc({ rank, name, reward_num }: Sent): void {
    this.Back.path = placeLook(toNumber(rank));
    if (rank) this.Rank.text = String(rank);
    if (name) this.Name.text = String(name);
    if (reward_num) this.Reward.text = String(reward_num);
  }
}
