import { type Button, Component, type Label } from '#engine';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { tell } from '#src/Game/fromework/global/event/EventHelper';

/** A state of India to choose. */
export class WalletKYCStateItem extends Component {
  StateName!: Label;
  CellButton!: Button;

  onItemInitCallFunc(name: string): void {
    this.StateName.text = name;
  }
  onItemEnterCallFunc(): void {
    this.show(true);
  }
  onItemExitCallFunc(): void {
    this.show(false);
  }

  onCellClicked(): void {
    tell(WalletEvent.STATE_DROP_SELECT, this.StateName.text);
  }

  private show(isSeen: boolean): void {
    this.node.opacity = isSeen ? 255 : 0;
    this.CellButton.interactable = isSeen;
  }
}
