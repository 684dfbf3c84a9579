import { bindings, Component, type Label, type Node } from '#engine';
import { inUnits, walletData } from '../../model/wallet';
import { rupees } from './texts';

/** What the player has, and how much of it may be withdrawn. */
export class WithdrawBooks extends Component {
  lab_money!: Label;
  RemainingWithdrawAmountLabel!: Label;
  TotalBetLabel!: Label;
  TotaRewardAmountLabel!: Label;
  WithdrawAmountLabel!: Label;
  TotaWithdrawalAmountLabel!: Label;
  /** Covers the amounts with a button to try again, if they could not be loaded. */
  ReAgainLayer!: Node;

  override onEnable(): void {
    bindings.watch('wallet.total', this.showTotal, this);
    this.showTotal();
  }
  override onDisable(): void {
    bindings.unwatch('wallet.total', this.showTotal, this);
  }

  show(): void {
    this.TotalBetLabel.text = rupees(inUnits('total_bet').toFixed(2));
    this.TotaWithdrawalAmountLabel.text = rupees(inUnits('total_withdrawal_amount').toFixed(2));
    this.TotaRewardAmountLabel.text = rupees(inUnits('total_rewards_amount').toFixed(2));
    this.WithdrawAmountLabel.text = rupees(inUnits('withdrawa_amount'));
    this.RemainingWithdrawAmountLabel.text = rupees(Math.floor(inUnits('remainingwithdraw')));
    this.ReAgainLayer.active = false;
  }
  fail(): void {
    this.ReAgainLayer.active = true;
  }

  private showTotal(): void {
    this.lab_money.text = rupees(walletData.total);
  }
}
