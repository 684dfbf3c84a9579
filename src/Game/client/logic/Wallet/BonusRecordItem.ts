import type { Label, Seconds } from '#engine';
import type { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { format } from '#src/Game/fromework/global/TDate';

/** A caption, with its amount below it. */
export type Captioned = readonly [caption: Label, amount: Label];

export class BonusRecordItem extends FadingRow {
  Title!: Label;
  ExpiryDate!: Label;
  IssuedDate!: Label;
  PendingAcount!: Captioned;
  CreditedAmount!: Captioned;
  IssuedAmount!: Captioned;

  onItemInitCallFunc(record: Common.BonusRecordData): void {
    this.Title.text = record.title ?? '';
    this.ExpiryDate.text = LanguageModel.getString('BONUS_RECORD_EXPIRY', { date: dateOf(record.end_time) });
    this.IssuedDate.text = LanguageModel.getString('BONUS_RECORD_ISSUED_DATE', {
      date: dateOf(record.start_time),
    });
    write(this.PendingAcount, 'BONUS_RECORD_PENDING', record.bonus_left_amount_qf);
    write(this.CreditedAmount, 'BONUS_RECORD_CREDITED', record.bonus_pay_amount_qf);
    write(this.IssuedAmount, 'BONUS_RECORD_ISSUED', record.bonus_all_amount_qf);
  }
}

const dateOf = (time: Seconds = 0): string => format(time * 1000, 'MM-dd-yyyy hh:mm');

function write([caption, amount]: Captioned, id: string, num: string | number = 0): void {
  const text = LanguageModel.getString(id, { num });
  const end = text.indexOf(':') + 1;
  caption.text = text.slice(0, end);
  amount.text = text.slice(end);
}
