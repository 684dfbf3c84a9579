import type { Label, Node, Toggle } from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { LobbyEvent } from '#src/Game/client/global/enum/game/Event';
import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { withOwnMonths } from '#src/Game/client/global/ownDates';
import { BUSY_PAUSE } from '#src/Game/client/model/wallet/service';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { openPanel } from '../Lobby/opening';
import type { HistoryRank } from './HistoryRank';
import { RankRow } from './records';
import type { SelfRank } from './SelfRank';
import {
  DateType,
  getHistoryTheCharitsData,
  getTheCharitsData,
  getYesToDayTime,
  type RankingPage,
  state,
} from './TheCharitsModel';

/** Ends each list, so that the last player can be scrolled clear of the player's own row. */
const BLANK = new RankRow();
const [IN_FRONT, BEHIND] = [5, 0];

/** The ranking contest: one of four lists, with its current standing or with the last final one. */
export class TheCharits extends Listener implements RankingPage {
  RankTypeN = 1;
  DateType: DateType = DateType.TODAY;
  refreshHallRankCall: (() => void) | null = null;

  /** By type. */
  TypeTabs!: Toggle[];
  TypeDots!: Node[];
  DateTabs!: Toggle[];
  YesterdayDot!: Node;
  Period!: Label;
  /** Shown with the current standing. */
  TodayNote!: Node;
  List!: ListView;
  SelfRank!: SelfRank;

  protected override readonly events = {
    [LobbyEvent.LOBBY_NOTICE_THECHARITS]: this.onNotice,
  };

  override onLoad(): void {
    state.TheCharits = this;
    this.SelfRank.claimed = (type, isPaid) => {
      // the reward may have been paid though no answer came
      if (isPaid) this.showDot(type, false);
      else this.askYesterday(type);
    };
    for (const [i, { node }] of this.TypeTabs.entries()) node.active = state.OpenStates[i] !== 0;
    const first = state.OpenStates.findIndex((open) => open !== 0);
    const tab = this.TypeTabs[first];
    if (!tab) return;
    tab.checked = true;
    this.RankTypeN = first + 1;
    this.renew();
  }
  renew(): void {
    getTheCharitsData(this.RankTypeN - 1, (reply) => {
      this.askAgainAfter(reply);
      if (!this.isValid || typeof reply === 'number') return;
      for (const type of this.TypeTabs.keys()) this.askYesterday(type + 1);
      this.refreshHallRankCall?.();
    });
  }
  override onDestroy(): void {
    if (state.TheCharits === this) state.TheCharits = null;
  }

  // ---- the lists

  ChoiceRankType(_: Toggle, type: string): void {
    this.showType(Number(type));
  }
  private onNotice({ detail }: BusEvent<{ data: number }>): void {
    const type = detail?.data ?? 0;
    const tab = this.TypeTabs[type - 1];
    // a list that is closed has no tab: the page stays with the list that it shows
    if (!tab?.node.active) return;
    tab.checked = true;
    this.showType(type);
  }
  private showType(type: number): void {
    this.RankTypeN = type;
    this.YesterdayDot.active = this.TypeDots[type - 1]?.active ?? false;
    this.ask();
    if (this.DateType === DateType.TODAY) this.askYesterday(type);
  }

  ChoiceDateType(_: Toggle, date: string): void {
    this.DateType = Number(date) === DateType.TODAY ? DateType.TODAY : DateType.YESTERDAY;
    for (const [i, { node }] of this.DateTabs.entries()) {
      node.zIndex = i + 1 === this.DateType ? IN_FRONT : BEHIND;
    }
    this.TodayNote.active = this.DateType === DateType.TODAY;
    this.ask();
  }

  private ask(): void {
    this.showRows([]);
    if (this.DateType === DateType.YESTERDAY) this.askYesterday(this.RankTypeN);
    else getTheCharitsData(this.RankTypeN - 1, (reply) => this.askAgainAfter(reply));
  }
  private readonly askAgain = (): void => this.renew();
  private askAgainAfter(reply: unknown): void {
    if (this.isValid && reply === ErrorCode.SERVER_BUSY) this.scheduleOnce(this.askAgain, BUSY_PAUSE);
  }

  /** Asks for a list's last final standing: marks a reward that waits there, and shows the rows if chosen. */
  private askYesterday(type: number): void {
    getHistoryTheCharitsData(type, getYesToDayTime(), () => {
      if (!this.isValid) return;
      const { SelfRankData: own, HistoryRankData: rows } = state;
      if (own) this.showDot(type, own.reward_status === 0);
      if (type === this.RankTypeN && this.DateType === DateType.YESTERDAY) this.showRows(rows);
    });
  }

  refreshLayer(): void {
    this.showPeriod();
    this.showRows(state.TheCharitsData);
  }
  private showRows(rows: readonly RankRow[]): void {
    this.List.datas = rows.length ? [...rows, BLANK] : [];
    this.List.scrollView.scrollTo({ y: 0 });
  }
  private showPeriod(): void {
    if (state.TimeData) this.Period.text = withOwnMonths(state.TimeData);
  }

  // ---- the player

  UpdateSelfInfo(): void {
    this.SelfRank.RankType = this.RankTypeN;
    this.SelfRank.UpdateData(this.DateType);
  }
  UpdateSelfInfoForHistorday(): void {
    if (this.DateType !== DateType.YESTERDAY) return;
    this.UpdateSelfInfo();
    this.showPeriod();
  }

  /** Marks a list where a reward waits. The tab of the final standing has the mark of the list on show. */
  private showDot(type: number, isWaiting: boolean): void {
    const dot = this.TypeDots[type - 1];
    if (dot) dot.active = isWaiting;
    if (type === this.RankTypeN) this.YesterdayDot.active = isWaiting;
  }

  // ---- buttons

  ClickHistory(): void {
    openPanel(UIPath.TheCharitsHistory, calling<HistoryRank>('setRnakType', this.RankTypeN));
  }
  onClickRule(): void {
    openPanel(UIPath.TheCharitsRules);
  }
  onClose(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}
