import type { CardCode } from '#src/Game/client/global/cards';
import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { DECLARE, LOST, READY, WON } from '#src/Game/client/global/rounds';
import { group } from '#src/Game/client/logic/game/sort/CheckTools';
import { vipLooks } from '../company';
import { balanceOf } from '../players';
import type { Fields } from '../wire';
import { sorted } from './computer';
import type { Share } from './games';
import { isSplitOpen, type RummyDesk, type Seat, type Table, wildOf } from './table';

// What the messages of a table say.

/** The last seconds of a turn, for which the client shows a countdown of its own. */
export const PROTECTED = 15;
/** How much of the open pile is sent: players only see its top. */
const SHOWN_CARDS = 2;

/** The part of the table that every move changes. */
export function turnOf(table: Table): Fields {
  return {
    curr: table.turn,
    cstate: table.mustDiscard ? 1 : 0,
    state: table.state,
    dl: table.deadline / 1000,
    order: table.order.map(({ uid }) => uid),
    circle: table.circle,
    last: table.open.slice(-SHOWN_CARDS),
    split: isSplitOpen(table),
  };
}

export function roomOf(table: Table): Fields {
  const { type } = table;
  return {
    ...turnOf(table),
    rid: table.id,
    rtype: type.rtype,
    max: type.max,
    base: type.base,
    mcard: table.handSize,
    xcard: table.cut,
    fcard: table.finish,
    round: table.round,
    bonus: prizeOf(table),
    ready_switch: table.round > 0 ? 1 : 0,
  };
}

/** The prize. Before the entries are paid, it is what the players at the table will pay. */
function prizeOf({ type, round, prize, seats }: Table): number {
  return round > 0 && prize === 0 ? type.base * seats.length : prize;
}

export function seatOf(seat: Seat): Fields {
  const { player } = seat;
  return {
    uid: seat.uid,
    name: seat.name,
    head_url: seat.headUrl,
    sex: seat.sex,
    state: seat.state,
    protect: PROTECTED,
    score: seat.score,
    tscore: seat.total,
    res: seat.result,
    split: seat.hasAskedSplit ? 1 : 0,
    rejoin: seat.mayRejoin,
    practice: player ? balanceOf(player, MoneyType.PRACTICE) / 1000 : 0,
    draw: seat.hasDrawn,
    out_round: seat.outRound,
    bonus: 0,
    confirm_state: seat.isReady ? READY : 0,
    ...vipLooks(seat.vip),
  };
}

export function seatsOf(table: Table): Fields {
  return Object.fromEntries(table.seats.map((seat) => [seat.uid, seatOf(seat)]));
}

/** All that everybody at the table can see. */
export const newsOf = (table: Table): Fields => ({
  room_data: roomOf(table),
  user_data: seatsOf(table),
  record: recordOf(table),
});

/** Brings everybody up to date as if somebody else had come: their own entry would begin the table anew. */
export function tellNews(desk: RummyDesk) {
  const { table } = desk;
  const other = (viewer: Seat) => table.seats.find((seat) => seat !== viewer)?.uid;
  desk.tell('enter_room', (viewer) => ({ uid: other(viewer), ...newsOf(table) }));
}

/** A player's own cards. */
export function handOf(table: Table, seat: Seat): Fields {
  const { hand, groups } = seat;
  const rules = { maxScore: table.type.rate, handSize: table.handSize };
  return {
    hand,
    declear: laidOut(seat),
    declear_autosort: sorted({ cards: hand, wild: wildOf(table), ...rules }),
    sync_card: groups,
    auto: seat.player?.autoSort ? 1 : 0,
  };
}

/** The hand as the player has sorted it, or else by suit. */
const laidOut = ({ hand, groups }: Seat): CardCode[][] => (groups.length > 0 ? groups : group([hand]));

/** What has been declared; failed declarations are told at the end of the round. */
export function declarationsOf(table: Table): Fields {
  const hasDeclared = ({ result, showsHand }: Seat) =>
    table.state === DECLARE ? result === WON || result === LOST : showsHand;
  const shown = table.order.filter(hasDeclared);
  return {
    user_card_data: Object.fromEntries(shown.map((seat) => [seat.uid, laidOut(seat)])),
    user_data: seatsOf(table),
  };
}

/** The cards thrown by each player, and whether the next one took them. */
function recordOf({ thrown }: Table): Fields {
  const record: Record<number, Record<number, boolean>> = {};
  for (const { uid, card, taken } of thrown) (record[uid] ??= {})[card] = taken;
  return record;
}

/** The points of each round, with a column for each player. */
export function scoreBoardOf({ seats, board }: Table): Fields {
  const columns = (points: (uid: number) => number) => seats.map(({ uid }) => points(uid));
  return {
    head: seats.map(({ name }) => name),
    body: board.map((row) => columns((uid) => row.get(uid) ?? OUT_OF_ROUND)),
    foot: columns((uid) => board.reduce((sum, row) => sum + Math.max(0, row.get(uid) ?? 0), 0)),
  };
}
const OUT_OF_ROUND = -1;

export function splitRowsOf(shares: ReadonlyMap<Seat, Share>): Fields {
  const rows = [...shares].map(([seat, { drops, amount }]) => ({
    uid: seat.uid,
    user_name: seat.name,
    score: seat.total,
    drop: drops,
    amount,
    origin_amount: amount,
    accepted: seat.vote,
  }));
  return Object.fromEntries(rows.map((row) => [row.uid, row]));
}
