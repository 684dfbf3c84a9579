import { type Node, type NodeEvent, type Point, type Prefab, type Seconds, type Touch, tween } from '#engine';
import { getFigure } from '#src/Game/client/global/cards';
import { Card_Alpha } from './Card_Alpha';
import { type Laid, Patience, SolitaireMatchType } from './patience';
import { ShellTable } from './ShellTable';
import * as dealer from './TestTool_Alpha';

const { stack, stackShow, show, success } = SolitaireMatchType;

const SCALE = 0.7;
/** The distance from one card of a column to the next. */
const STEP = 35;
/** A finger that moves less picks nothing up. */
const SLACK = 10;
const LIFTED = 10_000;
const HALF: Seconds = 0.1;
/** How many cards of a pile are drawn: the next ones show as the top one moves, but shadows add up. */
const SEEN = 3;

interface Held {
  readonly run: readonly Card_Alpha[];
  readonly column: number;
  isDrag: boolean;
}

/** Patience with one deck, its cards moved by one finger. */
export class ShellSolitaire extends ShellTable {
  Card_Alpha!: Prefab;
  xCard!: Node;
  StackCard!: Node;
  StackShow!: Node;
  SuccessCardList!: readonly Node[];
  ShowCardList!: readonly Node[];

  protected readonly scene = 'Solitaire';
  private game = new Patience<Card_Alpha>([]);
  private held: Held | undefined;
  /** From the deal until the game is won. */
  private isPlaying = false;

  override onLoad(): void {
    for (const [event, handler] of [
      ['touch-start', this.onTouchStart],
      ['touch-move', this.onTouchMove],
      ['touch-end', this.onTouchEnd],
      ['touch-cancel', this.onTouchEnd],
    ] as const)
      this.node.on(event, handler, this);
  }
  override start(): void {
    dealer.reset('Solitaire');
    this.createCard();
    this.scheduleOnce(this.startGame, 1);
  }

  // ---- buttons

  override clickContinue(): void {
    this.leave(this.scene);
  }

  /** Draws the next card or, if there is none, turns the waste over. */
  onEventStackCard(): void {
    if (!this.isPlaying) return;
    const drawn = this.game.draw();
    this.thinPiles();
    if (drawn) {
      drawn.open = true;
      this.glide(drawn, this.StackShow);
      return;
    }
    for (const card of this.game.cards) {
      if (card.matchType !== stack) continue;
      card.open = false;
      this.glide(card, this.StackCard);
    }
  }

  // ---- the deal

  createCard(): void {
    const cards = Array.from({ length: 52 }, (_, index) => {
      const card = this.Card_Alpha.instantiate().get(Card_Alpha);
      if (!card) throw new Error('the prefab of the cards has no Card_Alpha');
      const { x, y } = this.StackCard;
      this.xCard.add(Object.assign(card.node, { x, y, scale: SCALE }), index);
      card.init(dealer.getCard() ?? 0, false);
      card.setMatch(index, -1, -1, stack);
      return card;
    });
    this.game = new Patience(cards);
    this.thinPiles();
  }

  readonly startGame = (): void => {
    this.isPlaying = true;
    const dealt = this.game.deal();
    this.thinPiles();
    for (const [n, card] of dealt.entries()) {
      // not seen in the pile, where the shadows of so many cards would add up
      Object.assign(card.node, { zIndex: LIFTED + n, unseen: true });
      this.MovingToPosition(0.05 * n, card, this.homeOf(card));
    }
    this.scheduleOnce(
      () => {
        for (const column of this.ShowCardList.keys()) this.turn(column);
      },
      0.05 * dealt.length + 2 * HALF,
    );
  };

  // ---- the finger

  private onTouchStart({ detail: { at } }: NodeEvent<Touch>): void {
    const finger = this.xCard.toLocal(at);
    const picked = this.isPlaying ? this.getTouchCard(finger) : undefined;
    if (!picked || picked.node.zIndex >= LIFTED) return;
    const run = this.game.runFrom(picked);
    for (const card of run) card.setTouchStartOffset(card.pos.x - finger.x, card.pos.y - finger.y);
    this.held = { run, column: picked.matchType === show ? picked.matchCol : -1, isDrag: false };
  }

  private onTouchMove({ detail: { start, at } }: NodeEvent<Touch>): void {
    const { held } = this;
    if (!held) return;
    held.isDrag = Math.abs(at.x - start.x) > SLACK || Math.abs(at.y - start.y) > SLACK;
    if (!held.isDrag) return;
    const finger = this.xCard.toLocal(at);
    for (const [i, card] of held.run.entries()) {
      const { x, y } = card.getTouchStartOffset();
      Object.assign(card.node, { x: finger.x + x, y: finger.y + y, zIndex: LIFTED + i });
    }
  }

