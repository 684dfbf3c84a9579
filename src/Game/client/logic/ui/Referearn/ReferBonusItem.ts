import type { Label } from '#engine';
import { type Sent, toNumber } from '#src/Game/client/model/common/record';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import * as TDate from '#src/Game/fromework/global/TDate';
import { inHundredths } from '#src/Game/fromework/global/TNumber';

/** What a day has brought. */
export class ReferBonusItem extends FadingRow {
  Date!: Label;
  Sum!: Label;
  Invited!: Label;
  Deposited!: Label;

  onItemInitCallFunc({ date, invited, deposited }: Sent): void {
    this.Date.text = TDate.format(toNumber(date) * 1000, 'MM/dd/yyyy');
    this.Sum.text = inHundredths(toNumber(invited) + toNumber(deposited));
    this.Invited.text = String(invited ?? '');
    this.Deposited.text = String(deposited ?? '');
  }
}
