import type { CardCode } from '#src/Game/client/global/cards';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { byNumber } from './record';

/** A card that a player threw onto the open pile. */
class RecordItemData {
  card: CardCode = 0;
  /** The next player took it. */
  isDraw = false;
  /** Set by whoever shows the card. */
  wildCard: CardCode = 0;
}

/** The service lists the card that opened the pile under this key, in place of a player's id. */
const OPENING = 0;

/** Every card that has lain on the open pile in a round. */
export class RecordData {
  /** The card that opened the pile, 0: none. */
  firstCard: CardCode = 0;
  firstDraw = false;
  /** Discards by player id: first those from `refresh`, by card code, then later ones as they were thrown. */
  readonly records = new Map<number, RecordItemData[]>();

  constructor(sent?: unknown) {
    this.refresh(sent);
  }

  refresh(sent: unknown): void {
    if (!isRecord(sent)) return;
    this.records.clear();
    for (const [uid, cards] of byNumber(sent)) {
      const items = byNumber(cards).map(([card, drawn]) => item(card, Boolean(drawn)));
      if (uid === OPENING) {
        this.firstCard = items[0]?.card ?? 0;
        this.firstDraw = items[0]?.isDraw ?? false;
      } else this.records.set(uid, items);
    }
  }

  /** A card was taken from the open pile; `uid` had thrown it. */
  onDraw(uid: number, card: CardCode): void {
    const items = this.records.get(uid);
    if (!items) {
      this.records.set(uid, [item(card, true)]);
      return;
    }
    const last = items.at(-1);
    if (last?.card === card) last.isDraw = true;
  }

  onDiscard(uid: number, card: CardCode): void {
    const items = this.records.get(uid);
    if (items) items.push(item(card, false));
    else this.records.set(uid, [item(card, false)]);
  }

  getRecords(uid: number): RecordItemData[] {
    return [...(this.records.get(uid) ?? [])];
  }

  getDiscardCount(): number {
    let count = 0;
    for (const items of this.records.values()) count += items.length;
    return count;
  }
}

const item = (card: CardCode, isDraw: boolean) => Object.assign(new RecordItemData(), { card, isDraw });
