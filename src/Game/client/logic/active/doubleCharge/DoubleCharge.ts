import type { Label } from '#engine';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { GameEvent } from '../../../global/enum/game/Event';
import type { Sent } from '../../../model/common/record';
import { withSymbol } from '../../Wallet/texts';
import { GameGift, unitsOf } from '../GameGift';

/** A deposit that doubles a win. */
export class DoubleCharge extends GameGift {
  Winnings!: Label;
  Deposit!: Label;
  DepositSmall!: Label;
  WinningsSmall!: Label;
  TotalGet!: Label;
  ExtraWin!: Label;
  PayMoney!: Label;
  OldMoney!: Label;

  protected readonly type = 1;
  protected readonly timeout = GameEvent.TIMEOUT_DOUBLE;
  protected readonly mark = 'isOpenDouble';

  show(offer: Sent): void {
    const units = unitsOf(offer);
    const [price, total] = [units('pay_amount'), units('deposit_amount')];
    const full = units('pay_amount_before_discount');
    this.open(price, [
      [this.Winnings, units('win_amount')],
      [this.Deposit, full],
      [this.DepositSmall, full],
      [this.WinningsSmall, addMoney(total, -full)],
      [this.TotalGet, total],
      [this.ExtraWin, addMoney(total, -price)],
      [this.PayMoney, withSymbol(price)],
      [this.OldMoney, withSymbol(total)],
    ]);
  }
}
