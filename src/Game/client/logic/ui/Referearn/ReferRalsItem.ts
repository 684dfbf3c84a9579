import type { Label } from '#engine';
import type { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import * as TStr from '#src/Game/fromework/global/TStr';

const LONGEST_NAME = 13;

/** A friend whom the player has invited, and what that has earned the player. */
export class ReferRalsItem extends FadingRow {
  Uid!: Label;
  Name!: Label;
  Invite!: Label;
  Today!: Label;
  Total!: Label;

  onItemInitCallFunc({ uid, user_name, invite_bonus, today_amount, total_amount }: Common.Referral): void {
    const symbol = LanguageModel.getString('COMMON_RUPEE');
    this.Uid.text = uid ?? '';
    this.Name.text = TStr.ellipsisString(user_name, LONGEST_NAME);
    this.Invite.text = `${symbol}${invite_bonus ?? 0}`;
    this.Today.text = `${symbol}${today_amount ?? 0}`;
    this.Total.text = `${symbol}${total_amount ?? 0}`;
  }
}
