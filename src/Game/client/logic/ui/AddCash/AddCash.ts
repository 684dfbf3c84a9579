import type { Label, Node } from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { say } from '#src/Game/client/global/say';
import { backFromBrowser } from '#src/Game/client/logic/Wallet/backFromBrowser';
import type { WalletInfoAlert } from '#src/Game/client/logic/Wallet/WalletInfoAlert';
import { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { afterNotice, type Notice } from '#src/Game/client/model/wallet/notices';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { ellipsisString } from '#src/Game/fromework/global/TStr';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { Activity } from '../../Wallet/activities';
import { openBill, openBillAfterPayment } from '../../Wallet/opening';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { openPanel } from '../Lobby/opening';
import type { Activity as ActivityPage } from './Activity';

const LONGEST_NAME = 8;

/** All deposits, with what the chosen recharge activity adds to each; a tap orders one. */
export class AddCash extends Listener {
  lab_uid!: Label;
  /** The payer's name and phone number. */
  Name!: Label;
  Phone!: Label;
  /** Shown while an activity is chosen. If none is, `Enpty` shows once deposits or activities have come. */
  ActSelectItem!: Node;
  ActSelectItemName!: Label;
  Enpty!: Node;
  List!: ListView;
  WaterBillButton!: Node;

  /** Set until the list of activities has arrived and one of them is preselected. */
  private _isInit = false;
  private _openParam: { readonly activityId?: number } = {};
  private _curActivityData: Activity | undefined;
  private noticeData: Notice | undefined;

  protected override readonly events = {
    [WalletEvent.RECHARGE_GET_USERINFO]: this.onUserInfoRefresh,
    [WalletEvent.RECHARGE_ACT_REFRESH]: this.onActRefresh,
    [WalletEvent.RECHARGE_GET_GOODS]: this.refreshListView,
    [WalletEvent.ACTIVITY_SELECT]: this.onSelectActivity,
    [WalletEvent.ADDCASH_ITEM_CLICKED]: this.onAddCashClicked,
    [WalletEvent.RECHARGE_CLOSE_WEBVIEW]: this.onResetView,
    [WalletEvent.RECHARGE_BROWSER_END]: this._onShowApp,
  };

  override onLoad(): void {
    this.lab_uid.text = `uid${user.uid}`;
    WalletProxy.Instance.getNoticeList('AddCash', (notice) => {
      this.noticeData = notice;
    });
  }

  override onDestroy(): void {
    tell(WalletEvent.REFRESH_WATER_BILL_STATUS, this.WaterBillButton.active);
  }

  InitView(wish: AddCash['_openParam'] = {}): void {
    this._openParam = wish;
    this.onUserInfoRefresh();
    this.begin();
    WalletProxy.Instance.getRechargeAndWithDrawOrderList(this.WaterBillButton);
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
  onWaterBillClicked(): void {
    openBill();
  }

  private begin(): void {
    this._isInit = true;
    this._curActivityData = undefined;
    this.ActSelectItem.active = this.Enpty.active = false;
    this.refreshListView();
    WalletProxy.Instance.sendGetActivityList();
    WalletProxy.Instance.sendGetRechargeGoods(0);
  }

  /** The player is back from the payment page. */
  private onResetView(): void {
    this.begin();
    openBillAfterPayment(this, this.WaterBillButton);
  }
  private _onShowApp(): void {
    backFromBrowser(this, () => this.onResetView());
  }

  // ---- who pays

  onEditClicked(): void {
    openPanel(UIPath.WalletInfoAlert, calling<WalletInfoAlert>('InitView'));
  }
  private onUserInfoRefresh(): void {
    const { user_name, tel_phone } = WalletProxy.Instance.rechargeUserInfo;
    this.Name.text = user_name
      ? ellipsisString(user_name, LONGEST_NAME)
      : LanguageModel.getString('ADDCASH_ENTER_NAME');
    this.Phone.text = tel_phone || LanguageModel.getString('ADDCASH_ENTER_PHONE');
  }

  // ---- the activity

  onActSelectClicked(): void {
    if (WalletProxy.Instance.activityList.length === 0) say('ACTIVITY_NONE');
    else openPanel(UIPath.Activity, calling<ActivityPage>('InitView', this._curActivityData?.id));
  }
  onActDeselected(): void {
    this._curActivityData = undefined;
    this.refreshListView();
    this.refreshAct();
  }
  private onSelectActivity({ detail }: BusEvent<Activity>): void {
    this._curActivityData = detail;
    this.refreshAct();
  }

  private onActRefresh(): void {
    const { activityList } = WalletProxy.Instance;
    if (this._isInit && activityList.length > 0) {
      this._isInit = false;
      const wanted = activityList.find(({ id }) => id === this._openParam.activityId);
      this._curActivityData = wanted ?? activityList[0];
    }
    this.refreshListView();
    this.refreshAct();
  }

  private refreshAct(): void {
    const activity = this._curActivityData;
    this.ActSelectItem.active = activity !== undefined;
    this.Enpty.active = !activity;
    this.ActSelectItemName.text = activity?.title;
    if (activity?.id) WalletProxy.Instance.sendGetRechargeGoods(activity.id);
  }

  // ---- the deposits

  private refreshListView(): void {
    const { id } = this._curActivityData ?? {};
    this.List.datas = WalletProxy.Instance.rechargeGear.map((amount) => {
      const extras = id ? WalletProxy.Instance.getRechargeAmountRate(id, amount) : {};
      return new Common.AddCashData({ deposit: 0, bonus: 0, ...extras, amount });
    });
  }

  private onAddCashClicked({ detail: choice }: BusEvent<Common.AddCashData>): void {
    if (!choice?.amount) {
      say('RECHARGE_INPUT_TIPS1');
      return;
    }
    const { amount, deposit = 0, bonus = 0 } = choice;
    const offer = { gift_id: this._curActivityData?.id ?? 0, cashback: deposit, bonus };
    afterNotice(this.noticeData, () => WalletHelper.Instance.openRechargeView(undefined, amount, offer));
  }
}
