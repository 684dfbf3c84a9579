import type { Fields } from '../wire';

export type Random = () => number;
type Seconds = number;

/** The rules of one betting game. Times are the shortest that the client's animations need. */
export interface BettingGame {
  /** The areas to bet on, as the client is told of them; `x` is the printed rate. */
  readonly options: readonly Fields[];
  /** The values of the chips in units, to be multiplied by the room's base. */
  readonly chips: readonly number[];
  /** How many places the client shows beside the player's own. */
  readonly seats: number;
  /** What else a player who comes in is told about the game. */
  readonly about?: Fields;
  /** How many cards a round takes, in games that don't shuffle the shoe for each round. */
  readonly takes?: number;
  /** Whether players may bet only one chip in each betting time. */
  readonly betsOnce?: boolean;
  readonly dealing: Seconds;
  readonly clearing: Seconds;
  play(random: Random): Round;
}

/** A round, which is decided before anybody bets on it. */
export interface Round {
  /** What lies on the table before the bets. */
  readonly deal: readonly number[];
  /** What is shown after each betting time. */
  readonly shows: readonly Show[];
  readonly win: readonly number[];
  /** What the service says of the result besides the winning areas. */
  readonly more?: Fields;
  /** The round's row in the history. */
  readonly row: Fields;
  /** By what a stake on the area is multiplied; 0 if it loses. */
  rateOf(area: number): number;
}

interface Show {
  readonly cards: unknown;
  readonly lasts: Seconds;
}

/** Makes the `rateOf` of a round whose winning areas pay their printed rate. */
export const printed =
  (options: readonly Fields[], win: readonly number[]) =>
  (area: number): number =>
    win.includes(area) ? Number(options[area]?.x) : 0;
