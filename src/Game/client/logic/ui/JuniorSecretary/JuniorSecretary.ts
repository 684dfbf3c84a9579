import {
  Component,
  ease,
  type Label,
  type Node,
  ports,
  type Seconds,
  type SkeletonPlayer,
  tween,
  tweens,
  view,
} from '#engine';
import { LanguageModel } from '../../../model/LanguageModel';
import { SecretaryType, state } from './JuniorSecretaryModel';

const { REFUSED, CASh, RECHARGE, CONFIG, SIGNIN, MONTH, SIGIN_MONTH } = SecretaryType;

/** Ids of the texts; the text of the news comes from the service. */
const TEXTS: Readonly<Record<Exclude<SecretaryType, typeof CONFIG>, string>> = {
  [REFUSED]: 'ASSISTANT_REFUSED',
  [CASh]: 'ASSISTANT_WITHDRAWAL',
  [RECHARGE]: 'ASSISTANT_DEPOSIT',
  [SIGNIN]: 'ASSISTANT_SIGNIN',
  [MONTH]: 'ASSISTANT_COUPONS',
  [SIGIN_MONTH]: 'ASSISTANT_BOTH',
};

/** How far the figure and its bubble come out. */
const FIGURE = 323;
const BUBBLE = 580;
const STAY: Seconds = 20;
/** Means that nothing has been said: every message is more important. */
const SILENCE = 999;

/** The assistant itself: it looks in from the left edge, says something, and leaves. */
export class JuniorSecretary extends Component {
  panel!: Node;
  Bubble!: Node;
  Message!: Label;
  Figure!: SkeletonPlayer;

  private isFirst = true;
  private curShowType = SILENCE;
  private isLeaving = false;
  /** Where the panel is hidden. */
  private startX = 0;
  private act: 'idle' | 'wink' = 'idle';
  private actsLeft = few();

  override onLoad(): void {
    this.startX = -view.width / 2 - FIGURE;
    this.panel.x = this.startX;
    this.Bubble.x = -BUBBLE;
    this.perform();
  }

  /** Says the message, unless a more important one is on the screen. */
  refreshUI(type: SecretaryType, order: string, content: string): void {
    if (type > this.curShowType) return;
    const text = type === CONFIG ? content : LanguageModel.getString(TEXTS[type], { order });
    // a more important message may arrive at the same time
    this.scheduleOnce(() => type <= this.curShowType && this.say(type, text), 0.1);
  }

  readonly onCloseLayerClick = (): void => {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.stopMoving();
    tween(this.Bubble).to(0.3, { x: -BUBBLE }).start();
    tween(this.panel)
      .delay(0.3)
      .to(0.5, { x: this.startX }, ease.quartIn)
      .call(() => {
        state.SecretaryLayer = null;
        this.node.destroy();
      })
      .start();
  };

  private say(type: SecretaryType, text: string): void {
    if (this.isFirst) this.enter();
    else if (this.isLeaving) this.comeBack();
    this.isFirst = false;
    this.curShowType = type;
    this.Message.text = text;
    this.unschedule(this.onCloseLayerClick);
    this.scheduleOnce(this.onCloseLayerClick, STAY);
  }

  private enter(): void {
    tween(this.panel)
      .to(0.5, { x: this.startX + FIGURE }, ease.quartIn)
      .append(tween(this.Bubble).to(0.3, { x: 0 }))
      .start();
  }
  private comeBack(): void {
    this.isLeaving = false;
    this.stopMoving();
    this.panel.x = this.startX + FIGURE;
    this.Bubble.x = 0;
  }
  private stopMoving(): void {
    for (const part of [this.panel, this.Bubble]) tweens.stopTarget(part);
  }

  /** Idles, with a wink now and then. */
  private readonly perform = (): void => {
    this.Figure.play(this.act, false, () => {
      this.actsLeft--;
      if (this.actsLeft === 0) {
        this.act = this.act === 'idle' ? 'wink' : 'idle';
        this.actsLeft = few();
      }
      this.perform();
    });
  };
}

const few = (): number => 1 + Math.floor(ports().random() * 3);
