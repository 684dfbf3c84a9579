import { type CardCode, getFigure, getPattern } from '../../global/cards';

/** Hands of three cards, the weakest first. */
export const TeenPattiCardType = {
  HighCard: 0,
  HighCardA: 1,
  Pair: 2,
  Color: 3,
  Sequence: 4,
  PureSequence: 5,
  Trail: 6,
} as const;
export type TeenPattiCardType = (typeof TeenPattiCardType)[keyof typeof TeenPattiCardType];

const [ACE, QUEEN, KING] = [1, 12, 13];

/** No card is wild: printed jokers count as an ace and a two of suits of their own. */
export function checkCardType(cards: readonly CardCode[]): TeenPattiCardType {
  const figures = cards.map(getFigure).sort((a, b) => a - b);
  const kinds = new Set(figures);
  if (kinds.size === 1) return TeenPattiCardType.Trail;

  const isInRow = figures.every((figure, i) => i === 0 || figure === (figures[i - 1] ?? 0) + 1);
  const isSequence = isInRow || [ACE, QUEEN, KING].every((figure) => kinds.has(figure));
  const isColor = new Set(cards.map(getPattern)).size === 1;
  if (isSequence) return isColor ? TeenPattiCardType.PureSequence : TeenPattiCardType.Sequence;
  if (isColor) return TeenPattiCardType.Color;
  if (kinds.size < cards.length) return TeenPattiCardType.Pair;
  return kinds.has(ACE) ? TeenPattiCardType.HighCardA : TeenPattiCardType.HighCard;
}
