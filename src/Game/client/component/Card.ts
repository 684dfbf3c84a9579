import {
  Component,
  type Degrees,
  ease,
  type Node,
  type Point,
  type Rect,
  type Seconds,
  type Sprite,
  type SpriteFrame,
  tween,
} from '#engine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import {
  CARD_SHOW_WIDTH,
  CARD_ZINDEX,
  SCALE_DESK,
  SCALE_LINE_DOWN,
  SCALE_LINE_UP,
} from '../global/enum/game/Const';
import { GameEvent } from '../global/enum/game/Event';
import { Pattern } from '../global/enum/game/Game';
import { GroupHelper } from '../global/GameHelper';
import { readFourColours } from '../model/lobbySet';

/** About the vertical axis, then in the plane. */
export interface Turned {
  readonly turn: Degrees;
  readonly angle?: Degrees;
}

const LIFT = 30;
const TIP: Seconds = 1;
const STRAIGHTEN: Seconds = 0.1;

const BLACK = 0x000000;
const RED = 0xda1a1a;
const TWO_COLOURS: Readonly<Record<number, number>> = { [Pattern.Heart]: RED, [Pattern.Diamond]: RED };
const FOUR_COLOURS: Readonly<Record<number, number>> = {
  [Pattern.Heart]: RED,
  [Pattern.Club]: 0x268e1d,
  [Pattern.Diamond]: 0x237fcd,
};
/** From a suit to its picture of its own, which the scheme of four colours has for some. */
const OWN_PICTURE = 4;

const JACK = 11;
const JOKER_PICTURE = 6;
const JOKER_RANK = 13;
const JOKER_Y = -70;

/** One playing card: its faces, its marks, and how it is lifted, turned and moved. */
export class Card extends Component {
  Front!: Node;
  Pattern!: Sprite;
  Figure!: Sprite;
  Face!: Sprite;
  WildCard!: Sprite;
  Back!: Sprite;
  SelectMask!: Node;
  LightBorder!: Node;
  TranslucentMask!: Node;
  /** Diamond, club, heart, spade; diamond and club in the scheme of four colours; the joker. */
  Frame_Patterns: readonly SpriteFrame[] = [];
  /** Ace to king, then the joker's. */
  Frame_Figures: readonly SpriteFrame[] = [];
  /** Jack, queen, king. */
  Frame_Faces: readonly SpriteFrame[] = [];

  private code = 0;
  private wild = 0;
  private isOpen = false;
  private isLifted = false;
  private is4Color = false;
  /** The prefab's own: what printed jokers keep. */
  private own: { readonly ink: number; readonly faceY: number } | undefined;

  get idx16(): number {
    return this.code;
  }
  get pattern(): number {
    return GroupHelper.getPattern(this.code);
  }
  get figure(): number {
    return GroupHelper.getFigure(this.code);
  }
  /** Selected, and so lifted. */
  get Clicked(): boolean {
    return this.isLifted;
  }

  get open(): boolean {
    return this.isOpen;
  }
  set open(open: boolean) {
    this.isOpen = open;
    this.Front.active = open;
    this.Back.node.active = !open;
  }

  /** In the world. */
  get box(): Rect {
    return this.isValid ? this.node.worldBox : { x: 0, y: 0, width: 0, height: 0 };
  }

  get pos(): Point {
    return this.isValid ? { x: this.node.x, y: this.node.y } : { x: 0, y: 0 };
  }
  /** A card further right lies above; one that is carried up to the piles shrinks to their size. */
  set pos(pos: Point) {
    if (!this.isValid) return;
    const { node } = this;
    node.x = pos.x;
    node.y = pos.y;
    const world = node.toWorld();
    node.zIndex = Math.floor(world.x) + CARD_ZINDEX;
    const risen = (world.y - SCALE_LINE_DOWN) / (SCALE_LINE_UP - SCALE_LINE_DOWN);
    node.scale = 1 - Math.min(1, Math.max(0, risen)) * (1 - SCALE_DESK);
  }

  /** May be called again to show another card. `wild`: the card whose figure is wild, 0: none. */
  init(code: number, open: boolean, wild = 0): void {
    this.code = code;
    this.wild = wild;
    this.is4Color = readFourColours();
    this.own ??= { ink: this.Figure.node.color, faceY: this.Face.node.y };
    this.paint();
    this.Figure.frame = this.Frame_Figures[this.isJoker ? JOKER_RANK : this.figure - 1] ?? null;
    this.Face.node.y = this.isJoker ? JOKER_Y : this.own.faceY;
    this.refreshWildCard();
    this.open = open;
  }

