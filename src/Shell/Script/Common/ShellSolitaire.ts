import {
  assets,
  Component,
  contains,
  type Node,
  type NodeEvent,
  type Point,
  type Prefab,
  type Seconds,
  type Touch,
  tween,
} from '#engine';
import { CardFace } from '#src/Game/client/component/CardFace';
import { getFigure } from '#src/Game/client/global/cards';
import { SingleLoseMoney, SingleUserModel } from '../User/SingleUserModel';
import { type Laid, Patience, SolitaireMatchType } from './patience';
import * as dealer from './TestTool_Alpha';

const { stack, stackShow, show, success } = SolitaireMatchType;

const SCALE = 0.7;
/** From one card of a column to the next. */
const STEP = 35;
/** A finger that moves less picks nothing up. */
const SLACK = 10;
const LIFTED = 10_000;
const HALF: Seconds = 0.1;
/** Of a pile, so that shadows do not add up; the next one shows while the top card moves. */
const SEEN = 3;

interface Held {
  readonly run: readonly Laid[];
  readonly column: number;
  /** Of each card, in the layer. */
  readonly places: readonly Point[];
  isDrag: boolean;
}

/** Patience with one deck, its cards moved by one finger. */
export class ShellSolitaire extends Component {
  Card_Alpha!: Prefab;
  xCard!: Node;
  StackCard!: Node;
  StackShow!: Node;
  SuccessCardList!: readonly Node[];
  ShowCardList!: readonly Node[];
  /** Once the game is won. */
  FinishNode!: Node;

  private game = new Patience([]);
  private faces = new Map<Laid, CardFace>();
  private held: Held | undefined;
  private isWon = false;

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

  onBackClicked(): void {
    SingleUserModel.Instance.subMoney(SingleLoseMoney);
    assets.openScene('First');
  }
  clickContinue(): void {
    assets.openScene('Solitaire');
  }
  clickExit(): void {
    assets.openScene('First');
  }

  /** The next card, or the waste turned over. */
  onEventStackCard(): void {
    if (this.isWon) return;
    const drawn = this.game.draw();
    this.thinPiles();
    if (drawn) {
      this.faceOf(drawn).open = true;
      this.glide(drawn, this.StackShow);
      return;
    }
    for (const card of this.game.cards) {
      if (card.matchType !== stack) continue;
      this.faceOf(card).open = false;
      this.glide(card, this.StackCard);
    }
  }

  // ---- the deal

  createCard(): void {
    const deck = Array.from({ length: 52 }, () => dealer.getCard() ?? 0);
    this.game = new Patience(deck);
    for (const card of this.game.cards) {
      const node = this.Card_Alpha.instantiate();
      const face = node.get(CardFace);
      if (!face) throw new Error('the prefab of the cards has no face');
      const { x, y } = this.StackCard;
      this.xCard.add(Object.assign(node, { x, y, scale: SCALE }), card.matchIndex);
      face.init(card.code, false);
      this.faces.set(card, face);
    }
    this.thinPiles();
  }

