import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { type Messages, tells } from '#src/Game/client/model/RoomLine';
import { single } from '#src/Game/fromework/global/single';
import { OddsEvent } from '../../Common/Utils/CompositeEvent';
import { entry, ownFields } from '../../Common/Utils/compositeMessages';
import { SwitchingProxy, switchingMessages } from '../../Common/Utils/SwitchingProxy';
import { TpWarModel } from './TpWarModel';

/** The line to the Teen Patti War room. */
export class TpWarProxy extends SwitchingProxy<TpWarModel> {
  static get Instance(): TpWarProxy {
    return single(TpWarProxy, undefined, TpWarModel);
  }

  protected override readonly messages: Messages<TpWarModel> = {
    ...switchingMessages,
    [S2C.GAME.ROOM_ENTER_ROOM]: [
      ownFields,
      tells(OddsEvent.ODDS_SPECIAL, ({ special_option }) => special_option),
      ...entry,
    ],
  };
}
