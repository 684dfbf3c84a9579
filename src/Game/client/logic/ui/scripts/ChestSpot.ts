import {
  Component,
  callHandlersWith,
  type Handler,
  type Label,
  type Node,
  type SkeletonPlayer,
} from '#engine';
import { color } from '#kit';
import type { Task } from './records';

/** A chest, above the amount of experience that opens it. */
export class ChestSpot extends Component {
  /** Plays "closed", "ready", "open" and "opened". */
  Chest!: SkeletonPlayer;
  Dot!: Node;
  Threshold!: Label;
  taps: readonly Handler[] = [];

  index = 0;

  show({ times_allowed, is_receive: isOpened, isClaimable: isReady }: Task): void {
    this.Threshold.text = times_allowed;
    this.Threshold.node.color = isOpened || isReady ? color.money : color.mute;
    this.Dot.color = isOpened || isReady ? color.white : color.line;
    this.Chest.play(isOpened ? 'opened' : isReady ? 'ready' : 'closed', isReady);
  }

  onClick(): void {
    callHandlersWith(this.taps, this, String(this.index));
  }
}
