import type { Label } from '#engine';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { GameEvent } from '../../../global/enum/game/Event';
import { rupees } from '../../Wallet/texts';
import type { GameOffer } from '../ActiveModel';
import { GameGift } from '../GameGift';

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

  show(offer: GameOffer): void {
    const { pay_amount: price, pay_amount_before_discount: full, deposit_amount: total } = offer;
    this.open(price, [
      [this.Winnings, offer.win_amount],
      [this.Deposit, full],
      [this.DepositSmall, full],
      [this.WinningsSmall, addMoney(total, -full)],
      [this.TotalGet, total],
      [this.ExtraWin, addMoney(total, -price)],
      [this.PayMoney, rupees(price)],
      [this.OldMoney, rupees(total)],
    ]);
  }
}
