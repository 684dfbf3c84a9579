import type { Button, Label, Node } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { firstDayOf } from './periods';
import { getHistoryDataNoUpdate, getHistoryTimeList, type HistoryPage, state } from './TheCharitsModel';

/** The final standings of the periods before the last one. */
export class HistoryRank extends Listener implements HistoryPage {
  RankTypeN = 1;
  HistoryTimeList: readonly string[] = [];
  /** Whether the list of periods has been filled. */
  isOpen = false;

  Period!: Label;
  Type!: Label;
  List!: ListView;
  /** Shown if there is no standing; says how to get one. */
  Empty!: Node;
  Periods!: ListView;
  PeriodChooser!: Node;
  TypeChooser!: Node;
  /** The entries of `TypeChooser`, by type. */
  Types!: Node[];

  protected override readonly events = {
    [GameEvent.CLICK_HISTORY_ITEM]: this.onPeriod,
  };

  override onLoad(): void {
    state.HistoryRank = this;
    this.HistoryTimeList = getHistoryTimeList();
    this.pickFirst();
    this.Period.text = state.ChoiceDate;
    this.setRnakType(this.RankTypeN);
    for (const [i, type] of this.Types.entries()) type.active = state.OpenStates[i] !== 0;
  }

  override onDestroy(): void {
    if (state.HistoryRank === this) state.HistoryRank = null;
    this.pickFirst();
  }
  private pickFirst(): void {
    Object.assign(state, { ChoiceDate: this.HistoryTimeList[0] ?? '', ChoiceTodayDate: '' });
  }

  setRnakType(type: number): void {
    this.RankTypeN = type;
    this.Type.text = LanguageModel.getString(`CONTEST_HISTORY_${type}`);
  }

  onChoiceDate(): void {
    this.PeriodChooser.active = !this.PeriodChooser.active;
    this.TypeChooser.active = false;
    if (this.isOpen) return;
    this.isOpen = true;
    this.Periods.datas = [...this.HistoryTimeList];
  }
  private onPeriod({ detail = '' }: BusEvent<string>): void {
    this.PeriodChooser.active = false;
    this.Period.text = detail;
  }

  onChoiceType(): void {
    this.TypeChooser.active = !this.TypeChooser.active;
    this.PeriodChooser.active = false;
  }
  ChoiceRankType(_: Button, type: string): void {
    this.TypeChooser.active = false;
    this.setRnakType(Number(type));
  }

  CheckBtn(): void {
    getHistoryDataNoUpdate(this.RankTypeN, state.ChoiceTodayDate || firstDayOf(this.Period.text));
  }
  refreshHistoryLayer(): void {
    this.PeriodChooser.active = false;
    if (state.ChoiceDate) this.Period.text = state.ChoiceDate;
    this.List.datas = [...state.HistoryRankData];
    this.Empty.active = state.HistoryRankData.length === 0;
  }

  onClose(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}
