import { PlayType, UserState } from '#src/Game/client/global/enum/game/Game';
import type { Person } from '../company';
import type { Seat } from '../Desk';
import { GameRoom, type Requests } from '../GameRoom';
import type { Player } from '../players';
import type { Game } from '../rooms';

/** The 777 slot has no reels: players can only come and go. */
class SlotRoom extends GameRoom<Seat> {
  protected readonly requests: Requests<Seat> = {
    enter_room: (seat) => this.desk.tell('enter_room', { uid: seat.uid }, [seat]),
  };

  protected newSeat(person: Person, player?: Player): Seat {
    return { ...person, player, state: UserState.ROOM_USER_STATE_PLAY };
  }
  protected vacate(seat: Seat) {
    this.table.seats = this.table.seats.filter((other) => other !== seat);
  }
}

export const slot777: Game = {
  classes: [PlayType.GAME_SLOT_777],
  entryOf: () => 0,
  open: (world, id, type, close) =>
    new SlotRoom(world, { id, type, seats: [], state: 0, deadline: 0 }, close),
};
