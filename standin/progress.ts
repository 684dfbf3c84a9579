import { MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import type { States } from './console/states';
import { Booking, type Player, type Round, type Thousandths, type Transaction } from './players';

const { WON, LOST, DEPOSIT, SIGN_IN } = Booking;

interface Span {
  readonly since: number;
  readonly until?: number;
  /** Undefined counts all games. */
  readonly games?: readonly number[] | undefined;
}

/** What the player did in a span of time, as tasks count it: without practice. Amounts in thousandths. */
export function progressOf(
  { transactions }: Player,
  { since, until = Number.POSITIVE_INFINITY, games }: Span,
) {
  const recent = transactions.filter(({ time }) => time >= since && time < until);
  const of = (type: Booking) => recent.filter((entry) => entry.type === type);
  const played = (type: Booking) =>
    of(type).filter(
      ({ kind, round }) => kind === MoneyType.CASH && (!games || (round && games.includes(round.cls))),
    );
  // stakes are booked as lost at once, and each win as a transaction of its own
  const [won, staked] = [played(WON), played(LOST)];
  return {
    rounds: roundsOf([...won, ...staked]),
    wins: roundsOf(won),
    won: sum(won),
    bet: sum(staked),
    deposits: of(DEPOSIT).length,
    deposited: sum(of(DEPOSIT)),
    signedIn: Math.min(1, of(SIGN_IN).length),
  };
}

const roundsOf = (list: readonly Transaction[]): number =>
  new Set(list.flatMap(({ round }) => round ?? [])).size;
const sum = (list: readonly Transaction[]): Thousandths => list.reduce((all, { amount }) => all + amount, 0);

export const progressStates: States = {
  /** The player has signed in, added cash and played a lot. */
  busy({ transactions }, { clock }) {
    const add = (type: Booking, subject: string, amount: Thousandths, round?: Round) =>
      transactions.push({ type, subject, kind: MoneyType.CASH, amount, time: clock.now(), round });
    const { RUMMY_POINTS, TP_3PATTI, GAME_DRAGON_VS_TIGER } = PlayType;
    add(SIGN_IN, 'Daily sign-in', 5_000);
    add(DEPOSIT, 'Deposit', 250_000);
    for (let n = 0; n < 20; n++) {
      add(WON, 'Game won', 300_000, { cls: RUMMY_POINTS });
      add(WON, 'Game won', 300_000, { cls: TP_3PATTI });
    }
    for (let n = 0; n < 10; n++) add(LOST, 'Game lost', 500_000, { cls: GAME_DRAGON_VS_TIGER });
  },
};
