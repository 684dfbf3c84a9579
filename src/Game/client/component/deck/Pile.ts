import { Component, type Node, type Point } from '#engine';

/** A place for cards on the table, which holds no game state: the table tells it what to show. */
export abstract class Pile extends Component {
  /** All that is seen of it. */
  show!: Node;
  lightBorder!: Node;

  /** Hides slot and border, as between two rounds. */
  reset(): void {
    this.setSlotActive(false);
    this.setLightBorderActive(false);
  }
  setSlotActive(visible: boolean): void {
    this.show.active = visible;
  }
  setLightBorderActive(visible: boolean): void {
    this.lightBorder.active = visible;
  }
}

/** The position of a node, or of the point that lies `by` from it, in the space of another node. */
export const placeIn = (space: Node, node: Node, by: Point = { x: 0, y: 0 }): Point =>
  space.toLocal(node.toWorld(by));

/** Puts a card on top of the node. */
export function alignTo(place: Node, card: Node, scale: number): void {
  if (card.parent) Object.assign(card, placeIn(card.parent, place));
  card.scale = scale;
}
