import type { Seconds } from '#engine';
import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import { openAddress } from '#src/Game/client/global/openAddress';
import { say } from '#src/Game/client/global/say';
import { isText, toRecord } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { isOtherOrdered, sendTablePayment } from '#src/Game/client/model/wallet/payment';
import type { Outcome } from '#src/Game/client/model/wallet/service';
import { shortName } from '../../../component/PlayerHead_tp';
import { DEPOSIT } from '../../../model/states';
import { TeenPattiProxy } from '../../../model/TeenPattiProxy';
import type { UserData } from '../../../model/TeenPattiStruct';
import type { TeenPattiUI } from '../TeenPattiUI';

const LEAST = 100;
/** How many boots a deposit should last for. */
const BOOTS = 20;
const EXTENSION: Seconds = 120;
/** How long to wait for the service to say what amount to offer. */
const PATIENCE: Seconds = 3;
/** Between two questions about the state of a deposit. */
const PAUSE: Seconds = 3;

/** Deposits without leaving the table, for which the room holds the player's turn. */
export class TableDeposit {
  /** The amount on offer, the one that the service named in this turn, the room's usual one. 0: unknown. */
  _PotLimit = 0;
  _TempPotLimit = 0;
  _RoomPotLimit = 0;
  private _rechargeTime: Seconds = EXTENSION;
  private _serializeId: string | null = null;
  /** The state of the player's last order, whatever the room says. Undefined: what the room says counts. */
  private order: 'runs' | 'over' | undefined;

  constructor(private readonly ui: TeenPattiUI) {}

  /** Somebody makes a deposit: the player from their tap on, others as long as the room waits. */
  get _isRecharging(): boolean {
    const { model } = this.ui.logic;
    if (this.order && model.checkOptUser()) return this.order === 'runs';
    return model.optData.state === DEPOSIT;
  }
  /** What to order, in whole units: the room's usual amount if none is on offer, since 0 can't be ordered. */
  private get amount(): number {
    return Math.trunc(this._PotLimit || this._RoomPotLimit);
  }

  /** Takes over what the room says about deposits. */
  refresh(): void {
    const { recharge, recharge_time, serialize_id, base = 0 } = this.ui.logic.model.roomData;
    this._RoomPotLimit = Math.max(LEAST, recharge >= LEAST ? recharge : LEAST * Math.round(BOOTS * base));
    this._rechargeTime = recharge_time > 0 ? recharge_time : EXTENSION;
    this._serializeId = serialize_id ?? this._serializeId;
    this.CheckBottomLayout();
  }

  /** Called when the player enters or comes back. The room may not know of an order: what it says counts. */
  resume(): void {
    this.hidePanels();
    if (this.order === 'runs') this.order = undefined;
  }

  /** Called at every change of the table: a deposit ends with the turn that waits for it. */
  follow(): void {
    const { ui } = this;
    const { model } = ui.logic;
    if (!model.checkOptUser()) {
      ui.AddGold.active = false;
      if (this.order === 'runs') this.order = 'over';
    }
    const payer = model.allUserData.getUserData(ui.logic.getOptUid() ?? 0);
    if (!this._isRecharging) this.hidePanels();
    else if (payer && model.optData.state === DEPOSIT) this.showRechargingTips(model.getCountDown(), payer);
  }

  /** Asks what to offer in this turn. The player's buttons show with the answer, or after `PATIENCE`. */
  ask(): void {
    this._TempPotLimit = 0;
    TeenPattiProxy.Instance.send_rechargeAmount();
    this.ui.scheduleOnce(this.offerUsual, PATIENCE);
  }
  private readonly offerUsual = (): void => {
    if (this._TempPotLimit === 0) this.show(this._RoomPotLimit);
  };
  /** Takes the amount that the service has named; 0: it names none. */
  offer(amount: number): void {
    if (amount === 0) return;
    this._TempPotLimit = amount;
    this.show(amount);
  }
  private show(amount: number): void {
    this._PotLimit = amount;
    this.CheckBottomLayout();
    this.ui.actions.showBottom();
  }

  /** Offers a deposit to a player whose money isn't enough for the raise. */
  CheckBottomLayout(): void {
    const { ui } = this;
    const { total_fee = 0, min_fee = 0 } = ui.logic.model.getPlayerData() ?? {};
    ui.AddCashMoney.text = this.amount;
    if (total_fee >= 2 * min_fee || !ui.actions.isOwnTurn) return;
    ui.AddGold.active = !this._isRecharging;
    ui.AddGoldTime.text = LanguageModel.getString('TP_DEPOSIT_TIME', { num: this._rechargeTime });
    ui.AddCashLabel.text = LanguageModel.getString(
      total_fee < min_fee ? 'TP_DEPOSIT_NOW' : 'TP_DEPOSIT_DOUBLE',
    );
  }

  onAddCash(): void {
    const { roomID } = TeenPattiProxy.Instance;
    if (this.holdBack()) return;
    if (isOtherOrdered()) {
      // no payment page would open, and the room would hold the turn for nothing
      say('ORDER_UNDER_WAY');
      return;
    }
    TeenPattiProxy.Instance.sendInitRecharge();
    this.ui.AddGold.active = false;
    this.order = 'runs';
    sendTablePayment(this.amount, roomID, this._serializeId, (outcome) => this.onOrdered(outcome));
  }
  /** The player pays outside the game. Until the room says that the money has come, nothing can be staked. */
  private onOrdered(outcome: Outcome): void {
    if (!this.ui.isValid) return;
    const { payLinks } = toRecord(outcome.kind === 'done' && toRecord(outcome.reply.data));
    const { order } = this;
    const hold = () => {
      this.order = order;
      this.follow();
    };
    this.hidleAddcash();
    if (isText(payLinks) && payLinks && openAddress(payLinks, hold)) return;
    if (outcome.kind !== 'lost') say('WALLET_CASH_ORDER');
  }

  /** Whether a move has to wait for a deposit. If so, the player is told. */
  holdBack(): boolean {
    if (this._isRecharging) this.setRechargeTipsStatus(true);
    return this._isRecharging;
  }

  /** The deposit is over, whether it has been paid or not. */
  hidleAddcash(): void {
    this.order = 'over';
    this.ui.AddGold.active = false;
    this.hidePanels();
  }
  private hidePanels(): void {
    const { ui } = this;
    for (const panel of [ui.RechargeCoutdown, ui.RechargeTips]) panel.active = false;
    endCountDown(ui.RechargeLeft);
  }

  setRechargeTipsStatus(visible: boolean): void {
    this.ui.RechargeTips.active = visible;
  }

  /** Shows how long the turn waits. Others see for whom, the payer can ask whether the money has come. */
  showRechargingTips(seconds: Seconds, payer: UserData): void {
    const { ui } = this;
    if (ui.RechargeCoutdown.active) return;
    ui.AddGold.active = false;
    ui.RechargeCoutdown.active = true;
    ui.RechargeOwn.active = payer.uid === user.uid;
    ui.RechargeOther.active = payer.uid !== user.uid;
    this.showRefresh(true);
    ui.RechargeName.text = shortName(payer);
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
