import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { DAY, today } from '../clock';
import { type Player, perPlayer } from '../players';
import { progressStates } from '../progress';
import { text } from '../wire';
import { type Controller, Refusal, type World } from '../world';
import { presentCard } from './monthCards';
import type { States } from './states';
import { bet, deposit, login, pay, play, stateOf, type Task, win } from './taskKinds';

const NOT_DONE = 1201;

const days: readonly (readonly Task[])[] = [1, 2, 3, 4, 5, 6, 7].map((day) => [
  login(5 * day),
  play(5 * day, 'Rummy', 1, 10 * day),
  day % 2 ? bet(2000 * day, 50 * day) : win(1000 * day, 40 * day),
  ...(day > 2 ? [deposit(100 * day, 100 * day)] : []),
]);
/** The points towards the chests that each task brings. */
const EXP = 10;

/** The key of the chests in the list of days. */
const CHESTS = '8';
const chests = [
  { exp: 20, pays: 20 },
  { exp: 40, pays: 50 },
  { exp: 60, pays: 100 },
  { exp: 80, pays: 300 },
  { exp: 100, pays: 0 },
];
/** The month card in the last chest. */
const CARD = 8;
const INSTEAD_OF_MONEY = -1;

/** The first day of each player, and what has been claimed: by day and task. */
const eventOf = perPlayer(() => ({ since: 0, claimed: new Set<string>() }));

/** What a new player can earn in the first seven days. */
export const tasks: Controller = {
  'newUserTask/taskList': ({ namedPlayer, world }) => ({ code: 1, data: recordOf(namedPlayer, world) }),

  'newUserTask/taskReceive'(call) {
    const { data, namedPlayer: player, world } = call;
    const { claimed } = eventOf(player);
    const [day, index] = [text(data.day), text(data.task_index)];
    const entry = recordOf(player, world).task[day]?.[Number(index)];
    if (!entry?.is_completed || entry.is_receive) throw new Refusal(NOT_DONE);
    claimed.add(`${day} ${index}`);
    if (entry.reward_coins === INSTEAD_OF_MONEY) presentCard(player, CARD, world);
    else pay(call, player, { kind: entry.reward_coins_type, pays: entry.reward_coins / 1000 });
    return { code: 1, data: recordOf(player, world) };
  },
};

interface Entry {
  readonly reward_coins: number;
  readonly reward_coins_type: MoneyType;
  readonly is_completed: number;
  readonly is_receive: number;
}

function recordOf(player: Player, { clock }: World) {
  const event = eventOf(player);
  event.since ||= today(clock);
  const { since, claimed } = event;
  const received = (day: string, index: number) => (claimed.has(`${day} ${index}`) ? 1 : 0);
  const exp = EXP * [...claimed].filter((claim) => !claim.startsWith(CHESTS)).length;
  const task: Record<string, readonly Entry[]> = {};
  for (const [day, list] of days.entries()) {
    const is_show = today(clock) - since >= day ? 1 : 0;
    task[day + 1] = list.map((each, i) => ({
      ...stateOf(each, player, since * DAY),
      play_type: each.route,
      reward_exp: EXP,
      is_show,
      is_receive: received(String(day + 1), i),
    }));
  }
  task[CHESTS] = chests.map(({ exp: threshold, pays }, i) => ({
    times_allowed: threshold,
    reward_coins: pays ? pays * 1000 : INSTEAD_OF_MONEY,
    reward_coins_type: MoneyType.BONUS,
    is_completed: exp >= threshold ? 1 : 0,
    is_receive: received(CHESTS, i),
  }));
  const end_time = ((since + days.length) * DAY) / 1000;
  return { end_time, all_reward_exp: Math.min(100, exp), task };
}

export const taskStates: States = {
  /** On the third day, with tasks done, some claimed, and a chest to be opened. */
  thirdDay(player, world) {
    progressStates.busy?.(player, world);
    Object.assign(eventOf(player), {
      since: today(world.clock) - 2,
      claimed: new Set(['1 0', '1 1', '1 2', '2 0', '3 0', '8 0']),
    });
  },
};
