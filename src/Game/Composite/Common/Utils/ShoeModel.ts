import { type Sent, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { CompositeModel } from './CompositeModel';
import { Phase } from './CompositeStruct';

/** The cards of a running round. The service counts them as discarded, but they still lie on the table. */
const ON_TABLE = 2;
const ROUND: readonly unknown[] = Object.values(Phase);

/** A betting room whose cards come from a shoe and go onto a pile. */
export abstract class ShoeModel<Shown = number> extends CompositeModel<Shown> {
  /** Cards left in the shoe. */
  dealerCount = 0;
  /** Cards on the pile. */
  discardCount = 0;

  override refreshOwn(message: Sent): void {
    super.refreshOwn(message);
    this.refreshShoe(message);
    if (ROUND.includes(toRecord(message.room_data).state)) this.discardCount -= ON_TABLE;
  }
  refreshShoe({ ready_card_num, void_card_num }: Sent): void {
    this.dealerCount = toNumber(ready_card_num);
    this.discardCount = toNumber(void_card_num);
  }
}
