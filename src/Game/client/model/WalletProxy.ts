import { type Node, type Seconds, scenes } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { EventHelper, tell } from '../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { inHundredths } from '../../fromework/global/TNumber';
import { isRecord } from '../../fromework/global/TObj';
import { NetState } from '../../fromework/net/NetState';
import * as Countdown from '../global/Countdown';
import { MaxSingleRecharge, MinSingleRecharge, RechargeGear } from '../global/enum/game/Const';
import { GameEvent, WalletEvent } from '../global/enum/game/Event';
import { MoneyType } from '../global/enum/game/Game';
import { C2S } from '../global/enum/net/C2S';
import { S2C } from '../global/enum/net/S2C';
import { Common } from './CommonModel';
import {
  type Sent,
  toInteger,
  toList,
  toNumber,
  toReal,
  toRecord,
  toRecords,
  toUnits,
} from './common/record';
import { RedDotModel } from './RedDotModel';
import { send } from './requests';
import { user } from './user';
import { showRedDots } from './wallet/activities';
import { takeBalances, takeRoomBalances } from './wallet/balances';
import {
  bindContacts,
  rememberPhone,
  sendBindEmail,
  sendBindPhone,
  sendPhoneMailState,
} from './wallet/contacts';
import { askNotices, getAcivityList, type Notice, showSystemNotice } from './wallet/notices';
import * as payment from './wallet/payment';
import { sendUserApply } from './wallet/profile';
import { account, ask, isNoAnswer, moveMoney, player, type Reply } from './wallet/service';
import * as withdrawals from './wallet/withdrawals';

export { walletData } from './wallet';

/** The code in the answer to a KYC request. Any other means: not verified. */
export const Kyc = { UNKNOWN: -1, VERIFIED: 1, IN_REVIEW: 1006, REJECTED: 1008 } as const;

/** A document that shows who the player is. */
export interface Papers {
  readonly type: number;
  readonly name: string;
  readonly card_num: string;
  readonly date_of_birth: string;
  /** Only the state in which the player lives. */
  readonly address: string;
  /** Pictures of its two sides. */
  readonly pic_z: string;
  readonly pic_f: string;
}

/** The screens whose notices are asked for. */
type NoticePlace = 'Login' | 'Lobby' | 'AddCash' | 'WithDraw';

/** The player's way to the wallet service: balances, deposits, withdrawals, identity, bonuses and notices. */
export class WalletProxy {
  static get Instance(): WalletProxy {
    return single(WalletProxy);
  }

  walletRecentLog: Common.WalletRecentLog[] = [];
  /** The page of transactions asked for last, and how many rows there are in all. */
  curPage = 1;
  recentTotal = 0;
  KYCState: number = Kyc.UNKNOWN;
  activityList: Common.ActivityData[] = [];
  /** The smallest and the largest deposit. */
  minRecharge = MinSingleRecharge;
  maxRecharge = MaxSingleRecharge;
  /** The deposits that the shop offers. */
  rechargeGear: readonly number[] = RechargeGear;
  /** The deposits that each activity offers, by its id. */
  readonly rechargeGoods = new Map<number, readonly Common.RechargeGoods[]>();
  readonly rechargeUserInfo = new Common.RechargeUserInfo();
  bankData: Common.BankData | undefined;
  noticeList: Common.NoticeData[] = [];
  bonusRecordList: Common.BonusRecordData[] = [];
  /** The player has deposited or withdrawn before. */
  haveWaterBill = false;
  isHaveRechargeNotice = false;
  private unclaimed = 0;

  Init(): void {
    bindContacts();
    const { Net } = EventHelper.Instance;
    Net.bind(S2C.WALLET.WALLET_GET_USER_WALLET, this.onGetUserWallet, this);
    Net.bind(S2C.WALLET.WALLET_LOG, this.onGetWalletLog, this);
    Net.bind(S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE, this._onBalanceRefresh, this);
    Net.bind(S2C.RECHARGE.RECHARGE_READY, this.onGetUserRechargeInfoWS, this);
  }

  clear(): void {
    this.walletRecentLog = [];
    this.activityList = [];
    this.noticeList = [];
    this.bonusRecordList = [];
    this.curPage = 1;
    this.recentTotal = 0;
    this.KYCState = Kyc.UNKNOWN;
    this.bankData = undefined;
  }

