import { type MoneyType, PlayType } from '../../../global/enum/game/Game';
import { LobbyModel } from '../../../model/LobbyModel';
import type { Play } from '../../../model/Play';

/** What a player wants of a rummy room. */
export interface RoomChoice {
  cls: PlayType;
  currency: MoneyType;
  seats: number;
  pool: number;
  deals: number;
}

/** In the order of the catalogue; where several will do, the last one is taken. */
export function findRooms({ cls, currency, seats, pool, deals }: RoomChoice): Play[] {
  return LobbyModel.Instance.getGamePlayByType(cls, currency).filter(
    ({ max, pool_score, deals_round }) =>
      max === seats &&
      (cls !== PlayType.RUMMY_POOL || pool_score === pool) &&
      (cls !== PlayType.RUMMY_DEALS || deals_round === deals),
  );
}
