import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { untilTomorrow } from '../clock';
import { perPlayer, type Thousandths } from '../players';
import { type Controller, Refusal } from '../world';
import { reward } from './rewards';
import type { States } from './states';

const NOTHING_TO_CLAIM = 1103;
const [COUNTING, CLAIMABLE] = [0, 2];

/** From which loss on how much comes back. */
const config = [
  { lose_min: 100_000, return_rate: 3 },
  { lose_min: 500_000, return_rate: 4 },
  { lose_min: 1_000_000, return_rate: 5 },
  { lose_min: 5_000_000, return_rate: 6 },
  { lose_min: 10_000_000, return_rate: 8 },
  { lose_min: 50_000_000, return_rate: 10 },
];

/** What of yesterday's losses waits, and what today's would bring. */
const lossesOf = perPlayer((): { waiting: Thousandths; today: Thousandths } => ({
  waiting: 0,
  today: 2_500,
}));

/** A part of a day's losses comes back on the next. */
export const cashBack: Controller = {
  getLoseReturnData({ namedPlayer, world }) {
    const { waiting, today } = lossesOf(namedPlayer);
    const user_data = waiting
      ? { status: CLAIMABLE, return_amount: waiting, count_down: 0 }
      : { status: COUNTING, return_amount: today, count_down: untilTomorrow(world.clock) };
    return { code: 200, data: { user_data, config } };
  },

  receiveReturnLoseAmount({ namedPlayer, world }) {
    const losses = lossesOf(namedPlayer);
    if (!losses.waiting) throw new Refusal(NOTHING_TO_CLAIM);
    reward(world, namedPlayer, 'Cash back', [[MoneyType.CASH, losses.waiting]]);
    losses.waiting = 0;
    return { code: 200 };
  },
};

export const cashBackStates: States = {
  cashBack: (player) => Object.assign(lossesOf(player), { waiting: 37_250 }),
};
