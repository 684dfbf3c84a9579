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

/** How long a player who comes back waits for the room's answer. */
const PATIENCE: Milliseconds = 5000;

/**
 * What the client knows of a betting room. A game adds how its results are read (`readShown`, `resultOf`),
 * which fields only its messages have (`refreshMore`), and, where it isn't `x`, what an area pays
 * (`getOddsRate`).
 */
export abstract class CompositeModel<Shown = number> extends BettingModel<Shown> {
  readonly roomData = new RoomData();
  protected readonly changed = {
    all: OddsEvent.ODDS_BET_CHANGED_ALL,
    self: OddsEvent.ODDS_BET_CHANGED_SELF,
  };

  total_user = 0;
  allUserData: readonly UserData[] = [];
  /** By area: the labels (`PLAYER_TYPE_…`) of players who bet there. */
  betOptionLabel: readonly (readonly unknown[])[] = [];
  /** null: the round has no result yet. */
  declearData: DeclearData | null = new DeclearData();
  win_options: readonly number[] = [];
  readonly rankData = new RankData();
  /** The deposit that is offered to a player in the free room. */
  freeAccountRechargeNum = num2thousand(100);
  /** Chips that the free room refuses. */
  bet_disable_fee_currency: readonly Thousandths[] = [];

  /** Until then, messages about the round are ignored: the player is away, or has just come back. */
  private awayUntil: Milliseconds = 0;
  /** The wins of the round have been shown. */
  isSettled = false;

  // ---- away from the app

  get isAway(): boolean {
    return ports().now() < this.awayUntil;
  }
  leave(): void {
    this.awayUntil = Number.POSITIVE_INFINITY;
  }
  /** Keeps ignoring messages until the room has told what lies on the table, but at most for `PATIENCE`. */
  comeBack(): void {
    this.awayUntil = ports().now() + PATIENCE;
  }
  /** The room has told what lies on the table. While the app is in the background, the player stays away. */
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
  /** The area that pays for a winning option. */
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
  /** By area: a member's stakes in the last round, times the odds. */
  getWinFee(uid: number | string): Map<number, number> {
    const won = new Map<number, number>();
    const records = this.declearData?.user_data.get(String(uid))?.bet_record ?? [];
    for (const [area, { amount }] of records.entries()) {
      if (amount) won.set(area, amount * this.getOddsRate(area));
    }
    return won;
  }

  /** The sum of the player's stakes in the last round that was settled. */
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
  /** `units`: the new balance, including all wins so far. */
  refreshBalance(uid: unknown, units: number): void {
    if (String(uid) === String(user.uid)) this.total_fee = units;
    const member = this.getUserData(uid);
    if (member) member.total_fee = units;
  }
  /** The balance to show when the latest one is `units`: a win counts only once it has been shown. */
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
  /** Adds what was sent to the result that is known already. */
  refreshDeclearData(sent: unknown): void {
    if (!sent) return;
    this.declearData ??= new DeclearData();
    this.declearData.refresh(sent, this.getBetRecordArray);
  }
  /** Takes over the winners' new balances, which are sent with the result. */
  takePayments(): void {
    for (const [uid, { win_fee, total_fee }] of this.declearData?.user_data ?? []) {
      if (win_fee) this.refreshBalance(uid, total_fee);
    }
  }
  /** Reads what is sent only when the player enters, not when others do. */
  refreshOwn(message: Sent): void {
    this.refreshOptions(message);
    if (message.declear_history) this.declearHistory.refresh(message.declear_history);
    this.refreshMore(message);
  }
  /** A row for the history, in the form in which the service sends it; undefined: the round isn't decided. */
  abstract resultOf(show: Sent): Sent | undefined;
}
