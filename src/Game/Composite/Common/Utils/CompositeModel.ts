import { type Milliseconds, ports } from '#engine';
import { type Sent, toList, toNumber, toRecord, toUnits } from '#src/Game/client/model/common/record';
import { user } from '#src/Game/client/model/user';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { addMoney, num2single, num2thousand, type Thousandths } from '#src/Game/fromework/global/TNumber';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { BettingModel } from './BettingModel';
import { PLAYER_TYPE_BIGWINNER, PLAYER_TYPE_LUCKY } from './CompositeConst';
import { OddsEvent } from './CompositeEvent';
import { DeclearData, RankData, RoomData, UserData } from './CompositeStruct';

/** For the room's answer to who comes back. */
const PATIENCE: Milliseconds = 5000;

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
  freeAccountRechargeNum = num2thousand(100);
  /** Chips that the free room refuses. */
  bet_disable_fee_currency: readonly Thousandths[] = [];

  /** Until then the round goes on without the player, who sees nothing of it. */
  private awayUntil: Milliseconds = 0;
  /** What the round brought has been shown. */
  isSettled = false;

  // ---- away from the app

  get isAway(): boolean {
    return ports().now() < this.awayUntil;
  }
  leave(): void {
    this.awayUntil = Number.POSITIVE_INFINITY;
  }
  /** The room tells what lies on the table; should it not, the next news have to do. */
  comeBack(): void {
    this.awayUntil = ports().now() + PATIENCE;
  }
  /** The room has told. It may have done so with nobody looking, after a cut line. */
  arrive(): void {
    if (Number.isFinite(this.awayUntil)) this.awayUntil = 0;
  }

  /** `chip` in units */
  refuses(chip: number): boolean {
    return this.bet_disable_fee_currency.some((refused) => num2single(refused) === chip);
  }

  /** The round is decided. */
  get hasResult(): boolean {
    return this.win_options.length > 0;
  }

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

  /** What the player had on the table when the last round was settled. */
  get settledStake(): number {
    const records = this.declearData?.user_data.get(String(user.uid))?.bet_record ?? [];
    return records.reduce((sum, { amount }) => sum + amount, 0);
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
  /** `units`: with all that was won so far. */
  refreshBalance(uid: unknown, units: number): void {
    if (String(uid) === String(user.uid)) this.total_fee = units;
    const member = this.getUserData(uid);
    if (member) member.total_fee = units;
  }
  /** `units`: the latest balance. What is shown of it: a win counts once it has floated up. */
  shownOf(uid: unknown, units: number): number {
    const result = this.isSettled ? undefined : this.declearData?.user_data.get(String(uid));
    if (!result) return units;
    return addMoney(units, -result.win_fee, -num2single(result.vip_discount_amount));
  }
  protected readUser(sent: unknown): UserData {
    return new UserData(sent);
  }
  protected readBalance(sent: unknown): number {
    return toUnits(sent);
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
  /** The winners' balances are sent with the result. */
  takePayments(): void {
    for (const [uid, { win_fee, total_fee }] of this.declearData?.user_data ?? []) {
      if (win_fee) this.refreshBalance(uid, total_fee);
    }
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
