import { Component, type Label, type Node } from '#engine';
import { num2single } from '#src/Game/fromework/global/TNumber';
import { LanguageModel } from '../../../model/LanguageModel';
import { GIFT_STATUS, type Instalment } from './NewPlayerGiftModel';

const { RECEIVED, OVERDUE, CAN_RECEIVE } = GIFT_STATUS;
/** The opacity of what a missed day would have paid. */
const FADED = 110;

/** What the gift pays out on one day. */
export class GiftDay extends Component {
  Title!: Label;
  Cash!: Label;
  Bonus!: Label;
  Received!: Node;
  Missed!: Node;
  /** What it pays, with its picture. */
  Pay!: Node;
  /** The background and the glow of a day that can be claimed. */
  Lit!: Node;
  Highlight!: Node;
  Hand!: Node;

  show({ type, cash, bonus, receive_status }: Instalment): void {
    this.Title.text = LanguageModel.getString('GIFT_DAY', { day: type });
    this.Cash.text = num2single(cash);
    this.Bonus.text = num2single(bonus);
    this.point(false);
    this.Received.active = receive_status === RECEIVED;
    this.Missed.active = receive_status === OVERDUE;
    this.Pay.opacity = receive_status === OVERDUE ? FADED : 255;
    this.Highlight.active = receive_status === CAN_RECEIVE;
    if (receive_status !== RECEIVED) this.Lit.active = receive_status === CAN_RECEIVE;
  }

  /** Shows the hand on the first day to claim. That day lies on top: its hand reaches over the next one. */
  point(isFirst: boolean): void {
    this.Hand.active = isFirst;
    this.node.zIndex = isFirst ? 1 : 0;
  }
}
