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

const [ACE, QUEEN, KING, HIGH_ACE] = [1, 12, 13, 14];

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

/** Whether the first hand beats the second; of two that are equal none does. */
export function checkCompare(a: readonly CardCode[], b: readonly CardCode[]): boolean {
  const other = strengthOf(b);
  const [mine, theirs] = strengthOf(a)
    .map((value, i) => [value, other[i] ?? 0] as const)
    .find(([x, y]) => x !== y) ?? [0, 0];
  return mine > theirs;
}

/** The first value that differs decides. Except for pairs, a hand with an ace is the highest of its kind. */
function strengthOf(cards: readonly CardCode[]): readonly number[] {
  const type = checkCardType(cards);
  const figures = cards.map(getFigure).sort((a, b) => b - a);
  if (type === TeenPattiCardType.Pair) {
    const pair = figures.find((figure, i) => figures.indexOf(figure) !== i);
    const odd = figures.find((figure) => figure !== pair);
    return [type, ...[pair, odd].map((figure = 0) => (figure === ACE ? HIGH_ACE : figure))];
  }
  return [type, Number(figures.includes(ACE)), ...figures];
}
