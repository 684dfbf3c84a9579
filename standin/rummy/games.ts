import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { HAS_LEFT, IS_OUT, LOST, OPEN, OUT, PLAYS, WON } from '#src/Game/client/global/rounds';
import type { RoomType } from '../catalogue';
import type { Payments } from '../Desk';
import type { Thousandths } from '../players';
import { remaining, type Seat, type Table } from './table';

// What sets the kinds of rummy apart: where the points of a round go.

export interface Rules {
  readonly handSize: number;
  /** Whether everybody pays an entry, and whoever leaves is out. */
  readonly isTournament: boolean;
  readonly mayDrop: boolean;
  /** Called before each round. */
  begin(table: Table): Payments;
  /** Called when it is certain how many points the seat gets in this round. */
  lose(table: Table, seat: Seat): Payments;
  /** Called when the round is won. Also says who has won the table, if anybody has. */
  end(table: Table, winner: Seat): End;
}

export interface End {
  /** The winner of a tournament; undefined as long as it goes on. */
  readonly champion?: Seat;
  readonly payments: Payments;
}

const NOTHING: Payments = [];

const points: Rules = {
  handSize: 13,
  isTournament: false,
  mayDrop: true,
  begin(table) {
    for (const seat of table.seats) seat.total = 0;
    return NOTHING;
  },
  lose(table, seat) {
    const amount = inThousandths(table.type.base) * seat.score;
    seat.total = amount / 1000;
    return [[seat, -amount]];
  },
  end(table, winner) {
    const amount = sum(others(table, winner).map(({ total }) => inThousandths(total)));
    winner.total = amount / 1000;
    return { payments: [[winner, amount]] };
  },
};

/** Points add up; whoever reaches the limit is out. */
const pool: Rules = {
  handSize: 13,
  isTournament: true,
  mayDrop: true,
  begin: payEntries,
  lose: () => NOTHING,
  end(table, winner) {
    noteRound(table);
    for (const seat of table.order) {
      seat.total += seat.score;
      if (seat.state === HAS_LEFT || seat.total >= limitOf(table.type)) goOut(table, seat);
    }
    table.round++;
    const left = remaining(table);
    const highest = Math.max(...left.map(({ total }) => total));
    for (const seat of table.order) {
      const canDropOnce = highest + 1 + firstDrop(table.type) < limitOf(table.type);
      seat.mayRejoin = left.length > 1 && seat.state === IS_OUT && canDropOnce;
    }
    const isNearEnd = highest + table.type.rate >= limitOf(table.type);
    table.maySplit = left.length > 1 && left.length <= MOST_SHARES && isNearEnd;
    return left.length > 1 ? { payments: NOTHING } : crown(table, left[0] ?? winner);
  },
};

/** The winner of a deal takes chips from the others. */
const deals: Rules = {
  handSize: 13,
  isTournament: true,
  mayDrop: false,
  begin(table) {
    const isFirst = table.prize === 0;
    if (isFirst) for (const seat of table.seats) seat.total = table.type.rate * roundsOf(table.type);
    return payEntries(table);
  },
  lose: () => NOTHING,
  end(table, winner) {
    noteRound(table);
    for (const seat of others(table, winner)) {
      seat.total -= seat.score;
      winner.total += seat.score;
    }
    table.round++;
    const left = remaining(table);
    if (left.length < 2) return crown(table, left[0] ?? winner);
    if (table.round <= roundsOf(table.type)) return { payments: NOTHING };
    const richest = table.order.toSorted((a, b) => b.total - a.total);
    const isTied = richest[0]?.total === richest[1]?.total;
    if (isTied && table.round === roundsOf(table.type) + 1) return { payments: NOTHING };
    return crown(table, isTied ? winner : (richest[0] ?? winner));
  },
};

export const rules: ReadonlyMap<PlayType, Rules> = new Map([
  [PlayType.RUMMY_POINTS, points],
  [PlayType.RUMMY_TENCARD, { ...points, handSize: 10 }],
  [PlayType.RUMMY_POOL, pool],
  [PlayType.RUMMY_DEALS, deals],
]);

/** The balance that a player needs to sit down. */
export function entryOf(type: RoomType): Thousandths {
  return inThousandths(type.base) * (rules.get(type.cls)?.isTournament ? 1 : type.rate);
}

export const firstDrop = ({ rate }: RoomType): number => Math.ceil(rate / 4);
export const roundsOf = ({ round }: RoomType): number => Number(round ?? 0);
const limitOf = ({ pool }: RoomType): number => Number(pool);

/** The prize of a pool can be split among this many players at most. */
const MOST_SHARES = 3;

/** Brings back a player who went out, with more points than all others. */
export function rejoin(table: Table, seat: Seat): Payments {
  const highest = Math.max(...remaining(table).map(({ total }) => total));
  Object.assign(seat, { state: PLAYS, result: OPEN, total: highest + 1, mayRejoin: false, outRound: 0 });
  table.maySplit &&= remaining(table).length <= MOST_SHARES;
  return payEntry(table, seat);
}

export interface Share {
  /** How often the player could still drop. */
  readonly drops: number;
  readonly amount: number;
}

/** Pays the players of an ended table their shares. */
export function share(shares: ReadonlyMap<Seat, Share>): Payments {
  return [...shares].map(([seat, { amount }]) => {
    seat.result = WON;
    return [seat, inThousandths(amount)];
  });
}

/** Whoever has more drops left gets more of the prize. */
export function sharesOf(table: Table): Map<Seat, Share> {
  const seats = remaining(table).map((seat) => ({
    seat,
    drops: Math.floor((limitOf(table.type) - 1 - seat.total) / firstDrop(table.type)),
  }));
  const parts = sum(seats.map(({ drops }) => drops + 1));
  // whole hundredths; what is left over goes to the first
  const hundredths = seats.map(({ drops }) => Math.floor((table.prize * 100 * (drops + 1)) / parts));
  const rest = Math.round(table.prize * 100) - sum(hundredths);
  return new Map(
    seats.map(({ seat, drops }, index) => {
      const amount = ((hundredths[index] ?? 0) + (index === 0 ? rest : 0)) / 100;
      return [seat, { drops, amount }];
    }),
  );
}

/** Collects the entries, unless that has been done. */
function payEntries(table: Table): Payments {
  return table.prize > 0 ? NOTHING : table.seats.flatMap((seat) => payEntry(table, seat));
}

function payEntry(table: Table, seat: Seat): Payments {
  table.prize += table.type.base;
  return [[seat, -inThousandths(table.type.base)]];
}

function noteRound({ board, order }: Table) {
  board.push(new Map(order.map(({ uid, score }) => [uid, score])));
}

function goOut(table: Table, seat: Seat) {
  seat.result = OUT;
  seat.outRound = table.round;
  if (seat.state !== HAS_LEFT) seat.state = IS_OUT;
}

/** Gives the prize to the last player left. */
export function crown(table: Table, champion: Seat): End {
  for (const seat of table.seats) if (seat.result !== OUT) seat.result = seat === champion ? WON : LOST;
  const payments: Payments = [[champion, inThousandths(table.prize)]];
  return { champion, payments };
}

const others = ({ order }: Table, winner: Seat) => order.filter((seat) => seat !== winner);
const inThousandths = (units: number): Thousandths => Math.round(units * 1000);
const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
