import { Component, type Node, type Point, type Prefab } from '#engine';
import { DECLARE, FINISH, IS_AWAY, LOST, MATCH, OPEN, PLAYS, READY, TURNS } from '../global/rounds';
import type { Common } from '../model/CommonModel';
import type { RoomModel } from '../model/RoomModel';
import { user } from '../model/user';
import { placeIn } from './deck/Pile';
import { GameHead, type SeatHost } from './GameHead';

/** The places around the table, from the right. The player of this device sits at its lower edge. */
const PLACES: readonly Point[] = [
  { x: 505, y: 114 },
  { x: 370, y: 229 },
  { x: 0, y: 280 },
  { x: -370, y: 229 },
  { x: -505, y: 114 },
];
/** Which places the other players take, by the size of the table. */
const SEATS: Readonly<Record<number, readonly number[]>> = { 2: [2], 6: [0, 1, 2, 3, 4] };

const PLAYING: readonly (number | undefined)[] = [PLAYS, IS_AWAY];

/** A place for another player. */
interface SeatRecord {
  readonly head: GameHead;
  readonly index: number;
  /** 0: free */
  uid: number;
  /** An index of PLACES. */
  readonly place: number;
}

type Users = Pick<Common.AllUserData, 'getUserData'>;

/** Who sits where at the rummy table. */
export class HeadManager extends Component {
  selfHead!: GameHead;
  Prefab_OtherHead!: Prefab;

  /** Whether `refresh` animates the heads of other players who come. */
  isPlayHeadAction = true;

  private seats: readonly SeatRecord[] = [];
  private isBuilt = false;

  /** Makes the seats of a room. Only the first call counts. */
  refreshUserCount(max: number, host: SeatHost): void {
    if (this.isBuilt) return;
    this.isBuilt = true;
    this.seats = (SEATS[max] ?? []).map((place, index) => {
      const node = Object.assign(this.Prefab_OtherHead.instantiate(), PLACES[place]);
      const head = node.get(GameHead);
      if (!head) throw new Error('the prefab of the heads has no GameHead');
      this.node.add(node);
      head.index = index;
      head.initClick(host);
      return { head, index, uid: 0, place };
    });
  }

  refresh(room: RoomModel): void {
    const users = room.allUserData.userMap;
    for (const seat of this.seats) if (seat.uid && !users.has(seat.uid)) free(seat);
    for (const [uid, data] of users) {
      if (this.isSelf(uid)) {
        if (this.selfHead.isFree) seatAt(this.selfHead, data, true);
        continue;
      }
      const seat = this.getSeatByUid(uid) ? undefined : this.seats.find((s) => !s.uid && s.head.isFree);
      if (seat) take(seat, uid, data, this.isPlayHeadAction);
    }
    this.refreshUser(room);
  }

  refreshUser(room: RoomModel): void {
    const { optData, roomData, allUserData } = room;
    const isMatching = optData.state === MATCH && Boolean(roomData.ready_switch);
    for (const [uid, data] of allUserData.userMap) {
      const head = this.headOf(uid);
      if (!head) continue;
      if (room.hasDeclaredFalsely(data)) head.refreshState(PLAYS, LOST, data.score);
      else head.refreshState(data.state, data.res, data.score);
      head.setPTSScore(data.tscore);
      head.setReadyIcon(data.confirm_state === READY && isMatching);
      refreshTimer(head, uid, data, room);
      head.setDSeat(uid === optData.order?.at(-1));
    }
  }

  /** Seats the others in the order of their turns, after the player; a single other one stays where it is. */
  userSort({ order = [] }: { readonly order?: readonly number[] | undefined }, users: Users): void {
    if (order.length <= 2) return;
    const own = order.findIndex((uid) => this.isSelf(uid));
    const others = own < 0 ? order : [...order.slice(own + 1), ...order.slice(0, own)];
    for (const [i, seat] of this.seats.entries()) {
      const uid = others[i] ?? 0;
      const data = users.getUserData(uid);
      const stays = seat.uid === uid;
      if (!stays && (seat.uid || !seat.head.isFree)) free(seat);
      if (data) take(seat, uid, data, !stays);
    }
  }

  hideAllCountDown(): void {
    for (const head of [this.selfHead, ...this.seats.map((seat) => seat.head)]) head.hideCountDown();
  }

  /** Removes the seats, as another room makes its own. */
  reset(): void {
    this.selfHead.isFree = true;
    for (const { head } of this.seats) head.node.destroy();
    this.seats = [];
    this.isBuilt = false;
  }

  isSelf(uid: number): boolean {
    return uid === user.uid;
  }
  getSeatByUid(uid: number): SeatRecord | undefined {
    return uid ? this.seats.find((seat) => seat.uid === uid) : undefined;
  }
  getSeatUidByIndex(index: number): number {
    return this.seats[index]?.uid ?? 0;
  }

  /** In world coordinates. */
  getOrderCardPos(uid: number): Point {
    return this.headOf(uid)?.orderCardPos.toWorld() ?? { x: 0, y: 0 };
  }
  getHeadPosInTarget(target: Node, uid: number): Point {
    const seat = this.getSeatByUid(uid);
    return seat ? placeIn(target, seat.head.drawCardPos) : { x: 0, y: 0 };
  }
  getHeadPos(uid: number): Point | undefined {
    const node = this.headOf(uid)?.node;
    return node && { x: node.x, y: node.y };
  }

  private headOf(uid: number): GameHead | undefined {
    return this.isSelf(uid) ? this.selfHead : this.getSeatByUid(uid)?.head;
  }
}

function free(seat: SeatRecord): void {
  seat.uid = 0;
  seat.head.isFree = true;
}
function take(seat: SeatRecord, uid: number, data: Common.Seat, animate: boolean): void {
  seat.uid = uid;
  seatAt(seat.head, data, animate);
}
function seatAt(head: GameHead, data: Common.Seat, animate: boolean): void {
  head.isFree = false;
  head.init(data, animate);
}

function refreshTimer(head: GameHead, uid: number, data: Common.Seat, room: RoomModel): void {
  const { state, order, curr } = room.optData;
  const isOpen = PLAYING.includes(data.state) && (data.res ?? 0) === OPEN;
  const hasTurn = (state === TURNS || state === FINISH) && uid === order?.[curr ?? -1];
  if (!isOpen || !(hasTurn || state === DECLARE)) {
    head.hideCountDown();
    return;
  }
  // the finisher's time starts anew
  if (state === FINISH) head.hideCountDown();
  const left = room.getCountDown();
  const protect = data.protect ?? 0;
  if (left > protect) head.showCountDown(left - protect, protect);
  else head.showCountDown(0, left);
}
