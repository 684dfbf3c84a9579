import { Component, ease, type Prefab, type ScrollView, type Seconds, tween, tweens } from '#engine';
import type { Task } from './records';
import { TaskItem } from './TaskItem';

/** How the rows of one list make way for those of another. */
export interface Slide {
  /** The delay from one row to the next. */
  readonly step: Seconds;
  readonly leave: Seconds;
  readonly enter: Seconds;
  /** How far the old rows slide, in widths of a row. */
  readonly far: number;
  /** New rows fade in as they slide. */
  readonly fades: boolean;
  /** The rows count as sliding even when the new list is shorter. */
  readonly isPatient: boolean;
}

/** A list of tasks. Its rows slide when another list takes its place. */
export class TaskRows extends Component {
  List!: ScrollView;
  Item!: Prefab;
  slide: Slide = { step: 0.1, leave: 0.5, enter: 0.5, far: 1, fades: true, isPatient: false };

  private rows: readonly TaskItem[] = [];
  /** New rows are still on their way. */
  isSliding = false;

  /** `lockedOf` says when a locked task can be begun. */
  show(tasks: readonly Task[], lockedOf: (task: Task) => string = () => ''): void {
    this.isSliding = false;
    for (const row of this.rows.slice(tasks.length)) row.node.destroy();
    this.rows = tasks.map((task, i) => {
      const row = this.rows[i] ?? this.addRow(i);
      tweens.stopTarget(row.node);
      Object.assign(row.node, { x: 0, opacity: 255 });
      row.show(task, lockedOf(task));
      return row;
    });
  }

  /** `way`: 1 to the right, -1 to the left. */
  change(tasks: readonly Task[], way: 1 | -1, lockedOf: (task: Task) => string = () => ''): void {
    const { step, leave, enter, far, fades, isPatient } = this.slide;
    const { view } = this.List;
    for (const [i, row] of this.rows.entries()) {
      const { node } = row;
      row.taps = [];
      tweens.stopTarget(node);
      // moves the old row out of the list, where the new rows take its place
      const place = view.toLocal(node.toWorld());
      Object.assign(view.add(node), place);
      const away = { x: far * way * node.width };
      tween(node)
        .delay(step * i)
        .by(leave, away, ease.cubicIn)
        .call(() => node.destroy())
        .start();
    }
    this.isSliding = tasks.length > 0 && (isPatient || tasks.length >= this.rows.length);
    this.rows = tasks.map((task, i) => {
      const row = this.addRow(i);
      row.show(task, lockedOf(task));
      const { node } = row;
      Object.assign(node, { x: -way * node.width, opacity: fades ? 0 : 255 });
      tween(node)
        .delay(step * i)
        .to(enter, { x: 0, opacity: 255 }, ease.cubicIn)
        .call(() => {
          if (row === this.rows.at(-1)) this.isSliding = false;
        })
        .start();
      return row;
    });
    this.List.scrollToEdge('top');
  }

  private addRow(index: number): TaskItem {
    const node = this.Item.instantiate();
    const row = node.get(TaskItem);
    if (!row) throw new Error('a row without its task');
    row.index = index;
    this.List.content.add(node);
    return row;
  }
}
