import { ErrorCode } from '../global/enum/game/Game';
import { C2S } from '../global/enum/net/C2S';
import { byNumber, type Sent, toInteger, toRecord } from './common/record';
import type { Joined } from './LobbyModel';
import type { Play } from './Play';
import { send } from './requests';

/**
 * Seats that the player has turned away from: their join was said to have failed, or the table was left before it had
 * answered. They are given back until the service takes them; where going would cost something, the player plays.
 */
export class UnwantedSeats {
  private asked: Play | undefined;
  /** In exchange for the table at which the player sits. */
  private isSwitch = false;
  private givenUp: readonly Play[] = [];
  /** By room; of a table that was left only its room is known. */
  private readonly returned = new Map<number, Joined | undefined>();

  /** `doubt`: the service may keep a seat of which the lobby doesn't know. */
  constructor(
    private readonly sit: (joined: Joined) => void,
    private readonly doubt: () => void,
  ) {}

  ask(play: Play | undefined, isSwitch = false): void {
    this.asked = play;
    this.isSwitch = isSwitch;
    this.want(play);
  }
  giveUp(isSwitch = false): void {
    if (!this.asked || this.isSwitch !== isSwitch) return;
    this.givenUp = [...this.givenUp, this.asked];
    this.endAsking();
  }
  private endAsking(): void {
    this.asked = undefined;
    this.doubt();
  }
  /** Who has left meanwhile gives the new table back as well, and may wait for another seat. */
  endSwitch({ r, cls, room_type }: Sent): void {
    if (this.isSwitch) this.asked = undefined;
    this.doubt();
    const rid = toInteger(r) ?? 0;
    const play = this.givenUp.find((each) => each.cls === toInteger(cls ?? room_type));
    if (play && rid && !this.returned.has(rid)) this.giveBack(rid, { play, rid });
  }

  take(joined: Joined): void {
    if (this.givenUp.some(({ rtype }) => rtype === joined.play?.rtype)) {
      this.giveBack(joined.rid, joined);
      return;
    }
    this.asked = undefined;
    this.returned.delete(joined.rid);
    this.sit(joined);
  }
  /** The player's rooms by their class, without those. */
  takeRooms(rooms: Sent): Sent {
    const wanted = { ...rooms };
    for (const [cls, sent] of byNumber(rooms)) {
      const rid = toInteger(sent) ?? 0;
      const play = this.givenUp.find((each) => each.cls === cls);
      if (!play && !this.returned.has(rid)) continue;
      delete wanted[cls];
      if (rid) this.giveBack(rid, play && { play, rid });
    }
    return wanted;
  }

  giveBack(rid: number, joined?: Joined): void {
    this.returned.set(rid, joined);
    this.doubt();
    send(C2S.ROOM_LEAVE, { r: rid, is_deduct: false });
  }
  /** Of a table that was left the lobby hears with the player's rooms, and leads back there. */
  refuse(refusal: unknown): void {
    const { c, r } = toRecord(refusal);
    const rid = toInteger(r) ?? 0;
    // perhaps of something else
    if (!rid && this.asked) this.endAsking();
    if (c !== ErrorCode.NOT_ALLOW_LEAVE) return;
    const seat = this.returned.get(rid);
    this.returned.delete(rid);
    if (!seat) return;
    this.want(seat.play);
    this.sit(seat);
  }

  private want(play: Play | undefined): void {
    this.givenUp = this.givenUp.filter(({ cls }) => cls !== play?.cls);
  }
}
