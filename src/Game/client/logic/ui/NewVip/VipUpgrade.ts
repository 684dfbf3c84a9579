import { Component, ease, type Label, type Node, type Sprite, tween } from '#engine';
import { color } from '#kit';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { kindOf } from '../../Wallet/texts';
import * as NewVipModel from './NewVipModel';
import type { Upgrade, VipLevel } from './records';
import type { VipBenefit } from './VipBenefit';

/** Over its siblings. */
const Z = 100;
/** How many levels share a shield. Each of them has one more star than the one before. */
const TIER = 3;
/** The tier whose shield is light, so that the number on it has to be dark. */
const GOLD = 3;

/** Tells the player of a new level and pays out its prizes. */
export class VipUpgrade extends Component {
  Shield!: Sprite;
  Level!: Label;
  /** The lit stars, in the order in which they appear. */
  Stars!: readonly Node[];
  Benefits!: readonly VipBenefit[];
  UpgradePrize!: Node;
  UpgradeCount!: Label;
  UpgradeKind!: Label;
  WeeklyPrize!: Node;
  WeeklyCount!: Label;
  WeeklyKind!: Label;

  private level = 1;

  init({ level = 1 }: Upgrade): void {
    this.node.zIndex = Z;
    const row = NewVipModel.state.VipConfig?.[level];
    if (!row) {
      console.log('The Current level is not in the Vip Config!');
      return;
    }
    this.level = level;
    this.fill(row);
    this.showLevel();
  }

  /** Closes without waiting for the answers: the player is told of them on any screen. */
  onReceiveClick(): void {
    const prizes: readonly (readonly [Node, string])[] = [
      [this.UpgradePrize, '1'],
      [this.WeeklyPrize, '2'],
    ];
    const types = prizes.filter(([block]) => block.active).map(([, type]) => type);
    NewVipModel.claimPrizes(this.level, ...types);
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private fill(row: VipLevel): void {
    for (const benefit of this.Benefits) benefit.show(row);
    this.UpgradePrize.active = row.upgrade_prize_status;
    this.WeeklyPrize.active = row.weekly_prize_status;
    this.UpgradeCount.text = row.upgrade_prize_num;
    this.WeeklyCount.text = row.weekly_prize_num;
    this.UpgradeKind.text = kindOf(row.upgrade_prize_type);
    this.WeeklyKind.text = kindOf(row.weekly_prize_type);
  }

  private showLevel(): void {
    const { Shield, Level, Stars, level } = this;
    const tier = Math.ceil(level / TIER);
    Shield.path = `vip/shield${tier}`;
    Level.text = level;
    Level.node.color = tier === GOLD ? color.onGold : color.white;
    pop(Shield.node, 0);
    const lit = ((level - 1) % TIER) + 1;
    for (const [place, star] of Stars.entries()) {
      star.active = place < lit;
      pop(star, 0.3 + 0.12 * place);
    }
  }
}

function pop(node: Node, delay: number): void {
  const { scale } = node;
  node.scale = 0;
  tween(node).delay(delay).to(0.4, { scale }, ease.backOut).start();
}
