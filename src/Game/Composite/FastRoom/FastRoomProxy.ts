import type { PlayType } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { type Sent, toList, toNumber } from '#src/Game/client/model/common/record';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { type Messages, tells, time } from '#src/Game/client/model/RoomLine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { BettingLine } from '../Common/Utils/BettingLine';
import { Pages } from '../Common/Utils/Pages';
import { RBFastEvent } from '../RedAndBlack/RBFastEvent';
import type { FastRoomModel } from './FastRoomModel';
import { fastMessages } from './fastMessages';
import { BigWinnerRecord } from './records';

/** Events that end the player's stay in the room. */
const ENDS = [RBFastEvent.S2C_LEAVE_SINGLE_FAST, RBFastEvent.S2C_DISMISS_ROOM_FAST];

/**
 * The line to a fast room, whose window lies over the lobby and the tables. It is open from the first
 * connection to the end of the run, whatever is on the screen.
 */
export abstract class FastRoomProxy<Row, Model extends FastRoomModel<Row>> extends BettingLine<Model> {
  abstract override readonly cls: PlayType;
  protected override readonly field = 'roomIDFast';
  protected override readonly isOverTables = true;

  /** Sent with every entry: whether the room's window opens. */
  isOpenWindow = false;
  protected userPages = new Pages();
  protected winnerPages = new Pages();

  protected get messages(): Messages<Model> {
    return {
      ...fastMessages,
      [S2C.GAME.ROOM_USER_RECORD]: [
        time,
        ({ user_record }, data) =>
          this.takePage(this.userPages, data, user_record, (row) => this.readRecord(row)),
        tells(RBFastEvent.S2C_USER_RECORD_FAST),
      ],
      [S2C.GAME.ROOM_BIGWINNER_RECORD]: [
        time,
        ({ big_winner_record }, data) =>
          this.takePage(this.winnerPages, data, big_winner_record, (row) => new BigWinnerRecord(row)),
        tells(RBFastEvent.S2C_WINNER_RECORD_FAST),
      ],
    };
  }

  override Init(): void {
    super.Init();
    const { Global } = EventHelper.Instance;
    for (const end of ENDS) Global.bind(end, this.forgetRoom, this);
  }
  override destory(): void {
    super.destory();
    this.clear();
  }
  /** Makes sure that nothing enters the room again, even if its window is minimized. */
  forgetRoom(): void {
    if (!this.checkRoomID(lobby.roomIDFast)) return;
    updateLobby({ roomIDFast: 0 });
    this.clear();
  }
  clear(): void {
    this.isOpenWindow = false;
    this.restartRecords();
  }
  /** Drops the loaded records, so that they are asked for from the first page on, with all new ones. */
  restartRecords(): void {
    this.userPages = new Pages();
    this.winnerPages = new Pages();
    this.model.user_record.length = 0;
    this.model.big_winner_record.length = 0;
  }

  /** The first two digits of a fast room's id are the number of its game (`cls`) plus 2. */
  override checkRoomID(rid: unknown): boolean {
    return Number.parseInt(String(rid).slice(0, 2), 10) - 2 === this.cls;
  }

  // ---- requests

  override sendEnterRoom(rid: number): void {
    super.sendEnterRoom(rid, this.isOpenWindow);
  }
  sendAutoPlay(): void {
    this.send(C2S.ROOM_AUTOPLAY);
  }
  sendRepeatBet(): void {
    this.send(C2S.ROOM_REPEAT_BET);
  }
  sendUserRecord(): void {
    // a total of 0 does not end the list
    const page = this.userPages.total === 0 ? ++this.userPages.page : this.userPages.next();
    this.askForPage(C2S.ROOM_USER_RECORD, page);
  }
  sendWinnerRecord(): void {
    this.askForPage(C2S.ROOM_BIGWINNER_RECORD, this.winnerPages.next());
  }
  protected askForPage(row: C2S, page: number | undefined): void {
    if (page !== undefined) this.send(row, { page, count: Pages.SIZE });
  }
  /** Adds a page, without rows that are known already: new rows move older ones to the next page. */
  protected takePage<R>(pages: Pages, data: Sent, records: R[], read: (row: unknown) => R): void {
    pages.total = this.readTotal(data.total, pages);
    const known = new Set(records.map((row) => JSON.stringify(row)));
    const rows = toList(data.page_data).map(read);
    records.push(...rows.filter((row) => !known.has(JSON.stringify(row))));
  }

  // ---- what differs from room to room

  protected abstract readRecord(row: unknown): Row;
  protected readTotal(total: unknown, _pages: Pages): number {
    return toNumber(total);
  }
}
