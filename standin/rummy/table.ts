import { type CardCode, isJoker } from '#src/Game/client/global/cards';
import type { RoomState, UserResult, UserState } from '#src/Game/client/global/enum/game/Game';
import { DECLARE, EMPTY, HAS_LEFT, IS_OUT, OPEN, TOSS } from '#src/Game/client/global/rounds';
import type { RoomType } from '../catalogue';
import type { Person } from '../company';
import type { Seat as AnySeat, Table as AnyTable, Desk } from '../Desk';
import type { Player } from '../players';

// A rummy table as plain data.

export const AGREED = 1;
export const ASKED = 2;
export const REFUSED = 3;

export interface Seat extends AnySeat {
  // of the round
  result: UserResult;
  /** Points lost. */
  score: number;
  hand: CardCode[];
  /** The hand as the player has laid it out; empty until then. */
  groups: CardCode[][];
  hasDrawn: boolean;
  /** Whether the player has made a move in person in this round. */
  wasHere: boolean;
  /** Whether everybody sees the cards when the round is over; a player who drops keeps them covered. */
  showsHand: boolean;

  // of the table
  /** Money won or lost in the round, or the points or chips of a tournament. */
  total: number;
  isReady: boolean;
  /** The round in which the player went out of a pool. */
  outRound: number;
  mayRejoin: boolean;
  hasAskedSplit: boolean;
  vote: typeof AGREED | typeof ASKED | typeof REFUSED;
}

/** A card that has been on the open pile; the one with which the pile began has no player (0). */
interface Thrown {
  readonly uid: number;
  readonly card: CardCode;
  taken: boolean;
}

export interface Table extends AnyTable<Seat> {
  readonly handSize: number;
  state: RoomState;

  // of the round
  /** The players of the round, beginning with the winner of the toss. */
  order: Seat[];
  turn: number;
  /** How often the turn has gone round the table. */
  circle: number;
  mustDiscard: boolean;
  /** Whether the player has missed the running turn and got it back. */
  isGivenBack: boolean;
  /** Both piles have their top card last. */
  closed: CardCode[];
  open: CardCode[];
  thrown: Thrown[];
  /** The cut card, whose figure is wild. */
  cut: CardCode;
  /** The card on the finish slot, 0: none. */
  finish: CardCode;

  // of a tournament
  /** The number of the running or next round; 0 where rounds aren't counted. */
  round: number;
  /** What the winner gets, in units. */
  prize: number;
  /** Points lost in each round, by player. */
  board: Map<number, number>[];
  /** Whether so few players are left, and so near the end, that they may split the prize. */
  maySplit: boolean;
}

export type RummyDesk = Desk<Seat, Table>;

export function newTable(id: number, type: RoomType, handSize: number, round: number): Table {
  return {
    id,
    type,
    handSize,
    seats: [],
    state: EMPTY,
    deadline: 0,
    order: [],
    turn: 0,
    circle: 0,
    mustDiscard: false,
    isGivenBack: false,
    closed: [],
    open: [],
    thrown: [],
    cut: 0,
    finish: 0,
    round,
    prize: 0,
    board: [],
    maySplit: false,
  };
}

export function newSeat(person: Person, player: Player | undefined, state: UserState): Seat {
  return {
    ...person,
    player,
    state,
    result: OPEN,
    score: 0,
    hand: [],
    groups: [],
    hasDrawn: false,
    wasHere: false,
    showsHand: false,
    total: 0,
    isReady: false,
    outRound: 0,
    mayRejoin: false,
    hasAskedSplit: false,
    vote: ASKED,
  };
}

/** The card whose figure is wild. If a joker was cut, that is the ace. */
export const wildOf = ({ cut }: Table): CardCode => (isJoker(cut) ? 1 : cut);
export const currentOf = ({ order, turn }: Table): Seat | undefined => order[turn];
/** The players who can still win the round. */
export const contenders = ({ order }: Table): Seat[] => order.filter(({ result }) => result === OPEN);
/** The players who take part in the next round. */
export const remaining = ({ seats }: Table): Seat[] =>
  seats.filter(({ state }) => state !== HAS_LEFT && state !== IS_OUT);
/** Whether a player who is out may still come back. */
export const isRejoinOpen = ({ seats }: Table): boolean =>
  seats.some(({ player, mayRejoin }) => player && mayRejoin);
/** Whether the prize can be split, which has to wait while somebody may still come back. */
export const isSplitOpen = (table: Table): boolean => table.maySplit && !isRejoinOpen(table);
export const isPlaying = ({ state }: Table): boolean => state >= TOSS && state <= DECLARE;

export function change<T extends object>(target: T, changes: Partial<T>) {
  Object.assign(target, changes);
}
