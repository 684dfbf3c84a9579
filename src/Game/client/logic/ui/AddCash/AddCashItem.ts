import type { Label, Sprite } from '#engine';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import type { Common } from '#src/Game/client/model/CommonModel';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { money, rupees } from '../../Wallet/texts';
import { cashPictures } from './cashPictures';

/** A deposit, with what comes on top of it. */
export class AddCashItem extends FadingRow {
  Icon!: Sprite;
  Money!: Label;
  Pay!: Label;
  /** The extra cash and bonus; each is hidden if it is 0. */
  TitleCash!: Label;
  TitleBonus!: Label;

  private choice: Common.AddCashData | undefined;

  onItemInitCallFunc(choice: Common.AddCashData, index: number): void {
    const { amount = 0, deposit = 0, bonus = 0 } = choice;
    this.choice = choice;
    this.Icon.path = cashPictures[index] ?? cashPictures[5];
    this.Money.text = amount;
    this.Pay.text = rupees(amount);
    showExtra(this.TitleCash, deposit);
    showExtra(this.TitleBonus, bonus);
  }

  onCellClicked(): void {
    tell(WalletEvent.ADDCASH_ITEM_CLICKED, this.choice);
  }
}

function showExtra(label: Label, amount: number): void {
  label.text = `+ ${money(amount)}`;
  const box = label.node.parent;
  if (box) box.active = amount > 0;
}
