import { ports } from '#engine';
import { type CardCode, getFigure, getIdx16 } from '#src/Game/client/global/cards';

const printedJoker: CardCode = 66;
const handSize = 13;

/** What the dealer needs of a card on the table. */
interface WildCard {
  readonly figure: number;
  readonly WildCard: { active: boolean };
}

/** Deals hands for trials, from two packs with a printed joker each. */
export class TestTool {
  private deck = newDeck();
  private wild: CardCode | null = null;

  reset(): void {
    this.deck = newDeck();
    this.wild = null;
  }

  /** The cut card of these hands. */
  getWild(): CardCode {
    this.wild ??= this.deck.splice(below(this.deck.length - handSize + 1), 1)[0] ?? null;
    return this.wild ?? 0;
  }

  getHandCards(): CardCode[] {
    for (let last = this.deck.length - 1; last > 0; last--) {
      const other = below(last + 1);
      [this.deck[last], this.deck[other]] = [this.deck[other]!, this.deck[last]!];
    }
    return this.deck.splice(below(this.deck.length - handSize + 1), handSize);
  }

  getCard(): CardCode | null {
    return this.deck.shift() ?? null;
  }

  checkWild(groups: readonly (readonly WildCard[])[], wild: CardCode): void {
    for (const card of groups.flat()) if (card.figure === getFigure(wild)) card.WildCard.active = true;
  }
}

function newDeck(): CardCode[] {
  const pack = [0, 1, 2, 3].flatMap((suit) => Array.from({ length: 13 }, (_, i) => getIdx16(suit, i + 1)));
  return [...pack, printedJoker, ...pack, printedJoker];
}

/** A whole number from 0 up to, not including, the limit. */
const below = (limit: number): number => Math.floor(ports().random() * limit);
