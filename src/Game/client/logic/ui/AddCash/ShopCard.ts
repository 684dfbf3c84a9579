import { Component, type Label, type Node, type Sprite } from '#engine';
import type { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { CardReward, CardState } from '../../../model/MonthCardProxy';
import { rupees } from '../../Wallet/texts';

/** A month card: what it is worth, or how long the player's own still runs. */
export class ShopCard extends Component {
  /** Shown if the player has the card. */
  Mark!: Node;
  /** For how many days the card pays; hidden if the player has it. */
  Term!: Label;
  Cash!: Label;
  Bonus!: Label;
  DaysLeft!: Label;
  /** The button's picture and text. */
  Tag!: Sprite;
  Price!: Label;

  show(card: Common.MonthCard | undefined): void {
    this.node.active = card !== undefined;
    if (!card) return;
    const { price = 0, deposit = 0, bonus = 0, day = 0, day_deposit = 0, day_bonus = 0 } = card;
    const isOwned = card.card_status === CardState.OWNED;
    this.Cash.text = LanguageModel.getString('SHOP_CASH', { num: addMoney(day_deposit * day, deposit) });
    this.Bonus.text = LanguageModel.getString('SHOP_BONUS', { num: addMoney(day_bonus * day, bonus) });
    this.Term.text = LanguageModel.getString('MONTHCARD_TERM', { day });
    this.DaysLeft.text = LanguageModel.getString('SHOP_DAYS_LEFT', { day: card.remaining_days ?? 0 });
    this.Term.node.active = this.Cash.node.active = this.Bonus.node.active = !isOwned;
    this.Mark.active = this.DaysLeft.node.active = isOwned;
    this.Tag.path = isOwned ? 'ui/button-blue' : 'ui/button-teal';
    const open = card.today_collection === CardReward.WAITS ? 'SHOP_COLLECT' : 'SHOP_OPEN';
    this.Price.text = isOwned ? LanguageModel.getString(open) : rupees(price);
  }

  clear(): void {
    this.Mark.active = this.DaysLeft.node.active = false;
  }
}
