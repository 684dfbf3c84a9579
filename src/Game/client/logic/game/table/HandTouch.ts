import { contains, type Node, type NodeEvent, type Point, type Touch, view } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import { alignTo } from '#src/Game/client/component/deck/Pile';
import { distance } from '#src/Game/client/global/AnimTool';
import { DECK_ZINDEX, MAX_GROUPCOUNT, SCALE_DESK } from '#src/Game/client/global/enum/game/Const';
import type { CardTable, HandLayout } from './HandLayout';
import { moveBeside, moveTo, type Slot, slotOf } from './handEdits';

/** A finger that moves less than this taps. */
const SLACK = 20;
/** How close a dragged card comes to another one before that makes way. */
const NEAR = 8;

interface Held {
  readonly card: Card;
  /** The hand as it would be if the card were dropped now. */
  order: readonly (readonly Card[])[];
  slot: Slot;
  hasMoved: boolean;
}

/** Where a card can be dropped outside of the hand. */
export type Drop = 'finish' | 'open';

/** What HandTouch needs of a table. */
interface TouchTable extends CardTable {
  readonly hand: HandLayout;
  /** Shows where a card can be dropped for a group of its own. */
  readonly NewGroup: Node;
}

/** Turns touches on a rummy table into moves: taps on cards and piles, and cards that are dragged. */
export abstract class HandTouch {
  private held: Held | null = null;
  /** The finger came down beside the cards. */
  private isOnTable = false;
  protected isDrag = false;
  /** Shows what a drop on a pile would do. */
  private _translucentCard: Card | null = null;

  protected abstract readonly table: TouchTable;
  protected abstract readonly closed: Node;
  protected abstract readonly places: Readonly<Record<Drop, Node>>;

  /** The zIndex of the card that shows what a drop would do. */
  protected readonly previewZ: number = DECK_ZINDEX + 20;

  protected abstract tapTable(at: Point): void;
  protected abstract tapCard(card: Card): void;
  protected abstract canDrop(): boolean;
  protected abstract drop(card: Card, place: Drop): void;
  /** Called when a card is dropped for a new group, but there can't be any more groups. */
  protected abstract refuseGroup(): void;

  _bindTouchFunc(area: Node): void {
    area.on('touch-start', this._onTouchStart, this);
    area.on('touch-move', this._onTouchMove, this);
    area.on('touch-end', this._onTouchEnd, this);
    area.on('touch-cancel', this._onTouchCancel, this);
  }

  protected get hasMoved(): boolean {
    return this.held?.hasMoved === true;
  }

  /** Lets go of the card that the finger holds, and hides the hints. */
  _resetTouch(): void {
    this.held = null;
    this.showPreview(null);
    this.table.NewGroup.active = false;
  }

  _onTouchStart({ detail: { at } }: NodeEvent<Touch>): void {
    this._resetTouch();
    this.isDrag = false;
    if (!isOn(this.closed, at) && !isOn(this.places.open, at)) this.pick(at);
    this.isOnTable = !this.held;
  }

  _onTouchMove({ detail: { start, at, delta } }: NodeEvent<Touch>): void {
    this.isDrag ||= distance(start, at) > SLACK;
    if (!this.isDrag || !this.held) return;
    this.showNewGroup();
    this.drag(this.held, delta);
    this.showPreview(this.dropAt(at));
  }

  _onTouchEnd({ detail: { at } }: NodeEvent<Touch>): void {
    const { held } = this;
    if (!held) {
      if (this.isOnTable) this.tapTable(at);
      return;
    }
    const place = this.dropAt(at);
    this._resetTouch();
    if (place) this.drop(held.card, place);
    else if (held.hasMoved) this.dropOnHand(held);
    else this.tapCard(held.card);
  }

  _onTouchCancel(): void {
    const { hasMoved } = this;
    this._resetTouch();
    if (hasMoved) this.putBack();
  }
  protected putBack(): void {
    this.table.hand.redraw();
  }

  private pick(at: Point): void {
    const { _cards: order } = this.table.hand;
    const card = order.flat().findLast((one) => contains(one.box, at));
    const slot = card && slotOf(order, card);
    if (slot) this.held = { card, slot, order, hasMoved: false };
  }

  /** A card that is dragged up to the height of the piles counts as dropped on the open one. */
  private dropAt(at: Point): Drop | null {
    if (!this.held || !this.canDrop()) return null;
    if (isOn(this.places.finish, at)) return 'finish';
    return isOn(this.places.open, at) || this.held.card.node.scale <= SCALE_DESK ? 'open' : null;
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
    const { _groups: bars, glides, figures } = this.table.hand;
    const { card, slot } = held;
    const [bar, next] = [bars[slot.group]?.node, bars[slot.group + side]?.node];
    if (!bar || !next || side === 0) return false;
    const { x, width } = glides.restOf(bar);
    const beyond = side * (card.node.x - x) + (card.box.width - width) / 2;
    const { step, reach } = figures;
    if (beyond <= reach) return false;
    this.resize(bar, -step, (-side * step) / 2);
    this.resize(next, step, (-side * step) / 2);
    const index = side > 0 ? 0 : (held.order[slot.group - 1]?.length ?? 0);
    this.place(held, { group: slot.group + side, index });
    // nothing lies over the bar while its only card is away
    bar.unseen = held.order[slot.group]?.length === 0;
    next.unseen = false;
    return true;
  }

  private resize(node: Node, width: number, x: number): void {
    this.table.hand.glides.run(node, () => {
      node.width += width;
      node.x += x;
    });
  }

  /** A neighbour that the dragged card reaches changes places with it. */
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
    else if (cards.length >= MAX_GROUPCOUNT) this.refuseGroup();
    else if (outermost?.length === 1 && outermost[0] === card) hand.redraw();
    else hand.rearrange(moveBeside(cards, card, isLeft ? 'left' : 'right'));
  }

  // ---- hints

  /** Shows where to drop a card for a new group. The hint stays there until the finger is up. */
  private showNewGroup(): void {
    const { NewGroup, hand } = this.table;
    const last = hand._cards.at(-1)?.at(-1);
    if (NewGroup.active || !last || hand._cards.length >= MAX_GROUPCOUNT) return;
    const { cardWidth, cardY } = hand.figures;
    NewGroup.x = hand.glides.restOf(last.node).x + cardWidth;
    if (NewGroup.x + NewGroup.width / 2 > view.width / 2) return;
    NewGroup.y = cardY;
    NewGroup.active = true;
  }

  private showPreview(place: Drop | null): void {
    const { table, held } = this;
    if (!place || !held) {
      if (this._translucentCard?.isValid) this._translucentCard.node.active = false;
      return;
    }
    const { idx16, wild } = held.card;
    if (!this._translucentCard?.isValid) this._translucentCard = table.createCard(idx16, true);
    const preview = this._translucentCard;
    if (preview.idx16 !== idx16) preview.init(idx16, true, wild);
    preview.showTranslucentMask(true);
    alignTo(this.places[place], preview.node, SCALE_DESK);
    preview.node.zIndex = this.previewZ;
    preview.node.active = true;
  }
}

export const isOn = (place: Node, at: Point): boolean => contains(place.worldBox, at);
