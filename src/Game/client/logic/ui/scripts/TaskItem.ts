import { Component, callHandlersWith, type Handler, type Label, type Node, type Sprite } from '#engine';
import { color, rowLooks } from '#kit';
import { type Sent, toNumber } from '#src/Game/client/model/common/record';
import { isClaimable, TaskType } from './SevenDaysTaskModel';

/** Counted in thousandths of money, as rewards are. */
const IN_MONEY: readonly unknown[] = [TaskType.BET_AMOUNT, TaskType.WIN_AMOUNT, TaskType.RECHARGE_AMOUNT];
/** The kind of reward that is shown as a bag. */
const BAG = 4;

/** One task: how far the player has come, what it brings, and the way on. */
export class TaskItem extends Component {
  Back!: Sprite;
  Progress!: Label;
  /** Only where tasks bring experience. */
  Exp: Label | null = null;
  Coin!: Node;
  Bag!: Node;
  Amount!: Label;
  Desc!: Label;
  /** Of the button's looks one is shown. */
  Go!: Node;
  Claim!: Node;
  Received!: Node;
  Locked!: Node;
  /** Called with the row's index and the row. */
  taps: readonly Handler[] = [];

  index = 0;

  /** `locked` says when the task can be begun. */
  show(task: Sent, locked = ''): void {
    const isReceived = toNumber(task.is_receive) === 1;
    const isReady = isClaimable(task) && !locked;
    const isBag = toNumber(task.reward_coins_type) === BAG;
    this.Progress.text = locked ? '' : progressOf(task);
    if (this.Exp) this.Exp.text = toNumber(task.reward_exp);
    this.Coin.active = !isBag;
    this.Bag.active = isBag;
    this.Amount.text = toNumber(task.reward_coins) / 1000;
    this.Desc.text = locked || String(task.desc ?? '');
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

/** Never beyond the target. */
function progressOf({ type, unit, times_allowed }: Sent): string {
  const scale = IN_MONEY.includes(type) ? 1000 : 1;
  const target = toNumber(times_allowed) / scale;
  return `${Math.min(toNumber(unit) / scale, target)}/${target}`;
}
