import type { Label, Milliseconds, Node, Seconds } from '#engine';
import { Listener } from '../../fromework/component/Listener';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { GameEvent } from '../global/enum/game/Event';

const WEAK = { above: 800, color: 0xff3232 };
const SLOW = { from: 400, color: 0xe0c113 };
const GOOD = { color: 0x38c92e };
const TIP: Seconds = 3;
/** Where `Place` goes at a betting table, which has no room under the clock: under the game's name. */
const UNDER_NAME = { x: -153, y: -15 };

/** How long the game service takes to answer, at the top of a table. */
export class NetworkDelay extends Listener {
  /** Holds the delay and the tip. */
  Place!: Node;
  DelayText!: Label;
  WeakNetworkTips!: Node;

  /** Shows nothing while the connection is good. */
  private composite = false;
  private isWeak = false;

  protected override readonly events = {
    [GameEvent.HEAR_BEAT_DELAY]: this.onDelay,
  };

  init(composite = false): void {
    this.composite = composite;
    if (composite) Object.assign(this.Place, UNDER_NAME);
    this.DelayText.node.active = !composite;
    this.hideTip();
    this.node.x = -365;
    this.node.y = 350;
  }

  private onDelay({ detail: delay = 0 }: BusEvent<Milliseconds>): void {
    this.hideTip();
    const wasWeak = this.isWeak;
    this.isWeak = delay > WEAK.above;
    const isSlow = delay >= SLOW.from;
    this.DelayText.text = `${delay}ms`;
    this.DelayText.node.color = (this.isWeak ? WEAK : isSlow ? SLOW : GOOD).color;
    this.DelayText.node.active = isSlow || !this.composite;
    if (this.isWeak && !wasWeak) this.showTip();
  }

  private showTip(): void {
    this.WeakNetworkTips.active = true;
    this.scheduleOnce(this.hideTip, TIP);
  }
  private readonly hideTip = (): void => {
    this.WeakNetworkTips.active = false;
  };
}
