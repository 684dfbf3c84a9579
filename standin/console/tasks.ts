import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import type { Controller, World } from '../world';

const DAY = 86_400;
const now = (world: World) => Math.floor(world.clock.now() / 1000);

export const tasks: Controller = {
  'newUserTask/taskList': ({ world }) => ({
    code: 1,
    data: { end_time: now(world) + 5 * DAY, all_reward_exp: 20, task: sevenDays() },
  }),
  'dailyWeekTask/taskList': () => ({
    code: 1,
    data: {
      daily_task: { task: [repeated(1, 3, 3), repeated(2, 1, 5)], chest: chest(3, 5) },
      week_task: { task: [repeated(1, 8, 20)], chest: chest(8, 20) },
    },
  }),
};

/** Seven days of two tasks each; the eighth list is that of the chests. */
function sevenDays() {
  const days = Array.from({ length: 7 }, (_, day) => [
    task('login', 1, day < 2 ? 1 : 0, day, 'Log in'),
    task('play_game_round', 5, day === 0 ? 5 : 0, day, 'Play 5 games'),
  ]);
  const chests = [50, 100].map((exp) => ({
    times_allowed: exp,
    reward_coins: exp * 100,
    reward_coins_type: MoneyType.BONUS,
    is_completed: 0,
    is_receive: 0,
  }));
  return Object.fromEntries([...days, chests].map((list, index) => [index + 1, list]));
}

function task(type: string, target: number, done: number, day: number, desc: string) {
  return {
    type,
    play_type: 1,
    unit: done,
    times_allowed: target,
    reward_coins: 1000 * (day + 1),
    reward_coins_type: MoneyType.BONUS,
    reward_exp: 10,
    desc,
    is_show: day < 2 ? 1 : 0,
    is_completed: done >= target ? 1 : 0,
    is_receive: type === 'login' && done ? 1 : 0,
  };
}

const repeated = (index: number, done: number, target: number) => ({
  ...task('play_game_round', target, done, 0, `Play ${target} games`),
  task_index: index,
  go_route: 1,
});

const chest = (unit: number, times_allowed: number) => ({
  unit,
  times_allowed,
  is_receive: 0,
  receive_num: 3,
  reward_coins: 0,
});
