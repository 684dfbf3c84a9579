import type { Button, Label } from '#engine';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { tell } from '#src/Game/fromework/global/event/EventHelper';

/** A row in the list of India's states. */
export class WalletKYCStateItem extends FadingRow {
  StateName!: Label;
  CellButton!: Button;

  onItemInitCallFunc(name: string): void {
    this.StateName.text = name;
  }

  protected override get tapped() {
    return [this.CellButton];
  }

  onCellClicked(): void {
    tell(WalletEvent.STATE_DROP_SELECT, this.StateName.text);
  }
}
