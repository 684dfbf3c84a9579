import { type Label, type Node, nodeOf } from '#engine';
import { slideIn, slideOut } from '#src/Game/client/component/pop/slide';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { backFromBrowser } from '#src/Game/client/logic/Wallet/backFromBrowser';
import type { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { walletData } from '#src/Game/client/model/wallet';
import * as TFloat from '#src/Game/fromework/global/TFloat';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { money, rupees } from '../../Wallet/texts';
import { DepositAlert } from './DepositAlert';

/** Without `isShort`: the deposit on offer, and the balance that the text asks for. */
const FIRST_DEPOSIT = 100;

/** The player lacks money for a room or a bet. */
export class RechargeAlert extends DepositAlert {
  AlertPanel!: Node;
  /** Shown if the caller has something to say. */
  Tips_1!: Label;
  Tips_2!: Label;
  Cash!: Label;
  /** Its parent is the whole row. */
  Bonus!: Label;
  PayLabel!: Label;

  protected override readonly events = {
    [WalletEvent.RECHARGE_BROWSER_END]: this._onShowApp,
  };

  /**
   * `need` is what the player has to pay now, `frozen` what a running game holds. `isShort`: the balance is
   * too low for that; otherwise the player has to make a deposit, however high the balance is.
   */
  show(need: number, frozen = 0, isShort = true, onShown?: (alert: RechargeAlert) => void): void {
    const { total } = walletData;
    const missing = TFloat.sub(need, TFloat.sub(total, frozen));
    const amount = isShort ? gearAbove(missing, WalletProxy.Instance.rechargeGear) : FIRST_DEPOSIT;
    const hasEnough = total >= FIRST_DEPOSIT;
    const tip = isShort
      ? 'RECHARGE_ALERT_TIP_1'
      : hasEnough
        ? 'RECHARGE_ALERT_TIP_3'
        : 'RECHARGE_ALERT_TIP_2';
    this._amount = amount;
    // some texts have a line break
    this.Tips_2.text = LanguageModel.getString(tip).replace(/\s+/g, ' ');
    this.PayLabel.text = LanguageModel.getString('COMMON_ADD_SPACE') + rupees(amount);
    this.takeActivity();
    WalletProxy.Instance.sendGiftCalculator(this.activityId, amount, (gift) => this.offer(gift));
    onShown?.(this);
  }

  close(): void {
    const remove = () => UIHelper.Instance.removeMaskLayer(this.node);
    if (this.AlertPanel.active) slideOut(this.node, this.AlertPanel, remove);
    else remove();
  }

  /** The panel comes into sight once it is known what the deposit brings. */
  private offer(gift?: Common.DepositGift): void {
    if (!this.isValid) return;
    const { deposit_amount, bonus } = gift ?? { deposit_amount: this._amount, bonus: 0 };
    this.Cash.text = money(deposit_amount);
    this.Bonus.text = money(bonus);
    const row = nodeOf(this.Bonus).parent;
    if (row) row.active = bonus > 0;
    if (this.AlertPanel.active) return;
    this.AlertPanel.active = true;
    slideIn(this.node, this.AlertPanel, this.AlertPanel.y);
  }

  private _onShowApp(): void {
    backFromBrowser(this);
  }
}

/** The smallest deposit that is more than what is missing, or the smallest of all if none is. */
function gearAbove(missing: number, gears: readonly number[]): number {
  const rising = [...gears].sort((a, b) => a - b);
  return rising.find((gear) => gear > missing) ?? rising[0] ?? 0;
}
