import type { Label } from '#engine';
import { percent, RunBoard } from '../../Common/UI/RecordBoard';
import { ABModel } from './ABModel';
import type { HistoryData } from './ABStruct';
import { andarBahar } from './andarBahar';
import { groundOf, rangeOf } from './result';

export class ABRecord extends RunBoard<HistoryData> {
  AndarWin!: Label;
  BaharWin!: Label;

  protected readonly game = andarBahar;

  protected get history() {
    return ABModel.Instance.declearHistory;
  }
  protected look(round: HistoryData) {
    return { ground: groundOf(round), points: round.count, second: rangeOf(round) };
  }

  override onLoad(): void {
    super.onLoad();
    const { andar, bahar } = this.history.getWinRate();
    this.AndarWin.text = percent(andar);
    this.BaharWin.text = percent(bahar);
  }
}
