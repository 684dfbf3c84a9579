import { Component, clone, Label, type Node, NodePool, type ScrollView, type Seconds } from '#engine';
import { caption, numeric, record } from '#src/Game/client/model/common/record';

const MOST_ROWS = 100;
const LARGE = 3000;
const SCROLL: Seconds = 1.5;

/** `win_money` in units. */
export class Winner extends record({ uid: caption(), win_money: numeric() }) {}

/** The latest winners. The rows are reused. */
export class WinnerList extends Component {
  List!: ScrollView;
  /** The template of a row: a name and an amount. */
  node_item!: Node;
  /** Two colours that alternate from row to row, and that of rows with large prizes. */
  Colors: readonly [number, number, number] = [0, 0, 0];

  private readonly itemList = new NodePool();

  override onDestroy(): void {
    this.itemList.clear();
  }

  /** `isGrown`: there are more than the last time. */
  show(winners: readonly Winner[], isGrown: boolean): void {
    for (const [i, winner] of winners.entries()) {
      const row = this.rows[i] ?? this.addRow();
      const text = JSON.stringify(winner);
      if (row.data.winner === text) continue;
      row.data.winner = text;
      const isLarge = winner.win_money >= LARGE;
      row.color = this.Colors[isLarge ? 2 : i % 2 ? 1 : 0];
      const [name, amount] = row.getAll(Label);
      if (name) name.text = masked(winner.uid);
      if (amount) amount.text = winner.win_money;
    }
    if (isGrown) this.List.scrollToEdge('bottom', SCROLL);
    this.scheduleOnce(this.trim, SCROLL);
  }

  private get rows(): readonly Node[] {
    return this.List.content.children;
  }
  private addRow(): Node {
    const row = this.itemList.get() ?? clone(this.node_item);
    row.active = true;
    return this.List.content.add(row);
  }
  private readonly trim = (): void => {
    for (const row of this.rows.slice(0, -MOST_ROWS)) this.itemList.put(row);
  };
}

/** Shows the ends of an id only. */
export function masked(uid: string): string {
  const { length } = uid;
  if (length < 2) return `${uid}******`;
  return `${uid.slice(0, length > 2 ? 2 : 1)}****${uid.slice(length > 3 ? -2 : -1)}`;
}
