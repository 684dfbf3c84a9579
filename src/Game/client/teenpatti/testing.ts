import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { Seated } from '#src/headless/seated';
import { Guest } from '../../../../standin/testing';

/** A table without computer players. Binu and Chand have their turns before the player. */
export async function tableForThree(cls: PlayType = PlayType.TP_3PATTI) {
  const table = await Seated.at(cls);
  const room = () => table.house.world.rooms.find(table.guest.roomId);
  const join = (name: string) => {
    const guest = table.house.invite(name, Guest);
    guest.join(room()?.type.rtype ?? '');
    return guest;
  };
  const [binu, chand] = [join('Binu'), join('Chand')];
  table.order('company', { count: 3 });
  return { table, binu, chand, room };
}
