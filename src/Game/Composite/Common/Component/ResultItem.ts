import { Component, type Label, type Node, type Prefab, type Sprite } from '#engine';

/** How the result of a round is written. */
export interface ResultLook {
  /** The picture behind. */
  readonly ground: string;
  readonly points: string | number;
  /** Below the points, where there is room. */
  readonly second?: string;
  readonly color?: number;
  /** The picture of a suit. */
  readonly suit?: string;
  /** With a golden border. */
  readonly isGold?: boolean;
}

/** A past round in a strip or on a board. */
export class ResultItem extends Component {
  Background!: Sprite;
  Points!: Label;
  Second: Label | null = null;
  Suit: Sprite | null = null;
  GoldBorder: Node | null = null;

  show({ ground, points, second = '', color, suit = '', isGold = false }: ResultLook): void {
    this.Background.path = ground;
    this.Points.text = points;
    if (color !== undefined) this.Points.node.color = color;
    if (this.Second) this.Second.text = second;
    if (this.Suit) this.Suit.path = suit;
    if (this.GoldBorder) this.GoldBorder.active = isGold;
  }
}

export function resultItem(prefab: Prefab, look: ResultLook): Node {
  const node = prefab.instantiate();
  node.get(ResultItem)?.show(look);
  return node;
}
