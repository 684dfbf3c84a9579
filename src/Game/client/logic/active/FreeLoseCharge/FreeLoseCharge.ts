import type { Label } from '#engine';
import { GameEvent } from '../../../global/enum/game/Event';
import { toRecord } from '../../../model/common/record';
import type { Reply } from '../../../model/wallet/service';
import { withSymbol } from '../../Wallet/texts';
import { GameGift, unitsOf } from '../GameGift';

/** A deposit that makes up for a loss. */
export class FreeLoseCharge extends GameGift {
  Lose!: Label;
  ExtraGift!: Label;
  Total!: Label;
  OldMoney!: Label;
  NowMoney!: Label;

  protected readonly type = 2;
  protected readonly timeout = GameEvent.TIMEOUT_FREE;
  protected readonly mark = 'isOpenLose';

  show({ data }: Reply): void {
    const units = unitsOf(toRecord(data));
    const [price, total] = [units('pay_amount'), units('deposit_amount')];
    this.open(price, [
      [this.Lose, units('lose_amount')],
      [this.ExtraGift, units('pay_amount_before_discount')],
      [this.Total, total],
      [this.OldMoney, withSymbol(total)],
      [this.NowMoney, withSymbol(price)],
    ]);
  }
}
