import { loop, type Milliseconds, type Seconds } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import {
  integer,
  numberOr,
  numeric,
  record,
  toRecord,
  toUnits,
  units,
  whole,
} from '../../model/common/record';

/** A deposit offered to a player who has run out of money. Amounts in units, whatever the names say. */
class BankruptcyInfo extends record({
  pay_amount_qf: units(),
  deposit_amount_qf: units(),
  bouns_amount_qf: units(),
  /** Seconds that it runs, counted from the reply. */
  expire_time: numberOr(0),
}) {}

/** The month card that comes with it, in units. */
class MonthlyCardInfo extends record({
  deposit: units(),
  bonus: units(),
  cnt: units(),
}) {}

/** A deposit offered after a game: it doubles a win, or makes up for a loss. Amounts in units. */
export class GameOffer extends record({
  win_amount: units(),
  lose_amount: units(),
  /** The price, and what it was before the discount. */
  pay_amount: units(),
  pay_amount_before_discount: units(),
  /** What the player gets. */
  deposit_amount: units(),
  /** When it ends, in seconds since 1970. */
  expire_time: numeric(),
}) {}

/** What the game service asks to be shown. */
export class SystemTips extends record({ type: integer(), sub_type: whole(), cls: integer() }) {}

/** The bankruptcy offer; without a package the client recommends a deposit. */
export class BrokeActiveData {
  bankruptcyInfo: BankruptcyInfo | undefined;
  monthlyCardInfo: MonthlyCardInfo | undefined;
  recommend_gear_amount = 0;

  private told: Milliseconds = 0;

  /** How long the player can still buy the package. */
  get timeLeft(): Seconds {
    const { expire_time = 0 } = this.bankruptcyInfo ?? {};
    return Math.max(0, Math.round(expire_time - (loop.time - this.told) / 1000));
  }
  get isRunning(): boolean {
    return this.timeLeft > 0;
  }

  refresh(sent: unknown): void {
    const { bankruptcy_info, monthly_card_info, recommend_gear_amount } = toRecord(sent);
    const offer = toRecord(bankruptcy_info);
    const card = toRecord(monthly_card_info);
    this.told = loop.time;
    this.bankruptcyInfo = offer.pay_amount_qf === undefined ? undefined : new BankruptcyInfo(offer);
    this.monthlyCardInfo = card.deposit === undefined ? undefined : new MonthlyCardInfo(card);
    this.recommend_gear_amount = toUnits(recommend_gear_amount);
  }
}

export class ActiveModel {
  static get Instance(): ActiveModel {
    return single(ActiveModel);
  }

  readonly brokeActiveData = new BrokeActiveData();
}
