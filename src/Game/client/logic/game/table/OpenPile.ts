import type { Card } from '#src/Game/client/component/Card';
import { checkWild, isJoker } from '#src/Game/client/global/cards';
import { DECK_ZINDEX } from '#src/Game/client/global/enum/game/Const';
import type { TableBoard } from '../TableBoard';

const SHOWN = 2;

/** The cards that lie open: as the service has them, and those on their way there. */
export class OpenPile {
  /** The newest last. */
  private _openDeckCards: Card[] = [];
  private readonly coming = new Set<Card>();
  /** The service has told of a change while a card was on its way. */
  private isDue = false;

  constructor(private readonly table: TableBoard) {}

  clear(): void {
    for (const card of [...this._openDeckCards, ...this.coming]) this.table.destoryCard(card);
    this._openDeckCards = [];
    this.coming.clear();
    this.isDue = false;
  }

  openDeckPushCard(card: Card): void {
    if (this._openDeckCards.length >= SHOWN) this.table.destoryCard(this._openDeckCards.shift());
    this._openDeckCards.push(card);
  }
  openDeckPopCard(): Card | undefined {
    return this._openDeckCards.pop();
  }

  /** `fly` moves the card here and then calls `land`. */
  receive(card: Card, fly: (land: () => void) => void): void {
    this.coming.add(card);
    fly(() => {
      this.coming.delete(card);
      this.openDeckPushCard(card);
      // as long as the service's pile doesn't have this card, a refresh would take it away
      if (this.isDue || this.table.room.optData.last?.at(-1) === card.idx16) this._refreshOpenDeckCard();
    });
  }

  /** Shows the pile as the service has it, once no card is on its way any more. */
  _refreshOpenDeckCard(): void {
    this.isDue = this.coming.size > 0;
    if (this.isDue) return;
    const { table } = this;
    const codes = table.room.optData.last?.slice(-SHOWN) ?? [];
    for (const card of this._openDeckCards) table.destoryCard(card);
    this._openDeckCards = codes.map((code, i) => {
      const card = table.createCard(code, true);
      table.OpenDeck.alignmentToOpen(card.node);
      card.node.zIndex = DECK_ZINDEX + i;
      return card;
    });
    this.markWild();
  }

  /** A wild card at the bottom shows its mark only while no other card covers it. */
  private markWild(): void {
    const [lowest] = this._openDeckCards;
    if (!lowest) return;
    const isWild = !isJoker(lowest.idx16) && checkWild(lowest.idx16, this.table.room.roomData.xcard ?? 0);
    if (this._openDeckCards.length > 1) lowest.WildCard.node.active = false;
    else if (isWild && this.table._wildCard) lowest.WildCard.node.active = true;
  }
}
