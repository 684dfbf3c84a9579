import { single } from '#src/Game/fromework/global/single';
import { numberOr, record, thousandths, toNumber, toRecord } from '../../model/common/record';

/** A deposit offered to a player who has run out of money. Amounts in units, whatever the names say. */
class BankruptcyInfo extends record({
  pay_amount_qf: thousandths(),
  deposit_amount_qf: thousandths(),
  bouns_amount_qf: thousandths(),
  /** Seconds that it runs, counted from the reply. */
  expire_time: numberOr(0),
}) {}

/** The month card that comes with it, in units. */
class MonthlyCardInfo extends record({
  deposit: thousandths(),
  bonus: thousandths(),
  cnt: thousandths(),
}) {}

/** The bankruptcy offer; without a package the client recommends a deposit. */
export class BrokeActiveData {
  bankruptcyInfo: BankruptcyInfo | undefined;
  monthlyCardInfo: MonthlyCardInfo | undefined;
  recommend_gear_amount = 0;

  /** A package that the player can still buy. */
  get isRunning(): boolean {
    return (this.bankruptcyInfo?.expire_time ?? 0) > 0;
  }

  refresh(sent: unknown): void {
    const { bankruptcy_info, monthly_card_info, recommend_gear_amount } = toRecord(sent);
    const offer = toRecord(bankruptcy_info);
    const card = toRecord(monthly_card_info);
    this.bankruptcyInfo = offer.pay_amount_qf === undefined ? undefined : new BankruptcyInfo(offer);
    this.monthlyCardInfo = card.deposit === undefined ? undefined : new MonthlyCardInfo(card);
    this.recommend_gear_amount = toNumber(recommend_gear_amount) / 1000;
  }
}

export class ActiveModel {
  static get Instance(): ActiveModel {
    return single(ActiveModel);
  }

  readonly brokeActiveData = new BrokeActiveData();
}
