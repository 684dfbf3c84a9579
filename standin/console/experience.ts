import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { type Player, perPlayer } from '../players';
import { number } from '../wire';
import { type Controller, Refusal } from '../world';
import { reward, spend } from './rewards';
import type { States } from './states';

const { CASH, BONUS, WITHDRAW } = MoneyType;

const NO_PACK = 1015;
const TOO_LOW = 1016;
const BOUGHT = 1017;
const TOO_POOR = 1018;
const [LOCKED, DONE, OPEN] = [1, 2, 3];

/** The client never asks for a smaller withdrawal, whatever the level. */
const LEAST_WITHDRAWN = 100;
/** By level: experience needed, bonus on deposits and on losses in percent, and withdrawals a day. */
const table = [
  [0, 0, 10, 1],
  [100, 1, 11, 2],
  [500, 2, 12, 3],
  [2000, 3, 13, 3],
  [5000, 4, 14, 4],
  [10_000, 5, 15, 5],
  [25_000, 6, 16, 6],
  [60_000, 7, 17, 7],
  [150_000, 8, 18, 8],
  [400_000, 9, 19, 9],
  [1_000_000, 10, 20, 10],
].map(([exp, recharge_rate, discount_rate, withdraw_number], level) => ({
  level,
  exp: exp ?? 0,
  recharge_rate,
  discount_rate,
  withdraw_conf: {
    withdraw_number,
    min_amount: LEAST_WITHDRAWN,
    extra_amount: 0,
    extra_charge: 0,
    refresh_time: 0,
  },
}));

/** In units: what a pack gives, and its price in either balance. */
const packs = [
  { gift_id: 1, vip: 1, gift_pack_name: 'Starter', give_bonus: 30, give_deposit: 0, give_withdraw: 0 },
  { gift_id: 2, vip: 2, gift_pack_name: 'Festival', give_bonus: 80, give_deposit: 50, give_withdraw: 0 },
  { gift_id: 3, vip: 3, gift_pack_name: 'Silk', give_bonus: 150, give_deposit: 100, give_withdraw: 20 },
  { gift_id: 4, vip: 5, gift_pack_name: 'Royal', give_bonus: 500, give_deposit: 400, give_withdraw: 100 },
].map((pack, index) => ({ ...pack, deposit: 20 * 4 ** index, withdraw: index === 0 ? 0 : 16 * 4 ** index }));

const standingOf = perPlayer(() => ({ exp: 140, bought: new Set<number>() }));

export function experienceOf(player: Player) {
  const { exp } = standingOf(player);
  return { vip_level: table.filter((row) => row.exp <= exp).length - 1, vip_exp: exp };
}
/** Adds ten points for each unit deposited. */
export function addExperience(player: Player, deposit: number): void {
  standingOf(player).exp += 10 * deposit;
}

const lockOf = (player: Player, { gift_id, vip }: (typeof packs)[number]): number => {
  if (standingOf(player).bought.has(gift_id)) return DONE;
  return experienceOf(player).vip_level < vip ? LOCKED : OPEN;
};

/** The levels that experience brings, and what is sold at them. */
export const experience: Controller = {
  vipPermissions: () => ({ code: 1, data: table }),

  getGiftList: ({ player }) => ({
    code: 1,
    data: { list: packs.map((pack) => ({ ...pack, buy_lock: lockOf(player, pack) })) },
  }),

  vipGiftBuy({ data, player, world }) {
    const pack = packs.find(({ gift_id }) => gift_id === number(data.vipGiftId));
    if (!pack) throw new Refusal(NO_PACK);
    const lock = lockOf(player, pack);
    if (lock !== OPEN) throw new Refusal(lock === DONE ? BOUGHT : TOO_LOW);
    const [purse, price] = number(data.payType) === 2 ? [WITHDRAW, pack.withdraw] : [CASH, pack.deposit];
    const free = Math.min(player.wallet.get(purse) ?? 0, world.rooms.free(player));
    if (free < price * 1000) throw new Refusal(TOO_POOR);
    spend(world, player, `${pack.gift_pack_name} pack`, purse, price * 1000);
    standingOf(player).bought.add(pack.gift_id);
    const amounts = reward(world, player, `${pack.gift_pack_name} pack`, [
      [BONUS, pack.give_bonus * 1000],
      [CASH, pack.give_deposit * 1000],
      [WITHDRAW, pack.give_withdraw * 1000],
    ]);
    return { code: 1, data: amounts };
  },

  getwithviprule({ player }) {
    const { vip_level } = experienceOf(player);
    const { withdraw_number, min_amount } = table[vip_level]?.withdraw_conf ?? {};
    const rule = {
      extra_charge: 0,
      with_extra: 0,
      extra_num: 0,
      with_num: withdraw_number,
      with_min: min_amount,
    };
    const amounts = [100, 300, 500, 1000, 2000, 5000].map((amt) => ({ amt }));
    return { code: 1, data: { ...rule, max_amt: 5000, with_amt: amounts } };
  },
};

export const experienceStates: States = {
  /** The third level, with a pack that is bought and one that is out of reach. */
  experienced: (player) => Object.assign(standingOf(player), { exp: 2600, bought: new Set([1]) }),
};
