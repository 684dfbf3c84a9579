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
  private givenUp: Play | undefined;
  private returned: Joined | undefined;

  constructor(private readonly sit: (joined: Joined) => void) {}

  ask(play: Play | undefined): void {
    this.asked = play;
    if (play?.cls === this.givenUp?.cls) this.givenUp = undefined;
  }
  giveUp(): void {
    this.givenUp = this.asked ?? this.givenUp;
    this.asked = undefined;
  }

  take(joined: Joined): void {
    this.asked = undefined;
    if (this.givenUp && joined.play?.rtype === this.givenUp.rtype) this.giveBack(joined);
    else this.sit(joined);
  }
  /** The player's rooms by their class, without it. */
  takeRooms(rooms: Sent): Sent {
    const play = this.givenUp;
    const { [play?.cls ?? '']: late, ...others } = rooms;
    const rid = toInteger(late);
    if (rid) this.giveBack({ play, rid });
    return others;
  }

  private giveBack(joined: Joined): void {
    this.returned = joined;
    send(C2S.ROOM_LEAVE, { r: joined.rid, is_deduct: false });
  }
  /** Where going would cost something, the player plays. */
  refuse(refusal: unknown): void {
    const { c, r } = toRecord(refusal);
    const { returned } = this;
    if (c !== ErrorCode.NOT_ALLOW_LEAVE || !returned || !isSameRoom(r, returned.rid)) return;
    this.givenUp = undefined;
    this.returned = undefined;
    this.sit(returned);
  }
}
