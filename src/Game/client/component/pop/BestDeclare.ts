import { type Label, type Node, type Prefab, type Seconds, tween } from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { getTotalScore } from '#src/Game/client/global/melds';
import { AutoSort } from '#src/Game/client/logic/game/sort/AutoSort';
import { Card } from '../Card';
import { Group } from '../Group';
import { type GroupPlace, placeGroups } from '../groupPlaces';
import { GameWindow } from './GameWindow';

/** The size of the cards, compared with those at the table. */
const SCALE = 0.8;
const BAR_Y = -60;
const BAR_Z = 99;
/** Where the cards come from. */
const START_X = 300;
/** How much longer than the hand the line is. */
const MORE = 190;

const STEP: Seconds = 0.1;

/** Shows how a player's cards could have been declared best, card by card. */
export class BestDeclare extends GameWindow<'BestDeclare'> {
  Prefab_Card!: Prefab;
  Prefab_Group!: Prefab;
  /** Shows once all cards lie there. */
  BestScore!: Label;
  /** Its origin is its left edge. */
  CardParent!: Node;
  /** Turned by a quarter: its height runs along the cards. */
  Line!: Node;
  /** Holds the cards and the line. Its width is the room that they have. */
  Hand!: Node;

  show(declared: readonly (readonly CardCode[])[], wild: CardCode, maxScore: number, maxCards: number): void {
    const hand = AutoSort.Instance.getHands(declared, wild);
    const { groups, width, hasPureSequence } = placeGroups(hand, wild, maxCards, SCALE);
    const deal = tween(this.node);
    for (const group of groups) {
      const bar = this.addBar(group, hasPureSequence);
      for (const { card, x } of group.cards) deal.call(this.addCard(card, wild, x)).delay(STEP);
      deal
        .delay(2 * STEP)
        .call(() => void (bar.active = true))
        .delay(STEP);
    }
    this.CardParent.width = width;
    this.CardParent.x = -width / 2;
    this.Line.height = width + MORE;
    this.Hand.scale = Math.min(1, this.Hand.width / (width + MORE));
    this.BestScore.text = getTotalScore(hand, wild, maxScore, maxCards);
    this.BestScore.node.active = false;
    this.node.active = true;
    deal.call(() => this.showScore()).start();
  }

  close(): void {
    this.node.destroy();
  }
  onCloseClicked(): void {
    this.close();
  }

  private addBar({ type, score, x, width }: GroupPlace, hasPureSequence: boolean): Node {
    const bar = this.Prefab_Group.instantiate();
    Object.assign(bar, { x, y: BAR_Y, width, active: false });
    this.CardParent.add(bar, BAR_Z);
    bar.get(Group)?.initNoDetail(type, score, hasPureSequence);
    return bar;
  }

  /** Returns the function that deals the card. */
  private addCard(code: CardCode, wild: CardCode, x: number): () => void {
    const node = this.Prefab_Card.instantiate();
    Object.assign(node, { x: START_X, active: false });
    this.CardParent.add(node);
    const card = node.get(Card);
    card?.init(code, true, wild);
    return () => {
      node.active = true;
      card?.moveCard(STEP, { x, y: 0 }, SCALE, SCALE);
    };
  }

  private showScore(): void {
    const { node } = this.BestScore;
    Object.assign(node, { active: true, scale: 0 });
    tween(node).to(STEP, { scale: 1.2 }).to(STEP, { scale: 1 }).start();
  }
}
