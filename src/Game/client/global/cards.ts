import { Pattern } from './enum/game/Game';

/**
 * A card is one number, on the wire too: 16 times its suit, plus its figure from 1 (ace) to 13 (king).
 * The two printed jokers are 65 and 66.
 */
export type CardCode = number;

const littleJoker: CardCode = 65;
const bigJoker: CardCode = 66;

export function getIdx16(suit: number, figure: number): CardCode {
  return 16 * suit + figure;
}

export function getPattern(card: CardCode): number {
  if (card === littleJoker) return Pattern.LittleJoker;
  if (card === bigJoker) return Pattern.BigJoker;
  return Math.floor(card / 16);
}

export function getFigure(card: CardCode): number {
  return card % 16;
}

export function isJoker(card: CardCode): boolean {
  return card === littleJoker || card === bigJoker;
}

/** Whether the card is wild when the figure of `wild` is. Printed jokers always are. */
export function checkWild(card: CardCode, wild: CardCode): boolean {
  return isJoker(card) || getFigure(card) === getFigure(wild);
}
