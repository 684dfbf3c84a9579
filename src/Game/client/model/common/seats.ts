import type { CardCode } from '#src/Game/client/global/cards';
import { OPEN, PLAYS } from '#src/Game/client/global/rounds';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { byNumber, isListOf, isNumber, isText } from './record';
import type { UserData } from './room';

/** A player at the table as the room's messages carry it: what the service left out is absent. */
export type Seat = { -readonly [K in Exclude<keyof UserData, 'refresh'>]?: UserData[K] | undefined };
/** Reason by player; 2: too little money for the table. */
export type KickList = Readonly<Record<string, unknown>>;

/** The players at the table. */
export class AllUserData {
  /** In the order in which they came. */
  readonly userMap = new Map<number, Seat>();
  /** Who has to leave after the last round. */
  kickList: KickList | null = null;

  constructor(sent?: unknown) {
    this.refresh(sent);
  }

  /** The players named, and no others. */
  refresh(sent: unknown): void {
    if (!isRecord(sent)) return;
    const seats = byNumber(sent);
    const here = new Set(seats.map(([uid]) => uid));
    for (const uid of this.userMap.keys()) if (!here.has(uid)) this.userMap.delete(uid);
    for (const [uid, sent] of seats) {
      const seat = toSeat(sent);
      if (seat) this.userMap.set(uid, seat);
    }
  }

  /** One player, who must be at the table already. */
  refreshOptUser(sent: unknown): void {
    const seat = toSeat(sent);
    if (seat?.uid === undefined) return;
    if (this.userMap.has(seat.uid)) this.userMap.set(seat.uid, seat);
  }

  /** Removes those who have to leave, but for one. */
  filterLeaveUser(uid: number): void {
    for (const [leaving] of byNumber(this.kickList)) if (leaving !== uid) this.userMap.delete(leaving);
    this.kickList = null;
  }

  resetUserState(): void {
    for (const seat of this.userMap.values()) {
      seat.state = PLAYS;
      seat.res = OPEN;
    }
  }

  getUserData(uid: number): Seat | null {
    return this.userMap.get(uid) ?? null;
  }
}

/** What the players have declared in a round. */
export class DeclearData {
  readonly cardDataMap = new Map<number, CardCode[][]>();
  /** The players as they stood then. */
  readonly userData = new AllUserData();

  constructor(sent?: unknown) {
    this.refresh(sent);
  }

  refresh(sent: unknown): void {
    if (!isRecord(sent)) return;
    for (const [uid, groups] of byNumber(sent.user_card_data)) {
      this.cardDataMap.set(uid, toGroups(groups));
    }
    this.userData.refresh(sent.user_data);
  }

  getDeclearCards(uid: number): CardCode[][] {
    return this.cardDataMap.get(uid) ?? [];
  }
}

export const isCards = isListOf(isNumber);
export const isGroups = isListOf(isCards);
/** An empty list can come as an object. */
export const toGroups = (sent: unknown): CardCode[][] => (isGroups(sent) ? sent : []);

const isSeat = (value: unknown): value is Seat => isRecord(value) && isText(value.name ?? '');
/** A name of digits can come as a number. */
function toSeat(sent: unknown): Seat | undefined {
  const seat = isRecord(sent) && isNumber(sent.name) ? { ...sent, name: String(sent.name) } : sent;
  return isSeat(seat) ? seat : undefined;
}
