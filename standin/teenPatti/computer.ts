import { getFigure } from '#src/Game/client/global/cards';
import { checkCardType, TeenPattiCardType } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { bootOf, contenders, mayCompare, purseOf, type Seat, stakesFor, type Table } from './table';

export type Move = 'see' | 'drop' | 'low' | 'high' | 'compare';

const strengths: Readonly<Record<TeenPattiCardType, number>> = {
  [TeenPattiCardType.HighCard]: 0.1,
  [TeenPattiCardType.HighCardA]: 0.42,
  [TeenPattiCardType.Pair]: 0.7,
  [TeenPattiCardType.Color]: 0.86,
  [TeenPattiCardType.Sequence]: 0.91,
  [TeenPattiCardType.PureSequence]: 0.97,
  [TeenPattiCardType.Trail]: 1,
};
const KING = 13;

/** From 0 to 1, nearly as often as a hand beats another. */
export function strengthOf({ hand }: Seat): number {
  const type = checkCardType(hand);
  const high = type === TeenPattiCardType.HighCard ? (0.3 * Math.max(...hand.map(getFigure))) / KING : 0;
  return strengths[type] + high;
}

/** Looks at the cards after a round or two, and goes on while they are worth it. */
export function choose(table: Table, seat: Seat, random: () => number): Move {
  const { hasSeen, blinds } = seat;
  const [low, high] = stakesFor(table, seat);
  const canRaise = high > low && purseOf(table, seat) >= high;
  if (!hasSeen && random() < 0.25 + 0.25 * blinds) return 'see';
  if (!hasSeen) return canRaise && random() < 0.15 ? 'high' : 'low';

  const strength = strengthOf(seat);
  const isDuel = contenders(table).length === 2;
  // the dearer it gets, the better the cards have to be
  const courage = strength - 0.04 * Math.log2(1 + low / bootOf(table)) - 0.02 * table.circle;
  if (mayCompare(table, seat) && random() < (isDuel ? 0.15 + 0.08 * table.circle : 0.25)) return 'compare';
  if (courage < 0.25 && random() < 0.75) return 'drop';
  return canRaise && courage > 0.55 && random() < 0.45 ? 'high' : 'low';
}
