import {
  type ArmatureDisplay,
  after,
  Component,
  cancelTimer,
  FOREVER,
  type Label,
  type Node,
  type Point,
  type Seconds,
  type Sprite,
  tween,
  tweens,
} from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';

/** Tells the player to wait for an answer: by a panel with a text, the search for players, or a ring. */
export class Waiting extends Component {
  Panel!: Node;
  Text!: Label;
  Loading!: ArmatureDisplay;
  Matching!: Node;
  TipsLabel!: Label;
  CardWaiting!: Node;
  WaitingAnimation!: Sprite;

  private panelTimer: number | undefined;
  private ringTimer: number | undefined;
  private dots = 0;

  /** The panel shows after the delay, so that a quick answer doesn't make it flash. */
  show(text: string, delay: Seconds): void {
    this.beginAct();
    this.Text.text = text;
    this.node.active = true;
    this.Matching.active = false;
    this.Panel.active = false;
    cancelTimer(this.panelTimer);
    this.panelTimer = afterDelay(delay, () => {
      this.Panel.active = true;
      if (this.CardWaiting.active) this.hideRing();
    });
  }
  hide(): void {
    cancelTimer(this.panelTimer);
    this.endAct();
    this.node.active = false;
  }

  showMatching(): void {
    this.node.active = true;
    this.Panel.active = false;
    this.CardWaiting.active = false;
    this.Matching.active = true;
    this.dots = 0;
    this.schedule(this.showDots, 0.5);
    this.showDots();
  }
  hideMatching(): void {
    this.node.active = false;
    this.Matching.active = false;
    this.unschedule(this.showDots);
  }

  /** The ring turns over the card or button that the player has just used. */
  showCardWaiting(delay: Seconds, at: Point, scale = 1): void {
    const ring = this.WaitingAnimation;
    this.node.active = true;
    this.Panel.active = false;
    this.Matching.active = false;
    this.CardWaiting.active = false;
    Object.assign(ring.node, this.CardWaiting.toLocal(at), { scale });
    tweens.stopTarget(ring);
    ring.fillRange = 0;
    cancelTimer(this.ringTimer);
    this.ringTimer = afterDelay(delay, () => {
      this.CardWaiting.active = true;
      tween(ring).to(1.3, { fillRange: -1 }).start();
    });
  }
  hideCardWaiting(): void {
    this.node.active = false;
    this.Panel.active = false;
    this.Matching.active = false;
    this.hideRing();
  }

  beginAct(): void {
    this.Loading.node.active = true;
    this.Loading.armature = 'Armature';
    this.Loading.play('animation_loading', FOREVER);
  }
  endAct(): void {
    this.Loading.node.active = false;
  }

  override onDestroy(): void {
    cancelTimer(this.panelTimer);
    cancelTimer(this.ringTimer);
  }

  private readonly showDots = (): void => {
    this.TipsLabel.text = LanguageModel.getString('ENTER_GAME_MATCHING') + '.'.repeat(this.dots);
    this.dots = (this.dots + 1) % 4;
  };

  private hideRing(): void {
    cancelTimer(this.ringTimer);
    this.CardWaiting.active = false;
    this.WaitingAnimation.node.x = 0;
    this.WaitingAnimation.node.y = 0;
  }
}

/** Runs the task at once if there is no delay. */
function afterDelay(delay: Seconds, task: () => void): number | undefined {
  if (delay) return after(delay * 1000, task);
  task();
  return undefined;
}
