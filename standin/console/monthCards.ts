import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { today } from '../clock';
import { Booking, type Player, perPlayer, type Thousandths } from '../players';
import { number } from '../wire';
import { type Call, type Controller, type Goods, Refusal, type World } from '../world';
import { NO_OFFER, type Shelf, sell } from './orders';
import { reward } from './rewards';
import type { States } from './states';

const { CASH, BONUS } = MoneyType;
const NOTHING_TO_CLAIM = 1102;
const [OWNED, FOR_SALE] = [1, 2];
const [WAITS, COLLECTED] = [1, 2];

/** Amounts in units. */
const cards = [
  { id: 9, name: 'Silver', price: 100, deposit: 100, bonus: 10, day_deposit: 5, day: 7, tag: 0 },
  { id: 8, name: 'Gold', price: 500, deposit: 500, bonus: 60, day_deposit: 25, day: 30, tag: 1 },
  { id: 7, name: 'Royal', price: 1500, deposit: 1500, bonus: 250, day_deposit: 80, day: 30, tag: 0 },
];
type Card = (typeof cards)[number];
/** By card: the deposit, in units, with which it comes as a gift. The other cards never do. */
const giftFrom: Readonly<Record<number, number>> = { 8: 2000 };

interface Held {
  /** Days since 1970. */
  readonly since: number;
  until: number;
  /** The days whose reward has been collected. */
  readonly collected: Set<number>;
}
interface Wallet {
  readonly held: Map<number, Held>;
  /** What ended cards still have to pay. */
  owed: { deposit: Thousandths; bonus: Thousandths };
}
const cardsOf = perPlayer((): Wallet => ({ held: new Map(), owed: { deposit: 0, bonus: 0 } }));

/** Cards that pay out every day for a while. */
export const monthCards: Controller = {
  monthlycardlist({ player, world }) {
    const { owed } = cardsOf(player);
    const isMissed = waiting(player, today(world.clock) - 1).length > 0;
    const data = {
      all_month_card: cards.map((card) => cardRow(card, player, world)),
      close_not_get_deposit: owed.deposit,
      close_not_get_bonus: owed.bonus,
      yester_status: isMissed ? 1 : 0,
    };
    return { code: 1, data };
  },

  monthlycardrewards(call) {
    const claim = claims[number(call.data.type)];
    if (!claim) throw new Refusal(NOTHING_TO_CLAIM);
    return { code: 1, data: claim(call) };
  },

  getMonthlyCardGiveRechargeInfo({ data }) {
    const amount = giftFrom[number(data.month_card_id)];
    if (!amount) throw new Refusal(NO_OFFER);
    return { code: 200, data: { give_need_recharge_amount: amount } };
  },

  'monthlycard/getreceivestatus': ({ namedPlayer, world }) => ({
    code: 200,
    data: { receive_status: waiting(namedPlayer, today(world.clock)).length ? 1 : 2 },
  }),
};

/** By the request's type: yesterday's rewards, one card's, all of today, and what closed cards owe. */
const claims: Readonly<Record<number, (call: Call) => object>> = {
  0: ({ player, world }) => collect(player, world, waiting(player, today(world.clock) - 1), 1),
  1({ data, player, world }) {
    const wanted = waiting(player, today(world.clock)).filter(
      ({ id }) => id === number(data.monthly_card_id),
    );
    return collect(player, world, wanted);
  },
  2: ({ player, world }) => collect(player, world, waiting(player, today(world.clock))),
  4({ player, world }) {
    const { owed } = cardsOf(player);
    if (!owed.deposit && !owed.bonus) throw new Refusal(NOTHING_TO_CLAIM);
    cardsOf(player).owed = { deposit: 0, bonus: 0 };
    return payOut(player, world, owed.deposit, owed.bonus);
  },
};

