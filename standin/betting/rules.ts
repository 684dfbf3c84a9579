import type { Fields } from '../wire';

export type Random = () => number;
type Seconds = number;

/** What sets a betting game apart. Times are the shortest that the client's animations need. */
export interface BettingGame {
  /** As the client is told of its areas. */
  readonly options: readonly Fields[];
  /** In units; a room's base multiplies them. */
  readonly chips: readonly number[];
  /** Places that the client shows beside the player's own. */
  readonly seats: number;
  /** What it tells of itself to who comes in. */
  readonly about?: Fields;
  /** Cards that a round takes, where the shoe is not shuffled for each. */
  readonly takes?: number;
  /** Each player bets one chip in each betting time. */
  readonly betsOnce?: boolean;
  readonly dealing: Seconds;
  readonly clearing: Seconds;
  play(random: Random): Round;
}

/** A round, which is decided before anybody bets on it. */
export interface Round {
  /** What lies on the table before the bets. */
  readonly deal: readonly number[];
  /** One after each betting time. */
  readonly shows: readonly Show[];
  readonly win: readonly number[];
  /** What the service calls the result, where it has more to say than who wins. */
  readonly more?: Fields;
  /** The history's row. */
  readonly row: Fields;
  /** What a stake on the area is worth now. */
  rateOf(area: number): number;
}

interface Show {
  readonly cards: unknown;
  readonly lasts: Seconds;
}

/** What a stake on an area that wins at its printed rate is worth. */
export const printed =
  (options: readonly Fields[], win: readonly number[]) =>
  (area: number): number =>
    win.includes(area) ? Number(options[area]?.x) : 0;
