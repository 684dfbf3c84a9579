import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { roomType } from '../catalogue';
import type { Player } from '../players';
import { number, text } from '../wire';
import { type Call, type Controller, type Handler, Refusal } from '../world';

const actions = Object.values(C2S).flatMap(([controller, action]) => (controller === 'Room' ? [action] : []));

/** Passes on to the player's table what is asked there. */
export const Room: Controller = {
  ...Object.fromEntries(
    actions.map((action): [string, Handler] => [action, (call) => ask(call, action, call.player)]),
  ),

  switch_room({ data, player, world }) {
    const type = roomType(text(data.rtype));
    if (!type) throw new Refusal(ErrorCode.ROOM_TYPE_ERROR);
    const room = world.rooms.join(world, player, type);
    if (!room) throw new Refusal(ErrorCode.ROOM_NOT_EXIST);
    return { r: room.id, cls: type.cls };
  },

  /** Shows no login: only the socket tells who sends it. */
  send_expression(call) {
    if (!call.speaker) throw new Refusal(ErrorCode.USER_TOKEN_ERR);
    ask(call, 'send_expression', call.speaker);
  },
};

function ask({ data, world }: Call, action: string, player: Player) {
  const room = world.rooms.find(number(data.r));
  if (room) return room.request(player, action, data);
  // a game that is not played here yet, or is over
  for (const [cls, id] of player.rooms) if (id === number(data.r)) player.rooms.delete(cls);
  throw new Refusal(ErrorCode.ROOM_NOT_EXIST);
}
