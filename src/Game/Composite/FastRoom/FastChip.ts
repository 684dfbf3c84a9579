import { Component, type Node, type Sprite } from '#engine';
import { num2single } from '#src/Game/fromework/global/TNumber';

const LIFT = 8;

/** A chip to choose; the chosen one is lifted and lit. */
export class FastChip extends Component {
  Icon!: Sprite;
  Lift!: Node;
  Light!: Node;

  /** `fee` in thousandths; a room can have fewer chips. */
  show(fee: number | undefined, isChosen: boolean): void {
    this.node.active = fee !== undefined;
    if (fee !== undefined) this.Icon.path = `chip/${num2single(fee)}`;
    this.Light.active = isChosen;
    this.Lift.y = isChosen ? LIFT : 0;
  }
}
