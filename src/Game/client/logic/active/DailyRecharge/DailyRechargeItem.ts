import { Component, type Label } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import type { Common } from '../../../model/CommonModel';
import { rupees } from '../../Wallet/texts';
import { DailyRechargeEvent } from '../ActiveEvent';

/** One of the deposits. */
export class DailyRechargeItem extends Component {
  Deposit!: Label;
  Bonus!: Label;
  PayNum!: Label;

  private pack: Common.AddCashData | undefined;

  refreshView(pack: Common.AddCashData): void {
    const { amount = 0, deposit = 0, bonus } = pack;
    this.pack = pack;
    this.Deposit.text = addMoney(amount, deposit);
    this.Bonus.text = bonus;
    this.PayNum.text = rupees(amount);
  }

  onPayClicked(): void {
    tell(DailyRechargeEvent.DAILY_RECHARGE_PAY_CLICK, this.pack);
  }
}
