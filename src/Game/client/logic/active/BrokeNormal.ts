import { ActiveModel } from './ActiveModel';
import { BrokeOffer } from './BrokeOffer';

/** The deposit that is recommended while no package runs. */
export class BrokeNormal extends BrokeOffer {
  override show(): void {
    const { recommend_gear_amount } = ActiveModel.Instance.brokeActiveData;
    this.offer(recommend_gear_amount, recommend_gear_amount);
  }
}
