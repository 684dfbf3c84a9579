import { Component, type Label, type Node } from '#engine';
import { LanguageModel } from '../../../model/LanguageModel';
import { GIFT_STATUS, type Instalment } from './NewPlayerGiftModel';

const { RECEIVED, CAN_RECEIVE } = GIFT_STATUS;

/** What the gift pays out on one day. */
export class GiftDay extends Component {
  Title!: Label;
  Cash!: Label;
  Bonus!: Label;
  Received!: Node;
  /** Behind a day that can be claimed, and round it. */
  Lit!: Node;
  Highlight!: Node;
  Hand!: Node;

  show({ type, cash, bonus, receive_status }: Instalment): void {
    this.Title.text = LanguageModel.getString('GIFT_DAY', { day: type });
    this.Cash.text = cash / 1000;
    this.Bonus.text = bonus / 1000;
    this.point(false);
    this.Received.active = receive_status === RECEIVED;
    this.Highlight.active = receive_status === CAN_RECEIVE;
    if (receive_status !== RECEIVED) this.Lit.active = receive_status === CAN_RECEIVE;
  }

  /** The hand reaches over the next day. */
  point(isFirst: boolean): void {
    this.Hand.active = isFirst;
    this.node.zIndex = isFirst ? 1 : 0;
  }
}
