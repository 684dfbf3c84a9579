import { type Button, Component, type Label, tween, tweens } from '#engine';
import { labelOf, setKind } from '#kit';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { Offer } from '#src/Game/client/model/wallet/payment';
import { forgetOrder, sendPayment } from '#src/Game/client/model/wallet/payment';
import type { Outcome } from '#src/Game/client/model/wallet/service';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { money } from '../../Wallet/texts';

/** A deposit and what comes on top of it, in units. */
export interface Sum {
  readonly amount: number;
  readonly deposit: number;
  readonly bonus: number;
}
export const NOTHING: Sum = { amount: 0, deposit: 0, bonus: 0 };

/** What a deposit will bring, and the button that orders it. */
export class ShopSum extends Component {
  Cash!: Label;
  CashBack!: Label;
  Bonus!: Label;
  Total!: Label;
  OrderButton!: Button;

  private total = 0;

  show({ amount, deposit, bonus }: Sum): void {
    this.Cash.text = money(amount);
    this.CashBack.text = `+ ${money(deposit)}`;
    this.Bonus.text = `+ ${money(bonus)}`;
    setKind(this.OrderButton, amount > 0 ? 'gold' : 'blue');
    this.countTo(addMoney(amount, deposit, bonus));
  }

  override onDestroy(): void {
    forgetOrder();
  }

  /** Orders the deposit. The button is disabled until the service has answered. */
  order(amount: number, offer: Offer, answered: (outcome: Outcome) => void): void {
    const isSent = sendPayment(amount, offer, (outcome) => {
      this.wait(false);
      answered(outcome);
    });
    if (isSent) this.wait(true);
  }
  private wait(isWaiting: boolean): void {
    this.OrderButton.interactable = !isWaiting;
    labelOf(this.OrderButton).text = LanguageModel.getString(isWaiting ? 'COMMON_LOADING' : 'DT_AC');
  }

  private countTo(total: number): void {
    const from = this.total;
    if (total === from && this.Total.text) return;
    this.total = total;
    tweens.stopTarget(this);
    tween(this)
      .progress(0.6, (share) => {
        this.Total.text = money(share < 1 ? Math.round(from + share * (total - from)) : total);
      })
      .start();
  }
}
