import { type Button, Component } from '#engine';
import { backFromBrowser } from '#src/Game/client/logic/Wallet/backFromBrowser';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { calling } from '../../../global/calling';
import { UIPath } from '../../../global/enum/game/Const';
import { MonthCardEent, WalletEvent } from '../../../global/enum/game/Event';
import { PopZindex } from '../../../global/PopHelper';
import { LanguageModel } from '../../../model/LanguageModel';
import { MonthCardClaim, MonthCardProxy } from '../../../model/MonthCardProxy';
import type { CardPanel } from './CardPanel';
import { MonthCardItem } from './MonthCardItem';

const MISSED = 1;

/** The month cards, which players know as coupons. */
export class MonthCard extends Component {
  List!: ListView;
  CollectAllButton!: Button;
  /** For the card that is being bought. */
  Panel!: CardPanel;

  override onLoad(): void {
    EventHelper.Instance.Global.bind(WalletEvent.RECHARGE_BROWSER_END, this._onShowApp, this);
    MonthCardProxy.Instance.sendGetMonthCardList();
  }
  override onEnable(): void {
    const { Global } = EventHelper.Instance;
    Global.bind(MonthCardEent.MONTHCARD_GET_LIST, this.onGetList, this);
    Global.bind(MonthCardEent.MONTHCARD_CLOSE_VIEW, this.onCloseClicked, this);
  }
  override onDisable(): void {
    const { Global } = EventHelper.Instance;
    Global.unbind(MonthCardEent.MONTHCARD_GET_LIST, this.onGetList, this);
    Global.unbind(MonthCardEent.MONTHCARD_CLOSE_VIEW, this.onCloseClicked, this);
  }

  onReceivedAllClicked(): void {
    const { Instance } = MonthCardProxy;
    if (Instance.checkOneKeyReward()) Instance.sendMonthCardReward(MonthCardClaim.ALL);
  }
  onTipsClicked(): void {
    const { getString } = LanguageModel;
    const help = {
      title: getString('PROMPT_NOTICE'),
      content: getString('MONTHCARD_TIPS'),
      rightTitle: getString('GENGXIN_QUEDING'),
    };
    UIHelper.Instance.addMaskLayer(UIPath.Alert, calling('show', help), PopZindex.Alert);
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  /** A reward that was forgotten yesterday comes by itself. */
  private onGetList(): void {
    const { Instance } = MonthCardProxy;
    const { yester_status, all_month_card: cards } = Instance.monthCardAll;
    if (yester_status === MISSED) Instance.sendMonthCardReward(MonthCardClaim.YESTERDAY);
    this.CollectAllButton.node.active = Instance.checkOneKeyReward();
    if (cards.length === this.List.datas.length) {
      for (const [index, card] of cards.entries()) this.List.changeItem(card, index, true);
      return;
    }
    this.List.datas = [...cards];
    for (const row of this.List.getAllItems()) {
      const item = row.get(MonthCardItem);
      if (item) item.panel = this.Panel;
    }
  }

  private _onShowApp(): void {
    backFromBrowser(this);
  }
}
