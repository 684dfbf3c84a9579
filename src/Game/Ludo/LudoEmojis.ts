import type { Node, Point } from '#engine';
import { EmojiRelay } from '../client/global/EmojiRelay';
import { toNumber, toRecord } from '../client/model/common/record';
import { GameModel } from '../client/model/GameModel';
import type { BusEvent } from '../fromework/global/event/EventWorker';
import { LuDoHelper } from './LuDoHelper';

const OWN = 0;
/** The seat at the top left, towards which things fly mirrored. */
const TOP_LEFT = 1;

/** The middles of the heads, by seat, and where the picker opens beside each. */
const headPos: readonly Point[] = [
  { x: -571, y: -212 },
  { x: -571, y: 221 },
  { x: 439, y: 221 },
  { x: 439, y: -212 },
];
const beside: readonly Point[] = [
  { x: 50, y: 0 },
  { x: 100, y: -60 },
  { x: -100, y: -60 },
  { x: -240, y: 200 },
];

/** What the players throw at each other. */
export class LudoEmojis extends EmojiRelay {
  constructor(private readonly emojiNode: Node) {
    super();
  }

  getEmojiUIPos(seat: number): Point | undefined {
    const [head, more] = [headPos[seat], beside[seat]];
    return seat !== OWN && head && more ? { x: head.x + more.x, y: head.y + more.y } : undefined;
  }
  getEmojiParent(): Node {
    return this.emojiNode;
  }

  sendEmoji(seat: number, prop: number): void {
    GameModel.Instance.sendLodoEmoji(LuDoHelper.Instance.getTableUidByIndex(seat), prop);
  }

  _onExpression({ detail }: BusEvent): void {
    const { send_uid, receive_uid, expression_index } = toRecord(detail);
    const { Instance } = LuDoHelper;
    const receiver = Instance.getTableIndexByUid(receive_uid);
    const [from, to] = [headPos[Instance.getTableIndexByUid(send_uid)], headPos[receiver]];
    if (from && to) this.throwProp(from, to, toNumber(expression_index), receiver === TOP_LEFT);
  }
}
