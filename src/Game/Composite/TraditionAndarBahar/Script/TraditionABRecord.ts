import { ABRecord } from '../../AndarBahar/Script/ABRecord';
import { sideLook } from './sideLook';
import { TraditionABModel } from './TraditionABModel';
import type { HistoryData } from './TraditionABStruct';
import { traditionAB } from './traditionAB';

export class TraditionABRecord extends ABRecord {
  protected override readonly game = traditionAB;

  protected override get history() {
    return TraditionABModel.Instance.declearHistory;
  }
  protected override look(round: HistoryData) {
    return sideLook(round);
  }
}
