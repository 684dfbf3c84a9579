import { DECLARE, TOSS } from '#src/Game/client/global/rounds';
import { DoubleLoseManager, OfferForm } from '#src/Game/client/logic/active/DoubleLoseManager';
import { toInteger, toRecord } from '#src/Game/client/model/common/record';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { refreshOffers } from '../../active/resultOffers';
import type { TableBoard } from '../TableBoard';

const [DOUBLE, LOST] = [1, 2];

/** The deposits that are offered at the table: one doubles a win, the other makes up for a loss. */
export class TableOffers {
  constructor(private readonly table: TableBoard) {}

  /** Asks once per frame at most, and not while cards are played: nobody waits for an offer then. */
  refreshDoubleLoseButton(): void {
    const { state = 0 } = this.table.room.optData;
    if (state < TOSS || state > DECLARE) this.table.scheduleOnce(this.query);
  }
  private readonly query = (): void => refreshOffers(this.table);

  /**
   * The service has made an offer. If it can't be fetched yet, it is asked for once more. The next deal
   * closes the pop-up, but leaves the button.
   */
  showDoubleCharge({ detail }: BusEvent): void {
    const { Instance } = DoubleLoseManager;
    const type = toInteger(toRecord(detail).type);
    const ask = (again?: () => void) => {
      if (type === DOUBLE) Instance.sendDoubleCharge(OfferForm.POP_UP, again);
      if (type === LOST) Instance.sendFreeLoseCharge(OfferForm.POP_UP, again);
      this.table.scheduleOnce(this.query);
    };
    ask(() => this.table.scheduleOnce(() => ask(), 1));
  }
}
