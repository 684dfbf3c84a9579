import type { Seconds } from '#engine';
import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import { openAddress } from '#src/Game/client/global/openAddress';
import { say } from '#src/Game/client/global/say';
import { isText, toRecord } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { sendTablePayment } from '#src/Game/client/model/wallet/payment';
import type { Outcome } from '#src/Game/client/model/wallet/service';
import { ellipsisString } from '#src/Game/fromework/global/TStr';
import { TeenPattiProxy } from '../../../model/TeenPattiProxy';
import type { UserData } from '../../../model/TeenPattiStruct';
import type { TeenPattiUI } from '../TeenPattiUI';

const LEAST = 100;
/** Of boots that a deposit is to last for. */
const BOOTS = 20;
const EXTENSION: Seconds = 120;
const NAME_LENGTH = 10;
/** Between two questions after the state of a deposit. */
const PAUSE: Seconds = 3;

/** Deposits without leaving the table, for which the room holds the player's turn. */
export class TableDeposit {
  /** What is offered; what the service has named in this turn; what the room offers otherwise. 0: not known. */
  _PotLimit = 0;
  _TempPotLimit = 0;
  _RoomPotLimit = 0;
  /** Somebody pays. */
  _isRecharging = false;
  private _rechargeTime: Seconds = EXTENSION;
  private _serializeId: string | null = null;

  constructor(private readonly ui: TeenPattiUI) {}

  /** A whole number of units; an order of nothing would be none. */
  private get amount(): number {
    return Math.trunc(this._PotLimit || this._RoomPotLimit);
  }

  /** By the room's record. */
  refresh(): void {
    const { recharge, recharge_time, serialize_id, base = 0 } = this.ui.logic.model.roomData;
    this._RoomPotLimit = Math.max(LEAST, recharge >= LEAST ? recharge : LEAST * Math.round(BOOTS * base));
    this._rechargeTime = recharge_time > 0 ? recharge_time : EXTENSION;
    this._serializeId = serialize_id ?? this._serializeId;
    this.CheckBottomLayout();
  }

  /** What the service wants to offer in this turn; 0: it doesn't say. */
  offer(amount: number): void {
    if (amount === 0) return;
    this._PotLimit = amount;
    this._TempPotLimit = amount;
    this.CheckBottomLayout();
    this.ui.actions.showBottom();
  }

  /** Offers a deposit to a player whose money does not last for the raise. */
  CheckBottomLayout(): void {
    const { ui } = this;
    const { total_fee = 0, min_fee = 0 } = ui.logic.model.getPlayerData() ?? {};
    ui.AddCashMoney.text = this.amount;
    if (total_fee >= 2 * min_fee || !ui.logic.model.checkOptUser()) return;
    ui.AddGold.active = !this._isRecharging;
    ui.AddGoldTime.text = LanguageModel.getString('TP_DEPOSIT_TIME', { num: this._rechargeTime });
    ui.AddCashLabel.text = LanguageModel.getString(
      total_fee < min_fee ? 'TP_DEPOSIT_NOW' : 'TP_DEPOSIT_DOUBLE',
    );
  }

  onAddCash(): void {
    const { roomID } = TeenPattiProxy.Instance;
    if (this.isBusy()) return;
    TeenPattiProxy.Instance.sendInitRecharge();
    this.ui.AddGold.active = false;
    this._isRecharging = true;
    sendTablePayment(this.amount, roomID, this._serializeId, (outcome) => this.onOrdered(outcome));
  }
  /** The player pays outside the game; the room says when the money has come. */
  private onOrdered(outcome: Outcome): void {
    if (!this.ui.isValid) return;
    const { payLinks } = toRecord(outcome.kind === 'done' && toRecord(outcome.reply.data));
    if (isText(payLinks) && payLinks && openAddress(payLinks)) return;
    if (outcome.kind !== 'lost') say('WALLET_CASH_ORDER');
    this.hidleAddcash();
  }

  /** Whoever waits for a deposit is told so. */
  isBusy(): boolean {
    if (this._isRecharging) this.setRechargeTipsStatus(true);
    return this._isRecharging;
  }

  /** No deposit runs any more. */
  hidleAddcash(): void {
    const { ui } = this;
    this._isRecharging = false;
    for (const panel of [ui.AddGold, ui.RechargeCoutdown, ui.RechargeTips]) panel.active = false;
    endCountDown(ui.RechargeLeft);
  }

  setRechargeTipsStatus(visible: boolean): void {
    this.ui.RechargeTips.active = visible;
  }

  /** For everybody at the table: who pays, and how long the turn still waits. */
  showRechargingTips(seconds: Seconds, { name = '' }: UserData): void {
    const { ui } = this;
    if (!this._isRecharging) return;
    ui.seats.refreshHead();
    ui.AddGold.active = false;
    ui.RechargeCoutdown.active = true;
    this.showRefresh(true);
    ui.RechargeName.text = ellipsisString(name, NAME_LENGTH);
    countDown(ui.RechargeLeft, seconds, (left) => {
      ui.RechargeLeft.text = left;
      if (left === 0) this.hidleAddcash();
    });
  }

  onRefreshRechargeStatusClick(): void {
    TeenPattiProxy.Instance.sendSelectRechargeStatus();
    this.showRefresh(false);
    countDown(this.ui.RefreshLeft, PAUSE, (left) => {
      this.ui.RefreshLeft.text = Math.max(0, left - 1);
      if (left === 0) this.showRefresh(true);
    });
  }
  private showRefresh(isReady: boolean): void {
    this.ui.btn_refresh.active = isReady;
    this.ui.btn_countdown.active = !isReady;
  }
}
