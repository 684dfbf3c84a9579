import {
  Component,
  FOREVER,
  type Node,
  type Point,
  type Seconds,
  type Sprite,
  type Tween,
  tween,
  tweens,
} from '#engine';
import { SoundPath } from '../client/global/enum/game/Const';
import { AudioHelper } from '../fromework/helper/AudioHelper';
import type { Piece } from './moves';
import { chessFirstPos1 } from './paths';
import { onOneCell, type Spread } from './spreads';

/** How far below a token its mark lies. */
const BELOW = 6;
/** Tokens that are closer than this stand on the same cell. */
const SAME = 1;
const HOP = 20;
/** Above every priority, so that a difference in height, which is a unit at least, always outweighs it. */
const MOST_PRIORITY = 2000;

/** One of the sixteen tokens, with its marks. */
export class LudoToken extends Component {
  chess!: Sprite;
  /** The mark of a token that can be moved. A tap on it chooses the token. */
  chess_down!: Node;
  chess_arrow!: Node;

  seat = 0;
  piece: Piece = 'A';
  /** At the goal. */
  isEnd = false;
  /** Of tokens at the same height, the one with the higher priority is drawn later. */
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

  /** Puts the token there at once, in full size, and ends its motion. */
  put({ x, y }: Point): void {
    tweens.stopTarget(this.node);
    Object.assign(this.node, { x, y });
    this.isEnd = false;
    this.priority = 0;
    this.rest();
  }

  /** Becomes as large as a token that stands alone. */
  rest(): void {
    this.stand({ x: 0, y: 0, scale: 1 });
  }
  /** Makes room for others on the cell. `withMark`: the token's mark moves along with its picture. */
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

  /** Adds a hop to the token's way. */
  hop(way: Tween<Node>, time: Seconds, goal: Point): void {
    way
      .call(playStep)
      .jumpTo(time, goal, HOP)
      .call(() => this.squeeze());
  }
  private squeeze(): void {
    const { node } = this.chess;
    const { scaleX } = node;
    tween(node)
      .to(0.04, { scaleY: 0.88 * scaleX })
      .to(0.05, { scaleY: scaleX })
      .start();
  }

  isNear({ x, y }: Point, distance: number): boolean {
    return Math.abs(this.node.x - x) < distance && Math.abs(this.node.y - y) < distance;
  }

  /** Tokens that stand lower on the screen are drawn in front of others. */
  get order(): number {
    return -Math.round(this.node.y) * MOST_PRIORITY + this.priority;
  }
  override update(): void {
    this.node.zIndex = this.order;
  }
}

export function playStep(): void {
  AudioHelper.Instance.playEffect(SoundPath.composite_dice_jump);
}

/** Arranges the tokens that share this cell beside each other. */
export function makeRoom(tokens: readonly LudoToken[], cell: Point): void {
  const here = tokens
    .filter((token) => token.node.active && !token.isEnd && token.isNear(cell, SAME))
    .sort((a, b) => a.order - b.order);
  for (const [i, place] of onOneCell(here.length).entries()) here[i]?.stand(place);
}
