import type { Seconds } from '#engine';
import {
  converted,
  type Field,
  numberOr,
  record,
  toInteger,
  toReal,
  toUnits,
  units,
} from '#src/Game/client/model/common/record';
import { phase, vip } from '../../Common/Utils/CompositeStruct';
import { RoundHistory } from '../../Common/Utils/RoundHistory';
import { BANDS, bandOf } from './bands';

// What the service says of the crash game. Amounts are in units, times in seconds of the service's clock.

/** The phases of a round. Between rounds, `state` is none of them. */
export const RoundState = { BETTING: 2, FLYING: 3, CRASHED: 4 } as const;
/** The `state` of a player who has bet. */
export const HAS_BET = 1;
/** The `res` of a player who has left the flight. */
export const HAS_LEFT = 1;

export class RoomData extends record({
  ...phase(),
  lunch_time: numberOr(0),
  flight_time: numberOr(0),
}) {
  /** The time since the launch. */
  getLunchTime(now: Seconds): Seconds {
    return now - this.lunch_time;
  }
  /** How long the rocket flies. */
  getEndTime(): Seconds {
    return (this.flight_time - this.round - this.lunch_time) / 2000;
  }
}

export class BetRecord extends record({
  /** The multiple at which the player has left the flight; before that, the one chosen for "Auto". */
  multiple: numberOr(0),
  amount: units(),
}) {}

/** A field that keeps its value when a message doesn't have it. */
const known = <T>(start: T, convert: (sent: unknown) => T | undefined): Field<T> => ({
  start: () => start,
  read: (sent, name, held) => convert(sent[name]) ?? held,
});
const integer = () => known(0, toInteger);
const text = () => known('', (sent) => (sent === undefined || sent === null ? undefined : String(sent)));
const amount = () => known(0, (sent) => (toReal(sent) === undefined ? undefined : toUnits(sent)));

/** A player of the round. */
export class UserData extends record({
  uid: integer(),
  name: text(),
  head_url: text(),
  sex: integer(),
  /** The player has switched on "Auto". */
  auto: known(false, (sent) => (sent === undefined ? undefined : Boolean(sent))),
  state: integer(),
  res: integer(),
  total_fee: amount(),
  bet_record: converted(new BetRecord(), (sent) => new BetRecord(sent)),
  win_fee: amount(),
  ...vip(),
}) {
  /** Orders the players by when they were added, or last came in a batch: the latest has the highest. */
  index = 0;
  /** The multiple of the flight when the list was last sorted. */
  nowRate = 0;

  get isFlying(): boolean {
    return this.state === HAS_BET && this.res !== HAS_LEFT;
  }
}

/** A past flight. */
export class HistoryData extends record({
  p: numberOr(0),
  /** The multiple at which it ended. */
  d: numberOr(0),
  b: units(),
  w: units(),
}) {}

/** A past bet of the player. */
export class UserRecord extends record({
  p: numberOr(0),
  /** The multiple at which the player left. */
  m: numberOr(0),
  b: units(),
  w: units(),
  r: numberOr(0),
}) {}

/** The past flights of the room, the oldest first. */
export class DeclearHistory extends RoundHistory<HistoryData> {
  read(sent: unknown): HistoryData {
    return new HistoryData(sent);
  }

  /** The newest first. */
  getHistoryAry(): HistoryData[] {
    return this.historyArray.toReversed();
  }

  /** For each band of multiples: the share of flights in it, their number, and the most in a row. */
  getStatisticalData() {
    const bands = this.historyArray.map(({ d }) => bandOf(d));
    const times = BANDS.map((_, band) => bands.filter((other) => other === band).length);
    return {
      chance: times.map((count) => count / Math.max(1, bands.length)),
      times,
      highest: BANDS.map((_, band) => this.getMaxConsecutiveCount(bands, band)),
    };
  }

  getMaxConsecutiveCount(bands: readonly number[], band: number): number {
    let [longest, run] = [0, 0];
    for (const other of bands) {
      run = other === band ? run + 1 : 0;
      longest = Math.max(longest, run);
    }
    return longest;
  }
}
