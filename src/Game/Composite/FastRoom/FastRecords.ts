import type { Label, Node, Toggle } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import type { TableList } from '#src/Game/fromework/component/TableView/TableList';
import * as TDate from '#src/Game/fromework/global/TDate';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import type { ResultItem } from '../Common/Component/ResultItem';
import { DozoZoduEvent } from '../dozoZodu/DozoZoduEvent';
import type { FastGame } from './FastGame';
import type { RecordRow } from './recordLists';

/** Switches between the board of results and the lists of records, which grow as the player scrolls down. */
export class FastRecords extends Listener {
  game!: FastGame;
  /** The board, then a page for each list. */
  Pages!: readonly Node[];
  Lists!: readonly TableList[];
  /** Shown where a list is empty. */
  Empty!: Node;

  private page = 0;
  private rows: readonly RecordRow[] = [];

  protected override readonly events = {
    [DozoZoduEvent.S2C_USER_RECORD_FAST]: this.onRecords,
    [DozoZoduEvent.S2C_WINNER_RECORD_FAST]: this.onRecords,
    [DozoZoduEvent.S2C_JACKPOT_RECORD_FAST]: this.onRecords,
  };

  override onLoad(): void {
    this.game.proxy.restartRecords();
    for (const [index, { node }] of this.Lists.entries()) {
      node.on('scroll-to-bottom', () => this.game.lists[index]?.more(), this);
    }
    this.turnTo(0);
  }

  onTabClicked(_: Toggle, page: string): void {
    this.turnTo(Number(page));
  }
  onRender(row: Node, index: number): void {
    const record = this.rows[index];
    if (record) row.get(FastRecordRow)?.onItemInitCallFunc(record);
  }

  private turnTo(page: number): void {
    this.page = page;
    for (const [index, node] of this.Pages.entries()) node.active = index === page;
    if (page > 0 && this.game.lists[page - 1]?.rows().length === 0) this.game.lists[page - 1]?.more();
    this.fill();
    this.Empty.active = false;
  }
  private onRecords(): void {
    this.fill();
    this.Empty.active = this.page > 0 && this.rows.length === 0;
  }
  private fill(): void {
    const list = this.Lists[this.page - 1];
    if (!list) return;
    this.rows = this.game.lists[this.page - 1]?.rows() ?? [];
    list.numItems = this.rows.length;
  }
}

/** A row in any of the lists. Parts that a list doesn't need are null. */
export class FastRecordRow extends FadingRow {
  game!: FastGame;
  Time!: Label;
  Result: ResultItem | null = null;
  Who: Label | null = null;
  Bet: Label | null = null;
  Win!: Label;

  onItemInitCallFunc({ time, cards, who = '', bet = 0, win }: RecordRow): void {
    const { game } = this;
    this.Time.text = TDate.format(time * 1000, 'dd/MM hh:mm');
    if (cards) this.Result?.show(game.lookOf(game.model.declearHistory.read({ d: cards })));
    if (this.Who) this.Who.text = who;
    if (this.Bet) this.Bet.text = bet;
    this.Win.text = inHundredths(win);
  }
}
