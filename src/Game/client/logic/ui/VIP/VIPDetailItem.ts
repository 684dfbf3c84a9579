import type { Label, Node, Sprite } from '#engine';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import type { Common } from '../../../model/CommonModel';
import { user } from '../../../model/user';

/** A level of the table. */
export class VIPDetailItem extends FadingRow {
  Back!: Sprite;
  /** The badge of level 0, and that of the others. */
  NoVip!: Node;
  Vip!: Node;
  Level!: Label;
  Exp!: Label;
  BonusReward!: Label;
  BonusRelease!: Label;
  MinWithdraw!: Label;
  WithdrawTimes!: Label;
  /** Two backgrounds that alternate from row to row, and that of the player's own level. */
  Backs!: readonly [string, string, string];

  onItemInitCallFunc(row: Common.VIPLevelConfig, index: number): void {
    const { level = 0, exp, recharge_rate, discount_rate, withdraw_conf } = row;
    this.Back.path = this.Backs[level === user.vip_level ? 2 : index % 2 === 0 ? 0 : 1];
    this.NoVip.active = level === 0;
    this.Vip.active = level > 0;
    this.Level.text = `V${level}`;
    this.Exp.text = level === 0 ? 'N/A' : exp;
    this.BonusReward.text = `${recharge_rate}%`;
    this.BonusRelease.text = `${discount_rate}%`;
    this.MinWithdraw.text = withdraw_conf.min_amount;
    this.WithdrawTimes.text = withdraw_conf.withdraw_number;
  }
}
