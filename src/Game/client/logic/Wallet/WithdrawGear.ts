import { type Button, Component, type Label, type Node, type Sprite } from '#engine';
import { color } from '#kit';
import { money } from './texts';

const BROWN = { color: 0x863601, shadow: 0xe2c582 };
const WHITE = { color: color.white, shadow: 0x801e00 };

/** An amount to choose. */
export class WithdrawGear extends Component {
  Back!: Sprite;
  Tick!: Node;
  CashNum!: Label;
  Tap!: Button;

  show(amount: number): void {
    this.CashNum.text = money(amount);
  }

  choose(isChosen: boolean): void {
    const ink = isChosen ? WHITE : BROWN;
    this.Back.path = isChosen ? 'withdraw/gear-on' : 'withdraw/gear';
    this.CashNum.node.color = ink.color;
    this.CashNum.shadow = { color: ink.shadow, x: 0, y: -1.5 };
    this.Tick.active = isChosen;
    this.Tap.interactable = !isChosen;
  }
}