  // ---- requests that use nothing of this class

  readonly sendPhoneMailState = sendPhoneMailState;
  readonly sendBindPhone = sendBindPhone;
  readonly sendBindEmail = sendBindEmail;
  readonly sendUserApply = sendUserApply;
  readonly sendPayment = payment.sendPayment;
  readonly sendAppWeb = payment.sendAppWeb;
  readonly sendWidthdraw = withdrawals.sendWidthdraw;
  readonly cancelWithdrawal = withdrawals.cancelWithdrawal;
  readonly sendGetWithdrawCount = withdrawals.sendGetWithdrawCount;
  readonly sendCheckIFSC = withdrawals.sendCheckIFSC;
  readonly getServiceCharge = withdrawals.getServiceCharge;
  readonly getWithdrawalDetails = withdrawals.getWithdrawalDetails;
  readonly sendSystemTipsWithdraw = withdrawals.sendSystemTipsWithdraw;
  readonly getAcivityList = getAcivityList;

  // ---- balances

  /** What the player may claim, in units, cut to two decimals. */
  get unclaimedBonus(): number {
    return inHundredths(this.unclaimed);
  }

  sendGetUserWallet(): void {
    send(C2S.WALLET_GET_USER_WALLET);
  }

  /** Called after the login: from then on each reconnect asks for the balances, which may have changed. */
  keepUpToDate(): void {
    EventHelper.Instance.Global.bind(NetState.NET_WEBSOCKET_CONNECT_OPEN, this.sendGetUserWallet, this);
  }

  /** Takes over the balances that a room's message carries. */
  refreshWallet(message: Sent): void {
    const amounts = toRecord(message.user_wallet);
    takeRoomBalances(amounts, message.total_fee);
    const unclaimed = amounts[MoneyType.UNCLAIMEDBONUS];
    if (toReal(unclaimed) !== undefined) this.takeUnclaimedBonus(toUnits(unclaimed));
  }

  private onGetUserWallet({ detail }: BusEvent): void {
    const amounts = toRecord(detail);
    takeBalances(amounts);
    this.takeUnclaimedBonus(toNumber(amounts[MoneyType.UNCLAIMEDBONUS]));
    tell(WalletEvent.WALLET_USER_GET_WALLET);
    tell(WalletEvent.REFRESH_TURNTABLE_BUY_BONUSALUE);
  }

  private _onBalanceRefresh({ detail }: BusEvent): void {
    const message = toRecord(detail);
    this.refreshWallet(message);
    const isInNoRoom = toInteger(message.rid) === 0;
    if (isInNoRoom) tell(GameEvent.S2C_SEND_AVAILABLE_BALANCE);
  }

  private takeUnclaimedBonus(units: number): void {
    this.unclaimed = units;
    tell(WalletEvent.BONUS_GET_UNREWARD, units);
  }

  // ---- transactions

  /** Asks from the earlier of the two moments to the end of the later day. Page 1 starts the list anew. */
  sendGetWalletLog(dateA: number, dateB: number, type: number, page: number): void {
    const end = new Date(Math.max(dateA, dateB)).setHours(23, 59, 59);
    const [s, e] = [Math.min(dateA, dateB), end].map((time) => Math.floor(time / 1000));
    this.curPage = page;
    if (page === 1) this.walletRecentLog = [];
    send(C2S.WALLET_LOG, { tt: type, s, e, i: page });
  }

  private onGetWalletLog({ detail }: BusEvent): void {
    const { total, data } = toRecord(detail);
    this.recentTotal = toNumber(total);
    // if the first page was asked for twice, it comes twice
    if (this.curPage === 1) this.walletRecentLog = [];
    this.walletRecentLog.push(...toRecords(data, Common.WalletRecentLog));
    tell(WalletEvent.RECENT_LOG_REFRESH);
  }

