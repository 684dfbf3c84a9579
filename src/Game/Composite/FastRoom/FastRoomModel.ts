import type { Seconds } from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { isListOf, isNumber, type Sent, toList, toNumber } from '#src/Game/client/model/common/record';
import { walletData } from '#src/Game/client/model/wallet';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { num2single } from '#src/Game/fromework/global/TNumber';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { COMPOSITE_MIN_RECHARGE } from '../Common/Utils/CompositeConst';
import { RBFastOddsEvent } from '../RedAndBlack/RBFastEvent';
import type { RoundHistory } from './RoundHistory';
import { BetRecord, type BigWinnerRecord, DeclearData, RoomData, UserData } from './records';

/** What the client knows of the fast room in which the player sits. */
export abstract class FastRoomModel<UserRecord> {
  abstract readonly declearHistory: RoundHistory<unknown>;
  /** The service's time at the last message. */
  sTime: Seconds = 0;
  /** The player's balance in units. */
  total_fee = 0;
  readonly roomData = new RoomData();
  userData: UserData | null = null;
  declearData = new DeclearData();
  /** The stakes on each option: the player's own and everybody's. */
  playerBetRecord: readonly BetRecord[] = [];
  roomBetRecord: readonly BetRecord[] = [];
  deal_card: readonly CardCode[] = [];
  show_card: readonly CardCode[] = [];
  win_options: readonly unknown[] = [];
  /** Units. */
  bet_limit = 0;
  /** The values of the chips in thousandths. */
  bet_fee_currency: readonly number[] = [];
  bet_options: readonly unknown[] = [];
  /** Page by page, as they were asked for. */
  readonly user_record: UserRecord[] = [];
  readonly big_winner_record: BigWinnerRecord[] = [];

  /** Until the phase ends. */
  getCountDown(): Seconds {
    console.log('get count down:', this.roomData.dl, this.sTime);
    return Math.ceil(this.roomData.dl - this.sTime);
  }
  /** The player's stakes in this round. */
  getBetAmount(): number {
    return this.playerBetRecord.reduce((sum, { amount }) => sum + amount, 0);
  }
  getWinFee(option: number): number {
    return this.declearData.bet_record[option]?.amount ?? 0;
  }
  /** Thousandths. */
  getWinVipAmount(): number {
    return this.declearData.vip_discount_amount;
  }
  checkRecharge(): boolean {
    return walletData.totalRecharge >= COMPOSITE_MIN_RECHARGE;
  }

  /** One for each option, whatever was sent. */
  getBetRecordArray(sent: unknown): BetRecord[] {
    const stakes = toList(sent);
    return this.bet_options.map((_, option) => new BetRecord(this.bet_fee_currency, stakes[option]));
  }

  refreshUserData(sent: unknown): void {
    if (!isRecord(sent)) return;
    this.userData = new UserData(sent);
    this.refreshPlayerRecord(sent.bet_record);
    this.total_fee = num2single(toNumber(sent.total_fee));
  }
  refreshRoomRecord(sent: unknown): void {
    this.roomBetRecord = this.getBetRecordArray(sent);
    for (const [index, { amount }] of this.roomBetRecord.entries()) {
      tell(RBFastOddsEvent.ODDS_BET_CHANGED_ALL, { index, self: null, all: amount });
    }
  }
  refreshPlayerRecord(sent: unknown): void {
    this.playerBetRecord = this.getBetRecordArray(sent);
    for (const [index, { amount }] of this.playerBetRecord.entries()) {
      tell(RBFastOddsEvent.ODDS_BET_CHANGED_SELF, { index, self: amount, all: null });
    }
  }
  refreshDeclearData(sent: unknown): void {
    if (!isRecord(sent)) return;
    this.declearData.refresh(sent);
    this.declearData.bet_record = this.getBetRecordArray(sent.bet_record);
  }
  /** The phase and the cards on the table. */
  refreshRoom(sent: unknown): void {
    if (!isRecord(sent)) return;
    this.roomData.refresh(sent);
    this.deal_card = numbersOf(sent.deal_card);
    this.show_card = numbersOf(sent.show_card);
  }
  /** What only this room's messages tell. */
  refreshMore(_message: Sent): void {}
  /** The cards of the round are on the table. */
  roundShown(): void {}
  /** Which chips and options there are: everything about stakes is read by them. */
  refreshOptions({ bet_fee_currency, bet_options }: Sent): void {
    this.bet_fee_currency = numbersOf(bet_fee_currency);
    this.bet_options = toList(bet_options);
  }
}

const isNumbers = isListOf(isNumber);
export const numbersOf = (sent: unknown): readonly number[] => (isNumbers(sent) ? sent : []);