  private onTouchEnd({ detail: { at } }: NodeEvent<Touch>): void {
    const { held } = this;
    this.held = undefined;
    if (!held) return;
    const hasMoved = held.isDrag && this.drop(held.run, this.xCard.toLocal(at));
    this.thinPiles();
    for (const card of held.run) {
      const home = this.homeOf(card);
      if (card.pos.x !== home.x || card.pos.y !== home.y) this.MovePosition(card, home);
    }
    if (!hasMoved || held.column < 0 || !this.turn(held.column)) return;
    this.checkVictory();
  }

  /** The card under the finger: from the waste, a foundation or a column. `at` lies in the cards' layer. */
  getTouchCard(at: Point): Card_Alpha | undefined {
    const { game } = this;
    if (this.isCollision(at, this.StackShow)) return game.getLastCard(stackShow);
    const foundation = this.placeAt(at, this.SuccessCardList);
    if (foundation >= 0) return game.getLastCard(success, foundation);
    return this.topAt(at, []);
  }

  private drop(run: readonly Card_Alpha[], at: Point): boolean {
    const { game } = this;
    const foundation = this.placeAt(at, this.SuccessCardList);
    if (foundation >= 0 && game.isTouchSuccess(run, foundation)) return true;
    const column = this.placeAt(at, this.ShowCardList);
    if (column >= 0 && game.isTouchShow13(run, column)) return true;
    const target = this.topAt(at, run);
    return target !== undefined && game.isTouchShowMatch(run, target);
  }

  private topAt(at: Point, run: readonly Card_Alpha[]): Card_Alpha | undefined {
    const under = this.game.cards.filter(
      (card) => card.matchType === show && !run.includes(card) && card.isTouch(at.x, at.y),
    );
    return under.sort((a, b) => b.matchRow - a.matchRow)[0];
  }
  private placeAt(at: Point, places: readonly Node[]): number {
    return places.findIndex((place) => this.isCollision(at, place));
  }
  private isCollision({ x, y }: Point, place: Node): boolean {
    return Math.abs(x - place.x) < place.width / 2 && Math.abs(y - place.y) < place.height / 2;
  }

  private thinPiles(): void {
    const piles = new Map<string, Card_Alpha[]>();
    for (const card of this.game.cards) {
      const isPile = card.matchType === stack || card.matchType === stackShow || card.matchType === success;
      const pile = isPile ? `${card.matchType} ${card.matchCol}` : `${card.matchIndex}`;
      piles.set(pile, [...(piles.get(pile) ?? []), card]);
    }
    for (const pile of piles.values()) {
      pile.sort((a, b) => orderOf(b) - orderOf(a));
      for (const [depth, card] of pile.entries()) card.node.unseen = depth >= SEEN;
    }
  }

  // ---- the end

  private turn(column: number): boolean {
    const card = this.game.turn(column);
    card?.flipCard();
    return card !== undefined;
  }

  checkVictory(): void {
    const left = this.game.checkVictory();
    if (left.length === 0) return;
    this.isPlaying = false;
    for (const [n, card] of left.entries()) this.MoveVictory(card, 0.3 * (n + 1), 2 * HALF);
    this.scheduleOnce(() => this.showResult(true, 'SHELL_YOU_WIN'), 0.3 * (left.length + 1) + 0.5);
  }

  // ---- flights

  MovingToPosition(delay: Seconds, card: Card_Alpha, target: Point): void {
    tween(card.node)
      .delay(delay)
      .call(() => {
        card.node.unseen = false;
        this.MovePosition(card, target);
      })
      .start();
  }

  /** Moves a card, which lies above all others until it has arrived. */
  MovePosition(card: Card_Alpha, target: Point): void {
    const zIndex = orderOf(card);
    card.node.zIndex = LIFTED + zIndex;
    card.flyTo(target).set({ zIndex }).start();
  }

  MoveVictory(card: Card_Alpha, delay: Seconds, time: Seconds): void {
    const zIndex = orderOf(card);
    const rise = () => {
      card.open = true;
      card.node.zIndex = LIFTED + zIndex;
    };
    tween(card.node).delay(delay).call(rise).to(time, this.homeOf(card)).set({ zIndex }).start();
  }

  private glide(card: Card_Alpha, { x, y }: Point): void {
    card.node.zIndex = orderOf(card);
    tween(card.node).to(HALF, { x, y }).start();
  }

  private homeOf({ matchType, matchCol, matchRow }: Laid): Point {
    if (matchType === stack) return placeOf(this.StackCard);
    if (matchType === stackShow) return placeOf(this.StackShow);
    if (matchType === success) return placeOf(this.SuccessCardList[matchCol]);
    const { x, y } = placeOf(this.ShowCardList[matchCol]);
    return { x, y: y - STEP * matchRow };
  }
}

const placeOf = (node: Node | undefined): Point => ({ x: node?.x ?? 0, y: node?.y ?? 0 });

/** Which card lies above which. */
function orderOf({ idx16, matchType, matchIndex, matchRow }: Laid): number {
  if (matchType === stack) return matchIndex;
  if (matchType === stackShow) return 100 - matchIndex;
  return matchType === success ? getFigure(idx16) - 1 : matchRow;
}