  refreshWildCard(): void {
    const isWild = GroupHelper.checkWild(this.code, this.wild);
    this.WildCard.node.active = isWild && !this.isJoker && GroupHelper.isShowWildCard();
  }

  showLightBorder(visible: boolean): void {
    this.LightBorder.active = visible;
  }
  showTranslucentMask(visible: boolean): void {
    this.TranslucentMask.active = visible;
  }

  /** Points the card out for a moment. */
  drawTipAnimation(): void {
    if (!this.isValid) return;
    this.showTip(true);
    this.scheduleOnce(this.hideTip, TIP);
  }
  readonly hideTip = (): void => this.showTip(false);

  onClick(): void {
    this.isLifted = !this.isLifted;
    this.node.y += this.isLifted ? LIFT : -LIFT;
  }

  // Out of the way of a card that is dragged past.
  toLeft(): void {
    this.pos = { x: this.node.x - CARD_SHOW_WIDTH, y: this.node.y };
  }
  toRight(): void {
    this.pos = { x: this.node.x + CARD_SHOW_WIDTH, y: this.node.y };
  }

  /** Over to the face, or with `showBack` to the back. The node stays turned; its face reads right all the same. */
  flipCard(duration: Seconds = 0.5, to: Turned = { turn: -180 }, showBack = false, done = () => {}): void {
    const { node } = this;
    const { turn, angle = 0 } = to;
    if (duration === 0) {
      this.turnOver(showBack);
      node.turn = turn;
      node.angle = angle;
      done();
      return;
    }
    tween(node)
      .to(duration / 2, { turn: turn / 2, angle: angle / 2 })
      .call(() => this.turnOver(showBack))
      .to(duration / 2, { turn, angle })
      .call(done)
      .start();
  }

  moveCard(
    duration: Seconds = 0.5,
    to: Point = { x: 0, y: 0 },
    scaleX = 1,
    scaleY = 1,
    done = () => {},
    rotateBack = true,
    eased = true,
  ): void {
    if (!this.isValid) return;
    const move = tween(this.node).to(
      duration,
      { x: to.x, y: to.y, scaleX, scaleY },
      eased ? ease.circOut : ease.linear,
    );
    if (rotateBack) move.to(STRAIGHTEN, { angle: 0 });
    move.call(done).start();
  }

  override onEnable(): void {
    EventHelper.Instance.Global.bind(GameEvent.CARD_REFRESH_COLOR, this.onRefreshColor, this);
  }
  override onDisable(): void {
    EventHelper.Instance.Global.unbind(GameEvent.CARD_REFRESH_COLOR, this.onRefreshColor, this);
  }

  private get isJoker(): boolean {
    return GroupHelper.isJoker(this.code);
  }

  /** Everything that depends on the colours. */
  private paint(): void {
    const { pattern, isJoker, is4Color, Frame_Patterns } = this;
    const ink = isJoker
      ? (this.own?.ink ?? BLACK)
      : ((is4Color ? FOUR_COLOURS : TWO_COLOURS)[pattern] ?? BLACK);
    const hasOwnPicture = is4Color && (pattern === Pattern.Diamond || pattern === Pattern.Club);
    const suit = Frame_Patterns[hasOwnPicture ? pattern + OWN_PICTURE : pattern] ?? null;
    const court = isJoker ? Frame_Patterns[JOKER_PICTURE] : this.Frame_Faces[this.figure - JACK];
    this.Figure.node.color = ink;
    this.Pattern.node.color = ink;
    this.Pattern.node.active = !isJoker;
    if (!isJoker) this.Pattern.frame = suit;
    this.Face.frame = court ?? suit;
    this.Face.node.color = court ? 0xffffff : ink;
  }

  private turnOver(showBack: boolean): void {
    this.open = !showBack;
    this.Front.scaleX = -Math.abs(this.Front.scaleX);
  }

  private showTip(visible: boolean): void {
    this.SelectMask.active = visible;
    this.showLightBorder(visible);
  }

  /** A false that is sent arrives as nothing. */
  private onRefreshColor({ detail }: BusEvent): void {
    this.is4Color = Boolean(detail);
    this.paint();
  }
}
