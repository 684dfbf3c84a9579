import type { Label, Node, Prefab, Seconds, Sprite } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import { alignTo, placeIn } from '#src/Game/client/component/deck/Pile';
import type { CardCode } from '#src/Game/client/global/cards';
import { CARD_ZINDEX, DECK_ZINDEX, DESK_CARD_SCALE } from '#src/Game/client/global/enum/game/Const';
import { LogEvent } from '#src/Game/client/global/enum/game/Event';
import { AutoSort } from '#src/Game/client/logic/game/sort/AutoSort';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { SingleLoseMoney, SingleUserModel } from '../User/SingleUserModel';
import { Card_Alpha } from './Card_Alpha';
import { ComputerTurns } from './ComputerTurns';
import { isLargeSet, LARGEST_SET } from './GroupHelper_Alpha';
import { ShellHand } from './ShellHand';
import { ShellTable } from './ShellTable';
import { ShellTouch } from './ShellTouch';
import * as dealer from './TestTool_Alpha';

const FLIGHT: Seconds = 0.15;
/** How many cards of a pile are seen: the shadows of more would add up. */
const SEEN = 3;

/** Rummy with one deck against computer players, who never declare. */
export class Second extends ShellTable {
  Card_Alpha!: Prefab;
  Group_Alpha!: Prefab;
  /** Everything that lies on the table. */
  Table!: Node;
  /** Takes the touches on cards and piles. */
  Root!: Node;
  CloseDeck!: Node;
  OpenDeck!: Node;
  FinishDeck!: Node;
  CloseDeckLight!: Node;
  OpenDeckLight!: Node;
  /** Shows that the hand wins. */
  FinishDeckLight!: Node;
  /** What is seen of the closed pile. */
  Pack!: Node;
  NewGroup!: Node;
  /** Where the card lies whose figure is wild. */
  xCard!: Node;
  Declare!: Node;
  Score!: Label;
  /** The computer players, in the order of their turns, and their rings. */
  OtherHeadList!: readonly Node[];
  timeProgress!: readonly Sprite[];

  _xCard: CardCode = 0;
  /** The top card is the last one. */
  private _openCards: Card[] = [];
  /** Whether the player has declared. */
  isOver = false;
  /** The card with which the player is about to declare. */
  private finishCard: Card | undefined;
  private _canGetCard = false;

  protected readonly scene = 'Rummy';
  readonly hand = new ShellHand(this);
  readonly touch = new ShellTouch(this);
  readonly others = new ComputerTurns(this);

  override onLoad(): void {
    SingleUserModel.Instance.setOtherName();
  }
  override start(): void {
    log({ scene: 'Second' });
    for (const pile of [this.CloseDeck, this.OpenDeck, this.FinishDeck]) pile.zIndex = DECK_ZINDEX;
    this.canGetCard = true;
    dealer.reset('Rummy');
    this._xCard = dealer.getWild() ?? 0;
    const wild = this.createCard(this._xCard, true);
    this.xCard.add(Object.assign(wild.node, { scale: DESK_CARD_SCALE }), CARD_ZINDEX);
    const first = this.drawClosed();
    if (first) this.pushOpenCard(first);
    this.hand.creatHand(this.sorted([dealer.getHandCards()]));
    this.others._aiCards = dealer.getHandCards();
    this.touch._bindTouchFunc(this.Root);
  }

  createCard(code: CardCode, open: boolean): Card_Alpha {
    const card = this.Card_Alpha.instantiate().get(Card_Alpha);
    if (!card) throw new Error('the prefab of the cards has no Card_Alpha');
    this.Table.add(card.node, CARD_ZINDEX);
    card.init(code, open, this._xCard);
    return card;
  }
  /** The next card of the closed pile, which may be empty. */
  drawClosed(): Card | undefined {
    const code = dealer.getCard();
    if (dealer.getRandomValue(0) === undefined) this.turnOpenPile();
    this.Pack.active = dealer.getRandomValue(0) !== undefined;
    if (code === undefined) return undefined;
    const card = this.createCard(code, false);
    alignTo(this.CloseDeck, card.node, DESK_CARD_SCALE);
    return card;
  }
  /** Makes a new closed pile of all open cards but the top one. */
  private turnOpenPile(): void {
    const under = this._openCards.splice(0, this._openCards.length - 1);
    dealer.putBack(under.map(({ idx16 }) => idx16));
    for (const { node } of under) node.destroy();
  }
  showScore(score: number): void {
    this.Score.text = LanguageModel.getString('TABLE_SCORE', { num: score });
  }

