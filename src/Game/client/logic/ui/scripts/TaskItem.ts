import { Component, callHandlersWith, type Handler, type Label, type Node, type Sprite } from '#engine';
import { color, rowLooks } from '#kit';
import type { Task } from './records';

/** One task: how far the player has come, what it brings, and a button to go on or to claim it. */
export class TaskItem extends Component {
  Back!: Sprite;
  Progress!: Label;
  /** Only where tasks bring experience. */
  Exp: Label | null = null;
  Coin!: Node;
  Bag!: Node;
  Amount!: Label;
  Desc!: Label;
  /** The looks of the button. One is shown at a time. */
  Go!: Node;
  Claim!: Node;
  Received!: Node;
  Locked!: Node;
  /** Called with the row's index and the row. */
  taps: readonly Handler[] = [];

  index = 0;

  /** `locked` says when the task can be begun. */
  show(task: Task, locked = ''): void {
    const { is_receive: isReceived, isBag } = task;
    const isReady = task.isClaimable && !locked;
    this.Progress.text = locked ? '' : progressOf(task);
    if (this.Exp) this.Exp.text = task.reward_exp;
    this.Coin.active = !isBag;
    this.Bag.active = isBag;
    this.Amount.text = task.reward_coins;
    this.Desc.text = locked || task.desc;
    this.Desc.node.color = locked || isReceived ? color.mute : color.main;
    this.Back.path = isReady ? rowLooks.picked : rowLooks[this.index % 2 ? 'other' : 'plain'];
    this.showButton(locked ? this.Locked : isReceived ? this.Received : isReady ? this.Claim : this.Go);
  }

  showReceived(): void {
    this.showButton(this.Received);
  }
  private showButton(shown: Node): void {
    for (const look of [this.Go, this.Claim, this.Received, this.Locked]) look.active = look === shown;
  }

  onClick(): void {
    callHandlersWith(this.taps, this.index, this);
  }
}

/** The progress as text, never beyond the target: "5/5". */
const progressOf = ({ unit, times_allowed: target }: Task): string => `${Math.min(unit, target)}/${target}`;
