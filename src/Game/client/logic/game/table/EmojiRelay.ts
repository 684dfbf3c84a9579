import type { Node, Point } from '#engine';
import { addEmojiUI, type EmojiHost, type EmojiPanel, playEmoji } from '#src/Game/client/global/AnimTool';
import { toNumber, toRecord } from '#src/Game/client/model/common/record';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import type { TableBoard } from '../TableBoard';

/** The picker hangs below the head, and beside those at the edges of the table. */
const BELOW = 45;
const BESIDE: Readonly<Record<number, number>> = { 0: -50, 4: 50 };
const ANY = -1;
/** From this place on things come from the right. */
const LEFT_SIDE = 3;

/** What the players throw at each other. */
export class EmojiRelay implements EmojiHost {
  private _emojiUI: EmojiPanel | undefined;

  constructor(private readonly table: TableBoard) {}

  showEmojiLayer(seat: number): void {
    const place = this.getEmojiUIPos(seat);
    if (!place) return;
    if (this._emojiUI?.isValid) this._emojiUI.showLayer(place, seat);
    else addEmojiUI(this, place, seat);
  }

  getEmojiUIPos(index: number): Point | undefined {
    const { HeadManager } = this.table;
    const seat = HeadManager.getSeatByUid(HeadManager.getSeatUidByIndex(index));
    const at = seat && HeadManager.getHeadPos(seat.uid);
    return at && { x: at.x + (BESIDE[seat.place] ?? 0), y: at.y - BELOW };
  }
  getEmojiParent(): Node {
    return this.table.EmojiNode;
  }
  setEmojiUI(panel: EmojiPanel): void {
    this._emojiUI = panel;
  }

  hideEmojiUI(): void {
    if (this._emojiUI?.isValid) this._emojiUI.node.active = false;
  }
  hideEmojiUIWithIndex(seat: number): void {
    if (seat === ANY || this._emojiUI?.getEndIndex() === seat) this.hideEmojiUI();
  }

  sendEmoji(seat: number, prop: number): void {
    this.table.game.sendEmoji(this.table.HeadManager.getSeatUidByIndex(seat), prop);
  }

  _onExpression({ detail }: BusEvent): void {
    const { send_uid, receive_uid, expression_index } = toRecord(detail);
    this.playEmojiSpine(toNumber(send_uid), toNumber(receive_uid), toNumber(expression_index));
  }

  playEmojiSpine(from: number, to: number, prop: number): void {
    const { HeadManager, EmojiNode } = this.table;
    const [start, end] = [HeadManager.getHeadPos(from), HeadManager.getHeadPos(to)];
    if (!start || !end) return;
    const place = HeadManager.getSeatByUid(to)?.place ?? 0;
    playEmoji(start, end, EmojiNode, prop, place >= LEFT_SIDE ? -1 : 1);
  }
}
