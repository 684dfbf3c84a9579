import { isJoker } from '#src/Game/client/global/cards';
import {
  converted,
  flag,
  from,
  isNumber,
  kept,
  list,
  number,
  numberOr,
  one,
  record,
  text,
  thousandths,
} from './record';

// What the service sends about a rummy table. Money is in units, except `vip_discount_amount`.

/** A player at the table. */
export class UserData extends record({
  uid: number(),
  name: text(),
  /** The number of a built-in picture, in at most 12 characters, or a picture's address. */
  head_url: text(),
  head_index: converted(0, () => 0),
  /** 1 or absent: the first default picture. */
  sex: number(1),
  /** `UserState` */
  state: number(-1),
  /** How many seconds at the end of a turn are extra time. */
  protect: number(),
  /** The player's score in this round. */
  score: number(),
  /** The player's total score: points at pool and deals tables, money elsewhere. */
  tscore: number(),
  /** `UserResult` */
  res: number(),
  /** 0: the player may still ask for a prize split. */
  split: number(),
  /** The player may come back after going out of a pool. */
  rejoin: flag(),
  /** Practice chips. */
  practice: number(),
  /** The player has drawn a card in this round. */
  draw: flag(),
  /** The round in which the player went out of a pool. */
  out_round: numberOr(0),
  /** Part of a loss that was paid from the bonus. */
  bonus: numberOr(0),
  /** 4: ready for the next round. */
  confirm_state: numberOr(0),
  /** 1: a VIP. */
  vip_status: numberOr(0),
  vip_level_val: numberOr(1),
  /** 1: show the VIP frame. */
  vip_avatar_frame_status: numberOr(0),
  vip_discount_amount: thousandths(),
}) {}

export class RoomData extends record({
  rid: number(),
  /** The id of the room's entry in the catalogue. */
  rtype: text(),
  /** Index into `order` of the player whose turn it is. */
  curr: number(),
  /** 0: the player must draw, 1: discard. */
  cstate: number(),
  /** `RoomState` */
  state: number(),
  /** How many seats the table has. */
  max: number(),
  /** The open pile, its top card last. */
  last: list(isNumber),
  /** Every card of this figure is wild: aces when the cut card is a printed joker. */
  xcard: converted<number | undefined>(0, (card) => {
    if (!isNumber(card)) return undefined;
    return isJoker(card) ? 1 : card;
  }),
  /** The cut card itself. */
  realxcard: from('xcard', number()),
  /** The value of a point; at a pool or deals table, the entry fee. */
  base: number(),
  /** Cards in a hand. */
  mcard: number(),
  /** When the running turn or phase ends, in the server's seconds. */
  dl: number(),
  act: number(),
  /** Players in the order of their turns: the winner of the toss first. */
  order: list(isNumber),
  /** How often the turn has gone round the table. */
  circle: number(),
  duid: number(),
  /** The card on the finish slot, 0: none. */
  fcard: number(),
  btime: number(),
  /** The number of the round, at a pool or deals table. */
  round: number(),
  /** The prize of a pool. */
  bonus: number(),
  /** The prize of a pool may be split now. */
  split: flag(),
  /** Players confirm that they are ready for the next round. */
  ready_switch: one(),
}) {}

/** The part of `RoomData` that every move changes. */
export class OptData extends record({
  curr: kept(number()),
  cstate: number(),
  state: number(),
  dl: number(),
  order: list(isNumber),
  circle: number(),
  last: list(isNumber),
  split: flag(),
}) {}

/** `dt`: 0 from the closed pile, 1 from the open one. */
export class DrawData extends record({ rid: number(), uid: number(), dt: number(), card: number() }) {}
export class DiscardData extends record({ rid: number(), uid: number(), card: number() }) {}
export class FinishData extends record({ rid: number(), uid: number(), card: number() }) {}
/** `fcard`: the card with which the player finished. */
export class DeclearFailData extends record({ rid: number(), uid: number(), fcard: number() }) {}
export class DropData extends record({ rid: number(), uid: number() }) {}
export class LeaveData extends record({ rid: number(), uid: number() }) {}
/** `state`: 2 no opponents were found, 4 the player has too little money; else the player just leaves. */
export class DismissData extends record({ rid: number(), uid: number(), state: number() }) {}
/** `rejoin`: 1 the player is back; 2, 3 and 4 are refusals. */
export class RejoinData extends record({ rejoin: number(), uid: number() }) {}

/** A player's row in the vote on splitting a pool's prize. */
export class SplitData extends record({
  uid: number(),
  user_name: text(),
  score: number(),
  drop: number(),
  /** The player's share. */
  amount: number(),
  origin_amount: number(),
  /** 1 agreed, 2 not answered yet, 3 refused. */
  accepted: number(),
}) {}
