import type { Seconds } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { TURNS } from '../client/global/rounds';
import { byNumber, type Sent, toInteger, toRecord } from '../client/model/common/record';
import { updateLobby } from '../client/model/lobby';
import { user } from '../client/model/user';
import { type Course, courseOf, type Piece } from './moves';
import { COLOURS, LudoMove, LudoPlayer, type LudoRank, LudoRoom } from './records';

const NOBODY = -1;

/**
 * The Ludo table, as the room's messages have left it. The player sits in seat 0 at the lower left, the others
 * clockwise in the order of joining.
 */
export class LuDoHelper {
  static get Instance(): LuDoHelper {
    return single(LuDoHelper);
  }

  /** The service's time of the last message that told of a turn. */
  sTime: Seconds = 0;
  readonly room = new LudoRoom();
  /** What each player has rolled for the first turn. */
  firstHand: readonly (readonly [uid: number, point: number])[] = [];
  /** The last move. */
  move = new LudoMove();
  ranking: readonly LudoRank[] = [];

  /** Seats by user id; a free place stands under its own seat number. */
  private readonly tableUids = new Map<number, number>();
  /** By user id. Players who have left stay in it. */
  private readonly playerInfos = new Map<number, LudoPlayer>();
  /** The type of the room. */
  rtype = '';
  /** The player's index in the order of joining. */
  private place = 0;

  /** Takes over a snapshot of the room. */
  initData({ rid, room_data, user_data, user_card_data }: Sent): void {
    updateLobby({ roomID_ludo: toInteger(rid) ?? 0 });
    this.room.refresh(room_data);
    const { rtype = '', join_order } = this.room;
    this.rtype = rtype;
    this.place = Math.max(0, join_order.indexOf(user.uid));
    this.tableUids.clear();
    for (const [place, uid] of join_order.entries()) {
      const seat = (place - this.place + join_order.length) % join_order.length;
      this.tableUids.set(uid > 0 ? uid : seat, seat);
    }
    const tokens = toRecord(user_card_data);
    for (const [uid, sent] of byNumber(user_data))
      this.playerInfos.set(uid, new LudoPlayer({ ...toRecord(sent), ...toRecord(tokens[uid]) }));
  }

  getTableUids(): ReadonlyMap<number, number> {
    return this.tableUids;
  }
  /** -1: the player has no seat. */
  getTableIndexByUid(uid: unknown): number {
    return this.tableUids.get(toInteger(uid) ?? NOBODY) ?? NOBODY;
  }
  getTableUidByIndex(seat: number): number {
    return [...this.tableUids].find(([, index]) => index === seat)?.[0] ?? NOBODY;
  }
  getPlayerInfos(): ReadonlyMap<number, LudoPlayer> {
    return this.playerInfos;
  }
  put(uid: number, piece: Piece, index: number): void {
    const player = this.playerInfos.get(uid);
    if (player) player[piece] = index;
  }

  /** undefined: the place is free. */
  playerAt(seat: number): LudoPlayer | undefined {
    return this.playerInfos.get(this.getTableUidByIndex(seat));
  }
  colourOf(seat: number): string | undefined {
    return COLOURS[(this.place + seat) % COLOURS.length];
  }

  /** A seat is still free. */
  get isWaiting(): boolean {
    return this.room.join_order.includes(0);
  }
  /** Classic or fast, by the class of play with which the room's type begins. */
  get course(): Course {
    return courseOf(toInteger(this.rtype));
  }
  get isOn(): boolean {
    return this.room.state === TURNS;
  }
  /** The time left for the player whose turn it is, without the time for showing what happened before. */
  get timeLeft(): Seconds {
    const { dl = 0, act_time = 0 } = this.room;
    return dl - this.sTime - act_time;
  }
}
