import { type Node, type Point, type Seconds, tween, view } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import { placeIn } from '#src/Game/client/component/deck/Pile';
import { Group } from '#src/Game/client/component/Group';
import { type HandPlaces, placeGroups } from '#src/Game/client/component/groupPlaces';
import type { CardCode } from '#src/Game/client/global/cards';
import { CARD_HAND_POS_Y, GROUP_ZINDEX, MAX_GROUPCOUNT } from '#src/Game/client/global/enum/game/Const';
import { GroupType } from '#src/Game/client/global/enum/game/Game';
import { GroupHelper } from '#src/Game/client/global/GameHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import type { TableBoard } from '../TableBoard';
import { findFinishCard } from './finishCard';
import { Glides } from './Glides';
import { addTo, append, putTogether, type Slot, slotOf, swap, withoutEmpty } from './handEdits';

type Groups = readonly (readonly CardCode[])[];

const BAR_Y = CARD_HAND_POS_Y - 89;
/** A drawn card comes from far. */
const ARRIVAL: Seconds = 0.5;
const AFTER_ARRIVAL: Seconds = 0.1;
const DEPARTURE: Seconds = 0.2;

/**
 * The player's cards: in groups from left to right, each over a bar that says what it is worth. Every change makes new
 * groups and lays them out; cards and bars that stay glide to their new places.
 */
export class TableHand {
  /** What requests and scores go by. */
  _handFromClient: CardCode[][] = [];
  /** The widgets of the same cards, in the same places. */
  _cards: Card[][] = [];
  _groups: Group[] = [];
  /** Lifted cards, in the order in which they were lifted. */
  _selectCards: Card[] = [];
  readonly glides = new Glides();

  constructor(private readonly table: TableBoard) {}

  /** `from`: where cards that are new come from. */
  creatHand(groups: Groups, from?: Point): void {
    this._handFromClient = groups.map((group) => [...group]);
    this.redraw(from);
  }

  clear(): void {
    for (const part of [...this._groups, ...this._cards.flat()]) part.node.destroy();
    this._handFromClient = [];
    this._cards = [];
    this._groups = [];
    this._selectCards = [];
    this.table.panel.showScore(0);
  }

  // ---- layout

  resetGroups(groups: Groups, duration?: Seconds): void {
    const { table } = this;
    const places = this.place(groups);
    for (const bar of this._groups.splice(places.groups.length)) bar.node.destroy();
    for (const [i, { type, score, x, width }] of places.groups.entries()) {
      const known = this._groups[i];
      const bar = known ?? this.createBar();
      const put = () => Object.assign(bar.node, { x: x - places.width / 2, y: BAR_Y, width });
      if (known) this.glides.run(bar.node, put, duration);
      else put();
      const position = i === 0 ? -1 : Number(i === places.groups.length - 1);
      bar.init(type, score, places.hasPureSequence, position);
      bar.node.unseen = false;
      this._groups[i] = bar;
    }
    table.panel.refreshScore(places);
  }

  resetCards(groups: Groups, from?: Point, duration?: Seconds): void {
    const idle = this._cards.flat();
    const places = this._getCardsPosition(groups);
    this.table.touch._resetTouch();
    this._selectCards = [];
    this._cards = groups.map((codes, g) =>
      codes.map((code, i) => {
        const place = places[g]?.[i] ?? { x: 0, y: CARD_HAND_POS_Y };
        const known = takeOut(idle, code);
        const card = known ?? this.table.createCard(code, true);
        if (!known && from) card.pos = from;
        const put = () => {
          if (card.Clicked) card.onClick();
          card.pos = place;
        };
        if (known || from) this.glides.run(card.node, put, duration);
        else put();
        return card;
      }),
    );
    for (const card of idle) this.table.destoryCard(card);
    this.refreshAddButtons();
    this.table.refreshBottomBtns();
    this.setFinishCard(this._checkFinish());
  }

  redraw(from?: Point): void {
    this.resetGroups(this._handFromClient);
    this.resetCards(this._handFromClient, from);
  }

  _getCardsPosition(groups: Groups): Point[][] {
    const { groups: placed, width } = this.place(groups);
    return placed.map(({ cards }) => cards.map(({ x }) => ({ x: x - width / 2, y: CARD_HAND_POS_Y })));
  }

  getGroupWidth(count: number): number {
    return (count - 1) * GroupHelper.CardShowWidth() + GroupHelper.GroupDefaultWidth();
  }

  private place(groups: Groups): HandPlaces {
    const { xcard = 0, mcard = 0 } = this.table.room.roomData;
    const excess = groups.reduce((sum, { length }) => sum + this.getGroupWidth(length), 0) - view.width;
    const figures = {
      step: GroupHelper.CardShowWidth(),
      // many groups move closer, rather than off the screen
      alone: GroupHelper.GroupDefaultWidth() - Math.max(0, excess) / groups.length,
    };
    return placeGroups(groups, xcard, mcard, 1, figures);
  }

  private createBar(): Group {
    const node = this.table.Prefab_Group.instantiate();
    const bar = node.get(Group);
    if (!bar) throw new Error('the prefab of the groups has no Group');
    this.table.Table.add(node, GROUP_ZINDEX);
    return bar;
  }

  // ---- selection

