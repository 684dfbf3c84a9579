import { RecordStrip } from '../../Common/UI/RecordStrip';
import { DTModel } from './DTModel';
import type { HistoryData } from './DTStruct';
import { resultLook } from './resultLook';

export class DTRecordSmall extends RecordStrip<HistoryData> {
  protected readonly look = resultLook;

  protected get history() {
    return DTModel.Instance.declearHistory;
  }
}
