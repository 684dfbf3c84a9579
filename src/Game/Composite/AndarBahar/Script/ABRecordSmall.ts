import { RecordStrip } from '../../Common/UI/RecordStrip';
import { ABModel } from './ABModel';
import type { HistoryData } from './ABStruct';
import { groundOf, rangeOf } from './result';

export class ABRecordSmall extends RecordStrip<HistoryData> {
  protected get history() {
    return ABModel.Instance.declearHistory;
  }
  protected look(round: HistoryData) {
    return { ground: groundOf(round), points: rangeOf(round) };
  }
}
