import type { Label, Node } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import { addMoney } from '#src/Game/fromework/global/TNumber';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { slideIn, slideOut } from '../../../component/pop/slide';
import { MonthCardEent } from '../../../global/enum/game/Event';
import { MonthCardClaim, MonthCardProxy } from '../../../model/MonthCardProxy';
import { ActiveManager } from '../../active/ActiveManager';
import { withSymbol } from '../../Wallet/texts';

/** Pays out what cards that have ended still owe the player. */
export class MonthCardUpdate extends Listener {
  AlertPanel!: Node;
  Amount!: Label;

  protected override readonly events = {
    [MonthCardEent.MONTHCARD_GET_LIST]: this.checkClose,
  };

  show(): void {
    const { close_not_get_deposit, close_not_get_bonus } = MonthCardProxy.Instance.monthCardAll;
    this.Amount.text = withSymbol(addMoney(close_not_get_deposit, close_not_get_bonus));
    slideIn(this.node, this.AlertPanel);
  }

  onReceiveClicked(): void {
    MonthCardProxy.Instance.sendMonthCardReward(MonthCardClaim.CLOSED);
  }

  /** Closes, and opens the next of the pop-ups that follow a login. */
  close(): void {
    slideOut(this.node, this.AlertPanel, () => {
      ActiveManager.Instance.openLoginActiveAlert();
      UIHelper.Instance.removeMaskLayer(this.node);
    });
  }

  /** Closes once everything has been collected. */
  private checkClose(): void {
    const { close_not_get_deposit, close_not_get_bonus } = MonthCardProxy.Instance.monthCardAll;
    if (close_not_get_deposit <= 0 && close_not_get_bonus <= 0) this.close();
  }
}
