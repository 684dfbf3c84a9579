import { Component, FOREVER, type Node, type Point, type Sprite, tween, tweens } from '#engine';
import type { Piece } from './moves';
import { chessFirstPos1 } from './paths';
import type { Spread } from './spreads';

/** What shows that a token can be moved lies a little below it. */
const BELOW = 6;
/** Heights differ by a unit at least, and outweigh every priority. */
const MOST_PRIORITY = 2000;

/** One of the sixteen tokens, with its marks. */
export class LudoToken extends Component {
  chess!: Sprite;
  /** What a tap chooses the token by. */
  chess_down!: Node;
  chess_arrow!: Node;

  seat = 0;
  piece: Piece = 'A';
  /** At the goal. */
  isEnd = false;
  /** Which of two tokens at one height is drawn later. */
  priority = 0;

  override onLoad(): void {
    const { chess_arrow } = this;
    tween(chess_arrow)
      .repeat(FOREVER, tween(chess_arrow).by(0.5, { y: 10 }).by(0.5, { y: -10 }))
      .start();
  }

  get yard(): Point {
    return chessFirstPos1[this.seat]?.[this.piece] ?? { x: 0, y: 0 };
  }

  /** At once, whole and with nothing under way. */
  put({ x, y }: Point): void {
    tweens.stopTarget(this.node);
    Object.assign(this.node, { x, y });
    this.isEnd = false;
    this.priority = 0;
    this.rest();
  }

  /** As large as a token that stands alone. */
  rest(): void {
    this.stand({ x: 0, y: 0, scale: 1 });
  }
  /** Makes room for others on the cell; the picture alone may do so. */
  stand(place: Partial<Spread>, withMark = true): void {
    const { x, y, scale, priority } = place;
    const { node } = this.chess;
    tweens.stopTarget(node);
    if (scale !== undefined) node.scale = scale;
    if (x !== undefined) node.x = x;
    if (y !== undefined) node.y = y;
    if (priority !== undefined) this.priority = priority;
    if (withMark) Object.assign(this.chess_down, { x: node.x, y: node.y - BELOW, scale: node.scale });
  }

  mark(canMove: boolean, hasArrow = canMove): void {
    this.chess_down.active = canMove;
    this.chess_arrow.active = hasArrow;
  }

  isNear({ x, y }: Point, distance: number): boolean {
    return Math.abs(this.node.x - x) < distance && Math.abs(this.node.y - y) < distance;
  }

  /** Who stands lower is in front. */
  get order(): number {
    return -Math.round(this.node.y) * MOST_PRIORITY + this.priority;
  }
  override update(): void {
    this.node.zIndex = this.order;
  }
}
