import type { Label, Seconds } from '#engine';
import { second2Hour } from '#src/Game/fromework/global/TDate';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { countDown } from '../../component/countDown';
import { LanguageModel } from '../../model/LanguageModel';
import { rupees } from '../Wallet/texts';
import { WalletHelper } from '../Wallet/WalletHelper';
import { ActiveModel, type BrokeActiveData } from './ActiveModel';
import { ActiveProxy } from './ActiveProxy';
import { SlidingOffer } from './SlidingOffer';

/** What the three pop-ups for a player without money have in common. */
export abstract class BrokeOffer extends SlidingOffer {
  Deposit!: Label;
  PayMoney!: Label;

  /** The text of the button that leads from the operator's notice to the payment. */
  protected readonly goOnText: string = 'NOTICE_DEPOSIT';
  /** The player pays what the button says, whatever the service offers by then. */
  private price = 0;

  abstract show(): void;

  onPayButtonClicked(): void {
    if (this.price && this.isOpen(ActiveModel.Instance.brokeActiveData))
      this.afterNotice(this.pay, this.goOnText);
  }

  /** Whether it can still be bought. */
  protected isOpen(_: BrokeActiveData): boolean {
    return true;
  }

  protected offer(deposit: number, price: number): void {
    this.price = price;
    this.Deposit.text = deposit;
    this.PayMoney.text = LanguageModel.getString('OFFER_ADD', { price: rupees(price) });
    this.slideIn();
  }

  private readonly pay = (): void => {
    WalletHelper.Instance.openRechargeView(undefined, this.price, { is_bankruptcy: 1 });
    this.close();
  };
}

/** An offer that ends when its time is up. */
export abstract class TimedBrokeOffer extends BrokeOffer {
  Bonus!: Label;
  Time!: Label;

  show(): void {
    const { bankruptcyInfo, timeLeft } = ActiveModel.Instance.brokeActiveData;
    if (!bankruptcyInfo) {
      // it has ended while another window was open
      UIHelper.Instance.removeMaskLayer(this.node);
      return;
    }
    this.Bonus.text = bankruptcyInfo.bouns_amount_qf;
    this.offer(bankruptcyInfo.deposit_amount_qf, bankruptcyInfo.pay_amount_qf);
    this.startTime(Math.max(1, timeLeft));
  }

  protected override isOpen({ bankruptcyInfo }: BrokeActiveData): boolean {
    return bankruptcyInfo !== undefined;
  }

  private startTime(seconds: Seconds): void {
    countDown(this, seconds, (left) => {
      this.Time.text = `(${plainTime(left)})`;
      if (left > 0) return;
      ActiveProxy.Instance.sendGetBrokeActive();
      this.close();
    });
  }
}

/** Hours, minutes and seconds without leading zeros: "0:1:4". */
export function plainTime(seconds: Seconds): string {
  const { hour, minu, sec } = second2Hour(seconds);
  return [hour, minu, sec].join(':');
}
