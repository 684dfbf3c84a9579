import type { Seconds } from '#engine';
import { type Sent, toList, toUnits } from '#src/Game/client/model/common/record';
import type { Step } from '#src/Game/client/model/RoomLine';
import { walletData } from '#src/Game/client/model/wallet';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { forget } from '#src/Game/fromework/global/single';
import { num2single, type Thousandths } from '#src/Game/fromework/global/TNumber';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { COMPOSITE_MIN_RECHARGE } from './CompositeConst';
import { BetRecord, chipsOf, numbersOf } from './CompositeStruct';
import type { RoundHistory } from './RoundHistory';

/** What the client knows of a room with areas to bet on. `Shown` is one item of a result, like a card. */
export abstract class BettingModel<Shown = number> {
  abstract readonly declearHistory: RoundHistory<unknown>;
  abstract readonly roomData: { readonly dl: Seconds; refresh(sent: unknown): void };
  /** The events that tell the areas of new stakes: everybody's, and the player's own. */
  protected abstract readonly changed: { readonly all: string; readonly self: string };
  protected abstract readonly readShown: (sent: unknown) => readonly Shown[];

  /** The service's time at the last message. */
  sTime: Seconds = 0;
  /** The player's balance in units. */
  total_fee = 0;
  /** The stakes on each area: the player's own and everybody's. */
  playerBetRecord: readonly BetRecord[] = [];
  roomBetRecord: readonly BetRecord[] = [];
  deal_card: readonly number[] = [];
  show_card: readonly Shown[] = [];
  /** In units. */
  bet_limit = 0;
  /** The values of the chips. */
  bet_fee_currency: readonly Thousandths[] = [];
  /** One for each area, mostly with its odds as `x`. */
  bet_options: readonly unknown[] = [];

  /** The values of the chips in units. */
  get chips(): readonly number[] {
    return this.bet_fee_currency.map(num2single);
  }

  /** Drops this model: the next use of `Instance` makes a new one. */
  clear(): void {
    forget(this);
  }

  /** The time until the phase ends, counted from the last message. */
  get timeLeft(): Seconds {
    return this.roomData.dl - this.sTime;
  }
  getCountDown(): Seconds {
    return Math.ceil(this.timeLeft);
  }
  /** The sum of the player's stakes in this round. */
  getBetAmount(): number {
    return this.playerBetRecord.reduce((sum, { amount }) => sum + amount, 0);
  }
  /** Whether the player has deposited enough to bet. */
  checkRecharge(): boolean {
    return walletData.totalRecharge >= COMPOSITE_MIN_RECHARGE;
  }

  /** Reads one record for each area, however many were sent. */
  readonly getBetRecordArray = (sent: unknown): BetRecord[] => {
    const stakes = toList(sent);
    return this.bet_options.map((_, area) => new BetRecord(this.bet_fee_currency, stakes[area]));
  };
  refreshRoomRecord(sent: unknown): void {
    this.roomBetRecord = this.getBetRecordArray(sent);
    for (const [index, { amount }] of this.roomBetRecord.entries()) {
      tell(this.changed.all, { index, self: null, all: amount });
    }
  }
  refreshPlayerRecord(sent: unknown): void {
    this.playerBetRecord = this.getBetRecordArray(sent);
    for (const [index, { amount }] of this.playerBetRecord.entries()) {
      tell(this.changed.self, { index, self: amount, all: null });
    }
  }

  /** Reads which chips and areas there are. That has to come first, since stakes are read with them. */
  refreshOptions({ bet_fee_currency, bet_options }: Sent): void {
    this.bet_fee_currency = chipsOf(bet_fee_currency);
    this.bet_options = toList(bet_options);
  }
  /** Reads the phase, and what lies on the table. */
  refreshRoom(sent: unknown): void {
    if (!isRecord(sent)) return;
    this.roomData.refresh(sent);
    this.deal_card = numbersOf(sent.deal_card);
    this.show_card = this.readShown(sent.show_card);
  }
  /** Reads fields that only the messages of a certain game have. */
  refreshMore(_message: Sent): void {}
}

// Steps for the messages of all these rooms.

type Change = Step<BettingModel<unknown>>;

export const room: Change = (model, { room_data }) => model.refreshRoom(room_data);
export const stakes: Change = (model, { bet_data }) => model.refreshRoomRecord(bet_data);
export const limit: Change = (model, { bet_limit }) => {
  model.bet_limit = toUnits(bet_limit);
};
export const more: Change = (model, data) => model.refreshMore(data);
