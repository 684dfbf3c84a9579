import { ErrorCode } from '../global/enum/game/Game';
import { C2S } from '../global/enum/net/C2S';
import { type Sent, toInteger, toRecord } from './common/record';
import type { Joined } from './LobbyModel';
import { isSameRoom } from './lobby';
import type { Play } from './Play';
import { send } from './requests';

/** Who has been told that the join has failed gets no seat: one that comes after all is given back. */
export class LateSeat {
  private asked: Play | undefined;
  private givenUp: readonly Play[] = [];
  private returned: readonly Joined[] = [];

  constructor(private readonly sit: (joined: Joined) => void) {}

  ask(play: Play | undefined): void {
    this.asked = play;
    this.want(play);
  }
  giveUp(): void {
    if (this.asked) this.givenUp = [...this.givenUp, this.asked];
    this.asked = undefined;
  }

  take(joined: Joined): void {
    if (this.givenUp.some(({ rtype }) => rtype === joined.play?.rtype)) {
      this.giveBack(joined);
      return;
    }
    this.asked = undefined;
    this.sit(joined);
  }
  /** The player's rooms by their class, without those. */
  takeRooms(rooms: Sent): Sent {
    const others = { ...rooms };
    for (const play of this.givenUp) {
      const rid = toInteger(rooms[play.cls]);
      if (rid) this.giveBack({ play, rid });
      delete others[play.cls];
    }
    return others;
  }

  private giveBack(joined: Joined): void {
    this.returned = [...this.returned, joined];
    send(C2S.ROOM_LEAVE, { r: joined.rid, is_deduct: false });
  }
  /** Where going would cost something, the player plays. */
  refuse(refusal: unknown): void {
    const { c, r } = toRecord(refusal);
    const seat = this.returned.find(({ rid }) => isSameRoom(r, rid));
    if (c !== ErrorCode.NOT_ALLOW_LEAVE || !seat) return;
    this.want(seat.play);
    this.returned = [];
    this.sit(seat);
  }

  private want(play: Play | undefined): void {
    this.givenUp = this.givenUp.filter(({ cls }) => cls !== play?.cls);
  }
}
