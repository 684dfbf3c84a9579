import {
  type Button,
  Component,
  type Handler,
  type Label,
  type Node,
  type Prefab,
  type Sprite,
} from '#engine';
import { color } from '#kit';
import { money } from './texts';

const BROWN = { color: 0x863601, shadow: 0xe2c582 };
const WHITE = { color: color.white, shadow: 0x801e00 };

/** A gear: one of the preset amounts to choose from. */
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

/** Fills the parent with a gear for each amount; none is chosen. */
export function showGears(
  parent: Node,
  prefab: Prefab,
  amounts: readonly number[],
  taps: (index: string) => Handler,
): void {
  parent.destroyChildren();
  for (const [index, amount] of amounts.entries()) {
    const row = prefab.instantiate();
    const gear = row.get(WithdrawGear);
    gear?.show(amount);
    if (gear) gear.Tap.clicks = [taps(String(index))];
    parent.add(row);
  }
  chooseGear(parent, -1);
}
/** Marks the gear with this index, or none for -1. */
export function chooseGear(parent: Node, index: number): void {
  for (const [i, row] of parent.children.entries()) row.get(WithdrawGear)?.choose(i === index);
}
