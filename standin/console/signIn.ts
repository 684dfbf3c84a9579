import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { today, untilTomorrow } from '../clock';
import { Booking, perPlayer } from '../players';
import { type Controller, Refusal } from '../world';
import { reward } from './rewards';
import type { States } from './states';

const { CASH, BONUS } = MoneyType;
const NOT_DUE = 1101;
const [SMALL, BIG] = [1, 2];

/** What each day brings, in units. */
const week = [
  { currency: CASH, amount: 5, jar_type: SMALL },
  { currency: CASH, amount: 10, jar_type: SMALL },
  { currency: BONUS, amount: 20, jar_type: SMALL },
  { currency: CASH, amount: 50, jar_type: BIG },
  { currency: CASH, amount: 15, jar_type: SMALL },
  { currency: BONUS, amount: 30, jar_type: SMALL },
  { currency: BONUS, amount: 300, jar_type: BIG },
];

/** How many days of the week are collected, and when the last one was. */
const signingOf = perPlayer(() => ({ days: 0, last: 0 }));
type Signing = ReturnType<typeof signingOf>;

/** The day whose reward can be collected, or -1 if today's has been. After a week it starts again. */
const dueDay = ({ days, last }: Signing, day: number) => (last === day ? -1 : days % week.length);

/** Rewards for coming each day. */
export const signIn: Controller = {
  getUserSigned({ player, world }) {
    const signing = signingOf(player);
    const due = dueDay(signing, today(world.clock));
    const collected = due === -1 ? signing.days : due;
    const stateOf = (day: number) => (day === due ? 1 : day < collected ? 2 : 0);
    const list = week.map(({ amount, ...day }, index) => ({
      rule_id: index + 1,
      is_signed: stateOf(index),
      amount: String(amount),
      ...day,
    }));
    return { code: 1, data: { current_time: untilTomorrow(world.clock), list } };
  },

  userSigned({ player, world }) {
    const signing = signingOf(player);
    const due = dueDay(signing, today(world.clock));
    const day = week[due];
    if (!day) throw new Refusal(NOT_DUE);
    Object.assign(signing, { days: due + 1, last: today(world.clock) });
    reward(world, player, 'Daily sign-in', [[day.currency, day.amount * 1000]], Booking.SIGN_IN);
    return { code: 1 };
  },

  getuserwhethersign: ({ namedPlayer, world }) => ({
    code: 200,
    data: { sign_status: signingOf(namedPlayer).last === today(world.clock) ? 1 : 0 },
  }),
};

export const signInStates: States = {
  /** Two days are collected, the third is due. */
  signIn: (player) => Object.assign(signingOf(player), { days: 2, last: 0 }),
  /** Today's reward is collected. */
  signedIn: (player, { clock }) => Object.assign(signingOf(player), { days: 3, last: today(clock) }),
};
