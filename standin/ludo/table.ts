import { HAS_DROPPED, HAS_LEFT } from '#src/Game/client/global/rounds';
import type { Board, Tokens } from '#src/Game/Ludo/moves';
import type { Seat as DeskSeat, Table as DeskTable } from '../Desk';
import type { Thousandths } from '../players';

export interface Seat extends DeskSeat {
  /** The first place that was free when the player came; it decides the colour. */
  readonly place: number;
  tokens: Tokens;
  /** Whether the player wants to take part in the next game. */
  isReady: boolean;
  /** A computer's money. */
  readonly purse: Thousandths;
}

export interface Table extends DeskTable<Seat> {
  /** Whose turn it is. */
  current: Seat | undefined;
  step: Step;
  /** The last roll. */
  point: number;
}

/** What the game waits for; clients know the first two. */
export const Step = { ROLL: 0, CHOOSE: 1, OPENING: 5, WALK: 6 } as const;
export type Step = (typeof Step)[keyof typeof Step];

export const contenders = ({ seats }: Table): Seat[] =>
  seats.filter(({ state }) => state !== HAS_DROPPED && state !== HAS_LEFT);

export const places = ({ seats, type }: Table): (Seat | undefined)[] =>
  Array.from({ length: type.max }, (_, place) => seats.find((seat) => seat.place === place));

/** The tokens of all players who haven't given up. */
export function boardOf(table: Table): Board {
  const playing = contenders(table);
  return places(table).map((seat) => (seat && playing.includes(seat) ? seat.tokens : undefined));
}

/** The next player, clockwise, who is still in the game. */
export function nextOf(table: Table, { place }: Seat): Seat | undefined {
  const { max } = table.type;
  const distance = (seat: Seat) => (seat.place - place + max) % max || max;
  return contenders(table).sort((a, b) => distance(a) - distance(b))[0];
}
