import { type Button, handler, type Label, type Node, type Prefab } from '#engine';
import type { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { VIPEvent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { say } from '#src/Game/client/global/say';
import type { ShopSum } from '#src/Game/client/logic/ui/AddCash/ShopSum';
import { openPanel } from '#src/Game/client/logic/ui/Lobby/opening';
import { VIPLogic } from '#src/Game/client/logic/ui/VIP/VIPLogic';
import { toRecord } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { VIPProxy } from '#src/Game/client/model/VIPProxy';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import type { Outcome } from '#src/Game/client/model/wallet/service';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { checkType } from '#src/Game/fromework/global/TStr';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { Activity } from './activities';
import type { WalletActItem } from './WalletActItem';
import type { WalletActivity } from './WalletActivity';
import { WalletHelper } from './WalletHelper';
import type { WalletInfoAlert } from './WalletInfoAlert';
import { chooseGear, showGears } from './WithdrawGear';

/** What the caller of `InitView` wants to be preset. */
interface Wish {
  readonly cash?: number;
  readonly activityId?: number;
}
const FIRST_AMOUNT = 1000;

/** The screen to choose or type a deposit, and to choose the recharge activity that it counts for. */
export class WalletRecharge extends Listener {
  /** What the deposit will bring. */
  Sum!: ShopSum;
  VIPTips!: Label;
  CashInput!: NumericLabel;
  /** Shown if the service knows a phone number. */
  PhoneNode!: Node;
  PhoneInput!: NumericLabel;
  RechargeLayout!: Node;
  RechargeItem!: Prefab;
  /** Shown while no activity is chosen. */
  Enpty!: Node;
  /** Shown while an activity is chosen: its name, and its card. */
  ActSelectItem!: Node;
  ActSelectItemName!: Label;
  ActDetailNode!: Node;
  ActItem!: WalletActItem;

  /** No activity has been chosen yet, neither by the player nor by default. */
  private _isInit = false;
  private _openParam: Wish = {};
  private _inputCash = 0;
  private _curActivityData: Activity | undefined;
  private rechargeDatas: readonly number[] = [];

  protected override readonly events = {
    [WalletEvent.ACTIVITY_SELECT]: this.onSelectActivity,
    [WalletEvent.RECHARGE_GET_USERINFO]: this.refreshPhone,
    [WalletEvent.RECHARGE_ACT_REFRESH]: this.onActRefresh,
    [WalletEvent.RECHARGE_CLOSE_WEBVIEW]: this.onResetView,
    [VIPEvent.VIP_GET_CONGIF]: this.onVipTable,
  };

  InitView(wish: Wish = {}): void {
    this._isInit = true;
    this._openParam = wish;
    this.refreshPhone();
    WalletProxy.Instance.sendGetActivityList();
    WalletProxy.Instance.sendGetRechargeGoods(0);
    VIPProxy.Instance.sendGetVIPPermissions();
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeLayer(this.node);
  }

  // ---- the activity

  onActSelectClicked(): void {
    openPanel(UIPath.WalletActivity, calling<WalletActivity>('InitView'));
  }
  onActDeselected(): void {
    this.choose(undefined);
    this.takeInput(this._inputCash);
  }
  private onSelectActivity({ detail }: BusEvent<Activity>): void {
    this.choose(detail);
    this.takeInput(this.bounds.num1);
  }

  /** Activities or preset amounts have come. */
  private onActRefresh(): void {
    this.refreshRecharge();
    const { cash = FIRST_AMOUNT, activityId } = this._openParam;
    const { activityList } = WalletProxy.Instance;
    const first = activityList.find(({ id }) => id === activityId) ?? activityList[0];
    if (!this._isInit || !first) {
      this.takeInput(cash);
      return;
    }
    this._isInit = false;
    this.choose(first);
    this.take(this.inBounds(this._inputCash || cash));
  }

  private choose(activity: Activity | undefined): void {
    this._curActivityData = activity;
    this.Enpty.active = !activity;
    this.ActSelectItem.active = this.ActDetailNode.active = activity !== undefined;
    if (!activity) return;
    this.ActSelectItemName.text = activity.title;
    this.ActItem.setButtonsActive(false);
    this.ActItem.setDetailActive(true);
    this.ActItem.onItemInitCallFunc(activity);
  }

  // ---- the amount

  onCashInputReturn(): void {
    this.takeInput();
  }
  onRechargeToggleClicked(_: Button, index: string): void {
    const amount = this.rechargeDatas[Number(index)] ?? 0;
    if (amount === this.inBounds(amount)) this.take(amount);
    else say('RECHARGE_INPUT_TIPS2', this.bounds);
  }

  /** The least and the greatest amount, named like the placeholders in the texts. */
  private get bounds(): { readonly num1: number; readonly num2: number } {
    const { minRecharge, maxRecharge } = WalletProxy.Instance;
    const { min_amount = minRecharge, max_amount = maxRecharge } = this._curActivityData ?? {};
    return { num1: min_amount, num2: max_amount };
  }
  private inBounds(amount: number): number {
    const { num1, num2 } = this.bounds;
    return Math.min(num2, Math.max(num1, amount));
  }

  private refreshRecharge(): void {
    this.rechargeDatas = [...WalletProxy.Instance.rechargeGear];
    const taps = (index: string) => handler<WalletRecharge>(this, 'onRechargeToggleClicked', index);
    showGears(this.RechargeLayout, this.RechargeItem, this.rechargeDatas, taps);
  }

  /** Takes the amount in the field, or `fallback` if the field holds no number. */
  private takeInput(fallback = Number.NaN): void {
    const typed = Number.parseInt(this.CashInput.string, 10);
    const wanted = Number.isNaN(typed) ? fallback : typed;
    const amount = this.inBounds(wanted);
    const isForActivity = this._curActivityData && !Number.isNaN(wanted);
    if (amount !== wanted) say(isForActivity ? 'RECHARGE_INPUT_TIPS2' : 'RECHARGE_INPUT_TIPS3', this.bounds);
    this.take(amount || 0);
  }

  private take(amount: number): void {
    this._inputCash = amount;
    this.CashInput.string = amount || '';
    chooseGear(this.RechargeLayout, this.rechargeDatas.indexOf(amount));
    const bonus = VIPLogic.Instance.getRechargeBonus(amount) ?? 0;
    this.Sum.show({ amount, deposit: 0, bonus });
    const activity = this._curActivityData;
    if (!activity?.id || !amount) return;
    WalletProxy.Instance.sendGiftCalculator(activity.id, amount, (gift) => {
      const isCurrent = this._inputCash === amount && this._curActivityData === activity;
      if (!gift || !isCurrent || !this.isValid) return;
      const deposit = addMoney(gift.deposit_amount, -amount);
      this.Sum.show({ amount, deposit, bonus: addMoney(gift.bonus, bonus) });
    });
  }

  /** Shows how much to deposit for the next VIP level, and adds the VIP bonus to the sum. */
  private onVipTable(): void {
    const { Instance: vip } = VIPLogic;
    const recharge = vip.vipExp2Recharge(Math.max(0, vip.nextExp));
    this.VIPTips.text = vip.isMaxLevel()
      ? LanguageModel.getString('VIP_TIPS_LEVEL_MAX')
      : LanguageModel.getString('VIP_TIPS_LEVEL_MONEY', { recharge, level: user.vip_level + 1 });
    this.take(this._inputCash);
  }

  // ---- the order

  onAddCashClicked(): void {
    const amount = this._inputCash;
    if (!amount) {
      say('RECHARGE_INPUT_TIPS1');
      return;
    }
    const gift_id = this._curActivityData?.id ?? 0;
    const order = () => this.Sum.order(amount, { gift_id }, (outcome) => this.onPayment(outcome));
    if (WalletProxy.Instance.rechargeUserInfo.info_switch) {
      openPanel(UIPath.WalletInfoAlert, calling<WalletInfoAlert>('InitView', order));
    } else order();
  }
  private onPayment(outcome: Outcome): void {
    WalletHelper.Instance.onPayment(outcome);
    if (outcome.kind !== 'done' || !this.isValid) return;
    if (toRecord(outcome.reply.data).isWebView) this.onCloseClicked();
  }

  /** The payment page has closed. */
  private onResetView(): void {
    this.choose(undefined);
    this.take(0);
  }

  // ---- the phone

  onPhoneInputReturn(): void {
    const phone = this.PhoneInput.string;
    if (checkType(phone, 'indiaPhone')) {
      WalletProxy.Instance.sendSetRechargeUserInfo('', phone);
      return;
    }
    say('KYC_INPUT_TIP_1');
    this.refreshPhone();
  }
  private refreshPhone(): void {
    const { tel_phone = '' } = WalletProxy.Instance.rechargeUserInfo;
    this.PhoneNode.active = tel_phone !== '';
    this.PhoneInput.string = tel_phone;
  }
}
