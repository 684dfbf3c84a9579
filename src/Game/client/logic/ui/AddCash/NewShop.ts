import { type Button, type Node, ports } from '#engine';
import type { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { MonthCardEent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { say } from '#src/Game/client/global/say';
import { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { afterNotice, type Notice } from '#src/Game/client/model/wallet/notices';
import { BUSY_PAUSE } from '#src/Game/client/model/wallet/service';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { openBill, openBillAfterPayment } from '../../Wallet/opening';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { cashPictures } from './cashPictures';
import { getPayTypeList } from './NewShopModel';
import type { ShopGear } from './ShopGear';
import type { ShopOffers } from './ShopOffers';
import { NOTHING, type ShopSum } from './ShopSum';
import type { ShopWay } from './ShopWay';

const NONE = -1;
/** The range of amounts that the player may type. */
const [LEAST, MOST] = [100, 1000];
const placeOfPayType = (): string => `SHOP_PAY_TYPE${user.uid}`;

/** The shop: a deposit to choose or to type, the way to pay it, and offers beside it. */
export class NewShop extends Listener {
  Gears!: readonly ShopGear[];
  Ways!: readonly ShopWay[];
  /** The heading of `Ways`, hidden if there are none. */
  WaysTitle!: Node;
  editbox!: NumericLabel;
  Sum!: ShopSum;
  Offers!: ShopOffers;
  WaterBillButton!: Node;

  private _curChooseProduct = NONE;
  private _curChoosePayType = NONE;
  private noticeData: Notice | undefined;

  protected override readonly events = {
    [WalletEvent.RECHARGE_GET_GOODS]: this.refreshCashList,
    [WalletEvent.RECHARGE_ACT_REFRESH]: this.onActRefresh,
    [WalletEvent.RECHARGE_CLOSE_WEBVIEW]: this.onRefreshView,
    [WalletEvent.RECHARGE_BROWSER_END]: this.onRefreshView,
    [MonthCardEent.MONTHCARD_GET_LIST]: this.refreshMonthCard,
  };

  override onLoad(): void {
    this.editbox.PLACEHOLDER_LABEL.text = LanguageModel.getString('SHOP_RANGE');
    this.readPayType();
    this.Offers.pay = (start) => afterNotice(this.noticeData, start);

    this.requestWays();
    this.getNewPlayerGiftAndBrokenGiftStatus();
    this.refreshCashList();
    this.requestDeposits();
    WalletProxy.Instance.getNoticeList('AddCash', (notice) => {
      this.noticeData = notice;
    });
    WalletProxy.Instance.getRechargeAndWithDrawOrderList(this.WaterBillButton);
  }
  override onDestroy(): void {
    tell(WalletEvent.REFRESH_WATER_BILL_STATUS, this.WaterBillButton.active);
  }

  // both ask again after a pause while the service is busy
  private readonly requestWays = (): void =>
    getPayTypeList(
      (codes) => this.isValid && this.createPayTypeList(codes),
      () => this.scheduleOnce(this.requestWays, BUSY_PAUSE),
    );
  private readonly requestDeposits = (): void => {
    WalletProxy.Instance.sendGetActivityList(() => this.scheduleOnce(this.requestDeposits, BUSY_PAUSE));
    WalletProxy.Instance.sendGetRechargeGoods(0);
  };

  // ---- the deposit

  /** The recharge activity that deposits count for. */
  private get activity(): Common.ActivityData | undefined {
    return WalletProxy.Instance.activityList[0];
  }

  private onActRefresh(): void {
    this.refreshCashList();
    const { id } = this.activity ?? {};
    if (id) WalletProxy.Instance.sendGetRechargeGoods(id);
  }

  /** Shows the last deposits of the service's list, the last one first. */
  refreshCashList(): void {
    const gears = WalletProxy.Instance.rechargeGear;
    for (const [i, cell] of this.Gears.entries()) {
      const place = gears.length - 1 - i;
      const amount = gears[place];
      if (amount === undefined) cell.hide();
      else cell.show(this.choiceOf(amount), cashPictures[place] ?? cashPictures[0]);
    }
    this.refreshSum();
  }

  /** The deposit of this amount, with what the activity adds to it. */
  private choiceOf(amount: number): Common.AddCashData {
    const { id } = this.activity ?? {};
    const extras = id ? WalletProxy.Instance.getRechargeAmountRate(id, amount) : {};
    return new Common.AddCashData({ deposit: 0, bonus: 0, ...extras, amount });
  }

  onShopItemClick(_: Button, place: string): void {
    const index = Number(place);
    if (index !== this._curChooseProduct) this.choose(index);
  }
  /** The player begins to type: the typed amount replaces the chosen deposit. */
  onEditBox(): void {
    this.choose(NONE);
  }
  onEditBoxEnd(): void {
    this.refreshSum();
  }

  private choose(index: number): void {
    this.Gears[this._curChooseProduct]?.choose(false);
    this.Gears[index]?.choose(true);
    this._curChooseProduct = index;
    this.refreshSum();
  }

  private get gear(): Common.AddCashData | undefined {
    return this.Gears[this._curChooseProduct]?.choice;
  }
  /** The typed amount, or undefined if it is out of range. */
  private get typed(): number | undefined {
    const amount = Number(this.editbox.string);
    return amount >= LEAST && amount <= MOST ? amount : undefined;
  }

  /** Shows what will be ordered. */
  private refreshSum(): void {
    const { gear, typed } = this;
    if (gear) {
      const { amount = 0, deposit = 0, bonus = 0 } = gear;
      this.Sum.show({ amount, deposit, bonus });
      return;
    }
    this.Sum.show(typed ? { ...NOTHING, amount: typed } : NOTHING);
    const activity = typed ? this.activityFor(typed) : 0;
    if (!typed || !activity) return;
    WalletProxy.Instance.sendGiftCalculator(activity, typed, (gift) => {
      const isCurrent = this.isValid && !this.gear && this.typed === typed;
      if (!gift || !isCurrent || this.activityFor(typed) !== activity) return;
      const { deposit_amount, bonus } = gift;
      this.Sum.show({ amount: typed, deposit: addMoney(deposit_amount, -typed), bonus });
    });
  }

  /** The id of the activity, or 0 if it doesn't take a deposit of this amount. */
  private activityFor(amount: number): number {
    const { id = 0, min_amount = 0, max_amount = amount } = this.activity ?? {};
    return amount >= min_amount && amount <= max_amount ? id : 0;
  }

  // ---- the way to pay

  private readPayType(): void {
    const stored = ports().store.get(placeOfPayType());
    if (stored) this._curChoosePayType = Number(stored);
  }

  /** Shows the ways to pay, as many as there are cells. */
  private createPayTypeList(codes: readonly number[]): void {
    for (const [i, way] of this.Ways.entries()) {
      way.show(codes[i]);
      way.choose(way.code === this._curChoosePayType);
    }
    this.WaysTitle.active = this.Ways.some(({ node }) => node.active);
  }

  onPayTypeItemClick(_: Button, place: string): void {
    const { code } = this.Ways[Number(place)] ?? {};
    if (code === undefined || code === this._curChoosePayType) return;
    this._curChoosePayType = code;
    ports().store.set(placeOfPayType(), String(code));
    for (const way of this.Ways) way.choose(way.code === code);
  }

  // ---- the order

  onAddCashClick(): void {
    const { gear, typed } = this;
    if (gear) this.order(gear.amount ?? 0, this.activity?.id ?? 0);
    else if (typed) this.order(typed, this.activityFor(typed));
    else if (this.editbox.string) say('SHOP_AMOUNT_WRONG');
    else say('SHOP_AMOUNT_NONE');
  }

  private order(amount: number, activity: number): void {
    const offer = { gift_id: activity, payment_type: this._curChoosePayType };
    afterNotice(this.noticeData, () =>
      this.Sum.order(amount, offer, (outcome) => WalletHelper.Instance.onPayment(outcome)),
    );
  }

  /** The player is back from a payment. */
  onRefreshView(): void {
    this.readPayType();
    this.noticeData = undefined;
    this.Offers.refreshAfterPayment();
    this.requestDeposits();
    openBillAfterPayment(this, this.WaterBillButton);
  }

  // ---- bill, help and offers

  onWaterBillClicked(): void {
    openBill();
  }
  onHelpClick(): void {
    WalletHelper.Instance.openSerciveView();
  }

  refreshMonthCard(): void {
    this.Offers.refreshMonthCard();
  }
  getNewPlayerGiftAndBrokenGiftStatus(): void {
    this.Offers.refreshOffer();
  }
  clear(): void {
    this.Offers.clear();
  }
}
