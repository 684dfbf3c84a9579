import { type Button, Component, type Label, type Sprite } from '#engine';
import { MoneySymbol } from '#src/Game/client/global/enum/game/Const';
import type { Product } from '#src/Game/client/model/ShopModel';

/** By the place in the list; the last one is for all others. */
const pictures = ['shop/cash1', 'shop/cash2', 'shop/cash3', 'shop/cash4', 'shop/cash5', 'props/treasure'];

/** Coins for a price. */
export class ShopViewItem extends Component {
  Icon!: Sprite;
  GameCurrency!: Label;
  RechargeButton!: Button;
  Money!: Label;

  onItemInitCallFunc({ GameCurrency, amount }: Product, index: number): void {
    this.GameCurrency.text = GameCurrency;
    this.Money.text = MoneySymbol + amount;
    this.Icon.path = pictures[index] ?? pictures.at(-1) ?? '';
  }
  onItemEnterCallFunc(): void {
    this.show(true);
  }
  onItemExitCallFunc(): void {
    this.show(false);
  }

  private show(isSeen: boolean): void {
    this.node.opacity = isSeen ? 255 : 0;
    this.RechargeButton.interactable = isSeen;
  }
}
