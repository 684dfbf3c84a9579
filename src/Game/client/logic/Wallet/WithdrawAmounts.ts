import { type Button, Component, handler, type Label, type Node, type Prefab } from '#engine';
import { say } from '#src/Game/client/global/say';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import * as TFloat from '#src/Game/fromework/global/TFloat';
import type { NumericLabel } from '../../component/NumericLabel';
import { MaxSingleWidthdraw, MinSingleWidthdraw } from '../../global/enum/game/Const';
import { VIPProxy } from '../../model/VIPProxy';
import { inUnits, walletData } from '../../model/wallet';
import { chooseGear, showGears } from './WithdrawGear';

const NONE = -1;

/** The amount of a withdrawal, which the player chooses or types. What shows in the field is what counts. */
export class WithdrawAmounts extends Component {
  AmountInput!: NumericLabel;
  /** The text in the field. */
  lab_money1!: Label;
  /** The bounds of a withdrawal. */
  Limit!: Label;
  ToggleParent!: Node;
  ToggleNode!: Prefab;
  /** Shows the commission. A tap explains how it is calculated. */
  BtnCommission!: Node;
  CountLimitTitleLabel!: Label;
  /** Says that the player has not played enough. */
  WithdrawTipNode!: Node;

  private _withdrawDatas: readonly number[] = [];
  private _curToggleIndex = NONE;
  private _minInput = MinSingleWidthdraw;
  private _maxInput = MaxSingleWidthdraw;
  /** The last amount that was accepted. */
  private _inputCash = 0;

  /** The number in the field, NaN if there is none. */
  get amount(): number {
    return Number.parseInt(this.lab_money1.text, 10);
  }
  get bounds(): { readonly num1: number; readonly num2: number } {
    return { num1: this._minInput, num2: this._maxInput };
  }

  /** The player's VIP level sets bounds and gears. */
  onGetVIPRule(): void {
    const { with_min, max_amt, with_amt } = VIPProxy.Instance.vipWithdrawRule;
    this._minInput = with_min ?? MinSingleWidthdraw;
    this._maxInput = max_amt ?? MaxSingleWidthdraw;
    this._withdrawDatas = with_amt.map(({ amt }) => amt);
    this.Limit.text = LanguageModel.getString('WITHDRAW_FAIL_TIP1', this.bounds);
    this.refreshWithdraw();
  }

  onWithdrawToggleClicked(_: Button, index: string): void {
    this.take(Number(index));
  }

  onAmountInputEnd(): void {
    const typed = this.amount;
    const inBounds = Math.min(this._maxInput, Math.max(this._minInput, typed));
    if (typed !== inBounds && !Number.isNaN(typed)) {
      this.write(inBounds);
      this.choose(NONE);
      say('WITHDRAW_FAIL_TIP1', this.bounds);
    } else if (typed > walletData.withdraw) {
      this.write(this._inputCash);
      say('WITHDRAW_INSUFFICIENT');
    } else {
      this._inputCash = typed || 0;
      this.write(this._inputCash);
      this.choose(NONE);
      this.take(this._withdrawDatas.indexOf(typed));
    }
  }

  private refreshWithdraw(): void {
    const taps = (index: string) => handler<WithdrawAmounts>(this, 'onWithdrawToggleClicked', index);
    showGears(this.ToggleParent, this.ToggleNode, this._withdrawDatas, taps);
    chooseGear(this.ToggleParent, this._curToggleIndex);
  }

  /** Takes a preset amount, unless the player may not withdraw it. */
  private take(index: number): void {
    const amount = this._withdrawDatas[index];
    if (amount === undefined || !this.admit(amount)) return;
    this._inputCash = amount;
    this.write(amount);
    this.choose(index);
  }

  /** Marks a gear, or none. */
  private choose(index: number): void {
    this._curToggleIndex = index;
    chooseGear(this.ToggleParent, index);
  }

  private admit(amount: number): boolean {
    if (amount < this._minInput || amount > this._maxInput) say('WITHDRAW_FAIL_TIP1', this.bounds);
    else if (amount > walletData.withdraw) say('WITHDRAW_INSUFFICIENT');
    else if (amount > inUnits('remainingwithdraw')) this.WithdrawTipNode.active = true;
    else return true;
    return false;
  }

  /** For the amount in the field. Also called once the service has told how the commission is calculated. */
  showCommission(): void {
    const { amount } = this;
    this.BtnCommission.active = amount > 0;
    const num = commissionOn(amount);
    this.CountLimitTitleLabel.text = LanguageModel.getString('WITHDRAW_FEE', { num });
  }

  private write(amount: number): void {
    this.AmountInput.string = amount || '';
    this.showCommission();
  }
}

/** Fixed for small amounts, a percentage for others. */
function commissionOn(amount: number): number {
  if (amount < inUnits('critical_amount')) return inUnits('lt_single_fee');
  return TFloat.mul(TFloat.mul(amount, walletData.get_fee_percentage), 0.01);
}
