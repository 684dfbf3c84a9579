import { RecordStrip } from '../../Common/UI/RecordStrip';
import { sideLook } from './sideLook';
import { TraditionABModel } from './TraditionABModel';
import type { HistoryData } from './TraditionABStruct';

export class TraditionABRecordSmall extends RecordStrip<HistoryData> {
  protected readonly look = sideLook;

  protected get history() {
    return TraditionABModel.Instance.declearHistory;
  }
}
