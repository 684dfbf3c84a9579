import { Component } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type Transaction, timeOf } from './transactions';
import { WalletHelper } from './WalletHelper';

/** Tells all about one transaction. */
export abstract class TransactionView extends Component {
  private transaction: Transaction | undefined;

  init(transaction: Transaction): void {
    this.transaction = transaction;
    this.refreshView(transaction);
  }
  protected abstract refreshView(transaction: Transaction): void;

  /** Opens the support chat with a message about this transaction. */
  onContactClicked(): void {
    if (!this.transaction) return;
    const { fail_message, amount } = this.transaction;
    const message = `Reason:${fail_message}Amount:${amount}Date:${timeOf(this.transaction)}`;
    WalletHelper.Instance.openSerciveView(false, message);
  }
  onBackClicked(): void {
    UIHelper.Instance.removeLayer(this.node);
  }
}
