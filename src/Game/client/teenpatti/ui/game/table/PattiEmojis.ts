import type { Node, Point } from '#engine';
import type { EmojiPanel } from '#src/Game/client/global/AnimTool';
import { EmojiRelay } from '#src/Game/client/global/EmojiRelay';
import { TeenPattiProxy } from '../../../model/TeenPattiProxy';
import type { TeenPattiUI } from '../TeenPattiUI';
import { OWN, SEATS } from './layout';

/** Where the picker opens, relative to the seat: beside those at the table's edges, below the others. */
const BESIDE: Readonly<Record<number, Point>> = { 1: { x: -218, y: 30 }, 4: { x: 218, y: 30 } };
const BELOW: Point = { x: 0, y: -90 };
/** From this seat on things fly to the left side. */
const LEFT_SIDE = 3;
/** A pot is poured over the player's own head from further up. */
const POT = 7;
const OVER_OWN: Point = { x: 10, y: 100 };

/** What the players throw at each other. */
export class PattiEmojis extends EmojiRelay {
  constructor(private readonly ui: TeenPattiUI) {
    super();
  }

  getEmojiUIPos(seat: number): Point | undefined {
    return sum(SEATS[seat], BESIDE[seat] ?? BELOW);
  }
  getEmojiParent(): Node {
    return this.ui.HeadLayer;
  }
  /** The picker opens above the cards that lie there. */
  override setEmojiUI(panel: EmojiPanel): void {
    super.setEmojiUI(panel);
    panel.node.zIndex = 1;
  }
  sendEmoji(seat: number, prop: number): void {
    TeenPattiProxy.Instance.sendEmoji(this.ui.logic.getOrder()[seat] ?? 0, prop);
  }

  playEmojiSpine(from: number, to: number, prop: number): void {
    const start = SEATS[from];
    const end = prop === POT && to === OWN ? sum(SEATS[to], OVER_OWN) : SEATS[to];
    if (start && end) this.throwProp(start, end, prop, to >= LEFT_SIDE);
  }
}

const sum = (a: Point | undefined, b: Point): Point | undefined => a && { x: a.x + b.x, y: a.y + b.y };
