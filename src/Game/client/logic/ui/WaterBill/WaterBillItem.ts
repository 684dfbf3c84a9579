import { Component, type Label, type Node, type Seconds, type Sprite } from '#engine';
import { color } from '#kit';
import { say } from '#src/Game/client/global/say';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import * as Platform from '#src/Game/platform/Platform';
import { money } from '../../Wallet/texts';
import { indiaTime, type Order, OrderKind, type OrderStatus } from './orders';

interface Look {
  readonly path: string;
  readonly text: string;
  readonly color: number;
}
const looks: Readonly<Record<OrderStatus, Look>> = {
  Success: { path: 'records/success', text: 'COMMON_SUCCESS', color: color.win },
  Failed: { path: 'records/failed', text: 'COMMON_FAILED', color: color.loss },
  pay_pending: { path: 'records/pay-pending', text: 'BILL_PAY_PENDING', color: color.money },
  withdraw_pending_wait_check: { path: 'records/wait-check', text: 'BILL_WAIT_CHECK', color: color.money },
  withdraw_pending_wait_pay: { path: 'records/wait-pay', text: 'BILL_WAIT_PAY', color: color.teal },
  cancel_withdrawal: { path: 'records/cancelled', text: 'BILL_CANCELLED', color: color.mute },
};

const kinds = {
  [OrderKind.DEPOSIT]: { path: 'records/deposit', text: 'REFER_RULE_DEPOSIT' },
  [OrderKind.WITHDRAWAL]: { path: 'records/withdrawal', text: 'REFER_RULE_WITHDRAWAL' },
} as const;

/** A deposit or a withdrawal. */
export class WaterBillItem extends Component {
  Kind!: Sprite;
  Title!: Label;
  Tag!: Label;
  Order!: Label;
  OrderTime!: Label;
  SuccessTime!: Label;
  Bank!: Label;
  Holder!: Label;
  /** The hint with its icon. */
  HintNode!: Node;
  Hint!: Label;
  Amount!: Label;
  StatusNode!: Node;
  StatusSprite!: Sprite;
  Status!: Label;
  CancelButton!: Node;

  private id = '';
  private readAnew = (): void => {};

  /** `readAnew` is called if the order's state may differ from what the row shows. */
  show(order: Order, readAnew: () => void): void {
    this.readAnew = readAnew;
    const { kind, id, amount, status, created, paid, tag, bank, hint, canCancel } = order;
    this.id = id;
    this.Kind.path = kinds[kind].path;
    this.Title.text = LanguageModel.getString(kinds[kind].text);
    write(this.Tag, tag && `*${tag}`);
    write(this.Order, LanguageModel.getString('BILL_ORDER', { num: id }));
    writeTime(this.OrderTime, 'BILL_ORDER_TIME', created);
    writeTime(this.SuccessTime, 'BILL_SUCCESS_TIME', paid);
    write(this.Bank, bank ? LanguageModel.getString('BILL_BANK', { num: bank.card }) : '');
    write(this.Holder, bank ? LanguageModel.getString('BILL_NAME', { name: bank.name }) : '');
    this.Hint.text = hint;
    this.HintNode.active = hint !== '';
    this.Amount.text = money(amount);
    this.CancelButton.active = canCancel;
    this.showStatus(status);
  }

  onCopyClicked(): void {
    Platform.copyTextToClipboard(this.id);
    say('RECORDS_COPIED');
  }

  onCancelClicked(): void {
    this.CancelButton.active = false;
    WalletProxy.Instance.cancelWithdrawal(this.id, (isCancelled) => {
      if (!this.isValid) return;
      if (!isCancelled) {
        this.CancelButton.active = true;
        this.readAnew();
        return;
      }
      // a cancelled withdrawal costs no commission
      this.HintNode.active = this.Tag.node.active = false;
      this.showStatus('cancel_withdrawal');
    });
  }

  private showStatus(status: OrderStatus | undefined): void {
    this.StatusNode.active = status !== undefined;
    if (!status) return;
    const look = looks[status];
    this.StatusSprite.path = look.path;
    this.Status.text = LanguageModel.getString(look.text);
    this.Status.node.color = look.color;
  }
}

function writeTime(label: Label, id: string, seconds: Seconds): void {
  const time = indiaTime(seconds);
  write(label, time && LanguageModel.getString(id, { time }));
}
function write(label: Label, text: string): void {
  label.text = text;
  label.node.active = text !== '';
}
