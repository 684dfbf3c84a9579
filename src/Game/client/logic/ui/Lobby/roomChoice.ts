import { type MoneyType, PlayType } from '../../../global/enum/game/Game';
import { LobbyModel } from '../../../model/LobbyModel';
import type { Play } from '../../../model/Play';

/** What kind of rummy room the player wants. */
export interface RoomChoice {
  cls: PlayType;
  currency: MoneyType;
  seats: number;
  pool: number;
  deals: number;
}

/** The rooms that fit, in the order of the catalogue. If several will do, the player joins the last one. */
export function findRooms({ cls, currency, seats, pool, deals }: RoomChoice): Play[] {
  return LobbyModel.Instance.getGamePlayByType(cls, currency).filter(
    ({ max, pool_score, deals_round }) =>
      max === seats &&
      (cls !== PlayType.RUMMY_POOL || pool_score === pool) &&
      (cls !== PlayType.RUMMY_DEALS || deals_round === deals),
  );
}
