import { ErrorCode, MoneyType } from '#src/Game/client/global/enum/game/Game';
import { missedBy } from '../absences';
import { catalogue, roomType } from '../catalogue';
import type { Clock } from '../clock';
import { tellWins } from '../news';
import { credit } from '../players';
import { number, text } from '../wire';
import { type Controller, Refusal } from '../world';

/** How many players the list shows for a room: changes every minute, but uses no random numbers. */
const crowdOf = (index: number, clock: Clock): number =>
  (index * 137 + Math.floor(clock.now() / 60_000) * 7) % 400;

/** What the next advert brings, in units. */
const advert = { currency: MoneyType.BONUS, reward: 2 };

export const Lobby: Controller = {
  home({ player, world }) {
    tellWins(world, player);
    return {};
  },

  /** Leaves out games that nobody runs: the lobby says that they come soon. */
  get_game_list({ data, world }) {
    const wanted = number(data.cls_type);
    const rows = catalogue
      .filter(({ cls }) => (!wanted || cls === wanted) && (world.allGames || world.rooms.runs(cls)))
      .map((row, index) => ({ ...row, playing: crowdOf(index, world.clock) }));
    const g: Record<number, typeof rows> = {};
    for (const row of rows) (g[row.cls] ??= []).push(row);
    return { g, total: rows.reduce((sum, { playing }) => sum + playing, 0) };
  },

  get_rooms: ({ player }) => ({ r_cls: Object.fromEntries(player.rooms), ...missedBy(player) }),

  /** Leads back to the player's present room, if that one `holds` the player. */
  join({ data, player, world }) {
    const type = roomType(text(data.rtype));
    if (!type) throw new Refusal(ErrorCode.ROOM_TYPE_ERROR);
    const held = world.rooms.heldFor(player, type.cls);
    const room = held?.holds(player, type) ? held : world.rooms.join(world, player, type);
    if (room) return { r: room.id, room_type: room.type.rtype };
    const id = player.rooms.get(type.cls) ?? world.rooms.newId(type.cls);
    player.rooms.set(type.cls, id);
    return { r: id, room_type: type.rtype };
  },

  ad_get: () => advert,
  ad_reward({ player }) {
    credit(player, advert.currency, advert.reward * 1000);
    return advert;
  },
};
