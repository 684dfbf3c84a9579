import type { Label, Node, Sprite } from '#engine';
import { rowLooks } from '#kit';
import type { RedDot } from '#src/Game/client/component/RedDot';
import { RedDotKey } from '#src/Game/client/global/enum/game/Game';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { drawTable, expiresIn, join, type Activity as Recharge } from '../../Wallet/activities';

export interface Choice {
  readonly activity: Recharge;
  readonly isSelect: boolean;
}

/** A recharge activity. */
export class ActivityItem extends FadingRow {
  Background!: Sprite;
  Title!: Label;
  Time!: Label;
  /** Holds the table of rules. */
  Parent!: Node;
  Provision!: Label;
  RedDot!: RedDot;

  private activity: Recharge | undefined;

  onItemInitCallFunc({ activity, isSelect }: Choice): void {
    const { id, title, provision, table = [] } = activity;
    this.activity = activity;
    this.RedDot.setBindKeys([RedDotKey.RechargeActivity + id]);
    this.Background.path = isSelect ? rowLooks.picked : rowLooks.plain;
    this.Title.text = title;
    this.Time.text = expiresIn(activity);
    this.Provision.text = provision;
    // a table that has only its heading is left out
    drawTable(this.Parent, table.length > 1 ? table : []);
  }

  onJoinClicked(): void {
    if (this.activity) join(this.activity);
  }
}
