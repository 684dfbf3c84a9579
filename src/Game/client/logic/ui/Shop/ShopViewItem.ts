import type { Button, Label, Sprite } from '#engine';
import { MoneySymbol } from '#src/Game/client/global/enum/game/Const';
import { cashPictures } from '#src/Game/client/logic/ui/AddCash/cashPictures';
import type { Product } from '#src/Game/client/model/ShopModel';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';

/** A product: coins for a price. */
export class ShopViewItem extends FadingRow {
  Icon!: Sprite;
  GameCurrency!: Label;
  RechargeButton!: Button;
  Money!: Label;

  onItemInitCallFunc({ GameCurrency, amount }: Product, index: number): void {
    this.GameCurrency.text = GameCurrency;
    this.Money.text = MoneySymbol + amount;
    this.Icon.path = cashPictures.at(-1 - index) ?? cashPictures[0];
  }

  protected override get tapped() {
    return [this.RechargeButton];
  }
}
