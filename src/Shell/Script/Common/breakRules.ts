import type { CardCode } from '#src/Game/client/global/cards';
import { randomMinMax } from '#src/Game/fromework/global/TNumber';

/** A card of Call Break: 100 times its suit (1 to 4) plus its rank, from 1 for the ace, the lowest, to 13. */
export type BreakCode = number;

/** Club, diamond, spade, heart: black and red in turn. */
const SUITS: readonly CardCode[] = [16, 0, 48, 32];
export const breakDeck: readonly BreakCode[] = [1, 2, 3, 4].flatMap((suit) =>
  Array.from({ length: 13 }, (_, i) => 100 * suit + i + 1),
);

const suitOf = (code: BreakCode): number => Math.floor(code / 100);

/** The card's code in all other games. */
export const cardOf = (code: BreakCode): CardCode => (SUITS[suitOf(code) - 1] ?? 0) + (code % 100);

/** What a computer player plays: the first card of the suit of the card before, or any. */
export function chooseCard(hand: readonly BreakCode[], before: BreakCode): BreakCode | undefined {
  return hand.find((code) => suitOf(code) === suitOf(before)) ?? hand[randomMinMax(0, hand.length - 1)];
}

/** The place of the highest card in the trick. */
export const winnerOf = (trick: readonly BreakCode[]): number => trick.indexOf(Math.max(...trick));
