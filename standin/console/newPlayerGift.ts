import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { DAY, today } from '../clock';
import { type Player, perPlayer } from '../players';
import { number } from '../wire';
import { type Controller, Refusal } from '../world';
import { type Shelf, sell } from './orders';
import { reward } from './rewards';
import type { States } from './states';

const ID = 1;
const NAME = "New player's gift";
/** In units. */
const PRICE = 499;
const TOO_LATE = 1126;
const CLAIMED = 1125;

/** The states of an instalment. */
const [NOT_BOUGHT, RECEIVED, MISSED, WAITS, COMING] = [0, 1, 2, 3, 4];

/** Cash and bonus of each day, in units. */
const days = [
  [250, 300],
  [100, 150],
  [100, 150],
  [100, 150],
  [150, 200],
  [200, 200],
  [350, 350],
].map(([cash = 0, bonus = 0], index) => ({ id: 11 + index, cash: cash * 1000, bonus: bonus * 1000 }));

const sumOf = (some: typeof days) => ({
  cash: some.reduce((sum, { cash }) => sum + cash, 0),
  bonus: some.reduce((sum, { bonus }) => sum + bonus, 0),
});

interface Gift {
  /** Until when it can be bought: for a day after the player has first looked at it. */
  deadline: number | undefined;
  /** The day on which it was bought, in days since 1970. */
  bought: number | undefined;
  readonly received: Set<number>;
}
const giftOf = perPlayer((): Gift => ({ deadline: undefined, bought: undefined, received: new Set() }));

/** A gift that is bought with one deposit, and paid out over a week. */
export const newPlayerGift: Controller = {
  noviceGift({ player, world }) {
    const gift = giftOf(player);
    gift.deadline ??= world.clock.now() + DAY;
    const isBought = gift.bought !== undefined;
    const details = days.map(({ id, ...amounts }, index) => ({
      id,
      type: index + 1,
      ...amounts,
      receive_status: statusOf(gift, index, today(world.clock)),
    }));
    const hasMore = details.some(({ receive_status }) => [WAITS, COMING].includes(receive_status));
    const data = {
      status: (isBought ? hasMore : world.clock.now() < gift.deadline) ? 'open' : 'close',
      can_buy: !isBought,
      can_buy_deadline: Math.floor(gift.deadline / 1000),
      can_receive: hasMore,
      gift_info: { git_id: ID, price: PRICE, details },
    };
    return { code: 200, data };
  },

  getDailyNoviceGift({ data, player, world }) {
    const gift = giftOf(player);
    const ids = Array.isArray(data.gift_detail_ids) ? data.gift_detail_ids.map(number) : [];
    const wanted = days.filter(({ id }) => ids.includes(id));
    if (wanted.length === 0) throw new Refusal(TOO_LATE);
    for (const day of wanted) {
      const status = statusOf(gift, days.indexOf(day), today(world.clock));
      if (status !== WAITS) throw new Refusal(status === RECEIVED ? CLAIMED : TOO_LATE);
    }
    for (const { id } of wanted) gift.received.add(id);
    const { cash, bonus } = sumOf(wanted);
    reward(world, player, NAME, [
      [MoneyType.CASH, cash],
      [MoneyType.BONUS, bonus],
    ]);
    return { code: 200, data: { result: true } };
  },
};

function statusOf({ bought, received }: Gift, index: number, day: number): number {
  if (bought === undefined) return NOT_BOUGHT;
  if (received.has(days[index]?.id ?? 0)) return RECEIVED;
  const due = bought + index;
  if (due === day) return WAITS;
  return due < day ? MISSED : COMING;
}

export const giftShelf: Shelf = {
  novice_gift_id(call, id) {
    const { player, world } = call;
    const gift = giftOf(player);
    const isOpen = gift.bought === undefined && world.clock.now() < (gift.deadline ?? Infinity);
    const deliver = () => {
      gift.bought = today(world.clock);
      world.push('NoviceGift', 'send_novice_gift_pay_result', { result: 'success' }, player);
    };
    const later = { ...sumOf(days), days: days.length };
    return sell(call, isOpen && id === ID ? PRICE : undefined, {
      name: NAME,
      cash: 0,
      bonus: 0,
      later,
      deliver,
      isSold: () => gift.bought !== undefined,
    });
  },
};

const bring = (player: Player, gift: Partial<Gift>) =>
  Object.assign(giftOf(player), { bought: undefined, received: new Set(), ...gift });

export const giftStates: States = {
  /** On offer for a day. */
  gift: (player, { clock }) => bring(player, { deadline: clock.now() + DAY }),
  /** About to end. */
  giftEnds: (player, { clock }) => bring(player, { deadline: clock.now() + 20_000 }),
  /** The first day is collected, the second one missed, the third waits. */
  giftBought: (player, { clock }) =>
    bring(player, { bought: today(clock) - 2, received: new Set(days.slice(0, 1).map(({ id }) => id)) }),
  noGift: (player) => bring(player, { deadline: 0 }),
};
