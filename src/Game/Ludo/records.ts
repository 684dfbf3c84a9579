import {
  always,
  byNumber,
  caption,
  cell,
  converted,
  type Field,
  integer,
  isListOf,
  isNumber,
  number,
  plain,
  record,
  text,
  toInteger,
  toList,
  toNumber,
  toRecord,
  units,
  whole,
  within,
} from '../client/model/common/record';
import { GOAL, isPiece, type Piece, START, walk, YARD } from './moves';

/** `curr` is an index of `order`. */
const playerToAct: Field<number> = {
  start: () => 0,
  read: ({ order, curr }) => toNumber(toList(order)[toNumber(curr)]),
};
const toPieces = (sent: unknown): readonly Piece[] => toList(sent).filter(isPiece);

/** The players' colours, in the order of joining. */
export const COLOURS = ['blue', 'red', 'green', 'yellow'] as const;

/** How the game stands: part of every message that changes it. */
export class LudoRoom extends record({
  rtype: text(),
  state: integer(),
  /** What the player to act has to do: see `Demand`. */
  cstate: integer(),
  /** Whose turn it is. */
  player: playerToAct,
  dl: number(),
  /** How long it takes to show what the last message told. */
  act_time: number(),
  /** The last roll. */
  point: integer(),
  can_move_piece: converted([], toPieces),
  /** 0: a free place. */
  join_order: always(isListOf(isNumber), () => []),
}) {}

export const Demand = { ROLL: 0, CHOOSE: 1 } as const;

/** The index that the service sends for a token at the goal. */
const FINISHED = -1;
const place = () =>
  converted<number>(YARD, (sent) => {
    const index = toInteger(toRecord(sent).relative_index) ?? YARD;
    return index === FINISHED ? GOAL : index;
  });

/** A player as the room's messages carry them. */
export class LudoPlayer extends record({
  uid: integer(),
  name: text(),
  head_url: text(),
  sex: integer(),
  state: integer(),
  /** In units. */
  total_fee: number(),
  vip_status: integer(),
  vip_avatar_frame_status: integer(),
  vip_level_val: integer(),
  // how far each token has come
  A: place(),
  B: place(),
  C: place(),
  D: place(),
}) {}

type Hit = readonly [uid: number, piece: Piece];
const moved = <T>(field: Field<T>) => within('move_info', field);
/** Whose token went which way, and whose were sent home. */
export class LudoMove extends record({
  uid: whole(),
  piece: moved(plain(isPiece, () => undefined)),
  point: moved(whole()),
  current_relative_index: moved(whole()),
  destination_relative_index: moved(whole()),
  back_to_home: converted<readonly Hit[]>([], (sent) =>
    byNumber(sent).flatMap(([uid, hit]) => toPieces(hit).map((piece): Hit => [uid, piece])),
  ),
}) {
  /** The cells that the token passes, in order. */
  get way(): readonly number[] {
    return walk(this.current_relative_index, this.destination_relative_index === START ? 1 : this.point);
  }
}

/** A player's place in the ranking. */
export class LudoRank extends record({
  name: caption(),
  res: integer(),
  tscore: cell(),
  vip_discount_amount: units(),
}) {}
