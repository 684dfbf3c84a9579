import { type Node, type Point, type Seconds, tween, view } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import { placeIn } from '#src/Game/client/component/deck/Pile';
import { Group } from '#src/Game/client/component/Group';
import { type HandPlaces, placeGroups } from '#src/Game/client/component/groupPlaces';
import type { CardCode } from '#src/Game/client/global/cards';
import { CARD_HAND_POS_Y, MAX_GROUPCOUNT } from '#src/Game/client/global/enum/game/Const';
import { GroupType } from '#src/Game/client/global/enum/game/Game';
import { GroupHelper } from '#src/Game/client/global/GameHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import type { TableBoard } from '../TableBoard';
import { findFinishCard } from './finishCard';
import { type HandFigures, HandLayout } from './HandLayout';
import { addTo, append, putTogether, type Slot, slotOf, swap } from './handEdits';

type Groups = readonly (readonly CardCode[])[];

const BAR_Y = CARD_HAND_POS_Y - 89;
/** Longer than other moves, as a drawn card comes from far away. */
const ARRIVAL: Seconds = 0.5;
const AFTER_ARRIVAL: Seconds = 0.1;
const DEPARTURE: Seconds = 0.2;

/** The player's cards at the rummy table: picked by taps, and known to the service in their groups. */
export class TableHand extends HandLayout<Group> {
  /** Lifted cards, in the order in which they were lifted. */
  _selectCards: Card[] = [];

  constructor(protected readonly table: TableBoard) {
    super();
  }

  override clear(): void {
    super.clear();
    this._selectCards = [];
    this.table.panel.showScore(0);
  }

  // ---- layout

  get figures(): HandFigures {
    const [step, cardWidth] = [GroupHelper.CardShowWidth(), GroupHelper.CardWidth()];
    return { step, cardWidth, reach: 0, cardY: CARD_HAND_POS_Y, barY: BAR_Y };
  }

  override resetCards(groups: Groups, from?: Point, duration?: Seconds): void {
    this.table.touch._resetTouch();
    this._selectCards = [];
    super.resetCards(groups, from, duration);
    this.refreshAddButtons();
    this.table.refreshBottomBtns();
    this.setFinishCard(this._checkFinish());
  }

  protected place(groups: Groups): HandPlaces {
    const { xcard = 0, mcard = 0 } = this.table.room.roomData;
    const [step, alone] = [GroupHelper.CardShowWidth(), GroupHelper.GroupDefaultWidth()];
    const excess = groups.reduce((sum, { length }) => sum + (length - 1) * step + alone, 0) - view.width;
    // many groups move closer, rather than off the screen
    const figures = { step, alone: alone - Math.max(0, excess) / groups.length };
    return placeGroups(groups, xcard, mcard, 1, figures);
  }

  protected makeBar(): Group {
    const bar = this.table.Prefab_Group.instantiate().get(Group);
    if (!bar) throw new Error('the prefab of the groups has no Group');
    return bar;
  }

  protected showWorth(places: HandPlaces): void {
    const last = places.groups.length - 1;
    for (const [i, { type, score }] of places.groups.entries()) {
      this._groups[i]?.init(type, score, places.hasPureSequence, i === 0 ? -1 : Number(i === last));
    }
    this.table.panel.refreshScore(places);
  }

  // ---- selection

  /** Selects a card that has just been lifted, or deselects one that has been lowered. */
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

  /** Lifts a card, or lowers it again. */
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
  override rearrange(cards: readonly (readonly Card[])[]): void {
    super.rearrange(cards);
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

  override _removeCard(card: Card): void {
    super._removeCard(card);
    this.removeSelecCard(card);
  }

  /** Adds a drawn card, which glides here from where it lies. */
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

  /** Takes a card out of the hand and moves it to `to`. `done` gets the card once it has arrived. */
  _outHandCard(card: Card, to: Node, scale: number, done: (card: Card) => void): void {
    this.release(card);
    this.redraw();
    card.moveCard(DEPARTURE, placeIn(this.table.Table, to), scale, scale, () => done(card), true, false);
  }

  /** Takes a card out of the hand, lowered and at rest. */
  release(card: Card): void {
    this._removeCard(card);
    this.selectionChanged();
    this.glides.settle(card.node);
    card.hideTip();
    if (card.Clicked) card.onClick();
  }

  /** If the hand has two equal cards, the one further to the right. */
  findCard(code: CardCode): Card | undefined {
    return this._cards.flat().findLast((card) => card.idx16 === code);
  }

  _onAutoSort(): void {
    this.creatHand(this.table.room.declearCards);
  }

  // ---- the card with which the hand could finish

  /** Finds that card only while one has to be thrown, none is picked, and none lies on the finish slot. */
  _checkFinish(): Slot | null {
    const { room, _operateCard } = this.table;
    const { optData, roomData } = room;
    if (optData.cstate !== 1 || this._selectCards.length > 0 || _operateCard) return null;
    const scores = this._groups.map((bar) => bar.score);
    return findFinishCard(this._handFromClient, scores, roomData.xcard ?? 0, this.table.play?.cls);
  }

  /** Whether the hand, grouped as it is, would cost nothing without that card. */
  winsWithout(thrown: Card): boolean {
    const { room, maxScore } = this.table;
    const { xcard = 0, mcard = 0 } = room.roomData;
    const rest = this._cards.map((group) =>
      group.filter((card) => card !== thrown).map(({ idx16 }) => idx16),
    );
    return GroupHelper.getTotalScore(rest, xcard, maxScore, mcard) === 0;
  }

  setFinishCard(slot: Slot | null): void {
    const card = slot && this._cards[slot.group]?.[slot.index];
    if (!card) return;
    this.lift(card);
    this.addSelectCard(card);
  }
}
