import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { DAY, today, untilTomorrow } from '../clock';
import { Booking, inPaise, type Player, perPlayer, type Thousandths } from '../players';
import { type Controller, Refusal } from '../world';
import { reward } from './rewards';
import type { States } from './states';

const NOTHING_TO_CLAIM = 1103;
const [COUNTING, CLAIMABLE] = [0, 2];

/** The smallest loss for each rate, and the rate in percent. */
const config = [
  { lose_min: 100_000, return_rate: 3 },
  { lose_min: 500_000, return_rate: 4 },
  { lose_min: 1_000_000, return_rate: 5 },
  { lose_min: 5_000_000, return_rate: 6 },
  { lose_min: 10_000_000, return_rate: 8 },
  { lose_min: 50_000_000, return_rate: 10 },
];

/** The day of the last claim. */
const claimOf = perPlayer(() => ({ day: 0 }));

/** What comes back of the losses of a day. */
function partOf({ transactions }: Player, day: number): Thousandths {
  const played = transactions.filter(
    ({ kind, time }) => kind === MoneyType.CASH && Math.floor(time / DAY) === day,
  );
  const sumOf = (wanted: Booking) =>
    played.reduce((sum, { type, amount }) => sum + (type === wanted ? amount : 0), 0);
  const lost = sumOf(Booking.LOST) - sumOf(Booking.WON);
  const { return_rate = 0 } = config.findLast(({ lose_min }) => lose_min <= lost) ?? {};
  return inPaise((lost * return_rate) / 100);
}
/** What the player can still claim of yesterday's losses. */
const waiting = (player: Player, day: number): Thousandths =>
  claimOf(player).day === day ? 0 : partOf(player, day - 1);

/** A part of each day's losses comes back on the next day. */
export const cashBack: Controller = {
  getLoseReturnData({ namedPlayer, world: { clock } }) {
    const amount = waiting(namedPlayer, today(clock));
    const user_data = amount
      ? { status: CLAIMABLE, return_amount: amount, count_down: 0 }
      : {
          status: COUNTING,
          return_amount: partOf(namedPlayer, today(clock)),
          count_down: untilTomorrow(clock),
        };
    return { code: 200, data: { user_data, config } };
  },

  receiveReturnLoseAmount({ namedPlayer, world }) {
    const day = today(world.clock);
    const amount = waiting(namedPlayer, day);
    if (!amount) throw new Refusal(NOTHING_TO_CLAIM);
    claimOf(namedPlayer).day = day;
    reward(world, namedPlayer, 'Cash back', [[MoneyType.CASH, amount]]);
    return { code: 200 };
  },
};

/** Adds a loss to the records, but leaves the balance as it is. */
const lose = ({ transactions }: Player, amount: Thousandths, time: number) =>
  transactions.push({ type: Booking.LOST, subject: 'Game lost', kind: MoneyType.CASH, amount, time });

export const cashBackStates: States = {
  /** A part of yesterday's losses can be claimed. */
  cashBack: (player, { clock }) => lose(player, 931_250, clock.now() - DAY),
  /** Today's losses are still being counted. */
  lossToday: (player, { clock }) => lose(player, 150_000, clock.now()),
};
