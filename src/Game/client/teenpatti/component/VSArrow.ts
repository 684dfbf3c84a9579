import { ClipPlayer, Component, FOREVER, type Point, type Prefab, type Sprite, tween, tweens } from '#engine';
import { getAngle } from '#src/Game/fromework/global/TCreator';

const UPRIGHT = 90;

/** Flies from the player who wants to compare cards to the one who is asked, again and again. */
export class VSArrow extends Component {
  Arrow!: Sprite;
  VS!: Prefab;

  private _beginPos: Point = { x: 0, y: 0 };
  private _endPos: Point = { x: 0, y: 0 };

  /** `done` is called after the first flight. */
  pointTo(from: Point, to: Point, done: () => void = () => {}): void {
    const { node } = this.Arrow;
    this._beginPos = from;
    this._endPos = to;
    Object.assign(node, { x: from.x, y: from.y, angle: getAngle(from, to) - UPRIGHT, opacity: 0 });
    const flash = tween(node).to(0.1, { opacity: 255 }).delay(0.7).to(0.1, { opacity: 0 });
    const way = tween(node)
      .set({ x: from.x, y: from.y })
      .parallel(tween(node).to(1, { x: to.x, y: to.y }), flash);
    tween(node).append(way).call(done).repeat(FOREVER, way).start();
  }

  fadeOut(done: () => void = () => {}): void {
    const { node } = this.Arrow;
    tweens.stopTarget(node);
    tween(node).to(0.1, { opacity: 0 }).call(done).start();
  }

  /** Shows "VS" half way between the two players. */
  showVS(done: () => void = () => {}): void {
    const { _beginPos: a, _endPos: b } = this;
    const clash = Object.assign(this.VS.instantiate(), { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });
    this.node.add(clash);
    clash.getBelow(ClipPlayer)?.play('vs', done);
  }
}
