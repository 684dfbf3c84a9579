import { say } from '#src/Game/client/global/say';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { VIPEvent } from '../../../global/enum/game/Event';
import { RedDotKey } from '../../../global/enum/game/Game';
import { RedDotModel } from '../../../model/RedDotModel';
import { VIPProxy } from '../../../model/VIPProxy';
import { refusalOf } from '../../../model/wallet/service';
import { VIPLogic } from './VIPLogic';
import { VIPPage } from './VIPPage';

const ONCE_A_RUN = 1;
/** The refusals that have a text of their own. */
const REFUSALS: readonly (number | undefined)[] = [1015, 1016, 1017, 1018, 1019];

/** Packs that a level unlocks, paid from deposits or from money that can be withdrawn. */
export class VIPShop extends VIPPage {
  protected override readonly events = {
    [VIPEvent.VIP_GET_GIFT_LIST]: this.refresh,
    [VIPEvent.VIP_UI_CLOSE_SHOP]: this.onCloseBtnClicked,
    [VIPEvent.VIP_SHOP_BUY_FAILED]: this.onBuyFailed,
  };

  override onLoad(): void {
    RedDotModel.Instance.setRedDotTime(RedDotKey.VIPShop, ONCE_A_RUN);
    VIPProxy.Instance.sendGetGiftList();
  }

  private refresh(): void {
    this.list(VIPProxy.Instance.vipShopData, VIPLogic.Instance.getVIPShopIndex());
  }
  private onBuyFailed({ detail: code }: BusEvent<number>): void {
    say(REFUSALS.includes(code) ? `VIP_SHOP_BUY_FAILES_${code}` : refusalOf(code));
  }
}
