import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { toNumber } from '#src/Game/client/model/common/record';
import { type Messages, tells, time } from '#src/Game/client/model/RoomLine';
import { single } from '#src/Game/fromework/global/single';
import { Pages } from '../Common/Utils/Pages';
import { FastRoomProxy } from '../FastRoom/FastRoomProxy';
import { DozoZoduEvent } from './DozoZoduEvent';
import { DozoZoduModel } from './DozoZoduModel';
import { JackPotRecord, UserRecord } from './DozoZoduStruct';

/** The line to the fast room with the jackpot, which a hand of three equal cards wins. */
export class DozoZoduProxy extends FastRoomProxy<UserRecord, DozoZoduModel> {
  static get Instance(): DozoZoduProxy {
    return single(DozoZoduProxy);
  }

  readonly cls = PlayType.GAME_LOTO_FAST;
  private jackPotPages = new Pages();

  protected override get messages(): Messages<DozoZoduModel> {
    return {
      ...super.messages,
      [S2C.GAME.ROOM_GET_JACKPOT_HISTORY]: [
        time,
        ({ jackpot_record }, data) =>
          this.takePage(this.jackPotPages, data, jackpot_record, (row) => new JackPotRecord(row)),
        tells(DozoZoduEvent.S2C_JACKPOT_RECORD_FAST),
      ],
    };
  }

  override restartRecords(): void {
    super.restartRecords();
    this.jackPotPages = new Pages();
    this.model.jackpot_record.length = 0;
  }

  sendJackPotRecord(): void {
    this.askForPage(C2S.ROOM_GET_JACKPOT_HISTORY, this.jackPotPages.next());
  }

  protected get model(): DozoZoduModel {
    return DozoZoduModel.Instance;
  }
  protected readRecord(row: unknown): UserRecord {
    return new UserRecord(row);
  }
  /** A total below the size of a page says nothing, so the one before stays. */
  protected override readTotal(total: unknown, pages: Pages): number {
    return toNumber(total) >= Pages.SIZE ? toNumber(total) : pages.total;
  }
}
