import type { CardCode } from '#src/Game/client/global/cards';
import type { TP_UserState, UserResult, UserState } from '#src/Game/client/global/enum/game/Game';
import { HAS_LEFT, OPEN, PLAYS, TURNS, WAIT } from '#src/Game/client/global/rounds';
import { COMPARE, DEPOSIT, NO_STAKE } from '#src/Game/client/teenpatti/model/states';
import type { RoomType } from '../catalogue';
import type { Person } from '../company';
import type { Desk, Seat as Member, Table as Room } from '../Desk';
import { balanceOf, type Player, type Thousandths } from '../players';
import { number } from '../wire';

export const CHAIRS = 5;

export interface Seat extends Member {
  /** The number of the chair, counted round the table. */
  readonly chair: number;
  betting: TP_UserState;
  result: UserResult;
  hand: readonly CardCode[];
  hasSeen: boolean;
  /** Whether everybody sees the hand. */
  isShown: boolean;
  /** The last stake, and all of the running deal. */
  fee: Thousandths;
  readonly stakes: Thousandths[];
  /** How many stakes the player has made without having seen the cards. */
  blinds: number;
  /** How many turns in a row the player has missed. */
  missed: number;
  /** A computer's money. */
  purse: Thousandths;
}

export interface Table extends Room<Seat> {
  /** Who plays the running deal, in the order of their turns; the last one has the dealer's mark. */
  order: Seat[];
  turn: number;
  circle: number;
  pot: Thousandths;
  /** What the next player puts in without having seen the cards; others put in the double. */
  stake: Thousandths;
  /** The deposit for which the turn waits: who pays it, and its id. */
  deposit: { readonly seat: Seat; readonly serial: string; isPaid: boolean } | undefined;
}
export type PattiDesk = Desk<Seat, Table>;

export const newTable = (id: number, type: RoomType): Table => ({
  id,
  type,
  seats: [],
  state: WAIT,
  deadline: 0,
  order: [],
  turn: 0,
  circle: 0,
  pot: 0,
  stake: 0,
  deposit: undefined,
});

const fresh = () => ({
  betting: NO_STAKE,
  result: OPEN,
  hand: [],
  hasSeen: false,
  isShown: false,
  fee: 0,
  stakes: [],
  blinds: 0,
});

export function newSeat(table: Table, person: Person, player: Player | undefined, state: UserState): Seat {
  const taken = new Set(table.seats.map(({ chair }) => chair));
  const chair = Array.from({ length: CHAIRS }, (_, at) => at).find((at) => !taken.has(at)) ?? 0;
  return { ...person, player, state, chair, ...fresh(), missed: 0, purse: bootOf(table) * 2000 };
}

/** Prepares a seat for the next deal. */
export function clear(seat: Seat) {
  Object.assign(seat, fresh(), { state: PLAYS });
}

export const currentOf = ({ order, turn }: Table): Seat | undefined => order[turn];
/** Who can still win the deal. */
export const contenders = ({ order }: Table): Seat[] =>
  order.filter(({ state, result }) => state === PLAYS && result === OPEN);
export const present = ({ seats }: Table): Seat[] => seats.filter(({ state }) => state !== HAS_LEFT);

const running: readonly number[] = [TURNS, COMPARE, DEPOSIT];
export const isRunning = ({ state }: Table): boolean => running.includes(state);

// ---- money

export const bootOf = ({ type }: Pick<Table, 'type'>): Thousandths => Math.round(type.base * 1000);
export const fullPot = (table: Table): Thousandths => bootOf(table) * number(table.type.max_rate);
export const purseOf = ({ type }: Table, { player, purse }: Seat): Thousandths =>
  player ? balanceOf(player, type.currency) : purse;

/** What a player may stake next: the same again, or the double up to the limit. */
export function stakesFor(table: Table, { hasSeen }: Seat): readonly [low: Thousandths, high: Thousandths] {
  const most = (bootOf(table) * number(table.type.see_max_rate)) / (hasSeen ? 1 : 2);
  const low = Math.min(table.stake * (hasSeen ? 2 : 1), most);
  return [low, Math.min(2 * low, most)];
}

/** The opponent in a side show: the previous player who is still in the deal. */
export function previousOf(table: Table, seat: Seat): Seat | undefined {
  const open = contenders(table);
  return open.at(open.indexOf(seat) - 1);
}

/** With one opponent left it is a show; for a side show, both players must have seen their cards. */
export function mayCompare(table: Table, seat: Seat): boolean {
  const open = contenders(table).length;
  if (!isRunning(table) || currentOf(table) !== seat || open < 2) return false;
  return open === 2 || (seat.hasSeen && previousOf(table, seat)?.hasSeen === true);
}
