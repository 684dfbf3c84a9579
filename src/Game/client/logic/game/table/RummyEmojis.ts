import type { Node, Point } from '#engine';
import { EmojiRelay } from '#src/Game/client/global/EmojiRelay';
import { toNumber, toRecord } from '#src/Game/client/model/common/record';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import type { TableBoard } from '../TableBoard';

/** The picker opens below the head, and at the edges of the table also moved to the side. */
const BELOW = 45;
const BESIDE: Readonly<Record<number, number>> = { 0: -50, 4: 50 };
const ANY = -1;
/** From this place on a seat is on the left. */
const LEFT_SIDE = 3;

/** What the players throw at each other. */
export class RummyEmojis extends EmojiRelay {
  constructor(private readonly table: TableBoard) {
    super();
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

  override hideEmojiUIWithIndex(seat: number): void {
    if (seat === ANY) this.hideEmojiUI();
    else super.hideEmojiUIWithIndex(seat);
  }

  sendEmoji(seat: number, prop: number): void {
    this.table.game.sendEmoji(this.table.HeadManager.getSeatUidByIndex(seat), prop);
  }

  _onExpression({ detail }: BusEvent): void {
    const { send_uid, receive_uid, expression_index } = toRecord(detail);
    this.playEmojiSpine(toNumber(send_uid), toNumber(receive_uid), toNumber(expression_index));
  }

  playEmojiSpine(from: number, to: number, prop: number): void {
    const { HeadManager } = this.table;
    const [start, end] = [HeadManager.getHeadPos(from), HeadManager.getHeadPos(to)];
    const place = HeadManager.getSeatByUid(to)?.place ?? 0;
    if (start && end) this.throwProp(start, end, prop, place >= LEFT_SIDE);
  }
}
