import {
  always,
  integer,
  isListOf,
  isNumber,
  isText,
  real,
  record,
  text,
} from '../client/model/common/record';

const numbers = () => always(isListOf(isNumber), () => []);
const texts = () => always(isListOf(isText), () => []);

/** By the order of joining. */
export const COLOURS = ['blue', 'red', 'green', 'yellow'] as const;

/** How the game stands: part of every message that changes it. */
export class LudoRoom extends record({
  rtype: text(),
  state: integer(),
  /** What the player to act has to do: see `Demand`. */
  cstate: integer(),
  order: numbers(),
  /** Whose turn it is: an index into `order`. */
  curr: integer(),
  dl: real(),
  stime: real(),
  act_time: real(),
  point: integer(),
  can_move_piece: texts(),
  /** 0: a free place. */
  join_order: numbers(),
  /** Who has acted last; the table fills it in. */
  uid: integer(),
}) {
  /** Whose turn it is. */
  get player(): number | undefined {
    return this.order[this.curr ?? 0];
  }
}

export const Demand = { ROLL: 0, CHOOSE: 1 } as const;

export class MoveInfo extends record({
  piece: text(),
  point: integer(),
  current_relative_index: integer(),
  destination_relative_index: integer(),
}) {}

/** A player as the room's messages carry them. */
export class LudoPlayer extends record({
  uid: integer(),
  name: text(),
  head_url: text(),
  sex: integer(),
  state: integer(),
  /** In units. */
  total_fee: real(),
  vip_status: integer(),
  vip_avatar_frame_status: integer(),
  vip_level_val: integer(),
}) {}
