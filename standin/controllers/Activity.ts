import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { games, LUDO, RUMMY, TEEN_PATTI } from '#src/Game/client/global/games';
import { isPrize, PrizeKind, prizes } from '#src/Game/client/logic/ui/TurntableActivity/prizes';
import { DAY, today } from '../clock';
import { book } from '../console/rewards';
import type { States } from '../console/states';
import { draw } from '../draws';
import { type Player, perPlayer } from '../players';
import { progressOf } from '../progress';
import { number } from '../wire';
import { type Call, type Controller, Refusal, type World } from '../world';

const { CASH, BONUS } = MoneyType;
const NO_CHANCE = { c: 203 };
const OVER = { c: 204 };
const CLAIMED = -1;

/** How likely each prize is, by its number. */
const weights = { 2: 1, 3: 2, 4: 8, 5: 60, 6: 150, 7: 400, 8: 380 };
/** The jackpot at the beginning of a day, and how much it grows, in units. */
const [START, GROWTH_A_SECOND] = [482_516, 3];
const NEW_WINNER = 7_000;
const MOST_WINNERS = 60;

/** The tasks, in the order of their types in claims: the field that counts, and how much brings a chance. */
const tasks = [
  { field: 'cash_amount', target: 100 },
  { field: 'sign_in', target: 1 },
  { field: 'tp_rummy_win_round', target: 20 },
  { field: 'hundred_bet', target: 100 },
] as const;

const CARDS = [...RUMMY, ...TEEN_PATTI];
const BETS = games.map(({ cls }) => cls).filter((cls) => ![...CARDS, ...LUDO].includes(cls));

const seasonOf = perPlayer(() => ({
  chances: 3,
  /** Deposits that have brought a chance, in units. */
  spent: 0,
  /** The day of the last claim by task. */
  claims: new Map<number, number>(),
  /** When the season ends; undefined while it goes on for days. */
  end: undefined as number | undefined,
}));

/** The seasonal wheel. Its requests show no login: the player is known by the socket. */
export const Activity: Controller = {
  list: ({ speaker, world }) => activities(world, speaker),

  prize_pool({ speaker, world }) {
    if (isOver(world, speaker)) return OVER;
    const now = world.clock.now();
    const pool_money = START + GROWTH_A_SECOND * Math.floor((now % DAY) / 1000);
    return { pool_money, winner_list: winners(Math.floor(now / NEW_WINNER)) };
  },

  task_info: (call) => (isOver(call.world, call.speaker) ? OVER : taskInfo(call)),

  receive_chance(call) {
    const { data, world } = call;
    const player = speakerOf(call);
    if (isOver(world, player)) return OVER;
    const type = number(data.type);
    const task = tasks[type - 1];
    const value = task ? taskInfo(call).today_task[task.field] : CLAIMED;
    if (!task || value < task.target) return NO_CHANCE;
    const season = seasonOf(player);
    const count = type === 1 ? Math.floor(value / task.target) : 1;
    if (type === 1) season.spent += count * task.target;
    else season.claims.set(type, today(world.clock));
    season.chances += count;
    return count;
  },

  draw(call) {
    const { data, world } = call;
    const player = speakerOf(call);
    const season = seasonOf(player);
    const times = number(data.times);
    if (isOver(world, player)) return OVER;
    if (!Number.isInteger(times) || times < 1 || times > season.chances) return NO_CHANCE;
    season.chances -= times;
    return Array.from({ length: times }, () => {
      const prize = draw(world, player, weights);
      const amount = isPrize(prize) ? prizes[prize].amount * 1000 : 0;
      book(world, player, 'Festival wheel', [[prize === PrizeKind.BONUS ? BONUS : CASH, amount]]);
      return { prize };
    });
  },
};

function speakerOf({ speaker }: Call): Player {
  if (!speaker) throw new Refusal(0);
  return speaker;
}

function taskInfo(call: Call) {
  const { clock } = call.world;
  const player = speakerOf(call);
  const { chances, spent, claims } = seasonOf(player);
  const since = today(clock) * DAY;
  const unlessClaimed = (type: number, value: number) =>
    claims.get(type) === today(clock) ? CLAIMED : value;
  const today_task = {
    cash_amount: progressOf(player, { since: 0 }).deposited / 1000 - spent,
    sign_in: unlessClaimed(2, progressOf(player, { since }).signedIn),
    tp_rummy_win_round: unlessClaimed(3, progressOf(player, { since, games: CARDS }).wins),
    hundred_bet: unlessClaimed(4, Math.floor(progressOf(player, { since, games: BETS }).bet / 1000)),
  };
  return { today_task, draw_chance: chances };
}

/** Made-up winners, the latest last. */
function winners(latest: number) {
  return Array.from({ length: MOST_WINNERS }, (_, i) => {
    const turn = latest - MOST_WINNERS + 1 + i;
    const prize = [2, 100, 20, 10, 2, 20, 3000, 10, 100, 20, 2, 10000, 10][turn % 13];
    return { uid: 100_003 + ((turn * 7919) % 900_000), win_money: prize };
  });
}

// ---- the season

const endOf = ({ clock }: World, player: Player | undefined): number =>
  (player && seasonOf(player).end) ?? clock.now() + 5 * DAY;
const isOver = (world: World, player: Player | undefined): boolean =>
  endOf(world, player) <= world.clock.now();

function activities(world: World, player: Player | undefined) {
  const seconds = (time: number) => Math.floor(time / 1000);
  return {
    stime: seconds(world.clock.now()),
    activity_time_list: [{ name: 'diwali', end_time: seconds(endOf(world, player)) }],
  };
}

export const seasonStates: States = {
  /** The festival ends in ten seconds. */
  seasonEnds(player, world) {
    seasonOf(player).end = world.clock.now() + 10_000;
    world.push('Activity', 'list', activities(world, player), player);
  },
};
