import { MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { games, LUDO, RUMMY, TEEN_PATTI } from '#src/Game/client/global/games';
import { lastSettled } from '#src/Game/client/logic/ui/TheCharits/periods';
import { DAY } from '../clock';
import { computers } from '../company';
import { Booking, type Player, perPlayer } from '../players';
import { progressOf } from '../progress';
import { number, text } from '../wire';
import type { Call, Controller, Handler, World } from '../world';
import { reward } from './rewards';
import type { States } from './states';
import { vipLevelOf } from './vip';

// The ranking contest, from noon to noon. Everybody but the player is made up.

const SLOTS: readonly number[] = [PlayType.GAME_SLOT, PlayType.GAME_SLOT_777];
const MATCHES = [...RUMMY, ...TEEN_PATTI, ...LUDO];
const BETS = games.map(({ cls }) => cls).filter((cls) => ![...MATCHES, ...SLOTS].includes(cls));

interface List {
  /** The games that count; all if left out. */
  readonly games?: readonly number[];
  /** The points of the made-up leader at the end. */
  readonly points: number;
  /** The rewards in units, by the last place that gets them. */
  readonly wins: Readonly<Record<number, number>>;
}
/** The lists, by their type in requests. */
const lists: Readonly<Record<number, List>> = {
  1: { points: 184_250, wins: { 1: 5000, 2: 3000, 3: 2000, 10: 1000, 20: 500, 50: 120, 100: 50 } },
  2: { games: BETS, points: 96_400, wins: { 1: 3000, 2: 1500, 3: 800, 10: 300, 30: 100 } },
  3: { games: MATCHES, points: 71_980, wins: { 1: 3000, 2: 1500, 3: 800, 10: 300, 50: 50 } },
  4: { points: 9_310, wins: { 1: 500, 10: 100, 50: 20 } },
};
const ACTIVE = 4;
/** What a round of each kind of game adds to the active list. */
const rounds = [
  { kind: 'rummy', games: RUMMY, points: 5 },
  { kind: 'tp', games: TEEN_PATTI, points: 5 },
  { kind: 'ludo', games: LUDO, points: 3 },
  { kind: 'slots', games: SLOTS, points: 8 },
  { kind: 'baccarat', games: BETS, points: 10 },
];
const PLACES = 100;
const [CAN_CLAIM, CLAIMED, NOTHING] = [0, 1, 2];

/** What the player has claimed, by period and type. */
const claimsOf = perPlayer(() => new Set<string>());

export const contest: Controller = {
  getOverallRankingList: running(1),
  getBaccaratRankingList: running(2),
  getCompetitionRankingList: running(3),
  getPointsRankingList: running(4),

  getRankingListHistory: (call) => standing(call, number(call.data.type), text(call.data.date)),
  getRankingListConfig: ({ data }) => ({ code: 200, data: bandsOf(number(data.type)) }),

  getRewardStatus({ namedPlayer, world }) {
    const day = lastSettled(world.clock.now() / 1000);
    const [total, baccarat, competition, active] = [1, 2, 3, 4].map(
      (type) => ownRow(world, namedPlayer, type, day).reward_status,
    );
    return { code: 200, data: { total, baccarat, competition, active } };
  },

  acceptReward({ data, namedPlayer, world }) {
    const type = number(data.type);
    const day = lastSettled(world.clock.now() / 1000);
    const { reward_status, reward_num } = ownRow(world, namedPlayer, type, day);
    if (reward_status !== CAN_CLAIM) return { code: 500 };
    claimsOf(namedPlayer).add(`${day} ${type}`);
    reward(world, namedPlayer, 'Ranking reward', [[MoneyType.CASH, reward_num * 1000]]);
    return { code: 200 };
  },
};

function running(type: number): Handler {
  const points_config = Object.fromEntries(rounds.map(({ kind, points }) => [kind, points]));
  return (call) => {
    const tomorrow = call.world.clock.now() + DAY;
    const { code, data } = standing(call, type, lastSettled(tomorrow / 1000));
    return { code, data: { ...data, points_config } };
  };
}

function standing({ namedPlayer, world }: Call, type: number, day: string) {
  const begin = noonOf(day);
  const own = ownRow(world, namedPlayer, type, day);
  const all = [...rivals(world, type, day), own].sort((a, b) => b.wp - a.wp).slice(0, PLACES);
  return {
    code: 200,
    data: {
      rankingList: all.map((row, i) => ({ ...row, rank: i + 1, reward_num: rewardOf(type, i + 1) })),
      currentUserRank: own,
      timestamp: Math.floor(world.clock.now() / 1000),
      dateMsg: `${shortly(begin)} - ${shortly(begin + DAY)}`,
    },
  };
}

/** The player's points: the stakes in units, or in the active list what the rounds have added. */
function pointsOf(player: Player, type: number, since: number): number {
  const progress = (games?: readonly number[]) => progressOf(player, { since, until: since + DAY, games });
  if (type !== ACTIVE) return Math.round(progress(lists[type]?.games).bet / 1000);
  return rounds.reduce((sum, { games, points }) => sum + points * progress(games).rounds, 0);
}

function ownRow(world: World, player: Player, type: number, day: string) {
  const wp = pointsOf(player, type, noonOf(day));
  const rank = 1 + rivals(world, type, day).filter((rival) => rival.wp > wp).length;
  const reward_num = rewardOf(type, rank);
  const isSettled = day === lastSettled(world.clock.now() / 1000);
  const isClaimed = claimsOf(player).has(`${day} ${type}`);
  const reward_status = isClaimed ? CLAIMED : isSettled && reward_num > 0 ? CAN_CLAIM : NOTHING;
  const { uid, name, headUrl: head_url } = player;
  return { uid, name, head_url, vip_level: vipLevelOf(player), wp, rank, reward_num, reward_status };
}

/** The made-up players, who earn their points evenly over the period. */
function rivals({ clock }: World, type: number, day: string) {
  const part = Math.min(1, Math.max(0.01, (clock.now() - noonOf(day)) / DAY));
  const luck = Number(day) % 7;
  return Array.from({ length: PLACES }, (_, i) => {
    const person = computers[(3 * i + luck + type) % computers.length];
    const name = `${person?.name}${i < 5 ? '' : `_${i + 11}`}`;
    const wp = Math.round((lists[type]?.points ?? 0) * part * 0.94 ** (i + luck / 7));
    return { uid: 900_200 + i, name, head_url: person?.headUrl, vip_level: 15 - (i % 16), wp };
  });
}

function bandsOf(type: number) {
  const bands = Object.entries(lists[type]?.wins ?? {});
  return bands.map(([last, reward_num], i) => ({
    ranking_min: Number(bands[i - 1]?.[0] ?? 0) + 1,
    ranking_max: Number(last),
    reward_num,
  }));
}
const rewardOf = (type: number, rank: number): number =>
  bandsOf(type).find(({ ranking_max }) => rank <= ranking_max)?.reward_num ?? 0;

function noonOf(day: string): number {
  const [year, month, date] = [day.slice(0, 4), day.slice(4, 6), day.slice(6)].map(Number);
  return new Date(year ?? 0, (month ?? 0) - 1, date, 12).getTime();
}
function shortly(time: number): string {
  const [, month, day] = new Date(time).toDateString().split(' ');
  return `${Number(day)} ${month} 12:00`;
}

export const contestStates: States = {
  /** The player has staked enough since the day before yesterday for a reward in each list. */
  ranked({ transactions }, { clock }) {
    const begin = noonOf(lastSettled(clock.now() / 1000));
    const staked = { type: Booking.LOST, subject: 'Game lost', kind: MoneyType.CASH, amount: 1_230_000 };
    for (let n = 0; n < 200; n++) {
      const cls = n < 100 ? PlayType.TP_3PATTI : PlayType.GAME_7UP7DOWN;
      transactions.push({ ...staked, time: begin + (n % 2) * DAY, round: { cls } });
    }
  },
};
