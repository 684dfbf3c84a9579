import { type Node, type Point, type Seconds, tween } from '#engine';
import { DESK_CARD_SCALE, HAND_CARD_SCALE, OTHER_CARD_SCALE } from '../../global/enum/game/Const';
import type { Card } from '../Card';
import { alignTo, Pile, placeIn } from './Pile';

const FLIGHT: Seconds = 0.1;
const REST: Seconds = 0.1;

/** The place for the card with which a player finishes. */
export class FinishDeck extends Pile {
  getFinishDeckPosInTarget(target: Node): Point {
    return placeIn(target, this.node);
  }

  /** `seat`: in the card's space. */
  otherUserFinishAction(card: Card, seat: Point, done = () => {}): void {
    card.open = false;
    Object.assign(card.node, { x: seat.x, y: seat.y, scale: OTHER_CARD_SCALE });
    this.take(card, () => {
      card.open = true;
      done();
    });
  }

  selfFinishAction(card: Card, done = () => {}): void {
    card.open = true;
    card.node.scale = HAND_CARD_SCALE;
    this.take(card, done);
  }

  /** Moves the card to the open pile after an invalid declaration. */
  finishMoveToOpen(card: Card, to: Point, done = () => {}): void {
    const { node } = card;
    alignTo(this.node, node, DESK_CARD_SCALE);
    card.open = true;
    node.active = true;
    tween(node).to(FLIGHT, { x: to.x, y: to.y }).call(done).start();
  }

  private take({ node }: Card, done: () => void): void {
    if (!node.parent) return;
    const { x, y } = this.getFinishDeckPosInTarget(node.parent);
    node.active = true;
    tween(node).to(FLIGHT, { x, y, scale: DESK_CARD_SCALE }).delay(REST).call(done).start();
  }
}
