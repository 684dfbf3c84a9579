import {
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
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { type CardCode, getFigure, getPattern, isJoker } from '../global/cards';
import { GameEvent } from '../global/enum/game/Event';
import { Pattern } from '../global/enum/game/Game';
import { readFourColours } from '../model/lobbySet';

/** `turn` is about the vertical axis, `angle` in the plane. */
export interface Turned {
  readonly turn: Degrees;
  readonly angle?: Degrees;
}

const STRAIGHTEN: Seconds = 0.1;

const BLACK = 0x000000;
const RED = 0xda1a1a;
const TWO_COLOURS: Readonly<Record<number, number>> = { [Pattern.Heart]: RED, [Pattern.Diamond]: RED };
const FOUR_COLOURS: Readonly<Record<number, number>> = {
  [Pattern.Heart]: RED,
  [Pattern.Club]: 0x268e1d,
  [Pattern.Diamond]: 0x237fcd,
};
/** From a suit's index to that of its picture for four colours, which only diamonds and clubs have. */
const OWN_PICTURE = 4;

const JACK = 11;
const JOKER_Y = -70;

/** A playing card with two sides: how it is drawn, turned over and moved. Each game adds its own marks. */
export class CardFace extends Listener {
  Front!: Node;
  Pattern!: Sprite;
  Figure!: Sprite;
  Face!: Sprite;
  Back!: Sprite;
  /**
   * Diamond, club, heart, spade; diamond and club in the scheme of four colours; the joker. Without the pair in the
   * middle the card stays in two colours, whatever the player has chosen.
   */
  Frame_Patterns: readonly SpriteFrame[] = [];
  /** Ace to king, then the joker's. */
  Frame_Figures: readonly SpriteFrame[] = [];
  /** Jack, queen, king. */
  Frame_Faces: readonly SpriteFrame[] = [];

  private code: CardCode = 0;
  private isOpen = false;
  private is4Color = false;
  /** The prefab's values: the colour of printed jokers, and where all other cards have their face. */
  private own: { readonly ink: number; readonly faceY: number } | undefined;

  protected override readonly events = {
    [GameEvent.CARD_REFRESH_COLOR]: this.onRefreshColor,
  };

  get idx16(): CardCode {
    return this.code;
  }
  get pattern(): number {
    return getPattern(this.code);
  }
  get figure(): number {
    return getFigure(this.code);
  }

  get open(): boolean {
    return this.isOpen;
  }
  set open(open: boolean) {
    this.isOpen = open;
    this.showSide(open);
  }
  protected showSide(open: boolean): void {
    this.Front.active = open;
    this.Back.node.active = !open;
  }

  /** In world coordinates. */
  get box(): Rect {
    return this.isValid ? this.node.worldBox : { x: 0, y: 0, width: 0, height: 0 };
  }

  /** May be called again to show another card. */
  init(code: CardCode, open: boolean): void {
    this.code = code;
    this.is4Color = readFourColours();
    this.own ??= { ink: this.Figure.node.color, faceY: this.Face.node.y };
    this.paint();
    this.Figure.frame =
      (this.isJoker ? this.Frame_Figures.at(-1) : this.Frame_Figures[this.figure - 1]) ?? null;
    this.Face.node.y = this.isJoker ? JOKER_Y : this.own.faceY;
    this.open = open;
  }

  /** Turns the card face up, or with `showBack` face down. The node stays turned, but isn't seen mirrored. */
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

  protected get isJoker(): boolean {
    return isJoker(this.code);
  }

  /** Draws everything that depends on the colours. */
  private paint(): void {
    const { pattern, isJoker, Frame_Patterns } = this;
    const is4Color = this.is4Color && Frame_Patterns.length > OWN_PICTURE + 1;
    const ink = isJoker
      ? (this.own?.ink ?? BLACK)
      : ((is4Color ? FOUR_COLOURS : TWO_COLOURS)[pattern] ?? BLACK);
    const hasOwnPicture = is4Color && (pattern === Pattern.Diamond || pattern === Pattern.Club);
    const suit = Frame_Patterns[hasOwnPicture ? pattern + OWN_PICTURE : pattern] ?? null;
    const court = isJoker ? Frame_Patterns.at(-1) : this.Frame_Faces[this.figure - JACK];
    this.Figure.node.color = ink;
    this.Pattern.node.color = ink;
    this.Pattern.node.active = !isJoker;
    if (!isJoker) this.Pattern.frame = suit;
    this.Face.frame = court ?? suit;
    this.Face.node.color = court ? 0xffffff : ink;
  }

  private turnOver(showBack: boolean): void {
    this.turned(!showBack);
    this.Front.scaleX = -Math.abs(this.Front.scaleX);
  }

  protected turned(open: boolean): void {
    this.open = open;
  }

  /** `false` arrives without a payload. */
  private onRefreshColor({ detail = false }: BusEvent<boolean>): void {
    this.is4Color = detail;
    this.paint();
  }
}
