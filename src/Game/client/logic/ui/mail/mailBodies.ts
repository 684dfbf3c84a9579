import { Component, type Label } from '#engine';
import { toRecord } from '#src/Game/client/model/common/record';
import type { Mail } from '#src/Game/client/model/MailModel';
import { fill, textOf } from './mailTexts';

const SUCCESS = 5;

/** A message. */
export class MailNormal extends Component {
  Detail!: Label;

  init({ body }: Mail): void {
    const { nickname, content } = toRecord(body);
    this.Detail.text = typeof body === 'string' ? body : `${textOf(nickname)}\n${textOf(content)}`;
  }
}

/** The receipt of a deposit. */
export class MailRecharge extends Component {
  TransactionId!: Label;
  DepositAmount!: Label;
  JoinedActivity!: Label;
  TotalGet!: Label;
  Cash!: Label;
  Bonus!: Label;
  DepositTime!: Label;
  OtherContent!: Label;

  init(mail: Mail): void {
    fill(mail, {
      transaction_id: this.TransactionId,
      deposited_amount: this.DepositAmount,
      joined_activity: this.JoinedActivity,
      total_get: this.TotalGet,
      cash: this.Cash,
      bonus_cash: this.Bonus,
      deposit_time: this.DepositTime,
      other_content: this.OtherContent,
    });
  }
}

/** The player's application for a withdrawal. */
export class MailCashApplication extends Component {
  UserId!: Label;
  TransactionId!: Label;
  CashAmount!: Label;
  CashTo!: Label;
  Status!: Label;
  APProvedTime!: Label;
  OtherContent!: Label;

  init(mail: Mail): void {
    fill(mail, {
      nickname: this.UserId,
      transaction_id: this.TransactionId,
      withdrawal_amount: this.CashAmount,
      withdrawal_to: this.CashTo,
      withdrawal_status: this.Status,
      approved_time: this.APProvedTime,
      other_content: this.OtherContent,
    });
  }
}

/** What became of a withdrawal. */
export class MailCashResult extends Component {
  UserId!: Label;
  TransactionId!: Label;
  CashAmount!: Label;
  RefundTo!: Label;
  Status!: Label;
  /** The caption beside `ReasonDetail`. */
  Reason!: Label;
  ReasonDetail!: Label;
  RefundTime!: Label;
  SuccessColor = 0xffffff;
  FailColor = 0xffffff;

  init(mail: Mail): void {
    fill(mail, {
      nickname: this.UserId,
      transaction_id: this.TransactionId,
      withdrawal_amount: this.CashAmount,
      withdrawal_to: this.RefundTo,
      withdrawal_status: this.Status,
      reason: this.ReasonDetail,
      refund_time: this.RefundTime,
    });
    const color = mail.email_type === SUCCESS ? this.SuccessColor : this.FailColor;
    for (const { node } of [this.Reason, this.ReasonDetail]) node.color = color;
  }
}
