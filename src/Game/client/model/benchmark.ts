import { PlayType } from '../global/enum/game/Game';
import type { Play } from './Play';

const { RUMMY_POINTS, RUMMY_POOL, RUMMY_TENCARD, RUMMY_DEALS } = PlayType;

const hasFewerSeats = (play: Play, other: Play) => play.max < other.max;

/** By class of play, which of two rooms with the same entry is better. Other classes take the first room. */
const isBetter: Readonly<Record<number, (play: Play, other: Play) => boolean>> = {
  [RUMMY_POINTS]: hasFewerSeats,
  [RUMMY_TENCARD]: hasFewerSeats,
  [RUMMY_DEALS]: (play, other) => play.deals_round < other.deals_round,
  [RUMMY_POOL]: (play, other) => play.pool_score < other.pool_score && hasFewerSeats(play, other),
};

/** The dearest room that this much money lets the player into. */
export function getPlayByBenchmark(plays: readonly Play[], money: number): Play | undefined {
  let best: Play | undefined;
  for (const play of plays) {
    if (play.min_entry <= money && (!best || beats(play, best))) best = play;
  }
  return best;
}

function beats(play: Play, best: Play): boolean {
  const rule = isBetter[play.cls];
  if (!rule) return false;
  return play.min_entry === best.min_entry ? rule(play, best) : play.min_entry > best.min_entry;
}
