import {
  Component,
  type Ease,
  ease,
  type Node,
  NodePool,
  type Point,
  type Prefab,
  type Seconds,
  tween,
  tweens,
} from '#engine';

export interface Flight {
  readonly to: Point;
  readonly duration: Seconds;
  /** The control points of a cubic curve; without them the flight is straight. */
  readonly bends?: readonly [Point, Point];
  readonly ease?: Ease;
  /** How long it waits before it leaves. */
  readonly delay?: Seconds;
}

const nothing = (): void => {};

/** Coins, chips and the like that fly and lie on the component's node. Each is made once and used again. */
export class Flights extends Component {
  override bound: readonly string[] = ['piece', 'most'];
  piece!: Prefab;
  /** The most pieces at a time: one more, and the oldest is removed. */
  most = Number.POSITIVE_INFINITY;

  private readonly idle = new NodePool();
  /** The pieces in use, the oldest first, each with the callback for its landing. */
  private readonly live = new Map<Node, () => void>();

  get count(): number {
    return this.live.size;
  }
  get pieces(): readonly Node[] {
    return [...this.live.keys()];
  }

  /** Adds a piece. It may have been used before, and then still looks as it did. */
  lay({ x, y }: Point): Node {
    if (this.live.size >= this.most) this.removeOldest();
    const piece = Object.assign(this.idle.get() ?? this.piece.instantiate(), { x, y });
    this.live.set(piece, nothing);
    return this.node.add(piece);
  }

  /** Lets a piece fly. `landed` is called unless the piece is freed before. */
  fly(piece: Node, flight: Flight, landed: () => void = nothing): void {
    const { to, duration, bends, delay = 0 } = flight;
    const goal = { x: to.x, y: to.y };
    const how = flight.ease ?? ease.linear;
    this.live.set(piece, landed);
    const way = tween(piece).delay(delay);
    if (bends) way.curveTo(duration, bends, goal, how);
    else way.to(duration, goal, how);
    way.call(() => this.land(piece)).start();
  }

  /** Removes a piece and stops its flight. */
  free(piece: Node): void {
    if (!this.live.delete(piece)) return;
    tweens.stopTarget(piece);
    this.idle.put(piece);
  }
  clear(): void {
    for (const piece of this.pieces) this.free(piece);
  }

  override onDestroy(): void {
    this.idle.clear();
  }

  private land(piece: Node): void {
    const landed = this.live.get(piece);
    if (!landed) return;
    this.live.set(piece, nothing);
    landed();
  }

  /** A piece that still flies counts as landed: somebody may wait for it. */
  private removeOldest(): void {
    const [oldest] = this.live;
    if (!oldest) return;
    const [piece, landed] = oldest;
    this.free(piece);
    landed();
  }
}
