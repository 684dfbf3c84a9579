import { contains, type Node, type NodeEvent, type Point, type Touch, view } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import { alignTo, type Pile } from '#src/Game/client/component/deck/Pile';
import type { Group } from '#src/Game/client/component/Group';
import { distance } from '#src/Game/client/global/AnimTool';
import {
  CARD_HAND_POS_Y,
  DECK_ZINDEX,
  MAX_GROUPCOUNT,
  SCALE_DESK,
} from '#src/Game/client/global/enum/game/Const';
import { GroupHelper } from '#src/Game/client/global/GameHelper';
import type { TableBoard } from '../TableBoard';
import { moveBeside, moveTo, type Slot } from './handEdits';

/** A finger that moves less taps. */
const SLACK = 20;
/** How close a dragged card comes to another one before that makes way. */
const NEAR = 8;
const PREVIEW_ZINDEX = DECK_ZINDEX + 20;

interface Held {
  readonly card: Card;
  /** The hand as it would be if the card were dropped now. */
  order: readonly (readonly Card[])[];
  slot: Slot;
  hasMoved: boolean;
}

/** Where a finger is that holds a card, or none. */
type Target = 'finish' | 'open' | 'up' | null;

/** Turns touches on the table into moves: taps on cards and piles, and cards that are dragged. */
export class HandTouch {
  private held: Held | null = null;
  /** The finger came down beside the cards. */
  private isOnTable = false;
  private isDrag = false;
  /** Shows what a drop on a pile would do. */
  private _translucentCard: Card | null = null;

  constructor(private readonly table: TableBoard) {}

  _bindTouchFunc(area: Node): void {
    area.on('touch-start', this._onTouchStart, this);
    area.on('touch-move', this._onTouchMove, this);
    area.on('touch-end', this._onTouchEnd, this);
    area.on('touch-cancel', this._onTouchCancel, this);
  }

  /** The finger has nothing to do with the cards any more. */
  _resetTouch(): void {
    this.held = null;
    this.showPreview(null);
    this.table.NewGroup.active = false;
  }

  _onTouchStart({ detail: { at } }: NodeEvent<Touch>): void {
    const { table } = this;
    this._resetTouch();
    this.isDrag = false;
    table.actions.hideDeckTips();
    table.CloseDeck.hideWildTips();
    if (!isOn(table.CloseDeck, at) && !isOn(table.OpenDeck, at)) this.pick(at);
    this.isOnTable = !this.held;
  }

  _onTouchMove({ detail: { start, at, delta } }: NodeEvent<Touch>): void {
    this.isDrag ||= distance(start, at) > SLACK;
    if (!this.isDrag || !this.held) return;
    this.showNewGroup();
    this.drag(this.held, delta);
    this.showPreview(this.targetAt(at));
  }

  _onTouchEnd({ detail: { at } }: NodeEvent<Touch>): void {
    const { held, table } = this;
    if (!held) {
      if (this.isOnTable) this.tapTable(at);
      return;
    }
    const target = this.targetAt(at);
    if (held.hasMoved) table.hand.clearAllSelectCard();
    this._resetTouch();
    if (target === 'finish') table.actions._out2Finish(held.card);
    else if (target) table.actions._out2Open(held.card);
    else if (held.hasMoved) this.dropOnHand(held);
    else {
      table.hand.lift(held.card);
      table.hand.addSelectCard(held.card);
    }
  }

  _onTouchCancel(): void {
    const { held } = this;
    this._resetTouch();
    if (held?.hasMoved) this.table.hand.redraw();
  }

  private pick(at: Point): void {
    const { hand } = this.table;
    const card = hand._cards.flat().findLast((one) => contains(one.box, at));
    const slot = card && hand._getCardIndex(card);
    if (slot) this.held = { card, slot, order: hand._cards, hasMoved: false };
  }

  private tapTable(at: Point): void {
    const { CloseDeck, FinishDeck, OpenDeck, actions, _wildCard } = this.table;
    if (isOn(CloseDeck, at)) actions.onCloseDeckClicked();
    else if (isOn(FinishDeck, at)) actions.onFinishDeckClicked();
    else if (isOn(OpenDeck, at)) actions.onOpenDeckClicked();
    else if (!this.isDrag && _wildCard && contains(_wildCard.box, at)) actions.onClickWildCard();
  }

  private targetAt(at: Point): Target {
    const { room, FinishDeck, OpenDeck } = this.table;
    if (!this.held || !room.checkDiscard()) return null;
    if (isOn(FinishDeck, at)) return 'finish';
    if (isOn(OpenDeck, at)) return 'open';
    return this.held.card.node.scale <= SCALE_DESK ? 'up' : null;
  }

