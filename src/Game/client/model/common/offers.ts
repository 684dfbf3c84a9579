import { isRecord } from '#src/Game/fromework/global/TObj';
import {
  converted,
  type Field,
  inner,
  isListOf,
  isNumber,
  real,
  record,
  refilled,
  text,
  toUnits,
  units,
} from './record';

/** Amounts in units. */
export class MonthCard extends record({
  id: real(),
  name: text(),
  price: real(),
  /** What comes at once, with the purchase. */
  deposit: real(),
  bonus: real(),
  day_deposit: real(),
  day_bonus: real(),
  /** It can be renewed once so many days are left. */
  renew_num: real(),
  channel: text(),
  vip: real(),
  /** 1 the player's own, 2 for sale. */
  card_status: real(),
  tag: real(),
  end_date: text(),
  remaining_days: real(),
  /** 1 to be collected, 2 collected. */
  today_collection: real(),
  /** How many it runs. */
  day: real(),
}) {}

export class MonthCardAll extends record({
  /** The list stays the same object. */
  all_month_card: refilled((row) => new MonthCard(row)),
  /** What the player has not collected, in units. */
  close_not_get_deposit: units(),
  close_not_get_bonus: units(),
  /** 1: a reward waits. */
  yester_status: real(),
}) {}

export class VIPWithdrawConfig extends record({
  withdraw_number: real(),
  min_amount: real(),
  extra_amount: real(),
  extra_charge: real(),
  refresh_time: real(),
}) {}

export class VIPLevelConfig extends record({
  level: real(),
  exp: real(),
  recharge_rate: real(),
  discount_rate: real(),
  withdraw_conf: inner(VIPWithdrawConfig),
}) {}

export class VIPShopGift extends record({
  gift_id: real(),
  vip: real(),
  buy_lock: real(),
  gift_pack_name: text(),
  give_bonus: real(),
  give_deposit: real(),
  give_withdraw: real(),
  deposit: real(),
  withdraw: real(),
}) {}

interface Gear {
  readonly amt: number;
}
const isGears = isListOf((value: unknown): value is Gear => isRecord(value) && isNumber(value.amt));

/** How the player's VIP level may withdraw. */
export class VIPWithdrawRule extends record({
  extra_charge: real(),
  with_min: real(),
  max_amt: real(),
  with_extra: real(),
  with_num: real(),
  extra_num: real(),
  /** The largest first. */
  with_amt: {
    start: (): Gear[] => [],
    read({ with_amt }, _name, held) {
      if (!isGears(with_amt)) return held;
      held.length = 0;
      return with_amt.sort((a, b) => b.amt - a.amt);
    },
  } satisfies Field<Gear[]>,
}) {}

/** A day of the sign-in calendar. */
export class SignData extends record({
  rule_id: real(),
  is_signed: real(),
  jar_type: real(),
  currency: real(),
  amount: text(),
}) {}

export class LotteryData extends record({
  id: real(),
  cost_type: real(),
  reward_type: real(),
  /** Units. */
  cost_num: units(),
  reward_max: units(),
}) {}

const wholeUnits = () => converted(0, (sent) => Math.floor(toUnits(sent)));

export class LotteryResult extends record({
  code: real(),
  bonus: wholeUnits(),
  deposit: wholeUnits(),
  withdrawal: wholeUnits(),
}) {}
