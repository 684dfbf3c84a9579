import type { Seconds } from '#engine';
import { byNumber, toInteger, toRecord } from '#src/Game/client/model/common/record';
import { user } from '#src/Game/client/model/user';
import { walletData } from '#src/Game/client/model/wallet';
import { forget, single } from '#src/Game/fromework/global/single';
import { COMPOSITE_MIN_RECHARGE } from '../../Common/Utils/CompositeConst';
import { DeclearHistory, RoomData, RoundState, UserData, type UserRecord } from './BlastStruct';

/** What the client knows of the crash game's room. It is kept until the next entry replaces it. */
export class BlastModel {
  static get Instance(): BlastModel {
    return single(BlastModel);
  }

  /** The highest `index` of a player so far. */
  refreshIndex = 0;
  /** The service's time at the last message. */
  sTime: Seconds = 0;
  /** The player's balance in units. */
  total_fee = 0;
  /** The player leaves the flight at `autoRate`. */
  autoPlay = false;
  autoRate = 2;
  readonly roomData = new RoomData();
  /** The players of the round, by uid. */
  readonly allUserData = new Map<number, UserData>();
  readonly declearHistory = new DeclearHistory();
  /** The amounts to choose by a tap, and the limits for a typed one; in units. */
  bet_fee_currency: readonly number[] = [];
  bet_min = 0;
  bet_max = 0;
  /** The player's past bets, as far as their pages have been loaded. */
  readonly user_record: UserRecord[] = [];

  /** The time until betting closes. */
  getCountDown(): Seconds {
    console.log('get count down:', this.roomData.dl, this.sTime);
    return Math.ceil(this.roomData.dl - this.sTime);
  }
  /** Whether the player has deposited enough to bet. */
  checkRecharge(): boolean {
    return walletData.totalRecharge >= COMPOSITE_MIN_RECHARGE;
  }

  getUserData(uid: number): UserData | null {
    return this.allUserData.get(uid) ?? null;
  }
  get own(): UserData | null {
    return this.getUserData(user.uid);
  }
  /** The player has placed a bet that is neither won nor lost yet. */
  get isRiding(): boolean {
    return this.own?.isFlying === true && this.roomData.state !== RoundState.CRASHED;
  }

  clearUserData(): void {
    this.allUserData.clear();
    this.refreshIndex = 0;
  }
  /** `sent`: players by uid. Each counts as the newest, even if it was known before. */
  refreshUserData(sent: unknown): void {
    for (const [uid, data] of byNumber(sent)) {
      const player = this.take(uid, data);
      player.index = ++this.refreshIndex;
      if (uid !== user.uid) continue;
      this.total_fee = player.total_fee;
      this.autoPlay = player.auto;
    }
  }
  /** `sent`: one player. A known player keeps the place among the others. */
  refreshUserDataSingle(sent: unknown): void {
    const uid = toInteger(toRecord(sent).uid);
    if (uid === undefined) return;
    const isNew = !this.allUserData.has(uid);
    const player = this.take(uid, sent);
    if (isNew) player.index = ++this.refreshIndex;
  }
  deleteUserData(uid: number): void {
    this.allUserData.delete(uid);
  }

  /** Drops this model: the next use of `Instance` makes a new one. */
  clear(): void {
    forget(this);
  }

  private take(uid: number, sent: unknown): UserData {
    const player = this.allUserData.get(uid) ?? new UserData({ uid });
    player.refresh(sent);
    this.allUserData.set(uid, player);
    return player;
  }
}
