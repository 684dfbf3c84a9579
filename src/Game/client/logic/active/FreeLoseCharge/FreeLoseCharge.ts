import type { Label } from '#engine';
import { GameEvent } from '../../../global/enum/game/Event';
import { rupees } from '../../Wallet/texts';
import type { GameOffer } from '../ActiveModel';
import { GameGift } from '../GameGift';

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

  show(offer: GameOffer): void {
    const { pay_amount: price, deposit_amount: total } = offer;
    this.open(price, [
      [this.Lose, offer.lose_amount],
      [this.ExtraGift, offer.pay_amount_before_discount],
      [this.Total, total],
      [this.OldMoney, rupees(total)],
      [this.NowMoney, rupees(price)],
    ]);
  }
}
