import {
  always,
  isListOf,
  isNumber,
  isText,
  numberOr,
  record,
  type Sent,
  thousandths,
  toNumber,
  toRecord,
  toThousandths,
  toUnits,
  units,
} from '#src/Game/client/model/common/record';
import { num2single, type Thousandths } from '#src/Game/fromework/global/TNumber';
import { isRecord } from '#src/Game/fromework/global/TObj';

// What the service says of a betting room. Amounts are in units, times in seconds of the service's clock.

export const words = () => always(isText, () => '');
export const numbers = () => always(isListOf(isNumber), () => []);
const isNumbers = isListOf(isNumber);
export const numbersOf = (sent: unknown): readonly number[] => (isNumbers(sent) ? sent : []);
export const chipsOf = (sent: unknown): readonly Thousandths[] => numbersOf(sent).map(toThousandths);
/** Fields of a player who may be a VIP. */
export const vip = () => ({
  vip_status: numberOr(0),
  vip_level_val: numberOr(1),
  vip_avatar_frame_status: numberOr(0),
});
/** Fields of a round's phase. */
export const phase = () => ({
  rid: numberOr(0),
  rtype: words(),
  state: numberOr(0),
  /** When the phase ends. */
  dl: numberOr(0),
  round: numberOr(0),
});

/** The phases of a round. Between rounds, `state` is none of them. */
export const Phase = { DEALT: 1, BETTING: 2, RESULT: 3 } as const;
/** The kind of room in which bets need no deposit. */
export const FREE_ROOM = 4;

export class RoomData extends record({ ...phase(), rutype: numberOr(0) }) {
  get isFree(): boolean {
    return this.rutype === FREE_ROOM;
  }
}

export const member = () => ({
  uid: numberOr(0),
  name: words(),
  /** The number of a built-in picture, or an address. */
  head_url: words(),
  state: numberOr(0),
  res: numberOr(0),
  total_fee: units(),
  label: numberOr(0),
  seat: numberOr(0),
  ...vip(),
});
/** A member of the room. */
export class UserData extends record(member()) {}

/** The stakes on one area. */
export class BetRecord {
  /** How many chips of each value. */
  readonly detail = new Map<Thousandths, number>();
  amount = 0;

  constructor(chips: readonly Thousandths[], sent?: unknown) {
    if (isRecord(sent)) this.refresh(chips, sent);
  }
  refresh(chips: readonly Thousandths[], sent: Sent): void {
    const counts = toRecord(sent.detail);
    for (const chip of chips) this.detail.set(chip, toNumber(counts[String(chip)]));
    this.amount = toUnits(sent.amount);
  }
  /** The chips that lie there; their values are in units. */
  get chips(): readonly (readonly [chip: number, count: number])[] {
    return [...this.detail].flatMap(([chip, count]) => (count > 0 ? [[num2single(chip), count]] : []));
  }
}

/** Makes one record for each area. */
type ReadStakes = (sent: unknown) => BetRecord[];

/** What a round brought one member. */
export class DeclearUserData extends record({
  win_fee: units(),
  total_fee: units(),
  vip_discount_amount: thousandths(),
}) {
  bet_record: readonly BetRecord[] = [];
}

/** What a round brought everybody. */
export class DeclearData {
  /** By uid. */
  readonly user_data = new Map<string, DeclearUserData>();
  /** The sum for all members whom the service doesn't list one by one. */
  other = { win_fee: 0 };

  /** Members who are not in the message keep their results. */
  refresh(sent: unknown, readStakes: ReadStakes): void {
    if (!isRecord(sent)) return;
    for (const [uid, result] of Object.entries(toRecord(sent.user_data))) {
      const read = new DeclearUserData(result);
      read.bet_record = readStakes(toRecord(result).bet_record);
      this.user_data.set(uid, read);
    }
    this.other = { win_fee: toUnits(toRecord(sent.other).win_fee) };
  }
  getWinFeeByUid(uid: string): number {
    return this.user_data.get(uid)?.win_fee ?? 0;
  }
}

/** A row of the room's list of members. */
export class RankUserData extends record({
  uid: numberOr(0),
  name: words(),
  head_url: words(),
  /** The sum of all wins; `count` is their number. */
  fee: units(),
  count: numberOr(0),
  ...vip(),
}) {}

const [MILLIONAIRE, LUCKY, PAGE] = [1, 2, 3];

/** A page of the room's members, with the two leaders above it. */
export class RankData {
  millionaire = new RankUserData();
  lucky = new RankUserData();
  other: RankUserData[] = [];

  refresh(sent: unknown): void {
    const rows = toRecord(sent);
    this.millionaire = new RankUserData(rows[MILLIONAIRE]);
    this.lucky = new RankUserData(rows[LUCKY]);
    const page = rows[PAGE];
    this.other = Array.isArray(page) ? page.map((row) => new RankUserData(row)) : [];
  }
}