  // ---- dragging

  private drag(held: Held, by: Point): void {
    const { card } = held;
    this.table.hand.glides.settle(card.node);
    held.hasMoved = true;
    card.pos = { x: card.node.x + by.x, y: card.node.y + by.y };
    do {
      while (this.passCard(held));
    } while (this.changeGroup(held, Math.sign(by.x)));
  }

  /** Beyond the edge of its group's bar the card enters the next group. */
  private changeGroup(held: Held, side: number): boolean {
    const { _groups: bars, glides } = this.table.hand;
    const { card, slot } = held;
    const [bar, next] = [bars[slot.group], bars[slot.group + side]];
    if (!bar || !next || side === 0) return false;
    const { x, width } = glides.restOf(bar.node);
    const beyond = side * (card.node.x - x) + (card.box.width - width) / 2;
    if (beyond <= 0) return false;
    const step = GroupHelper.CardShowWidth();
    this.resize(bar, -step, (-side * step) / 2);
    this.resize(next, step, (-side * step) / 2);
    const index = side > 0 ? 0 : (held.order[slot.group - 1]?.length ?? 0);
    this.place(held, { group: slot.group + side, index });
    // nothing lies over the bar while its only card is away
    bar.node.unseen = held.order[slot.group]?.length === 0;
    next.node.unseen = false;
    return true;
  }

  private resize({ node }: Group, width: number, x: number): void {
    this.table.hand.glides.run(node, () => {
      node.width += width;
      node.x += x;
    });
  }

  /** The neighbour that the card comes upon takes its place. */
  private passCard(held: Held): boolean {
    const { glides } = this.table.hand;
    const { card, slot, order } = held;
    const group = order[slot.group] ?? [];
    const [left, right] = [group[slot.index - 1], group[slot.index + 1]];
    if (right && card.node.x + NEAR >= glides.restOf(right.node).x) {
      glides.run(right.node, () => right.toLeft());
      this.place(held, { group: slot.group, index: slot.index + 1 });
      return true;
    }
    if (left && card.node.x - NEAR <= glides.restOf(left.node).x) {
      glides.run(left.node, () => left.toRight());
      this.place(held, { group: slot.group, index: slot.index - 1 });
      return true;
    }
    return false;
  }

  private place(held: Held, slot: Slot): void {
    held.slot = slot;
    held.order = moveTo(held.order, held.card, slot);
  }

  private dropOnHand({ card, order }: Held): void {
    const { hand } = this.table;
    const { _cards: cards, _groups: bars, glides } = hand;
    const [first, last] = [bars[0], bars.at(-1)].map((bar) => bar && glides.restOf(bar.node));
    if (!first || !last) return;
    const isLeft = card.node.x < first.x - first.width / 2;
    const isRight = card.node.x > last.x + last.width / 2;
    const outermost = cards.at(isLeft ? 0 : -1);
    if (!isLeft && !isRight) hand.rearrange(order);
    else if (cards.length >= MAX_GROUPCOUNT) {
      hand.tellTooMany();
      hand.rearrange(cards);
    } else if (outermost?.length === 1 && outermost[0] === card) hand.redraw();
    else hand.rearrange(moveBeside(cards, card, isLeft ? 'left' : 'right'));
  }

  // ---- hints

  /** Stays where it is until the finger is up. */
  private showNewGroup(): void {
    const { NewGroup, hand } = this.table;
    const last = hand._cards.at(-1)?.at(-1);
    if (NewGroup.active || !last || hand._cards.length >= MAX_GROUPCOUNT) return;
    NewGroup.x = hand.glides.restOf(last.node).x + GroupHelper.CardWidth();
    if (NewGroup.x + NewGroup.width / 2 > view.width / 2) return;
    NewGroup.y = CARD_HAND_POS_Y;
    NewGroup.active = true;
  }

  private showPreview(target: Target): void {
    const { table, held } = this;
    if (!target || !held) {
      if (this._translucentCard?.isValid) this._translucentCard.node.active = false;
      return;
    }
    const code = held.card.idx16;
    if (!this._translucentCard?.isValid) this._translucentCard = table.createCard(code, true);
    const preview = this._translucentCard;
    if (preview.idx16 !== code) preview.init(code, true, table.room.roomData.xcard);
    preview.showTranslucentMask(true);
    alignTo(target === 'finish' ? table.FinishDeck.node : table.OpenDeck.node, preview.node, SCALE_DESK);
    preview.node.zIndex = PREVIEW_ZINDEX;
    preview.node.active = true;
  }
}

const isOn = (pile: Pile, at: Point): boolean => contains(pile.node.worldBox, at);
