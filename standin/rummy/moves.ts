import { type CardCode, checkWild } from '#src/Game/client/global/cards';
import { getTotalScore } from '#src/Game/client/global/melds';
import { DEAL, DROPPED, FINISH, IS_AWAY, LOST, OPEN, PLAYS } from '#src/Game/client/global/rounds';
import { arrange } from '#src/Game/client/logic/game/table/handEdits';
import { type Deal, without } from './cards';
import type { Hand } from './computer';
import { firstDrop } from './games';
import { change, currentOf, remaining, type Seat, type Table, wildOf } from './table';

// What a round does to the table. The callers have checked that the moves are allowed.

type Groups = readonly (readonly CardCode[])[];

/** The winner of the toss is first, the others follow as they sit. */
export function beginRound(table: Table, winner: number) {
  const seats = remaining(table);
  const first = seats.findIndex(({ uid }) => uid === winner);
  for (const seat of table.seats) {
    change(seat, { mayRejoin: false, isReady: false, hasAskedSplit: false });
  }
  change(table, {
    order: [...seats.slice(first), ...seats.slice(0, first)],
    turn: 0,
    circle: 0,
    maySplit: false,
  });
}

/** At the end of a round, failed declarations count as lost. Until then they are treated like drops. */
export function judgeFailed({ order }: Table) {
  for (const seat of order) if (seat.showsHand && seat.result === DROPPED) seat.result = LOST;
}

/** Clears the cards away. All remaining players take part in the next round, those who watched too. */
export function endRound(table: Table) {
  for (const seat of table.seats)
    change(seat, { score: 0, hand: [], groups: [], hasDrawn: false, wasHere: false, showsHand: false });
  for (const seat of remaining(table))
    change(seat, { state: seat.state === IS_AWAY ? IS_AWAY : PLAYS, result: OPEN });
  change(table, { mustDiscard: false, closed: [], open: [], thrown: [], cut: 0, finish: 0 });
}

export function layCards(table: Table, { hands, cut, open, closed }: Deal) {
  for (const seat of table.order) seat.hand = [...(hands.get(seat.uid) ?? [])];
  const thrown = [{ uid: 0, card: open, taken: false }];
  change(table, { cut, open: [open], closed: closed.toReversed(), thrown });
}

export function firstTurn(table: Table) {
  change(table, { turn: table.order.length - 1, circle: -1 });
  nextTurn(table);
}

export function nextTurn(table: Table) {
  do {
    table.turn = (table.turn + 1) % table.order.length;
    if (table.turn === 0) table.circle++;
  } while (currentOf(table)?.result !== OPEN);
  change(table, { mustDiscard: false, isGivenBack: false });
}

/** A wild card stays on the pile, except in the very first turn. */
export function mayTakeOpen(table: Table): boolean {
  const top = table.open.at(-1);
  const isFirstTurn = table.circle === 0 && table.turn === 0;
  return top !== undefined && (isFirstTurn || !checkWild(top, wildOf(table)));
}

/** `from` is who had thrown the card, 0: nobody. */
export function drawCard(table: Table, seat: Seat, fromOpen: boolean): { card: CardCode; from: number } {
  if (table.closed.length === 0) table.closed = table.open.splice(0, table.open.length - 1).reverse();
  const card = (fromOpen ? table.open : table.closed).pop() ?? 0;
  const thrown = fromOpen ? table.thrown.findLast((other) => other.card === card && !other.taken) : undefined;
  if (thrown) thrown.taken = true;
  seat.hand.push(card);
  seat.hasDrawn = true;
  table.mustDiscard = true;
  return { card, from: thrown?.uid ?? 0 };
}

/** Takes a card out of the hand, and sorts the others into `groups`. */
export function putDown(seat: Seat, card: CardCode, groups: Groups = seat.groups) {
  seat.hand = without(seat.hand, card);
  if (groups.length > 0) seat.groups = arrange(seat.hand, groups);
}

export function throwOpen(table: Table, { uid }: Seat, card: CardCode) {
  table.open.push(card);
  table.thrown.push({ uid, card, taken: false });
}

/** The card of a failed finish goes to the open pile. */
export function clearFinish(table: Table, seat: Seat): CardCode {
  const { finish } = table;
  throwOpen(table, seat, finish);
  table.finish = 0;
  return finish;
}

/**
 * Points for giving up at this moment: a quarter of the maximum, half of it after a draw, all of it once
 * somebody has finished. Before the deal it is free: the request of a player who leaves after a round may
 * arrive when the next one has begun.
 */
export function costOfDrop({ type, state }: Table, { hasDrawn }: Seat): number {
  if (state < DEAL) return 0;
  if (state >= FINISH) return type.rate;
  return hasDrawn ? Math.ceil(type.rate / 2) : firstDrop(type);
}

export function costOfHand(table: Table, { groups }: Seat): number {
  return getTotalScore(groups, wildOf(table), table.type.rate, table.handSize);
}

/** The hand as a computer looks at it. */
export function cardsOf(table: Table, { hand }: Seat): Hand {
  return { cards: hand, wild: wildOf(table), maxScore: table.type.rate, handSize: table.handSize };
}
