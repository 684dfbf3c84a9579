import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { HOUR } from '../clock';
import { type Player, perPlayer, type Thousandths } from '../players';
import type { Controller, World } from '../world';
import { type Shelf, sell } from './orders';
import type { States } from './states';

/** The deposit that is recommended while no package is on offer. */
const RECOMMENDED: Thousandths = 100_000;
const pack = { pay_amount_qf: 300_000, deposit_amount_qf: 450_000, bouns_amount_qf: 100_000 };
/** The card that may come with the package, and pays at once. */
const card = { deposit: 150_000, bonus: 0, cnt: 30_000 };

interface Rescue {
  /** Until when the package can be bought, in milliseconds. */
  until: number;
  withCard: boolean;
}
const rescueOf = perPlayer((): Rescue => ({ until: 0, withCard: false }));
const left = (player: Player, { clock }: World) =>
  Math.max(0, Math.ceil((rescueOf(player).until - clock.now()) / 1000));

/** A package for a player who has run out of money. */
export const bankruptcy: Controller = {
  bankruptcy({ player, world }) {
    const expire_time = left(player, world);
    const packaged = expire_time > 0 && { bankruptcy_info: { ...pack, expire_time } };
    const withCard = expire_time > 0 && rescueOf(player).withCard && { monthly_card_info: card };
    return { code: 1, data: { recommend_gear_amount: RECOMMENDED, ...packaged, ...withCard } };
  },
};

export const rescueShelf: Shelf = {
  is_bankruptcy(call) {
    const { player, world } = call;
    if (!left(player, world)) return sell(call, RECOMMENDED / 1000, { cash: RECOMMENDED, bonus: 0 });
    const extra = rescueOf(player).withCard ? card : { deposit: 0, bonus: 0 };
    return sell(call, pack.pay_amount_qf / 1000, {
      name: 'Rescue package',
      cash: pack.deposit_amount_qf + extra.deposit,
      bonus: pack.bouns_amount_qf + extra.bonus,
      deliver: () => Object.assign(rescueOf(player), { until: 0 }),
      isSold: () => rescueOf(player).until === 0,
    });
  },
};

/** Makes the client open the pop-up, at a table too. */
function offer(player: Player, world: World, rescue: Partial<Rescue>): void {
  Object.assign(rescueOf(player), { until: world.clock.now() + HOUR, withCard: false, ...rescue });
  world.push('Room', 'system_tips', { type: 2, cls: PlayType.RUMMY_POINTS }, player);
}

export const rescueStates: States = {
  rescue: (player, world) => offer(player, world, {}),
  rescueWithCard: (player, world) => offer(player, world, { withCard: true }),
  rescueEnds: (player, world) => offer(player, world, { until: world.clock.now() + 20_000 }),
  /** Without a package: the client recommends a deposit. */
  broke: (player, world) => offer(player, world, { until: 0 }),
};
