import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { type Sent, toNumber, toRecords } from '#src/Game/client/model/common/record';
import { ErrorModel } from '#src/Game/client/model/ErrorModel';
import { type Messages, RoomLine, tells, time } from '#src/Game/client/model/RoomLine';
import { single } from '#src/Game/fromework/global/single';
import { num2thousand } from '#src/Game/fromework/global/TNumber';
import { Pages } from '../../Common/Utils/Pages';
import { BlastGameEvent } from './BlastEvent';
import { BlastModel } from './BlastModel';
import { RoomData, RoundState, UserRecord } from './BlastStruct';
import { blastMessages } from './blastMessages';

/** The line to the crash game's room. */
export class BlastProxy extends RoomLine<BlastModel> {
  static get Instance(): BlastProxy {
    return single(BlastProxy);
  }

  override readonly cls = PlayType.GAME_BLAST_SPACE;
  protected readonly messages: Messages<BlastModel> = {
    ...blastMessages,
    [S2C.GAME.ROOM_USER_RECORD]: [
      time,
      ({ user_record }, data) => this.takePage(user_record, data),
      tells(BlastGameEvent.S2C_USER_RECORD_BLAST),
    ],
  };
  private pages = new Pages();

  protected get model(): BlastModel {
    return BlastModel.Instance;
  }

  /** The page of the player's records that was asked for last. Setting it to 0 starts the list over. */
  get userPage(): number {
    return this.pages.page;
  }
  set userPage(page: number) {
    this.pages.page = page;
  }
  clear(): void {
    this.pages = new Pages();
  }

  /** `amount` in units */
  sendBet(amount: number, multiple: number, auto: boolean): void {
    // the deposit that is offered if the service finds the balance too low
    ErrorModel.Instance.CompositeBetNum = amount;
    this.send(C2S.ROOM_BET, { fee: num2thousand(amount), multiple, auto });
  }
  /** Leaves the flight. */
  sendRun(multiple: number): void {
    this.send(C2S.ROOM_ESCAPE, { multiple });
  }
  /** Tells that the flight has ended on this phone. */
  sendBoom(): void {
    this.send(C2S.ROOM_BOOM);
  }
  sendAutoPlay(auto: boolean): void {
    this.send(C2S.ROOM_AUTOPLAY, { auto });
  }
  sendUserRecord(): void {
    const page = this.pages.next();
    if (page !== undefined) this.send(C2S.ROOM_USER_RECORD, { page, count: Pages.SIZE });
  }

  /** In flight, `dl` still has the end of betting, so the end of the flight is put in its place. */
  protected override phaseIn(data: Sent): Sent {
    const room = new RoomData(data.room_data);
    if (room.state !== RoundState.FLYING) return data;
    return { ...data, room_data: { dl: room.lunch_time + room.getEndTime() } };
  }

  /** Adds a page. Its first records may be known: it was asked for twice, or new bets have moved them. */
  private takePage(records: UserRecord[], { total, page_data }: Sent): void {
    this.pages.total = Math.max(toNumber(total), Pages.SIZE);
    const page = toRecords(page_data, UserRecord);
    // these records were loaded before the list was started over
    if (this.pages.page === 1) records.length = 0;
    records.push(...page.slice(overlap(records, page)));
  }
}

/** How many records both end the list and start the page. Rounds don't tell: each room counts its own. */
function overlap(list: readonly UserRecord[], page: readonly UserRecord[]): number {
  const isSame = (count: number) =>
    JSON.stringify(list.slice(-count)) === JSON.stringify(page.slice(0, count));
  return page.slice(0, Pages.SIZE).findLastIndex((_, index) => isSame(index + 1)) + 1;
}
