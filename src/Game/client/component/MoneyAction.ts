import { Component, clone, type Node, NodePool, type Point, ports, tween } from '#engine';
import { distance } from '../global/AnimTool';

const POOL = 20;
const RADIUS = 80;
const SPREAD = 60;

/** Lets a handful of coins burst from one point and fly to another. */
export class MoneyAction extends Component {
  /** The coin. */
  MoneyNode!: Node;
  /** Of where the coins scatter to. */
  offset: Point = { x: 0, y: 0 };

  private readonly pool = new NodePool();

  override onLoad(): void {
    this.fill(POOL);
  }
  override onDestroy(): void {
    this.pool.clear();
  }

  /** Both points are in the space of the component's node. */
  playAnimation(count: number, from: Point, to: Point, offset?: Point, done: () => void = () => {}): void {
    if (offset) this.offset = offset;
    this.fill(count);
    const points = this.scatter(count, from).sort((a, b) => distance(a, to) - distance(b, to));
    if (!points.length) done();
    for (const [k, point] of points.entries()) {
      const coin = this.pool.get();
      if (!coin) return;
      this.node.add(Object.assign(coin, { x: from.x, y: from.y, active: true }));
      tween(coin)
        .to(0.1, point)
        .delay(0.01 * (k + 5))
        .to(0.5, { x: to.x, y: to.y })
        .call(() => {
          this.pool.put(coin);
          if (k === count - 1) done();
        })
        .start();
    }
  }

  private fill(count: number): void {
    while (this.pool.size < count) this.pool.put(clone(this.MoneyNode));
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
