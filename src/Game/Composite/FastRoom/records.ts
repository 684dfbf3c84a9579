import {
  always,
  converted,
  type Field,
  from,
  isListOf,
  isNumber,
  isText,
  numberOr,
  record,
  type Sent,
  thousandths,
  toNumber,
  toRecord,
} from '#src/Game/client/model/common/record';
import { num2single } from '#src/Game/fromework/global/TNumber';
import { isRecord } from '#src/Game/fromework/global/TObj';

// What the service says of a fast room. Amounts are in units, times in seconds of the service's clock.

export const words = () => always(isText, () => '');
export const numbers = () => always(isListOf(isNumber), () => []);
const records = () => always(isListOf(isRecord), () => []);
const on = () => converted(false, Boolean);
/** Fields of a player who may be a VIP. */
export const vip = () => ({
  vip_status: numberOr(0),
  vip_level_val: numberOr(1),
  vip_avatar_frame_status: numberOr(0),
});

export class RoomData extends record({
  rid: numberOr(0),
  rtype: words(),
  state: numberOr(0),
  /** When the phase ends. */
  dl: numberOr(0),
  round: numberOr(0),
}) {}

export class UserData extends record({
  uid: numberOr(0),
  state: numberOr(0),
  auto: on(),
  repeat: on(),
  res: numberOr(0),
  total_fee: thousandths(),
  ...vip(),
}) {}

/** The stakes on one option. */
export class BetRecord {
  /** How many chips of each value. */
  readonly detail = new Map<number, number>();
  amount = 0;

  constructor(chips: readonly number[], sent?: unknown) {
    if (isRecord(sent)) this.refresh(chips, sent);
  }
  refresh(chips: readonly number[], sent: Sent): void {
    const counts = toRecord(sent.detail);
    for (const chip of chips) this.detail.set(chip, toNumber(counts[chip]));
    this.amount = num2single(toNumber(sent.amount));
  }
}

/** What the player has won in the round shown last. */
export class DeclearData extends record({
  win_fee: thousandths(),
  total_fee: thousandths(),
  /** Thousandths. */
  vip_discount_amount: numberOr(0),
}) {
  bet_record: BetRecord[] = [];
}

/** A round in which the player has betted. */
export const userRecord = (win_fee: Field<number>) =>
  class extends record({
    show_card: from('d', numbers()),
    win_options: from('o', numbers()),
    time: from('t', numberOr(0)),
    /** For each option the number of chips by their value in thousandths. */
    bet_data: from('b', records()),
    win_fee: from('w', win_fee),
  }) {
    getBetAmount(option: number): number {
      const chips = Object.entries(this.bet_data[option] ?? {});
      return chips.reduce((sum, [chip, count]) => sum + num2single(toNumber(chip)) * toNumber(count), 0);
    }
  };

export class BigWinnerRecord extends record({
  name: from('n', words()),
  url: from('h', words()),
  time: from('t', numberOr(0)),
  /** Not told by every room. */
  bet_amount: from('b', thousandths()),
  win_fee: from('w', thousandths()),
}) {}
