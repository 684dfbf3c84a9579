import type { Label } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { RunBoard } from '../../Common/UI/RecordBoard';
import { beadLook } from './beadLook';
import { SUDModel } from './SUDModel';
import type { HistoryData } from './SUDStruct';
import { sevenUpDown } from './sevenUpDown';

export class SUDRecord extends RunBoard<HistoryData> {
  Title!: Label;
  Num_2_6!: Label;
  Num_7!: Label;
  Num_8_12!: Label;
  DoubleRed!: Label;
  MinMax!: Label;

  protected readonly game = sevenUpDown;
  protected readonly look = beadLook;

  protected get history() {
    return SUDModel.Instance.declearHistory;
  }

  protected override refresh(): void {
    super.refresh();
    const { total, num_2_6, num_7, num_8_12, doubleRed, minMax } = this.history.getWinCount();
    this.Title.text = LanguageModel.getString('SUD_COUNTED', { num: total });
    this.Num_2_6.text = num_2_6;
    this.Num_7.text = num_7;
    this.Num_8_12.text = num_8_12;
    this.DoubleRed.text = doubleRed;
    this.MinMax.text = minMax;
  }
}
