import { ease, type Label, type Node, type Point, type Seconds, tween } from '#engine';
import { CARD_ZINDEX, DESK_CARD_SCALE, OTHER_CARD_SCALE } from '../../global/enum/game/Const';
import type { Card } from '../Card';
import { alignTo, Pile, placeIn } from './Pile';

const TAKEN: Seconds = 0.2;
const REST: Seconds = 0.2;
const FADE: Seconds = 0.1;
const THROWN: Seconds = 0.3;

/** The pile onto which the players discard. */
export class OpenDeck extends Pile {
  /** How many cards have been thrown, for those who watch. */
  CountNode!: Node;
  OpenCardCount!: Label;

  getOpenDeckPosInTarget(target: Node): Point {
    return placeIn(target, this.node);
  }

  setCountNodeActive(visible: boolean): void {
    this.CountNode.active = visible;
  }
  updateOpenCardCount(count: number): void {
    this.OpenCardCount.text = count;
  }

  alignmentToOpen(card: Node): void {
    alignTo(this.node, card, DESK_CARD_SCALE);
  }

  // `seat`: in the card's space.

  otherUserDrawOpenAction({ node }: Card, seat: Point, done = () => {}): void {
    this.alignmentToOpen(node);
    node.active = true;
    tween(node)
      .to(TAKEN, { x: seat.x, y: seat.y, scale: OTHER_CARD_SCALE }, ease.circOut)
      .delay(REST)
      .to(FADE, { opacity: 0 })
      .set({ active: false })
      .call(done)
      .start();
  }

  otherUserDiscardAction(card: Card, seat: Point, done = () => {}): void {
    Object.assign(card.node, { x: seat.x, y: seat.y, scale: OTHER_CARD_SCALE });
    this.throwHere(card, done);
  }

  selfDisCardAction(card: Card, done = () => {}): void {
    card.node.zIndex = CARD_ZINDEX;
    this.throwHere(card, done);
  }

  private throwHere({ node }: Card, done: () => void): void {
    if (!node.parent) return;
    const { x, y } = this.getOpenDeckPosInTarget(node.parent);
    node.active = true;
    tween(node).to(THROWN, { x, y, scale: DESK_CARD_SCALE }, ease.circOut).call(done).start();
  }
}
