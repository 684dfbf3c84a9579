import { Component, type Node, type Sprite } from '#engine';

const LIFT = 8;

/** A chip to choose: the chosen one is lifted and lit, and those beyond the balance are grey. */
export class FastChip extends Component {
  Icon!: Sprite;
  Lift!: Node;
  Light!: Node;
  private value = 0;

  /** `value` in units; undefined if the room has fewer chips. */
  show(value: number | undefined, isChosen: boolean): void {
    this.node.active = value !== undefined;
    this.value = value ?? 0;
    this.Icon.path = `chip/${this.value}`;
    this.Light.active = isChosen;
    this.Lift.y = isChosen ? LIFT : 0;
  }
  showPayable(balance: number): void {
    this.Icon.gray = this.value > balance;
  }
}
