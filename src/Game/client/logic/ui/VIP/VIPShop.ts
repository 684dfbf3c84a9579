import { Component, type Label } from '#engine';
import { say } from '#src/Game/client/global/say';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { VIPEvent } from '../../../global/enum/game/Event';
import { RedDotKey } from '../../../global/enum/game/Game';
import { toInteger } from '../../../model/common/record';
import { RedDotModel } from '../../../model/RedDotModel';
import { VIPProxy } from '../../../model/VIPProxy';
import { openAddCash } from '../Lobby/opening';
import { VIPLogic } from './VIPLogic';

const ONCE_A_RUN = 1;
/** The refusals that the player hears of. */
const REFUSALS: readonly (number | undefined)[] = [1015, 1016, 1017, 1018, 1019];

/** Packs that a level unlocks, paid from either balance. */
export class VIPShop extends Component {
  LevelText!: Label;
  ListView!: ListView;

  override onLoad(): void {
    RedDotModel.Instance.setRedDotTime(RedDotKey.VIPShop, ONCE_A_RUN);
    VIPProxy.Instance.sendGetGiftList();
  }
  override onEnable(): void {
    const { Global } = EventHelper.Instance;
    Global.bind(VIPEvent.VIP_GET_GIFT_LIST, this.refresh, this);
    Global.bind(VIPEvent.VIP_UI_CLOSE_SHOP, this.onCloseBtnClicked, this);
    Global.bind(VIPEvent.VIP_SHOP_BUY_FAILED, this.onBuyFailed, this);
  }
  override onDisable(): void {
    EventHelper.Instance.Global.unbindByTarget(this);
  }

  onRechargeClicked(): void {
    this.onCloseBtnClicked();
    openAddCash();
  }
  onCloseBtnClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private refresh(): void {
    const { Instance } = VIPLogic;
    this.LevelText.text = Instance.levelText;
    this.ListView.datas = [...VIPProxy.Instance.vipShopData];
    this.scheduleOnce(() => this.ListView.scrollToIndex(Instance.getVIPShopIndex(), 0.5));
  }
  private onBuyFailed({ detail }: BusEvent): void {
    const code = toInteger(detail);
    if (REFUSALS.includes(code)) say(`VIP_SHOP_BUY_FAILES_${code}`);
  }
}
