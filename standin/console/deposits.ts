import { HOUR } from '../clock';
import { paths } from '../paths';
import { number, text } from '../wire';
import { type Call, type Controller, type Goods, Refusal } from '../world';
import { rescueShelf } from './bankruptcy';
import { cardShelf } from './monthCards';
import { giftShelf } from './newPlayerGift';
import { isAllowed, type Shelf, WRONG_AMOUNT } from './orders';
import { packageShelf } from './packages';
import { redeem } from './store';
import { vipShelf } from './vip';

const shelf: Shelf = { ...cardShelf, ...giftShelf, ...packageShelf, ...rescueShelf, ...vipShelf };

const limits = { min: 1, max: 9999 };
/** How long an order can be paid. */
const PATIENCE = HOUR / 4;
/** The amounts on offer, largest first. */
const gears = [9000, 5000, 1000, 500, 100];
/** The ways to pay: UPI, card, net banking and wallet. */
const ways = [1, 2, 3, 4];

/** The one running activity gives a twentieth of a deposit back and adds a tenth as bonus. */
const activity = {
  id: 1,
  type: 1,
  min_amount: 100,
  max_amount: limits.max,
  info: {
    title: 'First deposit',
    subtitle: '5% cash back, 10% bonus',
    des: 'Deposit 100 or more.\nGet 5% on top as cash and another 10% as bonus.',
    provision: 'For each deposit.',
  },
  rules_show: [
    ['Deposit', 'Cash back', 'Bonus'],
    ['100', '5', '10'],
    ['1000', '50', '100'],
  ],
  red_dot_type: 1,
  is_count_down: 0,
  count_down: 0,
};

export const deposits: Controller = {
  gift({ world }) {
    const now = Math.floor(world.clock.now() / 1000);
    return { code: 1, data: [{ ...activity, now_time: now, end_time: now + 86_400 }], amount: limits };
  },

  getPaymentList: () => ({ code: 1, data: ways }),

  goodsCnt({ data }) {
    const gift = number(data.gift_id);
    const goods = gears.map((amount) => ({ amount, ...extras(gift, amount), gift_rate: gift ? 10 : 0 }));
    return { code: 1, gift_id: gift, data: goods };
  },

  giftCalculator({ data }) {
    const amount = number(data.amount);
    const { deposit, bonus } = extras(number(data.gift_id), amount);
    return { code: 1, data: { deposit_amount: amount + deposit, bonus } };
  },

  getUserRechargeInfo({ player }) {
    const amount = player.newDeposit;
    player.newDeposit = 0;
    return { code: 1, recharge_amt: amount / 1000 };
  },

  getRechargeUserInfo: ({ player }) => ({
    code: 1,
    data: {
      user_name: player.name,
      tel_phone: player.phone,
      email: player.email,
      preinstall_amount: 100,
      info_switch: false,
      ...player.payer,
    },
  }),

  setRechargeUserInfo({ data, player }) {
    const given = {
      user_name: text(data.name),
      tel_phone: text(data.phone),
      email: text(data.email),
      preinstall_amount: number(data.preinstall_amount),
    };
    const entries = Object.entries(given).filter(([, value]) => value);
    player.payer = { ...player.payer, ...Object.fromEntries(entries) };
    return { code: 1 };
  },

  payV2: (call) => order(call, (amount) => goodsOf(call, amount)),

  /** Redeems a receipt of the phone's store, or else orders a deposit for a table that waits for it. */
  pay: (call) => (call.data.receipt ? redeem(call) : orderAtTable(call)),

  appweb: () => ({ code: 1 }),
};

function order({ data, player, world, origin }: Call, goods: (amount: number) => Goods) {
  const amount = number(data.amount);
  if (!isAllowed(amount, limits)) throw new Refusal(WRONG_AMOUNT);
  const id = String(Math.max(0, ...[...world.deposits.keys()].map(Number)) + 1);
  const time = world.clock.now();
  world.deposits.set(id, {
    player,
    amount: amount * 1000,
    goods: goods(amount),
    time,
    until: time + PATIENCE,
    paid: undefined,
  });
  return {
    code: 1,
    data: { payLinks: `${origin}${paths.payment}/${id}`, isOpenURL: false, isWebView: true },
  };
}

function orderAtTable(call: Call) {
  const { player, world, data } = call;
  const room = () => world.rooms.find(number(data.room_id));
  const deliver = () => room()?.credited?.(player);
  const giveUp = () => room()?.uncredited?.(player);
  try {
    return order(call, (amount) => ({ cash: amount * 1000, bonus: 0, deliver, giveUp }));
  } catch (refusal) {
    giveUp();
    throw refusal;
  }
}

/** The offer that the order names, or else the money itself and its extras. */
function goodsOf(call: Call, amount: number): Goods {
  const { data } = call;
  const [named] = Object.entries(shelf).filter(([field]) => number(data[field]));
  if (named) return named[1](call, number(data[named[0]]));
  const { deposit, bonus } = extras(number(data.gift_id), amount);
  const name = bonus ? activity.info.title : undefined;
  return { name, cash: Math.round((amount + deposit) * 1000), bonus: Math.round(bonus * 1000) };
}

/** What comes on top of a deposit: cash back and bonus. */
function extras(gift: number, amount: number) {
  const applies = gift === activity.id && amount >= activity.min_amount && amount <= activity.max_amount;
  return applies ? { deposit: amount / 20, bonus: amount / 10 } : { deposit: 0, bonus: 0 };
}
