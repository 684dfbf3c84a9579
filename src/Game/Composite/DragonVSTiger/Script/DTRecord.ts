import type { Label } from '#engine';
import { percent, RunBoard } from '../../Common/UI/RecordBoard';
import { DTModel } from './DTModel';
import type { HistoryData } from './DTStruct';
import { dragonTiger } from './dragonTiger';
import { resultLook } from './resultLook';

export class DTRecord extends RunBoard<HistoryData> {
  DragonWin!: Label;
  TigerWin!: Label;

  protected readonly game = dragonTiger;
  protected readonly look = resultLook;

  protected get history() {
    return DTModel.Instance.declearHistory;
  }

  override onLoad(): void {
    super.onLoad();
    const { dragon, tiger } = this.history.getWinRate();
    this.DragonWin.text = percent(dragon);
    this.TigerWin.text = percent(tiger);
  }
}
