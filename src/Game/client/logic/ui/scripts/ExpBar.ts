import {
  Component,
  type Label,
  type Node,
  type Prefab,
  type ProgressBar,
  type Seconds,
  tween,
  tweens,
} from '#engine';
import { ChestSpot } from './ChestSpot';
import type { Task } from './records';

const LENGTH = 733;
const GROWTH: Seconds = 1;

/** A bar of the experience that tasks have brought, with chests along it. Its node is at the bar's start. */
export class ExpBar extends Component {
  Bar!: ProgressBar;
  /** Marks on the bar how far the player has come. */
  Target!: Node;
  /** Runs along with the end of the bar while it grows. */
  Marker!: Node;
  Total!: Label;
  /** The look of all chests but the last, and that of the last. */
  Small!: Prefab;
  Big!: Prefab;

  private spots: readonly ChestSpot[] = [];

  /** `share` of the whole bar, from 0 to 1. */
  show(chests: readonly Task[], share: number, isGrowing: boolean): void {
    const last = chests.at(-1)?.times_allowed ?? 0;
    const settle = () => {
      this.Marker.active = false;
      this.Bar.progress = share;
      this.Target.x = LENGTH * share;
      this.Total.text = Math.round(last * share);
      this.showChests(chests, last);
    };
    tweens.stopTarget(this.Bar);
    if (!isGrowing) {
      settle();
      return;
    }
    const from = this.Bar.progress;
    this.Marker.active = true;
    tween(this.Bar)
      .progress(GROWTH, (done) => {
        this.Bar.progress = from + (share - from) * done;
        this.Marker.x = LENGTH * this.Bar.progress;
      })
      .call(settle)
      .start();
  }

  private showChests(chests: readonly Task[], last: number): void {
    if (this.spots.length !== chests.length) {
      for (const { node } of this.spots) node.destroy();
      this.spots = chests.flatMap((_, i) => this.addSpot(i, i === chests.length - 1));
    }
    for (const [i, spot] of this.spots.entries()) {
      const chest = chests[i]!;
      spot.node.x = (LENGTH * chest.times_allowed) / last;
      spot.show(chest);
    }
  }
  private addSpot(index: number, isLast: boolean): ChestSpot[] {
    const node = this.node.add((isLast ? this.Big : this.Small).instantiate());
    const spot = node.get(ChestSpot);
    return spot ? [Object.assign(spot, { index })] : [];
  }
}
