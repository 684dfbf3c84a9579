import { ErrorCode } from '../global/enum/game/Game';
import { C2S } from '../global/enum/net/C2S';
import { byNumber, type Sent, toInteger, toRecord } from './common/record';
import type { Joined } from './LobbyModel';
import type { Play } from './Play';
import { send } from './requests';

/**
 * Gives back seats that the player doesn't want any more, until the service takes them: the player was told
 * that joining had failed, or left before the table had answered. If the service refuses because leaving
 * costs money, the player is seated after all.
 */
export class UnwantedSeats {
  private asked: Play | undefined;
  /** The player has asked for `asked` in exchange for the table at which they sit. */
  private isSwitch = false;
  private givenUp: readonly Play[] = [];
  /** The seats given back, by room id; undefined for a table that was left, of which only the id is known. */
  private readonly returned = new Map<number, Joined | undefined>();

  /** `doubt` is called when the service may hold a seat of which the lobby doesn't know. */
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
  /**
   * The answer to a switch. A player who has left meanwhile gives the new table back as well. If they have
   * asked for another seat since, they still get that.
   */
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
  /** The player's rooms by class of play, without the unwanted ones, which are given back. */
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
  /** If leaving is refused, the player is seated after all. The lobby leads back to a table that was left. */
  refuse(refusal: unknown): void {
    const { c, r } = toRecord(refusal);
    const rid = toInteger(r) ?? 0;
    // this may refuse the seat or something else: the lobby will ask which rooms the player holds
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
