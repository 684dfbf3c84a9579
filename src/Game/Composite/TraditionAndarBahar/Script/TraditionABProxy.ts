import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { toRecord } from '#src/Game/client/model/common/record';
import { type Messages, tells, time } from '#src/Game/client/model/RoomLine';
import { single } from '#src/Game/fromework/global/single';
import { more, room, stakes } from '../../Common/Utils/BettingModel';
import { CompositeProxy } from '../../Common/Utils/CompositeProxy';
import {
  compositeMessages,
  historyRow,
  members,
  result,
  winners,
} from '../../Common/Utils/compositeMessages';
import { TraditionABModel } from './TraditionABModel';

/** The line to the traditional Andar Bahar room. */
export class TraditionABProxy extends CompositeProxy<TraditionABModel> {
  static get Instance(): TraditionABProxy {
    return single(TraditionABProxy, PlayType.GAME_TRADITION_AB, TraditionABModel);
  }

  protected override readonly messages: Messages<TraditionABModel> = {
    ...compositeMessages,
    [S2C.GAME.ROOM_BET]: [
      (model, { bet_user }) => {
        const member = model.getUserData(toRecord(bet_user).uid);
        if (member) model.refreshBets(member, toRecord(bet_user));
      },
      ...compositeMessages[S2C.GAME.ROOM_BET],
    ],
    [S2C.GAME.ROOM_STOP_BET]: [members, ...compositeMessages[S2C.GAME.ROOM_STOP_BET]],
    [S2C.GAME.ROOM_SHOW]: [
      more,
      historyRow,
      time,
      room,
      stakes,
      members,
      winners,
      (model) => {
        model.declearData = null;
      },
      result,
      tells(GameEvent.S2C_AB_SHOW),
    ],
    [S2C.GAME.ROOM_RESET_ROOM]: [members, ...compositeMessages[S2C.GAME.ROOM_RESET_ROOM]],
  };
}
