import { Component, type Label } from '#engine';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { PrizeBand } from './records';
import { getHistoryRewardsData, state } from './TheCharitsModel';

const TYPES = [1, 2, 3, 4];

/** The rules of the contest, with what the places of each list win. */
export class RankRules extends Component {
  List!: ListView;
  /** The points that each kind of game brings in the "Active" list. */
  Rummy!: Label;
  TeenPatti!: Label;
  Baccarat!: Label;
  Slots!: Label;
  Ludo!: Label;

  private readonly tables = new Map<number, readonly PrizeBand[]>();

  override onLoad(): void {
    for (const type of TYPES) {
      getHistoryRewardsData(type, (table) => {
        if (this.isValid) this.takeTable(type, table);
      });
    }
  }
  onCloseRule(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private takeTable(type: number, table: readonly PrizeBand[]): void {
    this.tables.set(type, table);
    if (type === 1) this.showPoints();
    if (this.tables.size < TYPES.length) return;
    state.RulesData = TYPES.map((each) => this.tables.get(each) ?? []);
    const rows = Math.max(...state.RulesData.map(({ length }) => length));
    this.List.datas = Array.from({ length: rows }, (_, i) => i);
  }

  private showPoints(): void {
    const { rummy, tp, baccarat, slots, ludo } = state.SelfPoints ?? {};
    const labels = [this.Rummy, this.TeenPatti, this.Baccarat, this.Slots, this.Ludo];
    for (const [i, points] of [rummy, tp, baccarat, slots, ludo].entries()) {
      if (points !== undefined) labels[i]!.text = points;
    }
  }
}
