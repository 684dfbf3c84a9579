import { after, type Seconds } from '#engine';
import { type Sent, toNumber, toReal } from '#src/Game/client/model/common/record';
import { checkCardType, TeenPattiCardType } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import { FastRoomModel } from '../FastRoom/FastRoomModel';
import { DozoZoduUIEvent } from './DozoZoduEvent';
import {
  BigWinnerData,
  cutUnits,
  DeclearHistory,
  type JackPotRecord,
  type UserRecord,
} from './DozoZoduStruct';

/** The fast room with the jackpot. */
export class DozoZoduModel extends FastRoomModel<UserRecord> {
  static get Instance(): DozoZoduModel {
    return single(DozoZoduModel);
  }

  readonly declearHistory = new DeclearHistory();
  readonly bigWinnerData = new BigWinnerData();
  readonly jackpot_record: JackPotRecord[] = [];
  /** In units. */
  jackpot_total_pool = 0;
  /** The time since the last jackpot, as of the last message that told it. */
  jackpot_time: Seconds = 0;
  /** The number of rounds since the last jackpot. */
  jackpot_round = 0;

  override refreshMore(message: Sent): void {
    const { stime, bigwinner_info, last_jackpot_time, last_jackpot_round, jackpot_total_pool } = message;
    this.bigWinnerData.refresh(bigwinner_info);
    const last = toReal(last_jackpot_time);
    if (last !== undefined) {
      this.jackpot_time = toNumber(stime) - last;
      this.jackpot_round = toNumber(last_jackpot_round);
      this.tellTime();
    }
    if (jackpot_total_pool !== undefined) this.jackpot_total_pool = cutUnits(jackpot_total_pool);
    tell(DozoZoduUIEvent.UI_JACKPOT_REFRESH_MONEY, { money: this.jackpot_total_pool });
  }

  override get isJackpot(): boolean {
    return checkCardType(this.show_card) === TeenPattiCardType.Trail;
  }

  override roundShown(): void {
    if (!this.isJackpot) {
      this.jackpot_round++;
      return;
    }
    this.jackpot_time = 0;
    this.jackpot_round = 0;
    after(2000, () => this.tellTime());
  }

  private tellTime(): void {
    tell(DozoZoduUIEvent.UI_JACKPOT_REFRESH_TIME, { startTime: this.jackpot_time });
  }
}
