import { Players } from './players';
import { type Game, Rooms } from './rooms';
import type { World } from './world';

interface Origin {
  games?: readonly Game[] | undefined;
  /** The world of the former service: its players and deposits are taken over. */
  former?: World | undefined;
}

/** A world in which nobody plays yet. */
export function newWorld(
  { clock, random, log, push }: Pick<World, 'clock' | 'random' | 'log' | 'push'>,
  { games, former }: Origin = {},
): World {
  return {
    clock,
    random,
    log,
    push,
    players: new Players(former?.players.byAccount),
    rooms: new Rooms(games),
    deposits: new Map(former?.deposits),
    update: '',
    news: '',
    notices: {},
    allGames: false,
  };
}
