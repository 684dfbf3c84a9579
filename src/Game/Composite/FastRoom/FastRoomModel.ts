import type { Seconds } from '#engine';
import { toUnits } from '#src/Game/client/model/common/record';
import type { Thousandths } from '#src/Game/fromework/global/TNumber';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { BettingModel } from '../Common/Utils/BettingModel';
import { numbersOf } from '../Common/Utils/CompositeStruct';
import { RBFastOddsEvent } from '../RedAndBlack/RBFastEvent';
import { type BigWinnerRecord, DeclearData, RoomData, UserData } from './records';

/** What the client knows of the fast room in which the player sits. */
export abstract class FastRoomModel<UserRecord> extends BettingModel {
  readonly roomData = new RoomData();
  protected readonly changed = {
    all: RBFastOddsEvent.ODDS_BET_CHANGED_ALL,
    self: RBFastOddsEvent.ODDS_BET_CHANGED_SELF,
  };
  protected readonly readShown = numbersOf;

  userData: UserData | null = null;
  declearData = new DeclearData();
  win_options: readonly unknown[] = [];
  /** What "Auto" won or lost in the player's absence, in units; undefined once the player has been told. */
  missedWin: number | undefined;
  /** The records whose pages have been loaded so far. */
  readonly user_record: UserRecord[] = [];
  readonly big_winner_record: BigWinnerRecord[] = [];

  override getCountDown(): Seconds {
    console.log('get count down:', this.roomData.dl, this.sTime);
    return super.getCountDown();
  }
  getWinFee(option: number): number {
    return this.declearData.bet_record[option]?.amount ?? 0;
  }
  getWinVipAmount(): Thousandths {
    return this.declearData.vip_discount_amount;
  }

  refreshUserData(sent: unknown): void {
    if (!isRecord(sent)) return;
    this.userData = new UserData(sent);
    this.refreshPlayerRecord(sent.bet_record);
    this.total_fee = toUnits(sent.total_fee);
  }
  refreshDeclearData(sent: unknown): void {
    if (!isRecord(sent)) return;
    this.declearData.refresh(sent);
    this.declearData.bet_record = this.getBetRecordArray(sent.bet_record);
  }
  /** Whether the cards on the table win the jackpot, in a room that has one. */
  get isJackpot(): boolean {
    return false;
  }
  /** Called when the service has shown the cards of the round. */
  roundShown(): void {}
}