function collect(player: Player, world: World, from: readonly Card[], daysAgo = 0): object {
  if (from.length === 0) throw new Refusal(NOTHING_TO_CLAIM);
  for (const { id } of from)
    cardsOf(player)
      .held.get(id)
      ?.collected.add(today(world.clock) - daysAgo);
  const total = from.reduce((sum, { day_deposit }) => sum + day_deposit, 0);
  return payOut(player, world, total * 1000);
}

function payOut(player: Player, world: World, cash: Thousandths, bonus: Thousandths = 0): object {
  const amounts = [
    [CASH, cash],
    [BONUS, bonus],
  ] as const;
  return reward(world, player, 'Coupons', amounts, Booking.COUPON);
}

/** The player's cards whose reward of that day has not been collected. */
const waiting = (player: Player, day: number): Card[] =>
  cards.filter(({ id }) => {
    const held = cardsOf(player).held.get(id);
    return held && held.since <= day && day < held.until && !held.collected.has(day);
  });

function cardRow(card: Card, player: Player, { clock }: World) {
  const held = cardsOf(player).held.get(card.id);
  const left = Math.max(0, (held?.until ?? 0) - today(clock));
  const isWaiting = waiting(player, today(clock)).includes(card);
  return {
    ...card,
    day_bonus: 0,
    renew_num: 3,
    card_status: left ? OWNED : FOR_SALE,
    remaining_days: left,
    today_collection: isWaiting ? WAITS : COLLECTED,
  };
}

// ---- orders

export const cardShelf: Shelf = {
  monthly_card_id(call, id) {
    const card = cards.find((c) => c.id === id);
    return sell(call, card?.price, { ...pays(card), deliver: () => giveCard(call.player, id, call.world) });
  },
  /** The player keeps the deposit, and gets the card for free. */
  give_monthly_card_id(call, id) {
    const price = giftFrom[id];
    const card = cards.find((c) => c.id === id);
    const gift = pays(card);
    const goods = { ...gift, cash: gift.cash + (price ?? 0) * 1000 };
    return sell(call, price, { ...goods, deliver: () => giveCard(call.player, id, call.world) });
  },
};

function pays(card: Card | undefined): Goods {
  const { name = '', deposit = 0, bonus = 0, day_deposit = 0, day: days = 0 } = card ?? {};
  const later = { cash: day_deposit * days * 1000, bonus: 0, days };
  return { name: `${name} coupon`, cash: deposit * 1000, bonus: bonus * 1000, later };
}

/** Gives a card for free, with what a bought one pays at once. */
export function presentCard(player: Player, id: number, world: World): void {
  const { cash, bonus } = pays(cards.find((card) => card.id === id));
  giveCard(player, id, world);
  payOut(player, world, cash, bonus);
}

/** Starts a card, or extends one that still runs. */
function giveCard(player: Player, id: number, { clock }: World): void {
  const { held } = cardsOf(player);
  const days = cards.find((card) => card.id === id)?.day ?? 0;
  const running = held.get(id);
  if (running && running.until > today(clock)) running.until += days;
  else held.set(id, { since: today(clock), until: today(clock) + days, collected: new Set() });
}

// ---- states to try out

const hold = (player: Player, { clock }: World, id: number, since: number, left: number) =>
  cardsOf(player).held.set(id, {
    since: today(clock) - since,
    until: today(clock) + left,
    collected: new Set(Array.from({ length: since }, (_, ago) => today(clock) - ago - 1)),
  });

export const cardStates: States = {
  /** A card has ended before all of it was collected. */
  cardEnded: (player) => Object.assign(cardsOf(player), { owed: { deposit: 45_000, bonus: 12_500 } }),
  /** One card to be collected today, another that can be renewed. */
  cards(player, world) {
    hold(player, world, 9, 5, 2);
    hold(player, world, 8, 2, 28);
  },
  /** Yesterday's reward was forgotten. */
  cardMissed(player, world) {
    hold(player, world, 8, 2, 28);
    cardsOf(player)
      .held.get(8)
      ?.collected.delete(today(world.clock) - 1);
  },
};
