import { type Player, perPlayer } from '../players';
import { type Controller, Refusal, type World } from '../world';
import { type Shelf, sell } from './orders';
import type { States } from './states';

const NONE = 404;
const QUARTER = 900_000;

/** By their type in orders and messages. Amounts in thousandths. */
const packs = {
  /** Doubles a win. */
  1: {
    win_amount: 50_000,
    pay_amount: 40_000,
    pay_amount_before_discount: 50_000,
    deposit_amount: 100_000,
    ratio: '2',
  },
  /** Makes up for a loss. */
  2: {
    lose_amount: 80_000,
    pay_amount: 40_000,
    pay_amount_before_discount: 50_000,
    deposit_amount: 90_000,
  },
} as const;
type Kind = keyof typeof packs;

/** Until when each can be bought, in milliseconds. */
const offersOf = perPlayer(() => new Map<Kind, number>());

/** Deposits offered after a game. */
export const packages: Controller = {
  getDoubleGiftOrderInfo: ({ namedPlayer, world }) => orderInfo(namedPlayer, world, 1),
  getLostGiftOrderInfo: ({ namedPlayer, world }) => orderInfo(namedPlayer, world, 2),
};

function orderInfo(player: Player, { clock }: World, kind: Kind) {
  const end = offersOf(player).get(kind) ?? 0;
  if (end <= clock.now()) throw new Refusal(NONE);
  return { code: 200, data: { ...packs[kind], expire_time: Math.floor(end / 1000) } };
}

export const packageShelf: Shelf = {
  double_gift_type(call, id) {
    const { player, world } = call;
    const kind = id === 1 ? 1 : 2;
    const isOpen = (offersOf(player).get(kind) ?? 0) > world.clock.now();
    const { pay_amount, deposit_amount } = packs[kind];
    const deliver = () => {
      offersOf(player).delete(kind);
      world.push('Room', 'pay_success_double_gift', { giftType: kind }, player);
    };
    return sell(call, isOpen ? pay_amount / 1000 : undefined, {
      name: kind === 1 ? 'Double your winnings' : 'Win it back',
      cash: deposit_amount,
      bonus: 0,
      deliver,
      isSold: () => !offersOf(player).has(kind),
    });
  },
};

/** A table shows the offer at once, the lobby when it opens. */
function offer(player: Player, world: World, kind: Kind, time = QUARTER): void {
  offersOf(player).set(kind, world.clock.now() + time);
  world.push('Room', 'create_double_gift', { type: kind }, player);
}

export const packageStates: States = {
  won: (player, world) => offer(player, world, 1),
  lost: (player, world) => offer(player, world, 2),
  wonEnds: (player, world) => offer(player, world, 1, 20_000),
};
