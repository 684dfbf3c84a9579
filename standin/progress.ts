import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import type { States } from './console/states';
import { Booking, type Player, type Thousandths, type Transaction } from './players';

const { WON, LOST, DEPOSIT, SIGN_IN } = Booking;

/** What the player has done between two moments, as tasks count it. Amounts in thousandths. */
export function progressOf({ transactions }: Player, since: number, until = Number.POSITIVE_INFINITY) {
  const recent = transactions.filter(({ time }) => time >= since && time < until);
  const of = (...types: readonly number[]) => recent.filter(({ type }) => types.includes(type));
  return {
    rounds: of(WON, LOST).length,
    wins: of(WON).length,
    won: sum(of(WON)),
    // what is staked leaves the wallet at once; a win comes back on its own
    bet: sum(of(LOST)),
    deposits: of(DEPOSIT).length,
    deposited: sum(of(DEPOSIT)),
    signedIn: Math.min(1, of(SIGN_IN).length),
  };
}

const sum = (list: readonly Transaction[]): Thousandths => list.reduce((all, { amount }) => all + amount, 0);

export const progressStates: States = {
  /** The player has signed in, added cash and played a lot. */
  busy({ transactions }, { clock }) {
    const add = (type: Booking, subject: string, amount: Thousandths) =>
      transactions.push({ type, subject, kind: MoneyType.CASH, amount, time: clock.now() });
    add(SIGN_IN, 'Daily sign-in', 5_000);
    add(DEPOSIT, 'Deposit', 250_000);
    for (let round = 0; round < 20; round++) add(WON, 'Game won', 300_000);
    for (let round = 0; round < 10; round++) add(LOST, 'Game lost', 500_000);
  },
};
