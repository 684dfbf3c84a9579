import { ErrorCode, MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { catalogue, roomType } from '../catalogue';
import { tellWins } from '../news';
import { credit } from '../players';
import { number, text } from '../wire';
import { type Controller, Refusal } from '../world';

/** The client tells the two fast rooms by how their ids begin. */
const firstRoomId: Partial<Record<PlayType, number>> = {
  [PlayType.GAME_RB_FAST]: 16_000_001,
  [PlayType.GAME_LOTO_FAST]: 17_000_001,
};

/** What the next advert brings, in units. */
const advert = { currency: MoneyType.BONUS, reward: 2 };

export const Lobby: Controller = {
  home({ player, world }) {
    tellWins(world, player);
    return {};
  },

  /** Games that nobody runs yet come soon, as far as the lobby knows. */
  get_game_list({ data, world }) {
    const wanted = number(data.cls_type);
    const rows = catalogue
      .filter(({ cls }) => (!wanted || cls === wanted) && (world.allGames || world.rooms.runs(cls)))
      .map((row) => ({ ...row, playing: Math.floor(world.random() * 400) }));
    const g: Record<number, typeof rows> = {};
    for (const row of rows) (g[row.cls] ??= []).push(row);
    return { g, total: rows.reduce((sum, { playing }) => sum + playing, 0) };
  },

  get_rooms: ({ player }) => ({ r_cls: Object.fromEntries(player.rooms) }),

  /** A running game that would cost the player something takes the player back. */
  join({ data, player, world }) {
    const type = roomType(text(data.rtype));
    if (!type) throw new Refusal(ErrorCode.ROOM_TYPE_ERROR);
    const held = world.rooms.of(player);
    const table = held?.holds(player) ? held : world.rooms.join(world, player, type);
    if (table) return { r: table.id, room_type: table.type.rtype };
    const room = player.rooms.get(type.cls) ?? firstRoomId[type.cls] ?? 20_000_000 + type.cls;
    player.rooms.set(type.cls, room);
    return { r: room, room_type: type.rtype };
  },

  ad_get: () => advert,
  ad_reward({ player }) {
    credit(player, advert.currency, advert.reward * 1000);
    return advert;
  },
};
