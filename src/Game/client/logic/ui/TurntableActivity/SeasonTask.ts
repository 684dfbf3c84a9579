import { Component, type Label, type Node, type ProgressBar, type Sprite } from '#engine';

/** The value of a task whose chances have been claimed today. */
export const CLAIMED = -1;

/** One of the tasks that bring chances. */
export class SeasonTask extends Component {
  Back!: Sprite;
  /** Flies to the chances when they are claimed. */
  Icon!: Node;
  Progress!: Label;
  Bar!: ProgressBar;
  Go!: Node;
  Claim!: Node;
  Claimed!: Node;
  target = 1;
  /** Can be claimed again and again, and counts on beyond its target. */
  isEndless = false;

  show(value: number): void {
    const { target, isEndless } = this;
    const isClaimed = value === CLAIMED;
    const reached = isClaimed ? target : value;
    const isDone = reached >= target;
    this.Progress.text = `${isEndless ? reached : Math.min(reached, target)}/${target}`;
    this.Bar.progress = reached / target;
    this.Claimed.active = isClaimed && !isEndless;
    this.Go.active = !isDone;
    this.Claim.active = isDone && !this.Claimed.active;
    this.Back.path = this.Claim.active ? 'season/row-claim' : 'season/row';
  }
}
