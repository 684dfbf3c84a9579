import { Component, type Label, type Node, type Seconds } from '#engine';
import * as Countdown from '#src/Game/client/global/Countdown';
import { TipsEvent } from '#src/Game/client/global/enum/game/Event';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { replaceAll } from '#src/Game/fromework/global/TStr';

/** A text with the seconds that are left, and for tables that ask for it a button "ready". */
export class CountDown extends Component {
  Text!: Label;
  ReadyButton!: Node;

  private template = '';
  private left: Seconds = 0;
  private tag: number | undefined;

  get surplusTime(): Seconds {
    return this.left;
  }

  /** `text` has "%{num}" for the seconds. `onEnd` runs at 0 or with `close`, but not when the scene ends. */
  show(text: string, seconds: Seconds, onEnd?: () => void, target?: unknown, showReady = false): void {
    this.template = text;
    this.ReadyButton.active = showReady;
    this.showLeft(seconds);
    const end = (done: boolean) => {
      if (done) onEnd?.call(target);
      if (this.isValid) this.node.destroy();
    };
    this.tag = Countdown.creat(seconds, end, (left) => this.showLeft(left));
  }

  close(): void {
    this.end(true);
  }
  override onDestroy(): void {
    this.end(false);
  }

  onReadyClicked(): void {
    tell(TipsEvent.TIPS_READY_BUTTON_CLICKED);
  }

  private end(done: boolean): void {
    if (this.tag !== undefined) Countdown.deleta(this.tag, done);
  }

  private showLeft(left: Seconds): void {
    if (!this.isValid) return;
    this.left = Math.max(0, left);
    this.Text.text = replaceAll(this.template, '%{num}', this.left);
  }
}
