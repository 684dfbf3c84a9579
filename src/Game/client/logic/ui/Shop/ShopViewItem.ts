import { type Button, Component, type Label, type Sprite } from '#engine';
import { MoneySymbol } from '#src/Game/client/global/enum/game/Const';
import { cashPictures } from '#src/Game/client/logic/ui/AddCash/cashPictures';
import type { Product } from '#src/Game/client/model/ShopModel';

/** Coins for a price. */
export class ShopViewItem extends Component {
  Icon!: Sprite;
  GameCurrency!: Label;
  RechargeButton!: Button;
  Money!: Label;

  onItemInitCallFunc({ GameCurrency, amount }: Product, index: number): void {
    this.GameCurrency.text = GameCurrency;
    this.Money.text = MoneySymbol + amount;
    this.Icon.path = cashPictures.at(-1 - index) ?? cashPictures[0];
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
