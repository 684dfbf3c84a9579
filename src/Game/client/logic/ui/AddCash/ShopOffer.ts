import { Component, type Label, type Sprite } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { rupees } from '../../Wallet/texts';
import { Offer } from './offerNow';
import type { Sum } from './ShopSum';

interface Look {
  readonly ground: string;
  readonly picture: string;
  /** Id of the text that is shown in place of cash and bonus. */
  readonly name?: string;
  /** Id of the text that is on the button in place of the price. */
  readonly button?: string;
}
const looks: Readonly<Record<Offer, Look>> = {
  [Offer.GIFT]: { ground: 'shop/offer', picture: 'props/gift' },
  [Offer.GIFT_WAITS]: {
    ground: 'shop/offer',
    picture: 'props/gift',
    name: 'SHOP_GIFT',
    button: 'SHOP_COLLECT',
  },
  [Offer.RESCUE]: { ground: 'shop/offer', picture: 'props/heart' },
  [Offer.GIFT_BOUGHT]: {
    ground: 'shop/offer',
    picture: 'props/gift',
    name: 'SHOP_GIFT',
    button: 'SHOP_OPEN',
  },
  [Offer.CARDS]: {
    ground: 'shop/card',
    picture: 'props/month',
    name: 'MONTHCARD_BTN_NAME',
    button: 'SHOP_OPEN',
  },
};

/** The shop's last slot, with the offer that matters most. */
export class ShopOffer extends Component {
  Back!: Sprite;
  Icon!: Sprite;
  Cash!: Label;
  Bonus!: Label;
  Title!: Label;
  /** The text on the button. */
  Price!: Label;

  /** `amount` is the price; `deposit` and `bonus` are what the player gets for it. */
  show(offer: Offer, { amount, deposit, bonus }: Sum): void {
    const { ground, picture, name, button } = looks[offer];
    this.Back.path = ground;
    this.Icon.path = picture;
    this.Cash.text = LanguageModel.getString('SHOP_CASH', { num: deposit });
    this.Bonus.text = LanguageModel.getString('SHOP_BONUS', { num: bonus });
    this.Cash.node.active = this.Bonus.node.active = name === undefined;
    this.Title.node.active = name !== undefined;
    this.Title.text = name && LanguageModel.getString(name);
    this.Price.text = button ? LanguageModel.getString(button) : rupees(amount);
  }
}
