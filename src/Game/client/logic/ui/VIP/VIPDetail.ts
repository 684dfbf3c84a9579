import { type Button, Component, type Label } from '#engine';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { VIPEvent } from '../../../global/enum/game/Event';
import { PopHelper } from '../../../global/PopHelper';
import { LanguageModel } from '../../../model/LanguageModel';
import { VIPProxy } from '../../../model/VIPProxy';
import { openAddCash } from '../Lobby/opening';
import { VIPLogic } from './VIPLogic';

/** What the columns mean. */
const TIPS: Readonly<Record<string, string>> = {
  BonusReward: 'VIP_DETAIL_TIP_BONUSREWARD',
  BonusRelease: 'VIP_DETAIL_TIP_BONUSRELEASE',
  MinWithdraw: 'VIP_DETAIL_TIP_MINWITHDRAW',
};

/** The levels that experience brings, and what each offers. */
export class VIPDetail extends Component {
  LevelText!: Label;
  ListView!: ListView;

  override onLoad(): void {
    VIPProxy.Instance.sendGetVIPPermissions();
  }
  override onEnable(): void {
    EventHelper.Instance.Global.bind(VIPEvent.VIP_GET_CONGIF, this.refresh, this);
  }
  override onDisable(): void {
    EventHelper.Instance.Global.unbind(VIPEvent.VIP_GET_CONGIF, this.refresh, this);
  }

  onTipsClicked(_: Button, column: string): void {
    PopHelper.Instance.showAlert({
      content: LanguageModel.getString(TIPS[column] ?? ''),
      rightTitle: LanguageModel.getString('GENGXIN_QUEDING'),
    });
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
    this.ListView.datas = [...VIPProxy.Instance.vipConfig];
    this.scheduleOnce(() => this.ListView.scrollToIndex(Math.max(0, Instance.getVIPDetailIndex() - 1), 0.5));
  }
}
