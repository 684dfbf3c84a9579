import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { MATCH } from '#src/Game/client/global/rounds';
import { vipLooks } from '../company';
import type { Thousandths } from '../players';
import type { Fields } from '../wire';
import { CHAIRS, contenders, mayCompare, purseOf, type Seat, stakesFor, type Table } from './table';

// What the messages of a table say. Money goes out in units.

const units = (amount: Thousandths) => amount / 1000;
/** How long a turn waits for deposits, in seconds, counted from the first one. */
export const DEPOSIT_TIME = 120;
const DEPOSIT_STEP = 100;

/** The part of the table that every move changes. */
export function turnOf(table: Table): Fields {
  const { turn, state, deadline, order, circle, pot, seats } = table;
  const chairs = Array.from({ length: CHAIRS }, (_, at) => seats.find(({ chair }) => chair === at)?.uid ?? 0);
  return {
    curr: turn,
    state,
    dl: deadline / 1000,
    order: order.map(({ uid }) => uid),
    circle,
    bonus: units(pot),
    join_order: chairs,
  };
}

export function roomOf(table: Table): Fields {
  const { id, type, order, deposit } = table;
  return {
    ...turnOf(table),
    rid: id,
    rtype: type.rtype,
    max: type.max,
    base: type.base,
    mcard: 0,
    wager_history: Object.fromEntries(order.map(({ uid, stakes }) => [uid, stakes.map(units)])),
    recharge: DEPOSIT_STEP,
    recharge_time: DEPOSIT_TIME,
    serialize_id: deposit?.serial ?? null,
  };
}

/** Stands for the joker of a hand that is not known yet. */
const SOME_CARD = 1;

/** Hides the cards of the others until they are shown. */
export function seatsOf(table: Table, viewer: Seat): Fields {
  return Object.fromEntries(table.seats.map((seat) => [seat.uid, seatOf(table, seat, viewer)]));
}

function seatOf(table: Table, seat: Seat, viewer: Seat): Fields {
  const { hand, stakes, hasSeen, isShown } = seat;
  const [low, high] = contenders(table).includes(seat) ? stakesFor(table, seat) : [0, 0];
  const isKnown = isShown || (seat === viewer && (hasSeen || table.state === MATCH));
  const joker = isKnown ? hand.at(-1) : SOME_CARD;
  return {
    uid: seat.uid,
    name: seat.name,
    head_url: seat.headUrl,
    state: seat.state,
    tp_state: seat.betting,
    res: seat.result,
    can_compare: mayCompare(table, seat),
    fee: units(seat.fee),
    total_fee: units(purseOf(table, seat)),
    min_fee: units(low),
    max_fee: units(high),
    ...(isKnown && { hand }),
    wager_fee: units(stakes.reduce((sum, stake) => sum + stake, 0)),
    joker_card: table.type.cls === PlayType.TP_JOKER && hand.length > 0 ? joker : 0,
    is_recharging: table.deposit?.seat === seat,
    ...vipLooks(seat.vip),
    vip_discount_amount: 0,
  };
}
/** A deposit that lasts for some more turns, in units. */
export function depositFor(table: Table, seat: Seat): number {
  const missing = units(6 * stakesFor(table, seat)[0] - purseOf(table, seat));
  return Math.max(1, Math.ceil(missing / DEPOSIT_STEP)) * DEPOSIT_STEP;
}
