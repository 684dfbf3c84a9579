import { DuelBoard } from '../../Common/UI/RecordBoard';
import { DTModel } from './DTModel';
import type { HistoryData } from './DTStruct';
import { dragonTiger } from './dragonTiger';
import { resultLook } from './resultLook';

export class DTRecord extends DuelBoard<HistoryData> {
  protected readonly game = dragonTiger;
  protected readonly look = resultLook;

  protected get history() {
    return DTModel.Instance.declearHistory;
  }
}
