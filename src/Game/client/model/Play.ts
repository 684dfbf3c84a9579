import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { caption, type Field, numeric, one, record, type Sent, toNumber, whole } from './common/record';

const { RUMMY_POINTS, RUMMY_POOL, RUMMY_TENCARD, RUMMY_DEALS, TP_3PATTI, TP_JOKER, GAME_TRADITION_AB } =
  PlayType;
const teenPatti = [TP_3PATTI, TP_JOKER];

/** Whether this class of play is rummy over several rounds: whoever leaves before the end has lost. */
export const isTournament = (cls: number | undefined): boolean => cls === RUMMY_POOL || cls === RUMMY_DEALS;

/** A kind of room in the catalogue; money in units of its currency. */
export class Play extends record({
  /** `PlayType` */
  cls: whole(),
  /** `MoneyType` */
  currency: whole(),
  name: caption(),
  /** Seats at a table. */
  max: whole(),
  rate: whole(),
  /** The value of a point, the boot, a chip or the entry, depending on the game. */
  base: numeric(),
  /** What a player must have to sit down. */
  min_entry: computed(minEntry),
  /** Players in such rooms now. */
  playing: whole(),
  /** The id of the entry, by which a room is joined. */
  rtype: caption(),
  is_hot: one(),

  deals_round: computed(of([RUMMY_DEALS], 'round')),
  deals_score: computed(of([RUMMY_DEALS], 'score')),
  pool_score: computed(of([RUMMY_POOL], 'pool')),

  chaal_limit: computed(timesBase(of(teenPatti, 'see_max_rate'))),
  pot_limit: computed(timesBase(of(teenPatti, 'max_rate'))),
  max_blind: computed(of(teenPatti, 'max_blind')),
  /** The balances for which the room is suggested, and those that it admits. */
  suggest_room_range_limit_lower: computed(of(teenPatti, 'suggest_room_range_limit_lower')),
  suggest_room_range_limit_upper: computed(of(teenPatti, 'suggest_room_range_limit_upper')),
  access_limit_lower: computed(of(teenPatti, 'access_limit_lower')),
  access_limit_upper: computed(of(teenPatti, 'access_limit_upper')),

  max_bet: computed(of([GAME_TRADITION_AB], 'max_bet')),
  max_payout: computed(of([GAME_TRADITION_AB], 'max_payout')),
}) {
  /** The built-in picture that the player uses, 0: none. */
  static head_index = 0;
}

type FromRow = (row: Sent) => number;

function minEntry(row: Sent): number {
  const byRate = timesBase(of([RUMMY_POINTS, RUMMY_TENCARD, ...teenPatti], 'rate'));
  return byRate(row) + of([RUMMY_POOL, RUMMY_DEALS], 'base')(row);
}

/** The row's value in these classes of play, 0 in the others. */
function of(classes: readonly number[], key: string): FromRow {
  return (row) => (classes.includes(toNumber(row.cls)) ? toNumber(row[key]) : 0);
}
function timesBase(factor: FromRow): FromRow {
  return (row) => factor(row) * toNumber(row.base);
}

function computed(read: FromRow): Field<number> {
  return { start: () => 0, read };
}