  // ---- the player's turn

  get canGetCard(): boolean {
    return this._canGetCard;
  }
  set canGetCard(can: boolean) {
    this._canGetCard = can;
    this.showDraw();
    this.FinishDeckLight.active = !can && this.hand.isComplete;
  }
  /** Players who are about to declare can't draw. */
  private get mayDraw(): boolean {
    return this.canGetCard && !this.finishCard;
  }
  private showDraw(): void {
    this.CloseDeckLight.active = this.mayDraw && this.Pack.active;
    this.OpenDeckLight.active = this.mayDraw;
  }

  onCloseDeckClicked(): void {
    log({ click: 'CloseDeck' });
    if (!this.mayDraw) return;
    const card = this.drawClosed();
    if (card) this.take(card);
  }
  onOpenDeckClicked(): void {
    log({ click: 'OpenDeck' });
    const card = this.mayDraw && this.popOpenCard();
    if (card) this.take(card);
  }
  private take(card: Card): void {
    this.addToHand(card);
    this.canGetCard = false;
  }
  private addToHand({ idx16, node, pos }: Card): void {
    node.destroy();
    this.hand.creatHand(this.sorted([...this.hand._handFromClient, [idx16]]), pos);
  }
  /** Sorts a hand. If a set is too large for this table, the surplus cards become a group of their own. */
  private sorted(hand: readonly (readonly CardCode[])[]): CardCode[][] {
    const groups = AutoSort.Instance.getHands(hand, this._xCard);
    return groups.flatMap((group) =>
      isLargeSet(group, this._xCard) ? [group.slice(0, LARGEST_SET), group.slice(LARGEST_SET)] : [group],
    );
  }

  /** Throws a card away, or gives it back if the player hasn't drawn one. */
  _out2Open(card: Card): void {
    if (!this.hand.isFull) {
      this._card2Original();
      return;
    }
    this.release(card);
    this.pushOpenCard(card);
    this.others.start();
  }
  _out2Finish(card: Card): void {
    if (this.finishCard) {
      this._card2Original();
      return;
    }
    log({ outCard: 'Finish' });
    this.release(card);
    this.finishCard = card;
    this.showDraw();
    this.fly(card, this.FinishDeck, () => (this.Declare.active = true));
  }
  /** Gives back the card with which the player could declare. */
  onFinishDeckClicked(): void {
    log({ click: 'FinishDeck' });
    if (!this.finishCard || !this.Declare.active) return;
    this.addToHand(this.finishCard);
    this.finishCard = undefined;
    this.Declare.active = false;
    this.showDraw();
  }
  _card2Original(): void {
    log({ outCard: 'Original' });
    this.hand.redraw();
  }

  private release(card: Card): void {
    this.hand.glides.settle(card.node);
    this.hand._removeCard(card);
    this.hand.redraw();
  }

  // ---- the open pile

  pushOpenCard(card: Card): void {
    const top = this._openCards.at(-1);
    this._openCards.push(card);
    card.node.zIndex = top ? top.node.zIndex + 1 : CARD_ZINDEX;
    card.open = true;
    this.fly(card, this.OpenDeck, () => this.showTop());
  }
  popOpenCard(): Card | undefined {
    const card = this._openCards.pop();
    this.showTop();
    return card;
  }
  private showTop(): void {
    const { length } = this._openCards;
    for (const [i, { node }] of this._openCards.entries()) node.unseen = i < length - SEEN;
  }

  private fly(card: Card, pile: Node, done: () => void): void {
    card.moveCard(FLIGHT, placeIn(this.Table, pile), DESK_CARD_SCALE, DESK_CARD_SCALE, done);
  }

  // ---- the end

  clickDeclearBtn(): void {
    if (this.isOver) return;
    log({ click: 'Second DeclearBtn' });
    const hasWon = this.FinishDeckLight.active;
    this.touch._onTouchCancel();
    this.isOver = true;
    this.others.stop();
    this.Declare.active = false;
    const coins = hasWon ? SingleLoseMoney : -SingleLoseMoney;
    SingleUserModel.Instance.addMoney(coins);
    this.showResult(hasWon, hasWon ? 'SHELL_WON' : 'SHELL_LOST', coins);
  }
  override clickContinue(): void {
    log({ click: 'Second Continue' });
    super.clickContinue();
  }
  override onBackClicked(): void {
    log({ click: 'Second Back' });
    super.onBackClicked();
  }
}

const log = (step: Readonly<Record<string, string>>): void => tell(LogEvent.LOGEVENT_CLIENT, step);
