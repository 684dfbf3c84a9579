import { Component, type Label, type Node, type Sprite } from '#engine';
import { placeLook } from './places';
import { state } from './TheCharitsModel';

/** A row of three lists that stand beside each other: in each, a range of ranks and its prize. */
export class RuleItem extends Component {
  Back!: Sprite;
  /** Like the next two, with one entry for each list. */
  Columns!: Node[];
  Bands!: Label[];
  Rewards!: Label[];

  onItemInitCallFunc(_: unknown, index: number): void {
    this.Back.path = placeLook(index + 1);
    for (const [i, column] of this.Columns.entries()) {
      const band = state.RulesData[i]?.[index];
      if (!band) continue;
      const { ranking_min: first, ranking_max: last, reward_num } = band;
      column.active = true;
      this.Bands[i]!.text = first === last ? (first ?? '') : `${first}-${last}`;
      this.Rewards[i]!.text = reward_num ?? '';
    }
  }
}
