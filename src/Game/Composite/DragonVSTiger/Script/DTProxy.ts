import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { toThousandths } from '#src/Game/client/model/common/record';
import type { Messages } from '#src/Game/client/model/RoomLine';
import { walletData } from '#src/Game/client/model/wallet';
import { single } from '#src/Game/fromework/global/single';
import { SwitchingProxy, switchingMessages } from '../../Common/Utils/SwitchingProxy';
import { DTModel } from './DTModel';

/** The line to the Dragon vs Tiger room, which may be a free one. */
export class DTProxy extends SwitchingProxy<DTModel> {
  static get Instance(): DTProxy {
    return single(DTProxy, PlayType.GAME_DRAGON_VS_TIGER, DTModel);
  }

  protected override readonly messages: Messages<DTModel> = {
    ...switchingMessages,
    [S2C.GAME.ROOM_HUNDRED_AMOUNT]: {
      room: 'room_id',
      steps: [
        (model, { recharge_amount }) => {
          model.freeAccountRechargeNum = toThousandths(recharge_amount);
        },
      ],
    },
    [S2C.GAME.ROOM_HUNDRED_AMOUNT_BET]: {
      room: 'room_id',
      steps: [(model, data) => model.refreshChips(data)],
    },
  };

  /** Asks which deposit the free room offers. */
  sendHundredAmount(): void {
    this.sendNamed(C2S.ROOM_RECHARGE_HUNDRED);
  }
  /** Asks which chips the free room has for players who have not deposited. */
  sendHundredBetCurrency(): void {
    if (this.model.roomData.isFree && Math.trunc(walletData.is_recharged) === 0) {
      this.sendNamed(C2S.ROOM_HUNDRED_BET_CURRENCY);
    }
  }
}
