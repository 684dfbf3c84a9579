import { Component, type Node, type Sprite } from '#engine';
import { num2single } from '#src/Game/fromework/global/TNumber';

const LIFT = 8;

/** A chip to choose: the chosen one is lifted and lit, and those beyond the balance are grey. */
export class FastChip extends Component {
  Icon!: Sprite;
  Lift!: Node;
  Light!: Node;
  private units = 0;

  /** `fee` in thousandths; a room can have fewer chips. */
  show(fee: number | undefined, isChosen: boolean): void {
    this.node.active = fee !== undefined;
    this.units = num2single(fee ?? 0);
    this.Icon.path = `chip/${this.units}`;
    this.Light.active = isChosen;
    this.Lift.y = isChosen ? LIFT : 0;
  }
  showPayable(balance: number): void {
    this.Icon.gray = this.units > balance;
  }
}
