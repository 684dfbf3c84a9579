import type { Label } from '#engine';
import { ActiveModel } from './ActiveModel';
import { TimedBrokeOffer } from './BrokeOffer';

/** The package with a month card. */
export class BrokeMonthCard extends TimedBrokeOffer {
  MonthCardCash!: Label;

  override show(): void {
    this.MonthCardCash.text = ActiveModel.Instance.brokeActiveData.monthlyCardInfo?.deposit;
    super.show();
  }
}
