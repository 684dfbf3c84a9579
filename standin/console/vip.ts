import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { DAY, today } from '../clock';
import { type Player, perPlayer, type Thousandths } from '../players';
import { number, text } from '../wire';
import { type Call, type Controller, Refusal, type World } from '../world';
import { freeWithdrawals } from './commission';
import { type Shelf, sell } from './orders';
import { reward } from './rewards';
import type { States } from './states';
import { gifts, levelOf, levels } from './vipLevels';

const { CASH, BONUS } = MoneyType;
const NOTHING_TO_CLAIM = 1030;
const NOT_REACHED = 1031;
const OK = { code: 200 };

interface Membership {
  points: number;
  /** The levels whose upgrade prize has been claimed. */
  readonly upgrades: Set<number>;
  /** The week in which the weekly prize of a level was claimed last. */
  readonly weeks: Map<number, number>;
  pot: Thousandths;
  /** When the pot can be opened again, in milliseconds since 1970. */
  potOpens: number;
  frame: string;
  showsFrame: string;
  isAnnounced: string;
  readonly gifts: Set<number>;
}
const memberOf = perPlayer(
  (): Membership => ({
    points: 140,
    upgrades: new Set([1]),
    weeks: new Map(),
    pot: 12_500,
    potOpens: 0,
    frame: '2',
    showsFrame: '1',
    isAnnounced: '1',
    gifts: new Set(),
  }),
);

export const vipLevelOf = (player: Player): number => levelOf(memberOf(player).points);
/** The level whose frame others see; 0: none. */
export const frameOf = (player: Player): number =>
  memberOf(player).showsFrame === '1' ? vipLevelOf(player) : 0;
/** Whether tables announce the player. */
export const isAnnounced = (player: Player): boolean => memberOf(player).isAnnounced === '1';

const week = ({ clock }: World) => Math.floor(today(clock) / 7);

/** Fifteen levels, reached by points, with prizes and benefits. */
export const vip: Controller = {
  updateLastLoginTime: () => OK,
  getVipConfigList: () => ({ code: 200, data: levels }),

  getUserVipInfo({ namedPlayer, world }) {
    const member = memberOf(namedPlayer);
    const level = levelOf(member.points);
    const data = {
      level: String(level),
      status: '1',
      avatar_frame_id: member.frame,
      avatar_frame_status: member.showsFrame,
      join_show_status: member.isAnnounced,
      extra_withdraw_num_used: '0',
      free_withdraw_num_used: String(freeWithdrawals(namedPlayer)),
      dedicated_customer_service_status: '0',
      customer_service: { whatsapp: '0', telegram: '0' },
      pot_info: { prize_num: member.pot, can_reward_time: Math.floor(member.potOpens / 1000), status: 1 },
      timestamp: Math.floor(world.clock.now() / 1000),
      ...prizeStates(member, level, world),
    };
    return { code: 200, data };
  },

  getUserWp({ namedPlayer }) {
    const { points } = memberOf(namedPlayer);
    const level = levelOf(points);
    const next = levels[level + 1];
    const data = {
      current_level: level,
      current_wp: points,
      upgrade_need_wp: next ? next.wp - points : 0,
      status: 1,
    };
    return { code: 200, data };
  },

  acceptPrize(call) {
    const level = number(call.data.level);
    const isWeekly = text(call.data.type) === '2';
    const member = memberOf(call.namedPlayer);
    const row = levels[level];
    if (!row || level > levelOf(member.points)) throw new Refusal(NOT_REACHED);
    if (isWeekly ? member.weeks.get(level) === week(call.world) : member.upgrades.has(level))
      throw new Refusal(NOTHING_TO_CLAIM);
    if (isWeekly) member.weeks.set(level, week(call.world));
    else member.upgrades.add(level);
    pay(call, isWeekly ? row.weekly_prize_num : row.upgrade_prize_num);
    return OK;
  },

  withdrawPrize2WalletFromPot(call) {
    const member = memberOf(call.namedPlayer);
    const now = call.world.clock.now();
    if (!member.pot || now < member.potOpens) throw new Refusal(NOTHING_TO_CLAIM);
    pay(call, member.pot, CASH);
    Object.assign(member, { pot: 0, potOpens: now + DAY });
    return OK;
  },

  setUserAvatarFrameStatus: ({ data, namedPlayer }) => change(namedPlayer, { showsFrame: text(data.status) }),
  setUserJoinShowStatus: ({ data, namedPlayer }) => change(namedPlayer, { isAnnounced: text(data.status) }),
  setAvatarFrame({ data, namedPlayer }) {
    const frame = text(data.avatar_frame_id);
    if (Number(frame) > levelOf(memberOf(namedPlayer).points)) throw new Refusal(NOT_REACHED);
    return change(namedPlayer, { frame });
  },

  findGiftList({ namedPlayer }) {
    const member = memberOf(namedPlayer);
    const data = gifts.map((gift) => ({ ...gift, status: member.gifts.has(gift.id) ? '1' : '0' }));
    return { code: 200, data };
  },
};

function pay({ world, namedPlayer }: Call, amount: Thousandths, kind: MoneyType = BONUS): void {
  reward(world, namedPlayer, 'VIP prize', [[kind, amount]]);
}

function change(player: Player, changes: Partial<Membership>) {
  Object.assign(memberOf(player), changes);
  return OK;
}

/** The state of each prize: "0" can be claimed, "1" has been claimed, "2" isn't reached yet. */
function prizeStates({ upgrades, weeks }: Membership, reached: number, world: World) {
  const states = Object.keys(levels).flatMap((key) => {
    const level = Number(key);
    const isWaiting = (claimed: boolean) => (level > reached ? '2' : claimed ? '1' : '0');
    // only the level reached last has a weekly prize; those of the levels below count as claimed
    const hasWeek = level < reached || weeks.get(level) === week(world);
    return [
      [`level${key}_upgrade_prize_receive_status`, isWaiting(upgrades.has(level))],
      [`level${key}_week_prize_receive_status`, isWaiting(hasWeek)],
    ];
  });
  return Object.fromEntries(states);
}

/** Adds points for a deposit, and tells the player of a new level. */
export function addPoints(world: World, player: Player, points: number): void {
  const member = memberOf(player);
  const before = levelOf(member.points);
  member.points += points;
  const level = levelOf(member.points);
  if (level > before) world.push('Room', 'vip_upgrade', { uid: player.uid, level }, player);
}

export const vipShelf: Shelf = {
  vip_gift_id(call, id) {
    const member = memberOf(call.player);
    const gift = gifts.find((one) => one.id === id && one.vip <= levelOf(member.points));
    const isOpen = gift && !member.gifts.has(id);
    const goods = { cash: (gift?.price ?? 0) * 1000, bonus: 0 };
    goods[gift?.type === CASH ? 'cash' : 'bonus'] += gift?.num ?? 0;
    return sell(call, isOpen ? gift.price : undefined, {
      name: gift?.name,
      ...goods,
      deliver: () => member.gifts.add(id),
      isSold: () => member.gifts.has(id),
    });
  },
};

export const vipStates: States = {
  /** Level 8 of 15, with prizes that wait and a full pot. */
  vip(player) {
    const upgrades = new Set([1, 2, 3, 4, 5, 6]);
    change(player, { points: 3340, upgrades, weeks: new Map(), pot: 1_240_500, potOpens: 0, frame: '8' });
  },
  /** One level more, as after a deposit. */
  levelUp(player, world) {
    const { points } = memberOf(player);
    addPoints(world, player, (levels[levelOf(points) + 1]?.wp ?? points) - points);
  },
};
