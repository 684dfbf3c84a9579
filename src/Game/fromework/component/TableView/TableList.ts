import {
  Component,
  callHandlersWith,
  type Handler,
  Layout,
  type Node,
  type Prefab,
  ScrollView,
} from '#engine';
import { ListViewItem } from '../listView/ListViewItem';

/**
 * A long list in the scroll view of its node. It has only as many rows as are in sight, and reuses them for
 * other entries as it scrolls. All rows are as high as the prefab. A layout on the content only sets the gaps
 * between rows and the margins.
 */
export class TableList extends Component {
  override bound: readonly string[] = ['DefaultItem', 'renderEvents'];
  /** A row; its root has a `ListViewItem`. */
  DefaultItem!: Prefab;
  /** Called with a row's node and its index whenever the row is to show that entry. */
  renderEvents: readonly Handler[] = [];

  private count = 0;
  /** The distance from one row to the next, and the gap that it includes. */
  private pitch = 0;
  private gap = 0;
  /** The space above the first row and below the last. */
  private margin = { top: 0, bottom: 0 };
  private readonly shown = new Map<number, Node>();
  /** Rows out of use, inactive in their place. */
  private readonly idle: Node[] = [];

  get numItems(): number {
    return this.count;
  }
  /** Updates every row. */
  set numItems(count: number) {
    this.count = count;
    if (count && !this.pitch) this.measure();
    const { top, bottom } = this.margin;
    this.scrollView.content.height = count && top + count * this.pitch - this.gap + bottom;
    this.scrollView.settle();
    const before = [...this.shown.keys()];
    this.showRows();
    for (const index of before) this.render(index);
  }

  override onEnable(): void {
    this.node.on('scrolling', this.showRows, this);
    this.scrollView.view.on('size-changed', this.showRows, this);
    this.showRows();
  }
  override onDisable(): void {
    this.node.off('scrolling', this.showRows, this);
    this.scrollView.view.off('size-changed', this.showRows, this);
  }

  private get scrollView(): ScrollView {
    const view = this.node.get(ScrollView);
    if (!view) throw new Error(`the list "${this.node.name}" has no scroll view`);
    return view;
  }

  private measure(): void {
    const layout = this.scrollView.content.get(Layout);
    if (layout) {
      layout.enabled = false;
      this.gap = layout.spacingY;
      this.margin = { ...this.margin, ...layout.padding };
    }
    const row = this.takeRow();
    this.pitch = row.height + this.gap;
    this.putAway(row);
  }

  private readonly showRows = (): void => {
    if (!this.pitch) return;
    const { offset, view } = this.scrollView;
    const above = offset.y - this.margin.top;
    const first = Math.max(0, Math.floor(above / this.pitch));
    const end = Math.min(this.count, Math.ceil((above + view.height) / this.pitch));
    for (const [index, row] of this.shown) {
      if (index >= first && index < end) continue;
      this.shown.delete(index);
      this.putAway(row);
    }
    for (let index = first; index < end; index++) {
      if (this.shown.has(index)) continue;
      this.shown.set(index, this.takeRow());
      this.render(index);
    }
  };

  private render(index: number): void {
    const row = this.shown.get(index);
    if (!row) return;
    const { box } = this.scrollView.content;
    const top = box.y + box.height - this.margin.top - index * this.pitch;
    row.y = top - (1 - row.anchorY) * row.height;
    callHandlersWith(this.renderEvents, row, index);
    tell(row, true);
  }

  private takeRow(): Node {
    const row = this.idle.pop() ?? this.scrollView.content.add(this.DefaultItem.instantiate());
    row.active = true;
    return row;
  }
  private putAway(row: Node): void {
    tell(row, false);
    row.active = false;
    this.idle.push(row);
  }
}

function tell(row: Node, isShowing: boolean): void {
  const item = row.get(ListViewItem);
  if (item) item.isShowing = isShowing;
}
