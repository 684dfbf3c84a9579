import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { DAY, today } from '../clock';
import { type Player, perPlayer } from '../players';
import { number, text } from '../wire';
import { type Call, type Controller, lookUp, Refusal, type World } from '../world';
import { reward } from './rewards';
import { bet, deposit, login, pay, play, stateOf, type Task, win } from './taskKinds';

const NOT_DONE = 1201;

interface Period {
  readonly days: number;
  readonly tasks: readonly Task[];
  /** The points that a task adds, and those that opening the chest costs. */
  readonly points: number;
  readonly cost: number;
  readonly openings: number;
  /** What the openings of the chest pay, one after the other, in units. */
  readonly pays: readonly number[];
}

/** By the first word of a claim's `task_type`. */
const periods: Readonly<Record<string, Period>> = {
  daily: {
    days: 1,
    tasks: [
      login(2),
      play(5, 'Rummy', 1, 10),
      win(5000, 25),
      bet(10_000, 50),
      play(40, 'Ludo', 50, 5),
      deposit(1000, 100),
    ],
    points: 50,
    cost: 100,
    openings: 5,
    pays: [10, 15, 25, 40, 60],
  },
  week: {
    days: 7,
    tasks: [play(20, 'Teen Patti', -3, 40), win(20_000, 120), bet(50_000, 200), deposit(5000, 500)],
    points: 100,
    cost: 200,
    openings: 3,
    pays: [100, 200, 400],
  },
};

/** What was claimed in a period, and how often its chest was opened. */
const claimsOf = perPlayer(() => new Map<string, { tasks: Set<number>; openings: number; last: number }>());

/** Tasks that come back every day and every week. */
export const repeatedTasks: Controller = {
  'dailyWeekTask/taskList': ({ namedPlayer, world }) => ({
    code: 1,
    data: {
      daily_task: recordOf('daily', namedPlayer, world),
      week_task: recordOf('week', namedPlayer, world),
    },
  }),

  'dailyWeekTask/taskReceive'(call) {
    const { namedPlayer: player, world } = call;
    const name = nameOf(call);
    const index = number(call.data.task_index);
    const entry = recordOf(name, player, world).task.find(({ task_index }) => task_index === index);
    const task = periods[name]?.tasks[index];
    if (!task || !entry?.is_completed || entry.is_receive) throw new Refusal(NOT_DONE);
    claims(name, player, world).tasks.add(index);
    pay(call, player, task);
    return { code: 1, data: recordOf(name, player, world) };
  },

  'dailyWeekTask/chestReceive'(call) {
    const { namedPlayer: player, world } = call;
    const name = nameOf(call);
    const { unit, times_allowed, is_receive, receive_num } = recordOf(name, player, world).chest;
    if (unit - times_allowed * is_receive < times_allowed || is_receive >= receive_num)
      throw new Refusal(NOT_DONE);
    const claimed = claims(name, player, world);
    claimed.last = periods[name]?.pays[claimed.openings++] ?? 0;
    reward(world, player, 'Chest', [[MoneyType.CASH, claimed.last * 1000]]);
    return { code: 1, data: recordOf(name, player, world) };
  },
};

/** The first word of a name like "daily_chest_task_key". */
const nameOf = ({ data }: Call): string => text(data.task_type).split('_')[0] ?? '';

const beginOf = ({ days }: Period, { clock }: World): number => Math.floor(today(clock) / days) * days;

function claims(name: string, player: Player, world: World) {
  const period = periods[name];
  const key = `${name} ${period && beginOf(period, world)}`;
  const all = claimsOf(player);
  const held = all.get(key) ?? { tasks: new Set<number>(), openings: 0, last: 0 };
  all.set(key, held);
  return held;
}

function recordOf(name: string, player: Player, world: World) {
  const period = lookUp(periods, name);
  if (!period) throw new Refusal(NOT_DONE);
  const { tasks, openings, last } = claims(name, player, world);
  const { points, cost, openings: receive_num } = period;
  return {
    task: period.tasks.map((task, task_index) => ({
      ...stateOf(task, player, beginOf(period, world) * DAY),
      task_index,
      go_route: task.route,
      is_receive: tasks.has(task_index) ? 1 : 0,
    })),
    chest: {
      unit: points * tasks.size,
      times_allowed: cost,
      is_receive: openings,
      receive_num,
      reward_coins: last * 1000,
    },
  };
}
