import { expect, test } from 'vitest';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { RUMMY } from '#src/Game/client/global/games';
import { catalogue } from './catalogue';
import { progressOf } from './progress';
import { Guest, House } from './testing';

test('a round counts once however often it takes and gives money, and only for its game', () => {
  const house = new House(1);
  const guest = house.invite('Asha', Guest);
  const andarBahar: readonly number[] = [PlayType.GAME_ANDARBAHAR];
  const done = (games?: readonly number[]) => {
    const { rounds, wins, bet } = progressOf(guest.player, { since: 0, games });
    return [rounds, wins, bet];
  };
  guest.join(catalogue.find(({ cls }) => andarBahar.includes(cls))?.rtype ?? '');
  for (const round of [1, 2]) {
    const room = house.world.rooms.find(guest.roomId);
    while (guest.news('start_bet').length < round) room?.hurry();
    for (const option of [0, 1]) expect(guest.ask('Room.bet', { fee: 10_000, option })).toBeUndefined();
    while (guest.news('reset_room').length < round) room?.hurry();
  }
  expect([done(), done(andarBahar), done(RUMMY)]).toEqual([
    [2, 2, 40_000],
    [2, 2, 40_000],
    [0, 0, 0],
  ]);
  const season = guest.ask('Activity.task_info');
  expect(season).toMatchObject({ today_task: { tp_rummy_win_round: 0, hundred_bet: 40 } });
});
