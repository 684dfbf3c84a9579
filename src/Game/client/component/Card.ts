import type { Node, Point, Seconds, Sprite } from '#engine';
import type { CardCode } from '../global/cards';
import {
  CARD_SHOW_WIDTH,
  CARD_ZINDEX,
  SCALE_DESK,
  SCALE_LINE_DOWN,
  SCALE_LINE_UP,
} from '../global/enum/game/Const';
import { GroupHelper } from '../global/GameHelper';
import { CardFace } from './CardFace';

const LIFT = 30;
const TIP: Seconds = 1;

/** A card of a rummy hand: picked by a tap, carried to the piles, marked when it is wild. */
export class Card extends CardFace {
  WildCard!: Sprite;
  SelectMask!: Node;
  LightBorder!: Node;
  TranslucentMask!: Node;

  /** The card whose figure is wild; 0: none. */
  wild: CardCode = 0;
  private isLifted = false;

  /** Selected, and so lifted. */
  get Clicked(): boolean {
    return this.isLifted;
  }

  get pos(): Point {
    return this.isValid ? { x: this.node.x, y: this.node.y } : { x: 0, y: 0 };
  }
  /** Cards further right lie above others. A card that is dragged up to the piles shrinks to their size. */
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

  override init(code: CardCode, open: boolean, wild: CardCode = 0): void {
    super.init(code, open);
    this.wild = wild;
    this.refreshWildCard();
  }

  refreshWildCard(): void {
    const isWild = GroupHelper.checkWild(this.idx16, this.wild);
    this.WildCard.node.active = isWild && !this.isJoker && this.showsWild();
  }
  protected showsWild(): boolean {
    return GroupHelper.isShowWildCard();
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

  // These two make way for a card that is dragged past.
  toLeft(): void {
    this.pos = { x: this.node.x - CARD_SHOW_WIDTH, y: this.node.y };
  }
  toRight(): void {
    this.pos = { x: this.node.x + CARD_SHOW_WIDTH, y: this.node.y };
  }

  private showTip(visible: boolean): void {
    this.SelectMask.active = visible;
    this.showLightBorder(visible);
  }
}