  /**
   * Asks for the player's orders. `answered` gets them, or undefined if there are none; `unknown` is called
   * instead if the service could not say. `element`, the button that opens them, shows if there are any. If
   * that is known already, it shows at once, and nothing is asked.
   */
  getRechargeAndWithDrawOrderList(
    element?: Node,
    answered?: (orders: Sent | undefined) => void,
    unknown?: () => void,
  ): void {
    if (this.haveWaterBill && element) {
      element.active = true;
      return;
    }
    const take = (data?: unknown) => {
      const orders = toRecord(data);
      const hasOrders = [orders.pay_order_list, orders.withdraw_order_list].some(
        (list) => toList(list).length,
      );
      if (hasOrders) this.haveWaterBill = true;
      if (element?.isValid) element.active = hasOrders;
      answered?.(hasOrders ? orders : undefined);
    };
    ask(
      'walletList',
      { player_index: user.uid },
      ({ data }) => take(data),
      (code) => (isNoAnswer(code) && unknown ? unknown() : take()),
    );
  }

  // ---- deposits

  /** Asks for the recharge activities. If the service can't say, the list stays, and `unknown` is called. */
  sendGetActivityList(unknown?: () => void): void {
    ask('gift', player(), ({ code, data, amount }) => {
      if (data || !isNoAnswer(code)) this.activityList = toRecords(data, Common.ActivityData);
      else unknown?.();
      if (data) showRedDots(this.activityList);
      if (isRecord(amount)) {
        this.minRecharge = toReal(amount.min) ?? this.minRecharge;
        this.maxRecharge = toReal(amount.max) ?? this.maxRecharge;
      }
      tell(WalletEvent.RECHARGE_ACT_REFRESH);
    });
  }
  getRechargeActiveByType(type: number): Common.ActivityData[] {
    return this.activityList.filter((activity) => activity.type === type);
  }

  /** Activity 0 stands for the shop itself. */
  sendGetRechargeGoods(activity: number, amounts: readonly number[] = []): void {
    const wanted = { ...player(), gift_id: activity, amount_list: amounts };
    ask('goodsCnt', wanted, ({ gift_id, data }) => {
      const goods = toRecords(data, Common.RechargeGoods);
      const id = toInteger(gift_id) ?? 0;
      if (id) this.rechargeGoods.set(id, goods);
      else this.rechargeGear = goods.map(({ amount }) => Math.trunc(amount));
      tell(id ? WalletEvent.RECHARGE_GET_GOODS : WalletEvent.RECHARGE_ACT_REFRESH);
    });
  }
  getRechargeGoods(activity: number): readonly Common.RechargeGoods[] | undefined {
    return this.rechargeGoods.get(activity);
  }
  /** What this activity adds to this deposit. */
  getRechargeAmountRate(activity: number, amount: number | string) {
    const isWanted = (goods: Common.RechargeGoods) => String(goods.amount) === String(amount);
    const found = this.getRechargeGoods(activity)?.findLast(isWanted);
    return { deposit: found?.deposit ?? 0, bonus: found?.bonus ?? 0, rate: found?.gift_rate ?? 0 };
  }
  /** `answered` gets undefined for a refusal. Without `answered`, the answer comes as an event. */
  sendGiftCalculator(activity: number, amount: number, answered?: (gift?: Common.DepositGift) => void): void {
    const announce = (reply: Reply) => tell(WalletEvent.RECHARGE_GET_CALCULATOR, reply);
    ask(
      'giftCalculator',
      { ...player(), gift_id: activity, amount },
      (reply) => (answered ? answered(new Common.DepositGift(reply.data)) : announce(reply)),
      (_, reply) => (answered ? answered() : announce(reply)),
    );
  }

  /** Asks whether a deposit has arrived, after a time in which the bank should have answered. */
  startRechargeAmtTime(seconds: Seconds = 30): void {
    Countdown.creat(seconds, () => this.UserRechargeInfo());
  }
  UserRechargeInfo(): void {
    ask('getUserRechargeInfo', player(), payment.noteRecharge);
  }
  private onGetUserRechargeInfoWS({ detail }: BusEvent): void {
    payment.noteRecharge(toRecord(detail));
  }

  /** Asks for the payer's name, phone and e-mail address. */
  sendGetRechargeUserInfo(): void {
    const announce = () => tell(WalletEvent.RECHARGE_GET_USERINFO);
    const take = ({ data }: Reply) => {
      this.rechargeUserInfo.refresh(data);
      rememberPhone(toRecord(data).tel_phone);
      announce();
    };
    ask('getRechargeUserInfo', player(), take, announce);
  }
  sendSetRechargeUserInfo(name = '', phone = '', email = '', amount = 0): void {
    const sent = { ...player(), name, phone, email, preinstall_amount: amount };
    ask('setRechargeUserInfo', sent, () => {
      const info = this.rechargeUserInfo;
      info.user_name = name || info.user_name;
      info.tel_phone = phone || info.tel_phone;
      info.email = email || info.email;
      info.preferred = amount || info.preferred;
      this.sendGetRechargeUserInfo();
    });
  }

