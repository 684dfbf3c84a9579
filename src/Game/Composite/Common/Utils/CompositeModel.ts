import { type Sent, toList, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { user } from '#src/Game/client/model/user';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { num2single } from '#src/Game/fromework/global/TNumber';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { BettingModel } from './BettingModel';
import { PLAYER_TYPE_BIGWINNER, PLAYER_TYPE_LUCKY } from './CompositeConst';
import { OddsEvent } from './CompositeEvent';
import { DeclearData, RankData, RoomData, UserData } from './CompositeStruct';

/**
 * What the client knows of a betting room. A game says what its results are made of (`readShown`, `resultOf`), what
 * only its messages tell (`refreshMore`), and, where it isn't `x`, what an area pays (`getOddsRate`).
 */
export abstract class CompositeModel<Shown = number> extends BettingModel<Shown> {
  readonly roomData = new RoomData();
  protected readonly changed = {
    all: OddsEvent.ODDS_BET_CHANGED_ALL,
    self: OddsEvent.ODDS_BET_CHANGED_SELF,
  };

  total_user = 0;
  allUserData: readonly UserData[] = [];
  /** Area by area, what marks it. */
  betOptionLabel: readonly (readonly unknown[])[] = [];
  /** null: the round has no result yet. */
  declearData: DeclearData | null = new DeclearData();
  win_options: readonly number[] = [];
  readonly rankData = new RankData();
  /** What a player of the free room is offered to deposit. */
  freeAccountRechargeNum = 100;
  /** Chips that the free room refuses, in thousandths. */
  bet_disable_fee_currency: readonly number[] = [];

  // ---- what an area pays

  getOddsRate(area: number): number {
    return toNumber(toRecord(this.bet_options[area]).x);
  }
  /** The area on which a result pays. */
  areaOf(option: number): number {
    return option;
  }
  /** What the banker adds on each area that has won, in units. */
  getCompensationCash(): Map<number, number> {
    const paid = new Map<number, number>();
    for (const area of this.win_options.map((option) => this.areaOf(option))) {
      const staked = this.roomBetRecord[area]?.amount;
      if (staked) paid.set(area, staked * (this.getOddsRate(area) - 1));
    }
    return paid;
  }
  /** What a member's stakes of the last round are worth, area by area. */
  getWinFee(uid: number | string): Map<number, number> {
    const won = new Map<number, number>();
    const records = this.declearData?.user_data.get(String(uid))?.bet_record ?? [];
    for (const [area, { amount }] of records.entries()) {
      if (amount) won.set(area, amount * this.getOddsRate(area));
    }
    return won;
  }

  // ---- members

  getUserData(uid: unknown): UserData | undefined {
    return this.allUserData.find((member) => String(member.uid) === String(uid));
  }
  refreshUserData(sent: unknown): void {
    if (!isRecord(sent)) return;
    this.allUserData = Object.values(sent).map((member) => this.readUser(member));
    const own = sent[user.uid];
    if (!isRecord(own)) return;
    this.refreshPlayerRecord(own.bet_record);
    this.total_fee = this.readBalance(own.total_fee);
  }
  protected readUser(sent: unknown): UserData {
    return new UserData(sent);
  }
  protected readBalance(thousandths: unknown): number {
    return num2single(toNumber(thousandths));
  }

  // ---- messages

  refreshBetOptionLabel(sent: unknown): void {
    if (!sent) return;
    this.betOptionLabel = this.bet_options.map((_, area) => toList(toList(sent)[area]));
    for (const [index, codes] of this.betOptionLabel.entries()) {
      for (const code of codes) {
        if (code === PLAYER_TYPE_BIGWINNER) tell(OddsEvent.ODDS_SHOW_STAR1, { index });
        if (code === PLAYER_TYPE_LUCKY) tell(OddsEvent.ODDS_SHOW_STAR2, { index });
      }
    }
  }
  /** A result that is sent adds to the one that is there. */
  refreshDeclearData(sent: unknown): void {
    if (!sent) return;
    this.declearData ??= new DeclearData();
    this.declearData.refresh(sent, this.getBetRecordArray);
  }
  /** Takes what only the player's own entry tells. */
  refreshOwn(message: Sent): void {
    this.refreshOptions(message);
    if (message.declear_history) this.declearHistory.refresh(message.declear_history);
    this.refreshMore(message);
  }
  /** The round's row of the history, as the service writes it; none: the round isn't decided. */
  abstract resultOf(show: Sent): Sent | undefined;
}
