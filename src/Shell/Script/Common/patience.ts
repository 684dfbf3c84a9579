import { type CardCode, getFigure, getPattern } from '#src/Game/client/global/cards';

export const SolitaireMatchType = {
  /** The stock, face down. */
  stack: 0,
  /** The waste. */
  stackShow: 1,
  /** A column, face up and face down. */
  show: 2,
  showSide: 3,
  /** A foundation. */
  success: 4,
} as const;
export type SolitaireMatchType = (typeof SolitaireMatchType)[keyof typeof SolitaireMatchType];

const { stack, stackShow, show, showSide, success } = SolitaireMatchType;

/** A card and where it lies. */
export interface Laid {
  readonly idx16: CardCode;
  /** Its place in the stock: the highest is drawn first. */
  readonly matchIndex: number;
  matchType: number;
  /** The number of the column or foundation; -1 is none. */
  matchCol: number;
  /** The place in the column or foundation, from its bottom. */
  matchRow: number;
}

const COLUMNS = 7;
const FOUNDATIONS = 4;
const SUIT = 13;
const KING = 13;

/** One game of patience: where all cards lie, and which moves there are. */
export class Patience<Card extends Laid> {
  /** At first, all cards lie in the stock. */
  constructor(readonly cards: readonly Card[]) {}

  /** Deals the columns, and returns their cards in the order in which they are dealt. */
  deal(): Card[] {
    const dealt: Card[] = [];
    for (let row = 0; row < COLUMNS; row++) {
      for (let column = row; column < COLUMNS; column++) {
        const card = this.cards.at(-1 - dealt.length);
        if (card) dealt.push(put(card, showSide, column, row));
      }
    }
    return dealt;
  }

  /** The last card of a pile: of the stock the one that is drawn next, of all others the one on top. */
  getLastCard(type: SolitaireMatchType, column = -1): Card | undefined {
    const pile = this.cards.filter(
      ({ matchType, matchCol }) => matchType === type && (column < 0 || matchCol === column),
    );
    if (type === stackShow) return highest(pile, ({ matchIndex }) => -matchIndex);
    return highest(pile, ({ matchIndex, matchRow }) => (type === stack ? matchIndex : matchRow));
  }

  /** Draws the next card of the stock. If there is none, all of the waste goes back there. */
  draw(): Card | undefined {
    const next = this.getLastCard(stack);
    if (next) return put(next, stackShow);
    for (const card of this.cards) if (card.matchType === stackShow) put(card, stack);
    return undefined;
  }

  /** What a finger on the card picks up: in a column all that lies on it too. */
  runFrom(card: Card): Card[] {
    if (card.matchType !== show) return [card];
    return this.cards
      .filter((c) => c.matchType === show && c.matchCol === card.matchCol && c.matchRow >= card.matchRow)
      .sort((a, b) => a.matchRow - b.matchRow);
  }

  // ---- moves; each returns whether it was allowed

  isTouchSuccess(run: readonly Card[], foundation: number): boolean {
    const [card] = run;
    if (!card || run.length > 1) return false;
    const top = this.getLastCard(success, foundation);
    const isNext = top
      ? isSuit(top, card) && getFigure(card.idx16) === getFigure(top.idx16) + 1
      : getFigure(card.idx16) === 1;
    if (isNext) put(card, success, foundation, getFigure(card.idx16) - 1);
    return isNext;
  }

  isTouchShow13(run: readonly Card[], column: number): boolean {
    const [first] = run;
    if (!first || getFigure(first.idx16) !== KING || this.getLastCard(show, column)) return false;
    for (const [row, card] of run.entries()) put(card, show, column, row);
    return true;
  }

  isTouchShowMatch(run: readonly Card[], target: Card): boolean {
    const [first] = run;
    if (!first || this.getLastCard(show, target.matchCol) !== target) return false;
    const isOtherColour = (getPattern(first.idx16) + getPattern(target.idx16)) % 2 === 1;
    if (!isOtherColour || getFigure(target.idx16) !== getFigure(first.idx16) + 1) return false;
    for (const [i, card] of run.entries()) put(card, show, target.matchCol, target.matchRow + 1 + i);
    return true;
  }

  /** Turns the last card of a column that has only closed ones. */
  turn(column: number): Card | undefined {
    const closed = this.getLastCard(showSide, column);
    if (!closed || this.getLastCard(show, column)) return undefined;
    return put(closed, show, column, closed.matchRow);
  }

  /** Once no column has closed cards, moves all cards left to the foundations, and returns them in order. */
  checkVictory(): Card[] {
    if (this.getLastCard(showSide)) return [];
    return Array.from({ length: FOUNDATIONS }, (_, foundation) => this.complete(foundation)).flat();
  }

  private complete(foundation: number): Card[] {
    const top = this.getLastCard(success, foundation);
    const suit = top ? getPattern(top.idx16) : this.getNullPattern();
    const from = top ? getFigure(top.idx16) : 0;
    const left = Array.from({ length: SUIT - from }, (_, i) => this.getCard(from + i + 1, suit));
    return left.flatMap((card) => (card ? put(card, success, foundation, getFigure(card.idx16) - 1) : []));
  }

  private getCard(figure: number, suit: number): Card | undefined {
    return this.cards.find(({ idx16 }) => getFigure(idx16) === figure && getPattern(idx16) === suit);
  }
  /** The first suit that no foundation has. */
  private getNullPattern(): number {
    const taken = this.cards
      .filter(({ matchType }) => matchType === success)
      .map(({ idx16 }) => getPattern(idx16));
    return [0, 1, 2, 3].find((suit) => !taken.includes(suit)) ?? 0;
  }
}

function put<Card extends Laid>(
  card: Card,
  matchType: SolitaireMatchType,
  matchCol = -1,
  matchRow = -1,
): Card {
  return Object.assign(card, { matchType, matchCol, matchRow });
}

const isSuit = (a: Laid, b: Laid): boolean => getPattern(a.idx16) === getPattern(b.idx16);

function highest<T>(list: readonly T[], by: (element: T) => number): T | undefined {
  return list.reduce<T | undefined>(
    (best, one) => (best === undefined || by(one) > by(best) ? one : best),
    undefined,
  );
}
