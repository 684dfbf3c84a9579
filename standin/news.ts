import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { deployment } from './deployment';
import { balanceNews, type Player } from './players';
import type { World } from './world';

/** When to tell of a win, in milliseconds after the player has come to the lobby. */
const times = [5_000, 40_000, 90_000];
const winners = ['Priya_21', 'Rohan', 'Ananya S', 'Venkatesh_07', 'Meera', 'Kabir'];

/** Tells the player from time to time who has won in a fast room. */
export function tellWins(world: World, player: Player) {
  const pick = (count: number) => Math.floor(world.random() * count);
  for (const time of times) {
    world.clock.after(time, () => {
      const d = [{ name: winners[pick(winners.length)], cash: 100_000 * (1 + pick(200)) }];
      const rtype = `${PlayType.GAME_RB_FAST}_1`;
      world.push('System', 'msg', { id: '14_1', r: 16_000_001, rtype, d }, player);
    });
  }
}

/** The assistant says what has become of a deposit (type 1) or a withdrawal (type 2). */
export function tellOrder(
  world: World,
  player: Player,
  order: { type: 1 | 2; order_id: string; status: string },
) {
  world.push('Notice', 'secretary', { uid: player.uid, source: deployment.channel, ...order }, player);
}

/** Tells a balance that has changed outside of games: one message for the lobby (0) and one for each room. */
export function tellBalance(world: World, player: Player) {
  for (const room of [0, ...world.rooms.all(player).map(({ id }) => id)]) {
    world.push('Room', 'send_available_balance', balanceNews(player, room), player);
  }
}
