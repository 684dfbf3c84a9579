import { type Button, type Label, type Node, type Sprite, type Toggle, tween, tweens } from '#engine';
import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import type { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { say } from '#src/Game/client/global/say';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import { tick } from '../Common/Component/tick';
import type { BlastSpace } from './BlastSpace';
import { BlastGameEvent, BlastUIEvent } from './Common/BlastEvent';
import { BlastModel } from './Common/BlastModel';
import { BlastProxy } from './Common/BlastProxy';
import { RoundState } from './Common/BlastStruct';
import { clampRate, higherRate, lowerRate, MIN_RATE } from './Common/rateSteps';

/** The share of all stakes that the service pays out again, on average. */
const RETURN = 0.995;
/** The deposit that is offered to players who have deposited too little to bet at all. */
const FIRST_DEPOSIT = 100;
/** With this many seconds left, the ring of the clock is full. */
const FULL_RING = 10;

/** The panel where the player bets, chooses when to leave, and leaves. */
export class BlastBetPanel extends Listener {
  /** Knows the current multiple. */
  Rocket!: BlastSpace;
  TotalBanlance!: Label;
  AutoToggle!: Toggle;
  BlockInputPanel!: Node;
  RateInput!: NumericLabel;
  IncomeLabel!: Label;
  WinRateLabel!: Label;
  NormalColor = 0xffffff;
  AutoColor = 0xffffff;
  BetReady!: Node;
  Time!: Label;
  /** Shrinks as the time runs out. */
  Ring!: Sprite;
  BetAmountGear!: readonly Toggle[];
  GearLabels!: readonly Label[];
  BetInput!: NumericLabel;

  // one of these shows at a time
  BetButton!: Node;
  BetEnd!: Node;
  RunButton!: Node;
  BetProgress!: Node;
  BetWaitting!: Node;

  BetEndLabel!: Label;
  RunButtonLabel!: Label;

  /** The room has let the player in. What the model has before that may be from an earlier visit. */
  private isIn = false;
  private _rate = MIN_RATE;
  /** In units, like its bounds. */
  private _betAmount = 200;
  private _minBet = 5;
  private _maxBet = 2000;
  /** The index of `_betAmount` among the offered amounts; -1: it is none of them. */
  private _curBetIndex = 0;

  protected override readonly events = {
    [BlastGameEvent.GAME_RECONNECT]: this.onReconnect,
    [BlastUIEvent.BLAST_BET_START]: this.onStartBet,
    [BlastUIEvent.BLAST_ROCKET_START]: this.onStartRocket,
    [BlastUIEvent.BLAST_SYNC_TIME_RATE]: this.refreshGain,
    [BlastGameEvent.S2C_DEAL_BLAST]: this.refreshBetButton,
    [BlastGameEvent.S2C_RESET_BLAST]: this.refreshBetButton,
    [BlastGameEvent.S2C_BET_BLAST]: this.refreshBetButton,
    [BlastGameEvent.S2C_AUTO_PLAY_BLAST]: this.onAutoAnswered,
    [BlastUIEvent.BLAST_ROCKET_STOP]: this.refreshBetButton,
    [BlastUIEvent.BLAST_ROCKET_ESCAPE]: this.refreshBetButton,
    [GameEvent.S2C_SEND_AVAILABLE_BALANCE]: this.refreshBlance,
  };

  override onLoad(): void {
    BlastModel.Instance.autoRate = this._rate;
    this.refreshAutoLeaveLabel();
    this.refreshBetButton();
  }

  // ---- when to leave

  onAddClicked(): void {
    this.takeRate(higherRate(this._rate));
    this.RateInput.string = this._rate;
  }
  onSubClicked(): void {
    this.takeRate(lowerRate(this._rate));
    this.RateInput.string = this._rate;
  }
  onRateInputEnd(): void {
    const typed = Number.parseInt(this.RateInput.string, 10);
    if (!Number.isNaN(typed)) this.takeRate(clampRate(typed));
    // only after the keypad has written its own text
    this.scheduleOnce(() => (this.RateInput.string = this._rate));
  }
  private takeRate(rate: number): void {
    this._rate = rate;
    BlastModel.Instance.autoRate = rate;
    this.refreshAutoLeaveLabel();
  }

  onAutoToggleClicked(): void {
    if (!this.takeBackAuto()) BlastProxy.Instance.sendAutoPlay(this.AutoToggle.checked);
    this.refreshAuto();
  }
  /** The service refuses "Auto" if the request arrives after the flight has passed the multiple. */
  private onAutoAnswered(): void {
    if (!BlastModel.Instance.autoPlay && this.takeBackAuto()) this.refreshAuto();
  }
  /** Switches "Auto" off if the flight has passed its multiple: the exit would pay by that lower multiple. */
  private takeBackAuto(): boolean {
    const isPast = BlastModel.Instance.isRiding && this.Rocket.getRateByTime() > this._rate;
    if (!isPast || !this.AutoToggle.checked) return false;
    this.AutoToggle.checked = false;
    say('BLAST_PASSED', { rate: this._rate });
    return true;
  }
  private refreshAuto(): void {
    this.refreshBlock();
    this.refreshAutoLeaveLabel();
  }
  /** Once a bet is placed, its multiple is fixed: the service leaves there, even if the phone sleeps. */
  private refreshBlock(): void {
    this.BlockInputPanel.active = !this.AutoToggle.checked || BlastModel.Instance.isRiding;
  }
  private refreshAutoLeaveLabel(): void {
    const { IncomeLabel, WinRateLabel, _rate } = this;
    IncomeLabel.text = (this._betAmount * _rate).toFixed(2);
    WinRateLabel.text = `${((100 * RETURN) / _rate).toFixed(2)}%`;
    const color = this.AutoToggle.checked ? this.AutoColor : this.NormalColor;
    IncomeLabel.node.color = WinRateLabel.node.color = color;
  }

  // ---- how much

  onBetGearClicked(_: Toggle, text: string): void {
    const index = Number(text);
    const amount = BlastModel.Instance.bet_fee_currency[index];
    if (amount === undefined || index === this._curBetIndex) return;
    this.takeAmount(amount, index);
    this.BetInput.string = amount;
  }
  onBetInputEnd(): void {
    const typed = Number.parseInt(this.BetInput.string, 10);
    if (!Number.isNaN(typed)) {
      const amount = Math.min(this._maxBet, Math.max(this._minBet, typed));
      this.takeAmount(amount, BlastModel.Instance.bet_fee_currency.indexOf(amount));
    }
    this.scheduleOnce(() => (this.BetInput.string = this._betAmount));
  }
  private takeAmount(amount: number, index: number): void {
    this._betAmount = amount;
    this._curBetIndex = index;
    this.refreshBetGear();
    this.refreshAutoLeaveLabel();
  }
  private refreshBetGear(): void {
    for (const [index, gear] of this.BetAmountGear.entries()) {
      gear.checked = index === this._curBetIndex;
      gear.interactable = !gear.checked;
    }
  }

  // ---- bet and run

  onBetClicked(): void {
    if (!this.isIn) return;
    const { roomData, own, total_fee } = BlastModel.Instance;
    const { _betAmount: amount } = this;
    if (!BlastModel.Instance.checkRecharge()) {
      WalletHelper.Instance.openRechargeAlert(FIRST_DEPOSIT, 0, false);
    } else if (roomData.state === RoundState.BETTING && !own?.state) {
      if (total_fee < amount) WalletHelper.Instance.openRechargeAlert(amount, 0);
      else BlastProxy.Instance.sendBet(amount, this._rate, this.AutoToggle.checked);
    }
  }
  onRunClicked(_: Button): void {
    const { roomData, own } = BlastModel.Instance;
    if (roomData.state === RoundState.FLYING && own?.isFlying) {
      BlastProxy.Instance.sendRun(this.Rocket.getRateByTime());
    }
  }

  private refreshBetButton(): void {
    const { roomData, own } = BlastModel.Instance;
    const isBetting = roomData.state === RoundState.BETTING;
    const shown = this.stateNode(isBetting, roomData.state === RoundState.FLYING);
    for (const node of [this.BetButton, this.BetEnd, this.RunButton, this.BetProgress, this.BetWaitting]) {
      node.active = node === shown;
    }
    this.BetReady.active = isBetting;
    // a tap on "Run" works at once, even while the player is typing
    this.RateInput.passesTap = this.BetInput.passesTap = shown === this.RunButton;
    this.refreshBlock();
    const amount = own?.bet_record.amount ?? 0;
    if (shown === this.BetEnd) this.BetEndLabel.text = written('BLAST_BET_OF', 'BLAST_BET_PLACED', amount);
    this.refreshGain();
  }
  /** Writes what a tap on "Run" would bring: the service pays by the multiple that is shown. */
  private refreshGain(): void {
    if (!this.RunButton.active) return;
    const amount = BlastModel.Instance.own?.bet_record.amount ?? 0;
    const rate = Math.round(100 * this.Rocket.getRateByTime()) / 100;
    this.RunButtonLabel.text = written('BLAST_RUN_WITH', 'BLAST_RUN', inHundredths(amount * rate));
  }
  private stateNode(isBetting: boolean, isFlying: boolean): Node {
    const { own } = BlastModel.Instance;
    const hasBet = Boolean(own?.state);
    if (isBetting) return hasBet ? this.BetEnd : this.BetButton;
    if (!isFlying || !hasBet) return this.BetWaitting;
    return own?.isFlying ? this.RunButton : this.BetProgress;
  }

  // ---- what happens in the room

  private onReconnect(): void {
    this.isIn = true;
    const { autoPlay, bet_min, bet_max, bet_fee_currency, roomData, own, isRiding } = BlastModel.Instance;
    this.AutoToggle.checked = autoPlay;
    if (own && isRiding) {
      this.takeRate(own.bet_record.multiple);
      this.RateInput.string = this._rate;
    }
    this._minBet = bet_min;
    this._maxBet = bet_max;
    for (const [index, label] of this.GearLabels.entries()) label.text = bet_fee_currency[index];
    this._curBetIndex = bet_fee_currency.indexOf(this._betAmount);
    this.refreshBetGear();
    this.refreshAuto();
    this.refreshBlance();
    this.refreshBetButton();
    if (roomData.state === RoundState.BETTING) this._startCountDown();
    else this._stopCountDown();
  }
  private onStartBet(): void {
    this.refreshBetButton();
    this._startCountDown();
  }
  private onStartRocket(): void {
    this.refreshBetButton();
    this._stopCountDown();
  }
  private refreshBlance(): void {
    this.TotalBanlance.text = BlastModel.Instance.total_fee;
  }

  private _startCountDown(): void {
    this._stopCountDown();
    const { Time, Ring } = this;
    const length = Math.max(0, BlastModel.Instance.getCountDown() - 1);
    countDown(Time, length, (left) => {
      Time.text = left;
      if (left === length) return;
      tick(left);
      if (left === 1) tell(BlastUIEvent.BLAST_PLAY_RATE_BORDER);
    });
    Ring.fillRange = -Math.min(1, length / FULL_RING);
    tween(Ring).to(length, { fillRange: 0 }).start();
  }
  private _stopCountDown(): void {
    endCountDown(this.Time);
    tweens.stopTarget(this.Ring);
    this.Time.text = 0;
  }
}

/** The text with the amount, or `otherwise` where the money mode has no such text. */
const written = (id: string, otherwise: string, amount: number): string =>
  LanguageModel.getString(id, { amount }) || LanguageModel.getString(otherwise);
