import { randomUUID } from 'node:crypto';
import { MoneyType, type PlayType } from '#src/Game/client/global/enum/game/Game';
import { type Fields, number } from './wire';

/** Money is kept in thousandths of a rupee or coin. */
export type Thousandths = number;
type Milliseconds = number;

/** Rounds down to whole paise: nobody is paid a part of one. */
export const inPaise = (amount: Thousandths): Thousandths => 10 * Math.floor(amount / 10);

export interface Player {
  readonly uid: number;
  readonly wallet: Map<number, Thousandths>;
  /** The ids of the rooms that the player sits in, by game. */
  readonly rooms: Map<PlayType, number>;
  token: string;
  /** Lets the phone log in again without a code. */
  loginToken: string;
  logins: number;
  /** When the player's socket last sent a message, heartbeats included. */
  heard: Milliseconds;
  name: string;
  headUrl: string;
  phone: string;
  email: string;
  /** Whether rummy hands are sorted as they are dealt. */
  autoSort: boolean;
  /** What the player has deposited since the client last asked. */
  newDeposit: Thousandths;
  /** What the player has entered about the payer, for the next deposit. */
  payer: Fields;
  /** The oldest first. */
  readonly transactions: Transaction[];
  readonly withdrawals: Withdrawal[];
  bank: Bank | undefined;
  /** When the check of the identity papers ends; undefined if the player has sent none. */
  identityKnown: Milliseconds | undefined;
}

/** The kinds of transactions, by their numbers in the client's records. */
export const Booking = {
  WON: 1,
  LOST: 2,
  DEPOSIT: 3,
  WITHDRAWAL: 4,
  BONUS: 7,
  SIGN_IN: 9,
  REFERRAL: 10,
  COUPON: 11,
  SPENT: 15,
} as const;
export type Booking = (typeof Booking)[keyof typeof Booking];

export interface Transaction {
  readonly type: Booking;
  readonly subject: string;
  readonly kind: MoneyType;
  readonly amount: Thousandths;
  readonly time: Milliseconds;
  /** The withdrawal or round that the transaction belongs to. */
  readonly withdrawal?: Withdrawal;
  readonly round?: Round | undefined;
  /** The part of a stake that was paid out of winnings. */
  readonly winnings?: Thousandths;
}

/** A round of a game; the transactions of all its stakes and wins refer to the same object. */
export interface Round {
  readonly cls: PlayType;
}

/** How a withdrawal has ended, as the client knows it. */
export type WithdrawalEnd = 'withdraw_success' | 'withdraw_fail' | 'cancel_withdrawal';
type WithdrawalStatus = 'withdraw_pending_wait_check' | 'withdraw_pending_wait_pay' | WithdrawalEnd;

export interface Withdrawal {
  readonly order: string;
  readonly amount: Thousandths;
  /** The part that is kept back as commission. */
  readonly fee: Thousandths;
  readonly time: Milliseconds;
  status: WithdrawalStatus;
  /** When it was paid, refused or taken back. */
  ended?: Milliseconds;
  /** The account to which the money goes. */
  readonly bank: Bank | undefined;
}

export interface Bank {
  readonly true_name: string;
  readonly bank_account: string;
  readonly ifsc: string;
  /** When it was entered, in seconds since 1970. */
  readonly create_time: number;
}

const openingBalance: readonly [MoneyType, Thousandths][] = [
  [MoneyType.CASH, 1_000_000],
  [MoneyType.PRACTICE, 10_000_000],
  [MoneyType.WITHDRAW, 250_000],
  [MoneyType.BONUS, 50_000],
  [MoneyType.TOTAL_CASH, 1_000_000],
  [MoneyType.GOLD, 10_000_000],
  [MoneyType.UNCLAIMEDBONUS, 12_500],
  [MoneyType.REFERANDEARN_CAN_RECEIVE, 0],
  [MoneyType.REFERANDEARN_RECEIVED, 0],
];

export class Players {
  private readonly byUid = new Map<number, Player>();

  /** `byAccount` has the players of a former service; they leave the rooms that they had there. */
  constructor(readonly byAccount = new Map<string, Player>()) {
    for (const player of byAccount.values()) {
      // what the former service didn't keep of a player yet gets its first value
      Object.assign(player, { ...newPlayer(player.uid), ...player });
      player.rooms.clear();
      this.byUid.set(player.uid, player);
    }
  }

