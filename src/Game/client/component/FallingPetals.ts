import { Component, type Degrees, type Node, type Seconds, view } from '#engine';
import { randomFloat } from '#src/Game/fromework/global/TNumber';

/** Units a second. */
const FALL = 90;
const SWAY = 26;
const EDGE = 40;

interface Petal {
  readonly node: Node;
  readonly speed: number;
  readonly spin: Degrees;
  /** The phase of its swaying, in radians. */
  phase: number;
}

/** Lets its children fall over the screen, turning, for as long as it is seen. */
export class FallingPetals extends Component {
  /** How much faster than petals they fall. */
  pace = 1;
  private petals: Petal[] = [];

  override onEnable(): void {
    this.petals = this.node.children.map((node) => ({
      node,
      speed: this.pace * FALL * randomFloat(0.8, 1.3),
      spin: randomFloat(-90, 90),
      phase: randomFloat(0, 6),
    }));
    for (const { node } of this.petals) drop(node, randomFloat(-view.height / 2, view.height / 2 + EDGE));
  }

  override update(dt: Seconds): void {
    for (const petal of this.petals) {
      const { node, speed, spin } = petal;
      petal.phase += dt;
      node.x += SWAY * Math.cos(petal.phase) * dt;
      node.y -= speed * dt;
      node.angle += spin * dt;
      if (node.y < -view.height / 2 - EDGE) drop(node, view.height / 2 + EDGE);
    }
  }
}

function drop(node: Node, y: number): void {
  node.x = randomFloat(-view.width / 2, view.width / 2);
  node.y = y;
}
