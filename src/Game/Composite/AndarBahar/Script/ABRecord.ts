import type { Label } from '#engine';
import type { ResultLook } from '../../Common/Component/ResultItem';
import { percent, RunBoard } from '../../Common/UI/RecordBoard';
import type { BettingGame } from '../../Common/Utils/BettingGame';
import { ABModel } from './ABModel';
import type { HistoryData } from './ABStruct';
import { andarBahar } from './andarBahar';
import { groundOf } from './result';

/** The history board: how often Andar and Bahar have won, and their runs. */
export class ABRecord extends RunBoard<HistoryData> {
  AndarWin!: Label;
  BaharWin!: Label;

  protected readonly game: BettingGame = andarBahar;

  protected get history() {
    return ABModel.Instance.declearHistory;
  }
  protected look(round: HistoryData): ResultLook {
    return { ground: groundOf(round), points: round.count };
  }

  protected override refresh(): void {
    super.refresh();
    const { andar, bahar } = this.history.getWinRate();
    this.AndarWin.text = percent(andar);
    this.BaharWin.text = percent(bahar);
  }
}
