import { Component, type Node, type Point, type Seconds, tween, tweens } from '#engine';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import {
  CARD_SHOW_WIDTH,
  CARD_WIDTH,
  DESK_CARD_ROTATE_WILD,
  DESK_CARD_SCALE,
  DESK_CARD_SCALE_WILD,
  SoundPath,
} from '../global/enum/game/Const';
import { GroupHelper } from '../global/GameHelper';
import type { Card } from './Card';
import type { Turned } from './CardFace';
import { alignTo } from './deck/Pile';

/** The time between two cards of a deal. */
const BEAT: Seconds = 0.08;
const FLIGHT: Seconds = 0.2;
const FLIP: Seconds = 0.5;
const GATHERING: Seconds = 0.1;
const TO_TABLE: Seconds = 0.35;
const CUT_FLIP: Seconds = 0.12;
const CUT_SLIDE: Seconds = 0.24;

/** How the cut card lies. As it is turned over, its angle has the opposite sign. */
export const CUT: Turned = { turn: -180, angle: -DESK_CARD_ROTATE_WILD };

/** The pack from which a round is dealt. */
export class Dealer extends Component {
  show!: Node;

  private running = false;

  reset(): void {
    this.show.active = false;
    this.running = false;
    tweens.stopTarget(this.node);
  }

  alignmentToDealer(card: Node): void {
    alignTo(this.node, card, DESK_CARD_SCALE);
  }

  /** Lays the player's cards out in a row, turns them up and gathers them. Does nothing during a deal. */
  dealerHandCard(cards: readonly Card[], y: number, done = () => {}): void {
    if (this.running) return;
    this.running = true;
    this.show.active = true;
    const left = (-cards.length * CARD_SHOW_WIDTH) / 2;
    const gather = () => {
      for (const card of cards)
        card.moveCard(
          GATHERING,
          { x: 0, y },
          1,
          1,
          () => {
            if (card !== cards.at(-1)) return;
            done();
            this.running = false;
          },
          true,
          false,
        );
    };
    for (const card of cards) {
      this.alignmentToDealer(card.node);
      card.node.active = false;
    }
    const deal = tween(this.node);
    for (const [i, card] of cards.entries()) {
      const turned = i === cards.length - 2 ? gather : undefined;
      const lay = () =>
        card.moveCard(
          FLIGHT,
          { x: left + i * CARD_SHOW_WIDTH, y },
          1,
          1,
          () => card.flipCard(FLIP, { turn: 180 }, false, turned),
          true,
          false,
        );
      deal
        .call(() => {
          card.node.active = true;
          playDeal();
          lay();
        })
        .delay(BEAT);
    }
    deal.start();
  }

  /** Turns up the card that opens the round. */
  dealerOpenDeck(card: Card, to: Point, done = () => {}): void {
    this.alignmentToDealer(card.node);
    playDeal();
    card.moveCard(TO_TABLE, to, DESK_CARD_SCALE, DESK_CARD_SCALE);
    card.flipCard(TO_TABLE, { turn: 180 }, false, done);
  }

  /** Lays the cut card open beside the pile and slides it under. From then on wild cards carry their mark. */
  dealerWildCard(card: Card, to: Point, done = () => {}): void {
    const scale = DESK_CARD_SCALE_WILD;
    const beside = { x: to.x - CARD_WIDTH * scale, y: to.y };
    const slide = () => card.moveCard(CUT_SLIDE, to, scale, scale, finish, false);
    const finish = () => {
      GroupHelper.setIsShowWildCard(true);
      done();
    };
    this.alignmentToDealer(card.node);
    playDeal();
    card.moveCard(TO_TABLE, beside, scale, scale, () => card.flipCard(CUT_FLIP, CUT, false, slide), false);
  }
}

const playDeal = (): void => void AudioHelper.Instance.playEffect(SoundPath.common_discard);
