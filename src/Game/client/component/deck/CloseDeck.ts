import { ease, type Node, type Point, type Seconds, tween, tweens } from '#engine';
import { type CardCode, getFigure, getIdx16 } from '../../global/cards';
import { DESK_CARD_SCALE, OTHER_CARD_SCALE } from '../../global/enum/game/Const';
import { loadCards } from '../loadCards';
import { alignTo, Pile, placeIn } from './Pile';

const FLIGHT: Seconds = 0.2;
const REST: Seconds = 0.2;
const FADE: Seconds = 0.1;

/** For how long a tap on the cut card shows what is wild. */
const TIP: Seconds = 3;
const TIP_CARD_SCALE = 0.35;
const SUITS = [0, 1, 2, 3];

/** The pile to draw from, with the cut card under it. */
export class CloseDeck extends Pile {
  /** Where the cut card lies. */
  wildParent!: Node;
  /** A card, face down, that flies to another player who draws. */
  drawActionNode!: Node;
  wildCardTips!: Node;
  CardParent!: Node;

  override reset(): void {
    super.reset();
    tweens.stopTarget(this.drawActionNode);
    this.putBack();
  }

  getWildCardPosInTarget(target: Node): Point {
    return placeIn(target, this.wildParent, { x: 5, y: 8 });
  }

  /** Puts a card that is about to be drawn on the pile. */
  alignmentToClose(card: Node): void {
    alignTo(this.node, card, DESK_CARD_SCALE);
  }

  /** `seat`: in the pile's own space. */
  otherUserDrawCloseAction(seat: Point, done = () => {}): void {
    const { drawActionNode } = this;
    this.putBack();
    drawActionNode.active = true;
    tween(drawActionNode)
      .to(FLIGHT, { x: seat.x, y: seat.y, scale: OTHER_CARD_SCALE }, ease.circOut)
      .delay(REST)
      .to(FADE, { opacity: 0 })
      .call(() => {
        this.putBack();
        done();
      })
      .start();
  }

  /** Lays out the four cards with the figure that is wild. A tap on the cut card shows them. */
  setTipsCards(wild: CardCode): void {
    this.CardParent.destroyChildren();
    loadCards((make) => {
      if (!this.isValid) return;
      this.CardParent.destroyChildren();
      for (const suit of SUITS) {
        const card = make(getIdx16(suit, getFigure(wild)), wild);
        this.CardParent.add(Object.assign(card, { scale: TIP_CARD_SCALE }));
      }
    });
  }

  showWildTips(): void {
    this.wildCardTips.active = true;
    this.scheduleOnce(this.hideTips, TIP);
  }
  hideWildTips(): void {
    this.unschedule(this.hideTips);
    this.hideTips();
  }

  private readonly hideTips = (): void => {
    this.wildCardTips.active = false;
  };

  private putBack(): void {
    Object.assign(this.drawActionNode, { x: 0, y: 0, scale: DESK_CARD_SCALE, opacity: 255, active: false });
  }
}
