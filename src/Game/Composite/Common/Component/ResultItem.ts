import { Component, type Label, type Node, type Prefab, type Sprite } from '#engine';

/** What the result of a round looks like. */
export interface ResultLook {
  /** The background picture. */
  readonly ground: string;
  readonly points: string | number;
  readonly color?: number;
  /** The picture of a suit, or another sign. */
  readonly suit?: string;
  readonly isGold?: boolean;
}

/** A past round in a strip or on a board. */
export class ResultItem extends Component {
  Background!: Sprite;
  Points!: Label;
  Suit: Sprite | null = null;
  GoldBorder: Node | null = null;

  show({ ground, points, color, suit = '', isGold = false }: ResultLook): void {
    this.Background.path = ground;
    this.Points.text = points;
    if (color !== undefined) this.Points.node.color = color;
    if (this.Suit) this.Suit.path = suit;
    if (this.GoldBorder) this.GoldBorder.active = isGold;
  }
}

export function resultItem(prefab: Prefab, look: ResultLook): Node {
  const node = prefab.instantiate();
  node.get(ResultItem)?.show(look);
  return node;
}
