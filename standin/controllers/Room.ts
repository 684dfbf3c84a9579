import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import type { Player } from '../players';
import { number } from '../wire';
import { type Controller, Refusal } from '../world';

/** No game runs in a room yet: players are sent back to the lobby. */
export const Room: Controller = {
  enter_room({ data, player }) {
    giveUp(player, data.r);
    throw new Refusal(ErrorCode.ROOM_NOT_EXIST);
  },

  leave({ data, player }) {
    giveUp(player, data.r);
    return { rid: data.r, uid: player.uid };
  },
};

function giveUp(player: Player, room: unknown) {
  for (const [cls, id] of player.rooms) if (id === number(room)) player.rooms.delete(cls);
}
