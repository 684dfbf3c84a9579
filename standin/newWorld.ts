import { Players } from './players';
import { type Game, Rooms } from './rooms';
import type { World } from './world';

/** A world in which nobody has done anything yet. */
export function newWorld(
  { clock, random, log, push }: Pick<World, 'clock' | 'random' | 'log' | 'push'>,
  games?: readonly Game[],
): World {
  return {
    clock,
    random,
    log,
    push,
    players: new Players(),
    rooms: new Rooms(games),
    deposits: new Map(),
    update: '',
    news: '',
    allGames: false,
  };
}
