import {
  Component,
  intersects,
  Layout,
  type Milliseconds,
  type Node,
  type Prefab,
  ports,
  ScrollView,
  type Seconds,
} from '#engine';
import { ListViewItem } from './ListViewItem';

/** Fills the scroll view of its node with a row for each entry of a list, which it keeps and changes. */
export class ListView extends Component {
  override bound: readonly string[] = ['DefaultItem', 'VisualView', 'Frame', 'Duration'];
  /** A row; its root has a `ListViewItem`. */
  DefaultItem!: Prefab;
  /** The area in which a row counts as visible; null: the view of the scroll view. */
  VisualView: Node | null = null;
  /** Whether to build the rows over several frames, and how long to build in each. */
  Frame = false;
  Duration: Milliseconds = 1;

  private list: unknown[] = [];
  /** The keys of the entries at the last `refresh`. */
  private keys = '';
  /** Where to scroll once the rows are built. */
  private goal: { readonly index: number; readonly seconds: Seconds } | null = null;

  get scrollView(): ScrollView {
    const view = this.node.get(ScrollView);
    if (!view) throw new Error(`the list "${this.node.name}" has no scroll view`);
    return view;
  }

  get datas(): unknown[] {
    return this.list;
  }
  /** Empties the list held before. */
  set datas(list: unknown[]) {
    this.keys = '';
    this.destroyRows();
    if (list !== this.list) this.list.length = 0;
    this.list = list;
    if (this.Frame) this.buildSome();
    else this.append(list);
  }

  /** Rows of the same entries are only updated, not built again: the player may be tapping one. */
  refresh<T>(entries: readonly T[], keyOf: (entry: T) => unknown): void {
    const keys = entries.map(keyOf).join();
    if (keys !== this.keys || this.rows.length !== entries.length) this.datas = [...entries];
    else for (const [index, entry] of entries.entries()) this.changeItem(entry, index, true);
    this.keys = keys;
  }

  getItem(index: number): Node | null {
    return index < this.list.length ? (this.rows[index] ?? null) : null;
  }
  getAllItems(): readonly Node[] {
    return this.rows;
  }

  // `store`: the list changes with the rows.

  changeItem(data: unknown, index: number, store = false): void {
    if (!(index in this.list)) return;
    this.rows[index]?.get(ListViewItem)?.OnInitItem(data, index);
    if (store) this.list[index] = data;
  }
  addItems(list: readonly unknown[], store = false): void {
    this.append(list);
    if (store) this.list.push(...list);
  }
  insertItems(list: readonly unknown[], start: number, store = false): void {
    const behind = this.rows.slice(start);
    this.append(list, start);
    for (const row of behind) this.content.add(row);
    if (store) this.list.splice(start, 0, ...list);
  }
  removeItem(index: number): void {
    const row = this.rows[index];
    if (!row) return;
    row.destroy();
    this.list.splice(index, 1);
    this.scheduleOnce(this.checkRows);
  }
  /** Empties the list as well. */
  removeAllItems(): void {
    this.destroyRows();
    this.list.length = 0;
  }

  /** Scrolls a row to the start of the view. If it isn't built yet, this happens once all rows are. */
  scrollToIndex(index: number, seconds: Seconds): void {
    if (this.getItem(index)) this.scrollView.scrollToRow(index, seconds);
    else this.goal = { index, seconds };
  }

  /** To be called when the window has moved: tells the rows again whether they are in sight. */
  refreshVisualBox(): void {
    this.checkRows();
  }

  override onEnable(): void {
    this.node.on('scrolling', this.checkRows, this);
    this.scheduleOnce(this.checkRows);
  }
  override onDisable(): void {
    this.node.off('scrolling', this.checkRows, this);
  }

  private get content(): Node {
    return this.scrollView.content;
  }
  private get rows(): readonly Node[] {
    return this.content.children;
  }

  private append(list: readonly unknown[], first = 0): void {
    for (const [i, data] of list.entries()) this.addRow(data, first + i);
    this.content.get(Layout)?.updateLayout();
  }

  private addRow(data: unknown, index: number): void {
    const row = this.DefaultItem.instantiate();
    row.get(ListViewItem)?.OnInitItem(data, index);
    this.content.add(row);
    this.scheduleOnce(this.checkRows);
  }

  /** Builds at least one row in each frame. */
  private readonly buildSome = (): void => {
    const begun = ports().now();
    while (this.rows.length < this.list.length) {
      const index = this.rows.length;
      this.addRow(this.list[index], index);
      if (ports().now() - begun <= this.Duration) continue;
      this.scheduleOnce(this.buildSome);
      return;
    }
    const { goal } = this;
    this.goal = null;
    if (goal && this.getItem(goal.index)) this.scrollView.scrollToRow(goal.index, goal.seconds);
  };

  private destroyRows(): void {
    this.unschedule(this.buildSome);
    for (const row of [...this.rows].reverse()) row.destroy();
  }

  private readonly checkRows = (): void => {
    const box = (this.VisualView ?? this.scrollView.view).worldBox;
    for (const row of this.rows) {
      const item = row.get(ListViewItem);
      if (item) item.isShowing = intersects(box, row.worldBox);
    }
  };
}
