import { Component, type Label, type Node, type Sprite } from '#engine';
import type { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { rupees, withSymbol } from '../../Wallet/texts';

interface CardOffer {
  readonly card: Common.MonthCard;
  readonly picture: string;
  readonly buy: () => void;
  /** The deposit with which the card comes as a gift. */
  readonly gift?: { readonly amount: number; readonly buy: () => void } | undefined;
}

/** Sells a month card, by itself or as the gift of a deposit. */
export class CardPanel extends Component {
  Icon!: Sprite;
  Cash!: Label;
  Bonus!: Label;
  Daily!: Label;
  Term!: Label;
  Price!: Label;
  /** Holds all that is about the gift; hidden without one. */
  GiftNode!: Node;
  GiftIcon!: Sprite;
  GiftText!: Label;
  GiftPrice!: Label;

  private offer: CardOffer | undefined;

  /** Whether the panel offers a deposit that brings the card as a gift. */
  get hasGift(): boolean {
    return this.node.active && this.offer?.gift !== undefined;
  }

  show(offer: CardOffer): void {
    const { card, picture, gift } = offer;
    this.offer = offer;
    this.node.active = true;
    this.Icon.path = this.GiftIcon.path = picture;
    this.Cash.text = withSymbol(card.deposit ?? 0);
    this.Bonus.text = withSymbol(card.bonus ?? 0);
    this.Daily.text = withSymbol(card.day_deposit ?? 0);
    this.Term.text = LanguageModel.getString('MONTHCARD_TERM', { day: card.day });
    this.Price.text = rupees(card.price ?? 0);
    this.GiftNode.active = gift !== undefined;
    this.GiftText.text = LanguageModel.getString('MONTHCARD_GIFT', { num: gift?.amount ?? 0 });
    this.GiftPrice.text = rupees(gift?.amount ?? 0);
  }
  close(): void {
    this.offer = undefined;
    this.node.active = false;
  }

  onBuyClicked(): void {
    this.offer?.buy();
  }
  onGiftClicked(): void {
    this.offer?.gift?.buy();
  }
}
