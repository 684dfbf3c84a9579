import { HAS_DROPPED, HAS_LEFT, TURNS } from '#src/Game/client/global/rounds';
import { GOAL, movable, pieces } from '#src/Game/Ludo/moves';
import { vipLooks } from '../company';
import { balanceOf } from '../players';
import type { Fields } from '../wire';
import { places, type Seat, Step, type Table } from './table';

// What the messages of a table say.

const colors = ['blue', 'red', 'green', 'yellow'];
const FINISHED = -1;

export function snapshotOf(table: Table): Fields {
  return {
    cls: table.type.cls,
    start_game_countdown: 3,
    room_data: roomOf(table),
    user_data: playersOf(table),
    user_card_data: Object.fromEntries(table.seats.map((seat) => [seat.uid, tokensOf(seat)])),
  };
}

export function roomOf(table: Table): Fields {
  const { type, current, step, point } = table;
  const order = places(table).flatMap((seat) => seat ?? []);
  return {
    rid: table.id,
    rtype: type.rtype,
    base: type.base,
    max: type.max,
    state: table.state,
    cstate: step,
    order: order.map(({ uid }) => uid),
    join_order: places(table).map((seat) => seat?.uid ?? 0),
    curr: current ? order.indexOf(current) : 0,
    dl: table.deadline / 1000,
    act_time: 0,
    point,
    can_move_piece: current && step === Step.CHOOSE ? movable(current.tokens, point) : [],
  };
}

export function playersOf({ seats, type, state: phase }: Table): Fields {
  const rows = seats.map(({ uid, name, headUrl, sex, vip, state, player, purse }) => [
    uid,
    {
      uid,
      name,
      head_url: headUrl,
      sex,
      state: state === HAS_LEFT ? HAS_DROPPED : state,
      fee: phase === TURNS ? type.base : 0,
      total_fee: (player ? balanceOf(player, type.currency) : purse) / 1000,
      is_recharging: false,
      ...vipLooks(vip),
    },
  ]);
  return Object.fromEntries(rows);
}

function tokensOf({ place, tokens }: Seat): Fields {
  const rows = pieces.map((piece) => {
    const index = tokens[piece];
    return [piece, { relative_index: index === GOAL ? FINISHED : index }];
  });
  return { color: colors[place], ...Object.fromEntries(rows) };
}
