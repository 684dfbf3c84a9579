import { Component, type Label, type Node, nodeOf, type Sprite, tween, tweens } from '#engine';
import type { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { money } from '../../Wallet/texts';

/** A deposit to choose, with what comes on top of it. */
export class ShopGear extends Component {
  Back!: Sprite;
  Tick!: Node;
  Icon!: Sprite;
  Amount!: Label;
  CashBack!: Label;
  Bonus!: Label;
  /** Its parent is its background, shown only if there are extras. */
  Total!: Label;

  /** The deposit that the cell shows. */
  choice: Common.AddCashData | undefined;

  show(choice: Common.AddCashData, picture: string): void {
    const { amount = 0, deposit = 0, bonus = 0 } = choice;
    this.choice = choice;
    this.node.active = true;
    this.Icon.path = picture;
    this.Amount.text = money(amount);
    showExtra(this.CashBack, 'SHOP_CASH_BACK', deposit);
    showExtra(this.Bonus, 'SHOP_BONUS', bonus);
    this.Total.text = LanguageModel.getString('SHOP_TOTAL', { num: addMoney(amount, deposit, bonus) });
    const total = nodeOf(this.Total).parent;
    if (total) total.active = deposit > 0 || bonus > 0;
  }
  hide(): void {
    this.choice = undefined;
    this.node.active = false;
  }

  choose(isChosen: boolean): void {
    this.Back.path = isChosen ? 'shop/gear-on' : 'shop/gear';
    this.Tick.active = isChosen;
    if (isChosen) hop(this.Icon.node);
  }
}

function showExtra(label: Label, id: string, num: number): void {
  label.text = LanguageModel.getString(id, { num });
  label.node.active = num > 0;
}

/** Lets the node hop up from y = 0 and back. A hop that is still under way is cut short. */
function hop(node: Node): void {
  tweens.stopTarget(node);
  node.y = 0;
  tween(node).to(0.1, { y: 6 }).to(0.14, { y: 0 }).start();
}
