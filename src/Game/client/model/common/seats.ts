import type { CardCode } from '#src/Game/client/global/cards';
import { OPEN, PLAYS } from '#src/Game/client/global/rounds';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { byNumber, isListOf, isNumber, isText } from './record';
import type { UserData } from './room';

/** A player at the table, as the room's messages have it: fields that the service left out are missing. */
export type Seat = { -readonly [K in Exclude<keyof UserData, 'refresh'>]?: UserData[K] | undefined };
/** Why players have to leave, by player id; 2: too little money for the table. */
export type KickList = Readonly<Record<string, unknown>>;

/** The players at the table. */
export class AllUserData {
  /** By player id. Players who come later are added at the end. */
  readonly userMap = new Map<number, Seat>();
  /** Players who have to leave after the round that has just ended. */
  kickList: KickList | null = null;

  constructor(sent?: unknown) {
    this.refresh(sent);
  }

  /** Afterwards only the players in `sent` are at the table. */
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

  /** Updates one player. Somebody who isn't at the table yet is ignored. */
  refreshOptUser(sent: unknown): void {
    const seat = toSeat(sent);
    if (seat?.uid === undefined) return;
    if (this.userMap.has(seat.uid)) this.userMap.set(seat.uid, seat);
  }

  /** Removes those who have to leave, except `uid`. */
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
  /** The players as they were at the declaration. */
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
/** The service may send an empty list as an object. */
export const toGroups = (sent: unknown): CardCode[][] => (isGroups(sent) ? sent : []);

const isSeat = (value: unknown): value is Seat => isRecord(value) && isText(value.name ?? '');
/** The service may send a name that consists of digits as a number. */
function toSeat(sent: unknown): Seat | undefined {
  const seat = isRecord(sent) && isNumber(sent.name) ? { ...sent, name: String(sent.name) } : sent;
  return isSeat(seat) ? seat : undefined;
}
