import { Component, clone, type Node, type Point, Prefab, ports } from '#engine';
import { Flights } from '#src/Game/fromework/component/Flights';
import { distance } from '../global/AnimTool';

const RADIUS = 80;
const SPREAD = 60;

/** Lets a handful of coins burst from one point and fly to another. */
export class MoneyAction extends Component {
  /** The coin. */
  MoneyNode!: Node;
  /** Added to the points to which the coins scatter. */
  offset: Point = { x: 0, y: 0 };

  private coins!: Flights;

  override onLoad(): void {
    this.coins = this.node.attach(Flights, { piece: new Prefab('Coin', () => clone(this.MoneyNode)) });
  }

  /** Both points are in the space of the component's node. */
  playAnimation(count: number, from: Point, to: Point, offset?: Point, done: () => void = () => {}): void {
    if (offset) this.offset = offset;
    const { coins } = this;
    const points = this.scatter(count, from).sort((a, b) => distance(a, to) - distance(b, to));
    if (!points.length) done();
    for (const [k, point] of points.entries()) {
      const coin = Object.assign(coins.lay(from), { active: true });
      const land = () => {
        coins.free(coin);
        if (k === count - 1) done();
      };
      coins.fly(coin, { to: point, duration: 0.1 }, () =>
        coins.fly(coin, { to, delay: 0.01 * (k + 5), duration: 0.5 }, land),
      );
    }
  }

  private scatter(count: number, { x, y }: Point): Point[] {
    const turn = (Math.round(360 / count) * Math.PI) / 180;
    const some = () => ports().random() * SPREAD;
    return Array.from({ length: count }, (_, k) => ({
      x: x + RADIUS * Math.sin(k * turn) + this.offset.x + some(),
      y: y + RADIUS * Math.cos(k * turn) + this.offset.y + some(),
    }));
  }
}
