import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { roomType } from '../catalogue';
import { number, text } from '../wire';
import { type Call, type Controller, type Handler, Refusal } from '../world';

const actions = Object.values(C2S).flatMap(([controller, action]) => (controller === 'Room' ? [action] : []));

/** Passes the requests of players on to their rooms. */
export const Room: Controller = {
  ...Object.fromEntries(actions.map((action): [string, Handler] => [action, (call) => ask(call, action)])),

  switch_room({ data, player, world }) {
    const type = roomType(text(data.rtype));
    if (!type) throw new Refusal(ErrorCode.ROOM_TYPE_ERROR);
    const room = world.rooms.join(world, player, type);
    if (!room) throw new Refusal(ErrorCode.ROOM_NOT_EXIST);
    return { switch_room_res: true, u: player.uid, r: room.id, room_type: type.rtype, cls: type.cls };
  },
};

function ask({ data, world, player }: Call, action: string) {
  const room = world.rooms.find(number(data.r));
  if (room) return room.request(player, action, data);
  // the room is closed, or its game isn't played here
  for (const [cls, id] of player.rooms) if (id === number(data.r)) player.rooms.delete(cls);
  throw new Refusal(ErrorCode.ROOM_NOT_EXIST);
}
