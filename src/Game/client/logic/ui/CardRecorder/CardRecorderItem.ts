import type { Node } from '#engine';
import { layCard } from '#src/Game/client/component/loadCards';
import type { RecordData } from '#src/Game/client/model/common/discards';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';

type Discard = ReturnType<RecordData['getRecords']>[number];

/** A card that a player has thrown. */
export class CardRecorderItem extends FadingRow {
  /** Shown if the next player took the card. */
  PickedNode!: Node;
  CardParent!: Node;

  onItemInitCallFunc({ card, isDraw, wildCard }: Discard): void {
    this.PickedNode.active = isDraw;
    layCard(this.CardParent, card, wildCard);
  }
}
