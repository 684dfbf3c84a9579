import { RecordStrip } from '../../Common/UI/RecordStrip';
import { beadLook } from './beadLook';
import { SUDModel } from './SUDModel';
import type { HistoryData } from './SUDStruct';

export class SUDRecordSmall extends RecordStrip<HistoryData> {
  protected readonly look = beadLook;

  protected get history() {
    return SUDModel.Instance.declearHistory;
  }
}
