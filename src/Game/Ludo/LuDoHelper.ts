import { single } from '#src/Game/fromework/global/single';
import { byNumber, type Sent, toInteger, toRecord } from '../client/model/common/record';
import { updateLobby } from '../client/model/lobby';
import { user } from '../client/model/user';
import { LudoPlayer, LudoRoom } from './records';

const NOBODY = -1;

/** Who sits where: the own player in seat 0 at the lower left, the others clockwise in the order of joining. */
export class LuDoHelper {
  static get Instance(): LuDoHelper {
    return single(LuDoHelper);
  }

  /** Seats by user id; a free place stands under its own seat number. */
  private readonly tableUids = new Map<number, number>();
  /** Those who have left stay. */
  private readonly playerInfos = new Map<number, LudoPlayer>();
  /** The type of the room. */
  rtype = '';

  /** From a snapshot of the room. */
  initData(snapshot: Sent): void {
    updateLobby({ roomID_ludo: toInteger(snapshot.rid) ?? 0 });
    const { rtype = '', join_order } = new LudoRoom(snapshot.room_data);
    this.rtype = rtype;
    const own = Math.max(0, join_order.indexOf(user.uid));
    this.tableUids.clear();
    for (const [seat, uid] of [...join_order.slice(own), ...join_order.slice(0, own)].entries())
      this.tableUids.set(uid > 0 ? uid : seat, seat);
    for (const [uid, player] of byNumber(snapshot.user_data))
      this.playerInfos.set(uid, new LudoPlayer(toRecord(player)));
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
}
