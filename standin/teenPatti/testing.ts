import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { DEAL } from '#src/Game/client/global/rounds';
import { isSameRoom } from '#src/Game/client/model/lobby';
import { perform } from '#src/Game/client/model/RoomLine';
import { updateUser } from '#src/Game/client/model/user';
import { COMPARE } from '#src/Game/client/teenpatti/model/states';
import { TeenPattiModel } from '#src/Game/client/teenpatti/model/TeenPattiModel';
import { teenPattiMessages } from '#src/Game/client/teenpatti/model/teenPattiMessages';
import { Guest } from '../testing';
import type { Fields } from '../wire';
import { TeenPattiRoom } from './TeenPattiRoom';
import type { Seat } from './table';

/** A player who sees the table through the client's own model. */
export class TeenPattiGuest extends Guest {
  readonly model = new TeenPattiModel();

  get room(): TeenPattiRoom {
    const room = this.world.rooms.find(this.roomId);
    if (room instanceof TeenPattiRoom) return room;
    throw new Error('The player sits at no table of Teen Patti');
  }
  get seat(): Seat {
    const seat = this.room.table.seats.find(({ player }) => player === this.player);
    if (!seat) throw new Error('The player has no seat');
    return seat;
  }
  get isAsked(): boolean {
    return this.room.table.order[this.room.table.turn] === this.seat;
  }

  /** The player's own record, as the client has it. */
  get own() {
    updateUser({ uid: this.player.uid });
    return this.model.getPlayerData();
  }

  override receive(name: string, data: Fields) {
    super.receive(name, data);
    if (!isSameRoom(data.rid ?? data.room_id ?? data.r, this.roomId)) return;
    updateUser({ uid: this.player.uid });
    const message = teenPattiMessages[name];
    if (message && name !== S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE) perform(message, this.model, data);
  }

  /** Does what the table waits for: one of the moves that the player's record allows. */
  act(random: () => number) {
    const { own } = this;
    const { optData } = this.model;
    if (optData.state === DEAL) this.ask('Room.card_confirm');
    if (!own || !this.model.checkOptUser()) return;
    const chance = random();
    if (optData.state === COMPARE) this.ask('Room.confirm_compare', { result: chance < 0.5 });
    else if (own.hand.length === 0 && chance < 0.3) this.ask('Room.see_card');
    else if (own.can_compare && chance < 0.5) this.ask('Room.initiate_compare');
    else if (chance < 0.6) this.ask('Room.drop');
    else this.ask('Room.wager', { fee: chance < 0.9 ? own.min_fee : own.max_fee });
  }
}
