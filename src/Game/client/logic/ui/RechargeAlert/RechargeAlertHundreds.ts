import { ease, type Label, type Node, tween } from '#engine';
import { num2single, type Thousandths } from '#src/Game/fromework/global/TNumber';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { money } from '../../Wallet/texts';
import { DepositAlert } from './DepositAlert';

/** The `kind` if the player has picked a chip that only players with a deposit may use. */
const LOCKED_CHIP = 1;

/** The player has deposited too little for a chip or a bet. */
export class RechargeAlertHundreds extends DepositAlert {
  AlertPanel!: Node;
  Tips_1!: Node;
  /** The text for a locked chip; `Tips_1` is that for a bet. */
  Tips_2!: Node;
  Cash!: Label;

  override onLoad(): void {
    const { AlertPanel } = this;
    AlertPanel.scale = 0.9;
    tween(AlertPanel).to(0.7, { scale: 1 }, ease.elasticOut).start();
  }

  show(amount: Thousandths, kind: number): void {
    this._amount = num2single(amount);
    this.Cash.text = money(this._amount);
    this.Tips_1.active = kind !== LOCKED_CHIP;
    this.Tips_2.active = kind === LOCKED_CHIP;
    this.takeActivity();
  }

  close(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}