  readonly startGame = (): void => {
    const dealt = this.game.deal();
    this.thinPiles();
    for (const [n, card] of dealt.entries()) {
      this.nodeOf(card).zIndex = LIFTED + n;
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
    const picked = this.isWon ? undefined : this.getTouchCard(at);
    if (!picked || this.nodeOf(picked).zIndex >= LIFTED) return;
    const run = this.game.runFrom(picked);
    const places = run.map((card) => {
      const { x, y } = this.nodeOf(card);
      return { x, y };
    });
    this.held = { run, column: picked.matchType === show ? picked.matchCol : -1, places, isDrag: false };
  }

  private onTouchMove({ detail: { start, at } }: NodeEvent<Touch>): void {
    const { held } = this;
    if (!held) return;
    const way = { x: at.x - start.x, y: at.y - start.y };
    held.isDrag = Math.abs(way.x) > SLACK || Math.abs(way.y) > SLACK;
    if (!held.isDrag) return;
    for (const [i, card] of held.run.entries()) {
      const { x = 0, y = 0 } = held.places[i] ?? {};
      Object.assign(this.nodeOf(card), { x: x + way.x, y: y + way.y, zIndex: LIFTED + i });
    }
  }

  private onTouchEnd({ detail: { at } }: NodeEvent<Touch>): void {
    const { held } = this;
    this.held = undefined;
    if (!held) return;
    const hasMoved = held.isDrag && this.drop(held.run, at);
    this.thinPiles();
    for (const card of held.run) this.MovePosition(card, this.homeOf(card));
    if (!hasMoved || held.column < 0 || !this.turn(held.column)) return;
    this.checkVictory();
  }

  /** The waste, a foundation, or the topmost open card of the columns. */
  getTouchCard(at: Point): Laid | undefined {
    const { game } = this;
    if (this.isCollision(at, this.StackShow)) return game.getLastCard(stackShow);
    const foundation = this.placeAt(at, this.SuccessCardList);
    if (foundation >= 0) return game.getLastCard(success, foundation);
    return this.topAt(at, []);
  }

  private drop(run: readonly Laid[], at: Point): boolean {
    const { game } = this;
    const foundation = this.placeAt(at, this.SuccessCardList);
    if (foundation >= 0 && game.isTouchSuccess(run, foundation)) return true;
    const column = this.placeAt(at, this.ShowCardList);
    if (column >= 0 && game.isTouchShow13(run, column)) return true;
    const target = this.topAt(at, run);
    return target !== undefined && game.isTouchShowMatch(run, target);
  }

  private topAt(at: Point, run: readonly Laid[]): Laid | undefined {
    const under = this.game.cards.filter(
      (card) => card.matchType === show && !run.includes(card) && contains(this.faceOf(card).box, at),
    );
    return under.sort((a, b) => b.matchRow - a.matchRow)[0];
  }
  private placeAt(at: Point, places: readonly Node[]): number {
    return places.findIndex((place) => this.isCollision(at, place));
  }
  private isCollision(at: Point, place: Node): boolean {
    return contains(place.worldBox, at);
  }

  private thinPiles(): void {
    const piles = new Map<string, Laid[]>();
    for (const card of this.game.cards) {
      const isPile = card.matchType === stack || card.matchType === stackShow || card.matchType === success;
      const pile = isPile ? `${card.matchType} ${card.matchCol}` : `${card.matchIndex}`;
      piles.set(pile, [...(piles.get(pile) ?? []), card]);
    }
    for (const pile of piles.values()) {
      pile.sort((a, b) => orderOf(b) - orderOf(a));
      for (const [depth, card] of pile.entries()) this.nodeOf(card).unseen = depth >= SEEN;
    }
  }

  // ---- the end

  private turn(column: number): boolean {
    const card = this.game.turn(column);
    if (card) this.faceOf(card).flipCard();
    return card !== undefined;
  }

  checkVictory(): void {
    const left = this.game.checkVictory();
    if (left.length === 0) return;
    this.isWon = true;
    for (const [n, card] of left.entries()) this.MoveVictory(card, 0.3 * (n + 1), 2 * HALF);
    this.scheduleOnce(() => (this.FinishNode.active = true), 0.3 * (left.length + 1) + 0.5);
  }

  // ---- flights

  MovingToPosition(delay: Seconds, card: Laid, target: Point): void {
    const node = this.nodeOf(card);
    tween(node)
      .delay(delay)
      .call(() => this.MovePosition(card, target))
      .start();
  }

  /** In a small bow, above all other cards until it lies. */
  MovePosition(card: Laid, target: Point): void {
    const node = this.nodeOf(card);
    const middle = { x: (node.x + target.x) / 2, y: (node.y + target.y) / 2 };
    node.zIndex = LIFTED + orderOf(card);
    tween(node)
      .to(HALF, { ...middle, angle: 15, scaleX: 0.75, scaleY: 0.75 })
      .to(HALF, { ...target, angle: 0, scaleX: SCALE, scaleY: SCALE })
      .set({ zIndex: orderOf(card) })
      .start();
  }

  MoveVictory(card: Laid, delay: Seconds, time: Seconds): void {
    const node = this.nodeOf(card);
    const rise = () => {
      this.faceOf(card).open = true;
      node.zIndex = LIFTED + orderOf(card);
    };
    tween(node)
      .delay(delay)
      .call(rise)
      .to(time, this.homeOf(card))
      .set({ zIndex: orderOf(card) })
      .start();
  }

  private glide(card: Laid, place: Node): void {
    const node = this.nodeOf(card);
    node.zIndex = orderOf(card);
    tween(node).to(HALF, { x: place.x, y: place.y }).start();
  }

  private homeOf({ matchType, matchCol, matchRow }: Laid): Point {
    if (matchType === stack) return placeOf(this.StackCard);
    if (matchType === stackShow) return placeOf(this.StackShow);
    if (matchType === success) return placeOf(this.SuccessCardList[matchCol]);
    const { x, y } = placeOf(this.ShowCardList[matchCol]);
    return { x, y: y - STEP * matchRow };
  }
  private faceOf(card: Laid): CardFace {
    const face = this.faces.get(card);
    if (!face) throw new Error(`no card ${card.code} on the table`);
    return face;
  }
  private nodeOf(card: Laid): Node {
    return this.faceOf(card).node;
  }
}

const placeOf = (node: Node | undefined): Point => ({ x: node?.x ?? 0, y: node?.y ?? 0 });

/** Which card lies above which. */
function orderOf({ code, matchType, matchIndex, matchRow }: Laid): number {
  if (matchType === stack) return matchIndex;
  if (matchType === stackShow) return 100 - matchIndex;
  return matchType === success ? getFigure(code) - 1 : matchRow;
}
