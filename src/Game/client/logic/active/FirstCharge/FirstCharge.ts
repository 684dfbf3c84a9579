import type { Label } from '#engine';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { WalletEvent } from '../../../global/enum/game/Event';
import { Common } from '../../../model/CommonModel';
import { WalletProxy } from '../../../model/WalletProxy';
import { rupees } from '../../Wallet/texts';
import { ActiveManager } from '../ActiveManager';
import { SlidingOffer } from '../SlidingOffer';

/** The first deposit, with what comes on top of it. */
export class FirstCharge extends SlidingOffer {
  Deposit!: Label;
  Bonus!: Label;
  PayMoney!: Label;

  private activity = 0;
  private amount = 0;
  /** Set once the service has said what the deposit brings. */
  private _cashData: Common.AddCashData | undefined;

  protected override readonly events = {
    [WalletEvent.RECHARGE_GET_GOODS]: this.refresh,
  };

  show({ id = 0 }: Common.ActivityData, amount: number): void {
    this.activity = id;
    this.amount = amount;
    WalletProxy.Instance.sendGetRechargeGoods(id);
    this.slideIn();
  }

  onPayButtonClicked(): void {
    this.orderPackage(this.activity, this._cashData, () => {
      if (this.isValid) this.close();
    });
  }

  protected override closed(): void {
    ActiveManager.Instance.openLoginActiveAlert();
  }

  private refresh(): void {
    const { activity, amount } = this;
    const { deposit, bonus } = WalletProxy.Instance.getRechargeAmountRate(activity, amount);
    this._cashData = new Common.AddCashData({ amount, deposit, bonus });
    this.Deposit.text = addMoney(deposit, amount);
    this.Bonus.text = bonus;
    this.PayMoney.text = rupees(amount);
  }
}
