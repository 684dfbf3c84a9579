import { getFigure } from '#src/Game/client/global/cards';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { checkCardType, TeenPattiCardType } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { bootOf, contenders, mayCompare, purseOf, type Seat, stakesFor, type Table } from './table';

export type Move = 'see' | 'drop' | 'low' | 'high' | 'compare';

/** What hands are worth at a table, from 0 to 1. */
interface Scale {
  readonly worth: Readonly<Record<TeenPattiCardType, number>>;
  /** The most frequent type, in which the highest card counts too. */
  readonly usual: TeenPattiCardType;
}
const { HighCard, HighCardA, Pair, Color, Sequence, PureSequence, Trail } = TeenPattiCardType;
const classic: Scale = {
  worth: {
    [HighCard]: 0.1,
    [HighCardA]: 0.42,
    [Pair]: 0.7,
    [Color]: 0.86,
    [Sequence]: 0.91,
    [PureSequence]: 0.97,
    [Trail]: 1,
  },
  usual: HighCard,
};
/** With a joker in each hand everybody has a pair at least. */
const withJokers: Scale = {
  worth: {
    [HighCard]: 0,
    [HighCardA]: 0,
    [Pair]: 0.1,
    [Color]: 0.45,
    [Sequence]: 0.6,
    [PureSequence]: 0.83,
    [Trail]: 0.95,
  },
  usual: Pair,
};
const [ACE, KING, HIGH_ACE] = [1, 13, 14];

/** Roughly how often the hand beats another one, from 0 to 1. */
export function strengthOf({ type }: Table, { hand }: Seat): number {
  const { worth, usual } = type.cls === PlayType.TP_JOKER ? withJokers : classic;
  const kind = checkCardType(hand);
  const figures = hand.map(getFigure).map((figure) => (figure === ACE ? HIGH_ACE : figure));
  return worth[kind] + (kind === usual ? (0.3 * Math.max(...figures)) / KING : 0);
}

/** A computer's move. It looks at its cards after a round or two, and plays on while they are good enough. */
export function choose(table: Table, seat: Seat, random: () => number): Move {
  const { hasSeen, blinds } = seat;
  const [low, high] = stakesFor(table, seat);
  const canRaise = high > low && purseOf(table, seat) >= high;
  if (!hasSeen && random() < 0.25 + 0.25 * blinds) return 'see';
  if (!hasSeen) return canRaise && random() < 0.15 ? 'high' : 'low';

  const strength = strengthOf(table, seat);
  const isDuel = contenders(table).length === 2;
  // the dearer it gets, the better the cards have to be
  const courage = strength - 0.04 * Math.log2(1 + low / bootOf(table)) - 0.02 * table.circle;
  if (mayCompare(table, seat) && random() < (isDuel ? 0.15 + 0.08 * table.circle : 0.25)) return 'compare';
  if (courage < 0.25 && random() < 0.75) return 'drop';
  return canRaise && courage > 0.55 && random() < 0.45 ? 'high' : 'low';
}
