import { Component, type Label, tween, tweens } from '#engine';
import { money } from '../../Wallet/texts';

/** A deposit and what comes on top of it, in units. */
export interface Sum {
  readonly amount: number;
  readonly deposit: number;
  readonly bonus: number;
}
export const NOTHING: Sum = { amount: 0, deposit: 0, bonus: 0 };

/** What the order under way will bring. */
export class ShopSum extends Component {
  Cash!: Label;
  CashBack!: Label;
  Bonus!: Label;
  Total!: Label;

  private total = 0;

  show({ amount, deposit, bonus }: Sum): void {
    this.Cash.text = money(amount);
    this.CashBack.text = `+ ${money(deposit)}`;
    this.Bonus.text = `+ ${money(bonus)}`;
    this.countTo(amount + deposit + bonus);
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
