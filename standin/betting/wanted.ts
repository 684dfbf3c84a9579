import { isDeepStrictEqual } from 'node:util';
import * as v from 'valibot';
import type { BettingGame, Random, Round } from './rules';

const Wanted = v.object({
  /** The winning areas. */
  win: v.optional(v.array(v.number()), []),
  /** In how many parts the result comes. */
  shows: v.optional(v.number()),
  /** The cards or dice that lie on the table in the end. */
  cards: v.optional(v.unknown()),
  /** What else the service says of the result. */
  more: v.optional(v.record(v.string(), v.unknown()), {}),
});

const TRIES = 1_000_000;

/** Plays until a round brings what was ordered. */
export function wantedRound(game: BettingGame, random: Random, order: unknown): Round {
  const { win, shows, cards, more } = v.parse(Wanted, order);
  for (let n = 0; n < TRIES; n++) {
    const round = game.play(random);
    const isWanted =
      win.every((area) => round.win.includes(area)) &&
      (shows === undefined || shows === round.shows.length) &&
      (cards === undefined || isDeepStrictEqual(cards, round.shows.at(-1)?.cards)) &&
      Object.entries(more).every(([name, value]) => round.more?.[name] === value);
    if (isWanted) return round;
  }
  throw new Error('No round brings this');
}
