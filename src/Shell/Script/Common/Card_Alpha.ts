import { type Point, type Seconds, type Tween, tween } from '#engine';
import { Card } from '#src/Game/client/component/Card';
import type { Turned } from '#src/Game/client/component/CardFace';
import { isShowWildCard } from './GroupHelper_Alpha';

const HALF: Seconds = 0.1;
const GROWTH = 0.2;

/** A card of the shell, which also knows where it lies in a game of patience. */
export class Card_Alpha extends Card {
  matchIndex = -1;
  matchRow = -1;
  matchCol = -1;
  matchType = -1;

  private location: Point = { x: 0, y: 0 };
  private touchOffset: Point = { x: 0, y: 0 };

  setMatch(matchIndex: number, matchRow: number, matchCol: number, matchType: number): void {
    Object.assign(this, { matchIndex, matchRow, matchCol, matchType });
  }

  /** Moves the mark of a wild card that lies sideways under the closed pile. */
  setCloseDeckWildIcon(): void {
    Object.assign(this.WildCard.node, { x: 60, y: 72, angle: -90 });
  }
  protected override showsWild(): boolean {
    return isShowWildCard();
  }

  override flipCard(duration: Seconds = 0.5, to?: Turned, showBack?: boolean, done?: () => void): void {
    const { scale } = this.node;
    const half = duration / 2;
    if (half > 0) {
      tween(this.node)
        .to(half, { scale: scale + GROWTH })
        .to(half, { scale })
        .start();
    }
    super.flipCard(duration, to, showBack, done);
  }

  /** Changes only what is seen of the card: `open` stays as it was. */
  protected override turned(open: boolean): void {
    this.showSide(open);
  }

  // ---- touches; all points in the parent's space

  isTouch(x: number, y: number): boolean {
    const { node } = this;
    const [width, height] = [node.width * node.scaleX, node.height * node.scaleY];
    return Math.abs(x - node.x) < width / 2 && Math.abs(y - node.y) < height / 2;
  }
  /** The distance from the finger to the card. */
  setTouchStartOffset(x: number, y: number): void {
    this.touchOffset = { x, y };
  }
  getTouchStartOffset(): Point {
    return this.touchOffset;
  }

  // ---- the place to come back to

  setLocation(): void {
    this.location = this.pos;
  }
  moveLocation(): void {
    this.flyTo(this.location).start();
  }

  /** Flies there in a slight curve. */
  flyTo(target: Point): Tween {
    const middle = this.GetBetweenPoint(this.pos, target);
    return tween(this.node)
      .to(HALF, { ...middle, angle: 15, scale: 0.75 })
      .to(HALF, { ...target, angle: 0, scale: 0.7 });
  }
  GetBetweenPoint(a: Point, b: Point, fraction = 0.5): Point {
    return { x: a.x + (b.x - a.x) * fraction, y: a.y + (b.y - a.y) * fraction };
  }
}
