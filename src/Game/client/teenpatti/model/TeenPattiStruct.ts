import { OPEN, PLAYS, WON } from '#src/Game/client/global/rounds';
import {
  always,
  byNumber,
  converted,
  flag,
  isListOf,
  isNumber,
  isText,
  list,
  number,
  numberOr,
  record,
  type Sent,
  text,
  thousandths,
  toNumber,
  toRecord,
  unset,
} from '#src/Game/client/model/common/record';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { BLIND, DEPOSITS, NO_STAKE } from './states';

// What the service says of a Teen Patti room. Money is in units, times in seconds of the service's clock.

const JOKER_ROOM = '7';

const isNumbers = isListOf(isNumber);
type Stakes = Readonly<Record<string, readonly number[]>>;
const isStakes = (sent: unknown): sent is Stakes => isRecord(sent) && Object.values(sent).every(isNumbers);

/** What every move of a deal changes. */
const turn = () => ({
  /** Index into `order` of the player whose turn it is. */
  curr: number(),
  /** `RoomState` */
  state: number(),
  /** When the turn ends. */
  dl: number(),
  /** Who plays the running deal, in the order of their turns; the last one has the dealer's mark. */
  order: list(isNumber),
  circle: number(),
  /** The pot. */
  bonus: number(),
  /** Player ids by seat; 0 is an empty seat. */
  join_order: list(isNumber),
});
export class OptData extends record(turn()) {}

export class RoomData extends record({
  ...turn(),
  rid: number(),
  /** The id of the room's entry in the catalogue. It begins with the class of play. */
  rtype: text(),
  max: number(),
  /** The boot, which everybody puts in before the cards are dealt. */
  base: number(),
  mcard: number(),
  /** The stakes of the running deal, by player id. */
  wager_history: always<Stakes>(isStakes, () => ({})),
  /** The deposit that the room offers; 0: it names none. */
  recharge: numberOr(0),
  /** By how many seconds a deposit extends the turn; 0: the room doesn't say. */
  recharge_time: numberOr(0),
  /** The id of the deposit that is under way in the room. */
  serialize_id: converted<string | null>(null, (sent) => (isText(sent) && sent) || null),
}) {
  get hasJokers(): boolean {
    return this.rtype?.startsWith(JOKER_ROOM) === true;
  }
}

/** A player at the table. */
export class UserData extends record({
  uid: number(),
  name: text(),
  /** The number of a built-in picture, in at most 12 characters, or a picture's address. */
  head_url: text(),
  /** `UserState` */
  state: number(-1),
  /** `TP_UserState` */
  tp_state: number(),
  /** `UserResult` */
  res: number(),
  /** The player may ask for a show or a side show. */
  can_compare: unset(flag()),
  /** The last stake. */
  fee: unset(number()),
  /** The player's money at this table. */
  total_fee: number(),
  /** What may be staked next: the same again, or the raise. Both 0: nothing. */
  min_fee: number(),
  max_fee: number(),
  /** The cards, once this client may see them. */
  hand: always(isNumbers, () => []),
  /** What the player has staked in the running deal. */
  wager_fee: numberOr(0),
  vip_status: numberOr(0),
  vip_level_val: numberOr(1),
  vip_avatar_frame_status: numberOr(0),
  /** What a VIP gets on top of a win. */
  vip_discount_amount: thousandths(),
  /** The wild one of the player's cards, in a joker room. */
  joker_card: converted<number | null>(-1, (sent) => (sent === null || isNumber(sent) ? sent : -1)),
}) {
  /** The player is making a deposit, as the service said when it was last asked. */
  is_recharging = false;

  /** The player can still win the deal. */
  get isPlaying(): boolean {
    return this.state === PLAYS && this.res === OPEN;
  }
  get hasLost(): boolean {
    return this.res !== OPEN && this.res !== WON;
  }
  /** The player has looked at their cards. During a deposit `tp_state` doesn't tell. */
  get hasLooked(): boolean {
    if (this.tp_state === DEPOSITS) return this.hand.length > 0;
    return this.tp_state !== NO_STAKE && this.tp_state !== BLIND;
  }
}

/** The players at the table. */
export class AllUserData {
  readonly userMap = new Map<number, UserData>();
  /** Why players have to leave after the last deal, by player id. */
  kickList: ReadonlyMap<number, number> = new Map();

  /** Afterwards only the players in `sent` are at the table. */
  refresh(sent: unknown): void {
    if (!isRecord(sent)) return;
    const seats = byNumber(sent);
    const here = new Set(seats.map(([uid]) => uid));
    for (const uid of this.userMap.keys()) if (!here.has(uid)) this.userMap.delete(uid);
    for (const [uid, seat] of seats) this.userMap.set(uid, new UserData(seat));
  }

  getUserData(uid: number): UserData | null {
    return this.userMap.get(uid) ?? null;
  }
  /** 0: the player may stay. */
  getKickReason(uid: number): number {
    return this.kickList.get(uid) ?? 0;
  }

  /** Updates one player. Somebody who isn't at the table yet is ignored. */
  refreshOptUser(seat: UserData): void {
    const { uid = 0 } = seat;
    if (this.userMap.has(uid)) this.userMap.set(uid, seat);
  }
  resetUserState(): void {
    for (const seat of this.userMap.values()) Object.assign(seat, { state: PLAYS, res: OPEN });
  }
}

/** The result of the last deal. The maps are by player id, in ascending order. */
export class ResetData {
  /** What the winners have won. */
  bonus: ReadonlyMap<number, number> = new Map();
  hand_card: ReadonlyMap<number, readonly number[]> = new Map();
  /** 1: the pot was full. */
  reset_type: number | undefined;
  /** When the next deal begins. */
  dl: number | undefined;

  refresh({ bonus, hand_card, reset_type, opt_data }: Sent): void {
    this.dl = toNumber(toRecord(opt_data).dl);
    this.bonus = new Map(byNumber(bonus).map(([uid, amount]) => [uid, toNumber(amount)]));
    this.hand_card = new Map(byNumber(hand_card).map(([uid, cards]) => [uid, isNumbers(cards) ? cards : []]));
    this.reset_type = isNumber(reset_type) ? reset_type : undefined;
  }
}
