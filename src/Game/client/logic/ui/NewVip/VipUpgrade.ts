import { Component, ease, type Label, type Node, type Sprite, tween } from '#engine';
import { color } from '#kit';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type Sent, toInteger, toNumber, toRecord } from '../../../model/common/record';
import * as NewVipModel from './NewVipModel';
import type { VipBenefit } from './VipBenefit';

/** Over its siblings. */
const Z = 100;
/** Levels of one metal; each has one more star. */
const TIER = 3;
/** Its shield is light. */
const GOLD = 3;

/** Tells the player of a new level and pays out its prizes. */
export class VipUpgrade extends Component {
  Shield!: Sprite;
  Level!: Label;
  /** Lit, in the order in which they land. */
  Stars!: readonly Node[];
  Benefits!: readonly VipBenefit[];
  UpgradePrize!: Node;
  UpgradeCount!: Label;
  WeeklyPrize!: Node;
  WeeklyCount!: Label;

  private level = 1;

  init(upgrade: Sent): void {
    this.node.zIndex = Z;
    const row = toRecord(NewVipModel.state.VipConfig)[String(upgrade.level)];
    if (!row) {
      console.log('The Current level is not in the Vip Config!');
      return;
    }
    this.level = toInteger(upgrade.level) ?? 1;
    this.fill(toRecord(row));
    this.showLevel();
  }

  /** Does not wait for the answers: the player hears of them anywhere. */
  onReceiveClick(): void {
    const prizes: readonly (readonly [Node, string])[] = [
      [this.UpgradePrize, '1'],
      [this.WeeklyPrize, '2'],
    ];
    const types = prizes.filter(([block]) => block.active).map(([, type]) => type);
    NewVipModel.claimPrizes(this.level, ...types);
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private fill(row: Sent): void {
    for (const benefit of this.Benefits) benefit.show(row);
    this.UpgradePrize.active = row.upgrade_prize_status === '1';
    this.WeeklyPrize.active = row.weekly_prize_status === '1';
    this.UpgradeCount.text = toNumber(row.upgrade_prize_num) / 1000;
    this.WeeklyCount.text = toNumber(row.weekly_prize_num) / 1000;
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
