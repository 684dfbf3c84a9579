import { RecordStrip } from '../../Common/UI/RecordStrip';
import { resultLook } from './resultLook';
import { TpWarModel } from './TpWarModel';
import type { HistoryData } from './TpWarStruct';

export class TpWarRecordSmall extends RecordStrip<HistoryData> {
  protected readonly look = resultLook;

  protected get history() {
    return TpWarModel.Instance.declearHistory;
  }
}
