import { bindings, Component, type Label, type Node } from '#engine';
import { walletData } from '../../model/wallet';
import { rupees } from './texts';

/** What the player has, and how much of it may be withdrawn. */
export class WithdrawBooks extends Component {
  lab_money!: Label;
  RemainingWithdrawAmountLabel!: Label;
  TotalBetLabel!: Label;
  TotaRewardAmountLabel!: Label;
  WithdrawAmountLabel!: Label;
  TotaWithdrawalAmountLabel!: Label;
  /** In place of them while they cannot be had. */
  ReAgainLayer!: Node;

  override onEnable(): void {
    bindings.watch('wallet.total', this.showTotal, this);
    this.showTotal();
  }
  override onDisable(): void {
    bindings.unwatch('wallet.total', this.showTotal, this);
  }

  show(): void {
    const { total_bet, total_withdrawal_amount, total_rewards_amount, withdrawa_amount, remainingwithdraw } =
      walletData;
    this.TotalBetLabel.text = rupees((total_bet / 1000).toFixed(2));
    this.TotaWithdrawalAmountLabel.text = rupees((total_withdrawal_amount / 1000).toFixed(2));
    this.TotaRewardAmountLabel.text = rupees((total_rewards_amount / 1000).toFixed(2));
    this.WithdrawAmountLabel.text = rupees(withdrawa_amount / 1000);
    this.RemainingWithdrawAmountLabel.text = rupees(Math.floor(remainingwithdraw / 1000));
    this.ReAgainLayer.active = false;
  }
  fail(): void {
    this.ReAgainLayer.active = true;
  }

  private showTotal(): void {
    this.lab_money.text = rupees(walletData.total);
  }
}
