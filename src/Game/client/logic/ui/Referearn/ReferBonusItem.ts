import type { Label } from '#engine';
import type { Common } from '#src/Game/client/model/CommonModel';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import * as TDate from '#src/Game/fromework/global/TDate';

/** What the player's friends have brought on one day. */
export class ReferBonusItem extends FadingRow {
  Date!: Label;
  Sum!: Label;
  Invited!: Label;
  Deposited!: Label;

  onItemInitCallFunc({ date, sum, invited, deposited }: Common.ReferDay): void {
    this.Date.text = TDate.format(date * 1000, 'MM/dd/yyyy');
    this.Sum.text = sum;
    this.Invited.text = invited ?? '';
    this.Deposited.text = deposited ?? '';
  }
}