  /** Logs an account in; the first login opens it. */
  login(account: string): Player {
    const player = this.byAccount.get(account) ?? this.open(account);
    player.logins += 1;
    player.token = randomUUID();
    return player;
  }

  /** Lets a player log in by another account, in place of a former one; false when it is someone else's. */
  link(account: string, player: Player, former: string): boolean {
    const owner = this.byAccount.get(account) ?? player;
    if (owner !== player) return false;
    if (this.byAccount.get(former) === player) this.byAccount.delete(former);
    this.byAccount.set(account, player);
    return true;
  }

  find(uid: unknown): Player | undefined {
    return this.byUid.get(number(uid));
  }

  findByLoginToken(loginToken: string): Player | undefined {
    return [...this.byUid.values()].find((player) => player.loginToken === loginToken);
  }

  private open(account: string): Player {
    const player = newPlayer(100_001 + this.byUid.size);
    this.byUid.set(player.uid, player);
    this.byAccount.set(account, player);
    return player;
  }
}

const newPlayer = (uid: number): Player => ({
  uid,
  wallet: new Map(openingBalance),
  rooms: new Map(),
  token: '',
  loginToken: randomUUID(),
  logins: 0,
  heard: 0,
  name: `Player${uid}`,
  headUrl: String(1 + (uid % 12)),
  phone: '',
  email: '',
  autoSort: true,
  newDeposit: 0,
  payer: {},
  transactions: [],
  withdrawals: [],
  bank: undefined,
  identityKnown: undefined,
});

/** Keeps data about each player for one part of the service; `start` makes it when it is first needed. */
export function perPlayer<T>(start: (player: Player) => T): (player: Player) => T {
  const kept = new WeakMap<Player, T>();
  return (player) => {
    const held = kept.get(player) ?? start(player);
    kept.set(player, held);
    return held;
  };
}

export function credit(player: Player, kind: number, amount: Thousandths) {
  player.wallet.set(kind, (player.wallet.get(kind) ?? 0) + amount);
}

/** What the player can stake; winnings count as cash. */
export function balanceOf({ wallet }: Player, kind: MoneyType): Thousandths {
  const winnings = kind === MoneyType.CASH ? (wallet.get(MoneyType.WITHDRAW) ?? 0) : 0;
  return (wallet.get(kind) ?? 0) + winnings;
}

/** Books what a game brought or cost. Cash that was won can be withdrawn, and is staked last. */
export function settleGame(
  player: Player,
  kind: MoneyType,
  amount: Thousandths,
  time: Milliseconds,
  round?: Round,
) {
  if (amount === 0) return;
  const { CASH, WITHDRAW } = MoneyType;
  const deposited = player.wallet.get(CASH) ?? 0;
  const direct = kind === CASH ? Math.min(0, Math.max(amount, -deposited)) : amount;
  credit(player, kind, direct);
  if (amount !== direct) credit(player, WITHDRAW, amount - direct);
  const [type, subject] =
    amount > 0 ? ([Booking.WON, 'Game won'] as const) : ([Booking.LOST, 'Game lost'] as const);
  const winnings = direct - amount;
  player.transactions.push({ type, subject, kind, amount: Math.abs(amount), time, round, winnings });
}

/** Gives back what a cancelled round has taken from the player, and deletes it from the records. */
export function cancelStakes(player: Player, round: Round) {
  const { transactions } = player;
  for (const stake of transactions.filter((entry) => entry.round === round)) {
    const { kind, amount, winnings = 0 } = stake;
    credit(player, kind, amount - winnings);
    credit(player, MoneyType.WITHDRAW, winnings);
    transactions.splice(transactions.indexOf(stake), 1);
  }
}

export function balancesInUnits(player: Player) {
  return Object.fromEntries([...player.wallet].map(([kind, amount]) => [kind, amount / 1000]));
}

/** What the player can stake, in units by kind of money. */
export function balancesOf(player: Player): Fields {
  const { CASH, PRACTICE, GOLD } = MoneyType;
  return Object.fromEntries([CASH, PRACTICE, GOLD].map((kind) => [kind, balanceOf(player, kind) / 1000]));
}

/** The data of a balance push; room 0 is the lobby. */
export function balanceNews(player: Player, room = 0) {
  return {
    rid: room,
    currency: MoneyType.CASH,
    total_fee: balanceOf(player, MoneyType.CASH),
    user_wallet: Object.fromEntries(player.wallet),
  };
}
