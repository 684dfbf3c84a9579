import { onRestart, type Seconds } from '#engine';
import { FastRoomModel } from '../FastRoom/FastRoomModel';
import { BigWinnerData, DeclearHistory, type JackPotRecord, type UserRecord } from './DozoZoduStruct';

/** The fast room with the jackpot. */
export class DozoZoduModel extends FastRoomModel<UserRecord> {
  private static instance: DozoZoduModel | undefined;
  static {
    onRestart(() => (DozoZoduModel.instance = undefined));
  }
  static get Instance(): DozoZoduModel {
    return (DozoZoduModel.instance ??= new DozoZoduModel());
  }

  readonly declearHistory = new DeclearHistory();
  readonly bigWinnerData = new BigWinnerData();
  readonly jackpot_record: JackPotRecord[] = [];
  /** Units. */
  jackpot_total_pool = 0;
  /** Since the last jackpot, when the player came in. */
  jackpot_time: Seconds = 0;
  /** Since the last jackpot. */
  jackpot_round = 0;

  /** The next use begins anew. */
  clear(): void {
    DozoZoduModel.instance = undefined;
  }
}