  /** The card has just been lifted or lowered. */
  addSelectCard(card: Card): void {
    if (this._selectCards.includes(card)) this.removeSelecCard(card);
    else this._selectCards.push(card);
    this.selectionChanged();
  }
  removeSelecCard(card: Card): void {
    this._selectCards = this._selectCards.filter((other) => other !== card);
  }
  clearAllSelectCard(): void {
    for (const card of this._selectCards) if (card.isValid && card.Clicked) this.lift(card);
    this._selectCards = [];
    this.selectionChanged();
  }

  /** Up, or down again. */
  lift(card: Card): void {
    this.glides.run(card.node, () => card.onClick(), 0.08);
  }

  private selectionChanged(): void {
    this.refreshAddButtons();
    this.table.refreshBottomBtns();
  }

  private refreshAddButtons(): void {
    const picked = this._selectCards;
    for (const [i, bar] of this._groups.entries()) {
      bar.setAddButton(picked.length > 0 && !this._cards[i]?.some((card) => picked.includes(card)));
    }
  }

  // ---- changes by the player

  /** Shows the new groups, and tells the service of them. */
  rearrange(cards: readonly (readonly Card[])[]): void {
    this._cards = withoutEmpty(cards);
    this._cards2hand();
    this.redraw();
    this.table.game.sendSyncCard(this._handFromClient);
  }

  _onAddHere({ detail: bar }: BusEvent<Group>): void {
    const to = this.indexOf(bar);
    if (to >= 0) this.rearrange(addTo(this._cards, this._selectCards, to));
  }
  _onMoveLeft({ detail: bar }: BusEvent<Group>): void {
    const at = this.indexOf(bar);
    this.rearrange(swap(this._cards, at - 1, at));
  }
  _onMoveRight({ detail: bar }: BusEvent<Group>): void {
    const at = this.indexOf(bar);
    this.rearrange(swap(this._cards, at, at + 1));
  }

  onGroupClicked(): void {
    const { xcard = 0 } = this.table.room.roomData;
    const typeOf = (cards: readonly Card[]) =>
      GroupHelper.getGroupType(
        cards.map((card) => card.idx16),
        xcard,
      );
    const grouped = putTogether(
      this._cards,
      this._selectCards,
      (cards) => typeOf(cards) === GroupType.Invalid,
    );
    if (grouped) this.rearrange(grouped);
    else this.tellTooMany();
  }

  tellTooMany(): void {
    this.table.showTips('TIPS_GROUPS', { num: MAX_GROUPCOUNT });
  }

  private indexOf(bar: Group | undefined): number {
    return bar ? this._groups.indexOf(bar) : -1;
  }

  // ---- cards that come and go

  _getCardIndex(card: Card): Slot | null {
    return slotOf(this._cards, card);
  }

  _removeCard(card: Card): void {
    this._cards = this._cards.map((group) => group.filter((other) => other !== card));
    this.removeSelecCard(card);
    this._cards2hand();
  }

  _cards2hand(): void {
    this._handFromClient = withoutEmpty(this._cards).map((group) => group.map((card) => card.idx16));
  }

  /** A drawn card, from where it lies now. */
  _pushNewCard(card: Card, done: () => void): void {
    this._cards = append(this._cards, card);
    this._cards2hand();
    this.resetGroups(this._handFromClient, ARRIVAL);
    this.resetCards(this._handFromClient, undefined, ARRIVAL);
    tween(card.node)
      .delay(ARRIVAL + AFTER_ARRIVAL)
      .call(done)
      .start();
  }

  /** Takes a card out; the callback gets what is left to be done with it. */
  _outHandCard(card: Card, to: Node, scale: number, done: (card: Card) => void): void {
    this.release(card);
    this.redraw();
    card.moveCard(DEPARTURE, placeIn(this.table.Table, to), scale, scale, () => done(card), true, false);
  }

  /** Out of the hand, lowered and at rest. */
  release(card: Card): void {
    this._removeCard(card);
    this.selectionChanged();
    this.glides.settle(card.node);
    card.hideTip();
    if (card.Clicked) card.onClick();
  }

  /** Of equal cards the one furthest to the right. */
  findCard(code: CardCode): Card | undefined {
    return this._cards.flat().findLast((card) => card.idx16 === code);
  }

  _onAutoSort(): void {
    this.creatHand(this.table.room.declearCards);
  }

  // ---- the card with which the hand could finish

  /** `strict`: only while a card has to be thrown, none has been picked, and none lies on the finish slot. */
  _checkFinish(strict = true): Slot | null {
    const { room, _operateCard } = this.table;
    const { optData, roomData } = room;
    if (strict && (optData.cstate !== 1 || this._selectCards.length > 0 || _operateCard)) return null;
    const scores = this._groups.map((bar) => bar.score);
    return findFinishCard(this._handFromClient, scores, roomData.xcard ?? 0, this.table.play?.cls);
  }

  setFinishCard(slot: Slot | null): void {
    const card = slot && this._cards[slot.group]?.[slot.index];
    if (!card) return;
    this.lift(card);
    this.addSelectCard(card);
  }
}

/** The first card of this code. */
function takeOut(cards: Card[], code: CardCode): Card | undefined {
  const at = cards.findIndex((card) => card.idx16 === code);
  return at < 0 ? undefined : cards.splice(at, 1)[0];
}
