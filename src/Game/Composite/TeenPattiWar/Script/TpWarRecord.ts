import { DuelBoard } from '../../Common/UI/RecordBoard';
import { resultLook } from './resultLook';
import { TpWarModel } from './TpWarModel';
import type { HistoryData } from './TpWarStruct';
import { teenPattiWar } from './teenPattiWar';

export class TpWarRecord extends DuelBoard<HistoryData> {
  protected readonly game = teenPattiWar;
  protected readonly look = resultLook;

  protected get history() {
    return TpWarModel.Instance.declearHistory;
  }
}
