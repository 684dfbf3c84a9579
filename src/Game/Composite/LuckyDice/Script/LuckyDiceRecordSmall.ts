import { RecordStrip } from '../../Common/UI/RecordStrip';
import { countLook } from './diceLook';
import { LuckyDiceModel } from './LuckyDiceModel';
import type { HistoryData } from './LuckyDiceStruct';

/** How often one face came in each of the latest rounds. */
export class LuckyDiceRecordSmall extends RecordStrip<HistoryData> {
  face = 0;
  override MaxCount = 13;

  protected get history() {
    return LuckyDiceModel.Instance.declearHistory;
  }
  protected look(round: HistoryData) {
    return countLook(round.getCount(this.face));
  }
}