  // ---- identity and bank account

  sendGetKycResult(answered?: () => void): void {
    ask('kycRes', player(), ({ code }) => {
      if (!isNoAnswer(code)) this.KYCState = toInteger(code) ?? this.KYCState;
      if (answered) answered();
      else tell(WalletEvent.RECENT_KYC_QUERY);
    });
  }
  sendKycApply(papers: Papers): void {
    ask('kyc', { ...papers, ...player() }, ({ code }) => {
      if (code === 1) this.KYCState = Kyc.IN_REVIEW;
      tell(WalletEvent.KYC_APPLY_BACK, code);
    });
  }

  sendCheckBankAccount(): void {
    ask('bankAccount', player(), (reply) => this.takeBankAccount(reply, WalletEvent.WITHDRAW_CHECK_BANK));
  }
  /** Needs the one-time code that was sent to the player's phone. */
  sendSetBankAccount(holder: string, number: string, ifsc: string, code: string): void {
    const bank = { ...player(), true_name: holder, bank_account: number, ifsc, opt: code };
    ask('setBankAccount', bank, (reply) => this.takeBankAccount(reply, WalletEvent.WITHDRAW_SET_BANK));
  }
  private takeBankAccount({ code, data }: Reply, event: WalletEvent): void {
    if (code === 1) {
      this.bankData ??= new Common.BankData();
      this.bankData.refresh(data);
    }
    tell(event, code);
  }

  // ---- bonuses

  /** `unknown` is called, in place of the event, if the service could not say. */
  sendGetBonusRecord(unknown?: () => void): void {
    const announce = () => tell(WalletEvent.REFRESH_BONUS_RECORD);
    const take = ({ data }: Reply) => {
      this.bonusRecordList = toRecords(data, Common.BonusRecordData);
      announce();
    };
    ask('bonusList', player(), take, (code) => (isNoAnswer(code) && unknown ? unknown() : announce()));
  }
  sendGetBonusUnaccalimed(): void {
    ask('getbonusunaccalimed', account(), ({ data }) => this.takeUnclaimedBonus(toNumber(data)));
  }
  /** Claims the bonus. `answered` gets its amount, in units. */
  sendRewardBonus(answered?: (amount: number) => void): void {
    moveMoney('bonusreceive', account(), (outcome) => {
      if (outcome.kind !== 'done') return;
      answered?.(toUnits(outcome.reply.data));
      this.sendGetUserWallet();
    });
  }

  // ---- news

  sendGetNotice(): void {
    ask('active/active.json', player(), (reply) => {
      if (Array.isArray(reply)) {
        const notices = toRecords(reply, Common.NoticeData);
        RedDotModel.Instance.refreshNotice(notices);
        this.noticeList = notices.sort((a, b) => toNumber(b.active_order) - toNumber(a.active_order));
      }
      tell(WalletEvent.REFRESH_NOTICE_REFRESH);
    });
  }
  getNoticeDatas(picType: number): Common.NoticeData[] {
    return this.noticeList.filter((notice) => notice.pic_type === picType);
  }

  /** At login and in the lobby, shows the notice for all players. A wallet screen gets its own instead. */
  getNoticeList(place: NoticePlace, answered?: (notice: Notice | undefined) => void): void {
    const scene = scenes.current;
    askNotices(answered !== undefined, (notices) => {
      const { payment_notice, withdraw_notice, user_notice } = notices ?? {};
      if (place === 'Login' || place === 'Lobby') {
        if (payment_notice) this.isHaveRechargeNotice = true;
        // not in another scene: the next lobby asks for it again
        if (user_notice && scene === scenes.current) showSystemNotice(user_notice);
        return;
      }
      if (notices) this.isHaveRechargeNotice = false;
      answered?.(place === 'AddCash' ? payment_notice : withdraw_notice);
    });
  }
}
