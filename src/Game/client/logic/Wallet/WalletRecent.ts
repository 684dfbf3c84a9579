import { type Button, Label, type Milliseconds, type Node } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { setFontColor } from '#src/Game/client/global/enum/game/UIUtils';
import { say } from '#src/Game/client/global/say';
import { openPanel } from '#src/Game/client/logic/ui/Lobby/opening';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { format } from '#src/Game/fromework/global/TDate';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { Calender } from '../ui/Calender/Calender';

const DAY: Milliseconds = 86_400_000;
const WEEK = 7 * DAY;
const LONGEST = 30 * DAY;

/** The player's transactions of some days, of one kind or of all. */
export class WalletRecent extends Listener {
  RecentList!: ListView;
  /** Holds a button for each kind, named after it. */
  Node_TypeFilter!: Node;
  /** The list to choose a kind from, and the mark on the current kind. */
  Node_TypeFilter_Drop!: Node;
  ChosenType!: Node;
  Label_Type!: Label;
  Label_DateFrom!: Label;
  Label_DateTo!: Label;
  /** Shown when there are no transactions. */
  Enpty!: Node;

  /** 0: all kinds. */
  private _curFilterType = 0;
  private _curFilterName = 'All';
  private _filterFrom: Milliseconds = 0;
  private _filterTo: Milliseconds = 0;
  /** What the list was asked for last. The filter fields may show something else already. */
  private searched: readonly [from: Milliseconds, to: Milliseconds, type: number] = [0, 0, 0];

  protected override readonly events = {
    [WalletEvent.RECENT_LOG_REFRESH]: this.onLogRefresh,
  };

  override onEnable(): void {
    super.onEnable();
    this.RecentList.node.on('scroll-to-bottom', this.loadMorePage, this);
  }
  override onDisable(): void {
    super.onDisable();
    this.RecentList.node.off('scroll-to-bottom', this.loadMorePage, this);
  }

  InitView(): void {
    this._filterTo = ConfigHelper.Instance.serviceTime;
    this._filterFrom = this._filterTo - WEEK;
    this.onSearchClicked();
  }

  onSearchClicked(): void {
    this.searched = [this._filterFrom, this._filterTo, this._curFilterType];
    this.ask(1);
    this.RecentList.scrollView.scrollTo({ y: 0 });
    this.refreshFiter();
  }
  onBackClicked(): void {
    UIHelper.Instance.removeLayer(this.node);
  }

  // ---- the kind

  onSelectTypeClicked(): void {
    this.showTypeFilter();
  }
  onTypeOptionsSelected({ node }: Button, code: string): void {
    const type = Number.parseInt(code, 10);
    if (type === this._curFilterType) return;
    this._curFilterType = type;
    this._curFilterName = node.name;
    this.hideTypeFilter();
    this.onSearchClicked();
  }
  hideTypeFilter(): void {
    this.Node_TypeFilter_Drop.active = false;
  }

  private showTypeFilter(): void {
    for (const option of this.Node_TypeFilter.children) {
      const isChosen = option.name === this._curFilterName;
      setFontColor(
        option.getBelow(Label)?.node,
        `WALLET_TRANSACTION_FILTER_TYPE_${isChosen ? 'SELECT' : 'NOEMAL'}`,
      );
      if (isChosen) this.ChosenType.y = option.y;
    }
    this.Node_TypeFilter_Drop.active = true;
  }

  // ---- the days

  /** `field`: "0" for the first day, "1" for the last one. */
  onSelectDateClicked(_: Button | null, field: string): void {
    openPanel(UIPath.Calender, (panel) => {
      const calender = panel.get(Calender);
      const today = new Date(ConfigHelper.Instance.serviceTime);
      calender?.setDate(today.getFullYear(), today.getMonth(), today.getDate());
      calender?.setPickDateCallback((year, month, day) => {
        this.pick(field, new Date(year, month, day).getTime());
        this.refreshFiter();
      });
    });
  }

  /** Keeps the days in order by moving the other one, and within 30 days by moving the picked one. */
  private pick(field: string, picked: Milliseconds): void {
    const isFirst = field === '0';
    if (isFirst) this._filterFrom = picked;
    else this._filterTo = picked;
    const length = this._filterTo - this._filterFrom;
    const isTooLong = length > LONGEST;
    if (length >= 0 && !isTooLong) return;
    const held = isTooLong ? LONGEST : WEEK;
    if (isFirst === isTooLong) this._filterFrom = this._filterTo - held;
    else this._filterTo = this._filterFrom + held;
    if (isTooLong) say('WALLET_TRANSACTION_MAXDAY');
  }

  private refreshFiter(): void {
    this.Label_Type.text = this.Node_TypeFilter.child(this._curFilterName)?.getBelow(Label)?.text ?? '';
    this.Label_DateFrom.text = format(this._filterFrom, 'dd-MM-yyyy');
    this.Label_DateTo.text = format(this._filterTo, 'dd-MM-yyyy');
  }

  // ---- the transactions

  private onLogRefresh(): void {
    const logs = [...WalletProxy.Instance.walletRecentLog];
    this.Enpty.active = logs.length === 0;
    this.RecentList.datas = logs;
  }
  private loadMorePage(): void {
    const { walletRecentLog, recentTotal, curPage } = WalletProxy.Instance;
    if (walletRecentLog.length < recentTotal) this.ask(curPage + 1);
  }
  private ask(page: number): void {
    WalletProxy.Instance.sendGetWalletLog(...this.searched, page);
  }
}
