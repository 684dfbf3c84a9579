import { HAS_DROPPED, HAS_LEFT } from '#src/Game/client/global/rounds';
import type { Board, Tokens } from '#src/Game/Ludo/moves';
import type { Seat as DeskSeat, Table as DeskTable } from '../Desk';
import type { Thousandths } from '../players';

export interface Seat extends DeskSeat {
  /** In the order of joining; the colour goes with it. */
  readonly place: number;
  tokens: Tokens;
  /** For the next game. */
  isReady: boolean;
  /** A computer's money. */
  readonly purse: Thousandths;
}

export interface Table extends DeskTable<Seat> {
  /** Whose turn it is. */
  current: Seat | undefined;
  step: Step;
  /** Rolled last. */
  point: number;
}

/** What the game waits for; clients know the first two. */
export const Step = { ROLL: 0, CHOOSE: 1, OPENING: 5, WALK: 6 } as const;
export type Step = (typeof Step)[keyof typeof Step];

export const contenders = ({ seats }: Table): Seat[] =>
  seats.filter(({ state }) => state !== HAS_DROPPED && state !== HAS_LEFT);

export const places = ({ seats, type }: Table): (Seat | undefined)[] =>
  Array.from({ length: type.max }, (_, place) => seats.find((seat) => seat.place === place));

/** Those who have given up have no tokens on it. */
export function boardOf(table: Table): Board {
  const playing = contenders(table);
  return places(table).map((seat) => (seat && playing.includes(seat) ? seat.tokens : undefined));
}

/** Clockwise. */
export function nextOf(table: Table, { place }: Seat): Seat | undefined {
  const { max } = table.type;
  const distance = (seat: Seat) => (seat.place - place + max) % max || max;
  return contenders(table).sort((a, b) => distance(a) - distance(b))[0];
}
