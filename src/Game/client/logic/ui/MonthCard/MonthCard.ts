import type { Button } from '#engine';
import type { Alert } from '#src/Game/client/component/pop/Alert';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { backFromBrowser } from '#src/Game/client/logic/Wallet/backFromBrowser';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { calling } from '../../../global/calling';
import { UIPath } from '../../../global/enum/game/Const';
import { MonthCardEent, WalletEvent } from '../../../global/enum/game/Event';
import { PopZindex } from '../../../global/PopHelper';
import { LanguageModel } from '../../../model/LanguageModel';
import { MonthCardClaim, MonthCardProxy } from '../../../model/MonthCardProxy';
import { openPanel } from '../Lobby/opening';
import type { CardPanel } from './CardPanel';
import { MonthCardItem } from './MonthCardItem';

const MISSED = 1;

/** The month cards, which players know as coupons. */
export class MonthCard extends Listener {
  List!: ListView;
  CollectAllButton!: Button;
  /** Sells the card that the player has picked. */
  Panel!: CardPanel;

  protected override readonly events = {
    [WalletEvent.RECHARGE_BROWSER_END]: this._onShowApp,
    [MonthCardEent.MONTHCARD_GET_LIST]: this.onGetList,
    [MonthCardEent.MONTHCARD_CLOSE_VIEW]: this.onCloseClicked,
  };
  protected override readonly messages = { [S2C.RECHARGE.RECHARGE_READY]: this.ask };

  override onLoad(): void {
    this.showList();
    this.ask();
  }
  private ask(): void {
    MonthCardProxy.Instance.sendGetMonthCardList();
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
    openPanel(UIPath.Alert, calling<Alert>('show', help), PopZindex.Alert);
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  /** A reward that the player missed yesterday is collected without a tap. */
  private onGetList(): void {
    const { Instance } = MonthCardProxy;
    if (Instance.monthCardAll.yester_status === MISSED)
      Instance.sendMonthCardReward(MonthCardClaim.YESTERDAY);
    this.showList();
  }
  private showList(): void {
    const { Instance } = MonthCardProxy;
    const { all_month_card: cards } = Instance.monthCardAll;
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
