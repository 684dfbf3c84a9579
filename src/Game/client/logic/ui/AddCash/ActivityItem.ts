import { Component, type Label, type Node, type Sprite } from '#engine';
import { rowLooks } from '#kit';
import type { RedDot } from '#src/Game/client/component/RedDot';
import { RedDotKey } from '#src/Game/client/global/enum/game/Game';
import { drawTable, expiresIn, join, type Activity as Recharge } from '../../Wallet/activities';

export interface Choice {
  readonly activity: Recharge;
  readonly isSelect: boolean;
}

/** A recharge activity. */
export class ActivityItem extends Component {
  Background!: Sprite;
  Title!: Label;
  Time!: Label;
  /** Holds the rules. */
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
    // a heading alone tells nothing
    drawTable(this.Parent, table.length > 1 ? table : []);
  }
  onItemEnterCallFunc(): void {
    this.node.opacity = 255;
  }
  onItemExitCallFunc(): void {
    this.node.opacity = 0;
  }

  onJoinClicked(): void {
    if (this.activity) join(this.activity);
  }
}
