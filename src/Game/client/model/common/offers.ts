import { isRecord } from '#src/Game/fromework/global/TObj';
import {
  converted,
  type Field,
  inner,
  isListOf,
  number,
  record,
  refilled,
  type Sent,
  text,
  toNumber,
  toReal,
  toUnits,
  units,
} from './record';

/** A card that pays out every day while it runs. Amounts in units. */
export class MonthCard extends record({
  id: number(),
  name: text(),
  price: number(),
  /** What the player gets at once, with the purchase. */
  deposit: number(),
  bonus: number(),
  day_deposit: number(),
  day_bonus: number(),
  /** The card can be renewed when at most this many days are left. */
  renew_num: number(),
  channel: text(),
  vip: number(),
  /** 1 the player's own, 2 for sale. */
  card_status: number(),
  tag: number(),
  end_date: text(),
  remaining_days: number(),
  /** Today's reward: 1 to be collected, 2 collected. */
  today_collection: number(),
  /** For how many days the card runs. */
  day: number(),
}) {}

export class MonthCardAll extends record({
  /** The list stays the same object. */
  all_month_card: refilled((row) => new MonthCard(row)),
  /** What closed cards still owe the player, in units. */
  close_not_get_deposit: units(),
  close_not_get_bonus: units(),
  /** 1: yesterday's reward was not collected. */
  yester_status: number(),
}) {}

export class VIPWithdrawConfig extends record({
  withdraw_number: number(),
  min_amount: number(),
  extra_amount: number(),
  extra_charge: number(),
  refresh_time: number(),
}) {}

export class VIPLevelConfig extends record({
  level: number(),
  exp: number(),
  recharge_rate: number(),
  discount_rate: number(),
  withdraw_conf: inner(VIPWithdrawConfig),
}) {}

export class VIPShopGift extends record({
  gift_id: number(),
  vip: number(),
  buy_lock: number(),
  gift_pack_name: text(),
  give_bonus: number(),
  give_deposit: number(),
  give_withdraw: number(),
  deposit: number(),
  withdraw: number(),
}) {}

interface Gear {
  readonly amt: number;
}
const isGears = isListOf((value): value is Sent => isRecord(value) && toReal(value.amt) !== undefined);

/** The terms of withdrawal for the player's VIP level. */
export class VIPWithdrawRule extends record({
  extra_charge: number(),
  with_min: number(),
  max_amt: number(),
  with_extra: number(),
  with_num: number(),
  extra_num: number(),
  /** The amounts on offer, the largest first. */
  with_amt: {
    start: (): Gear[] => [],
    read({ with_amt }, _name, held) {
      if (!isGears(with_amt)) return held;
      held.length = 0;
      return with_amt.map(({ amt }) => ({ amt: toNumber(amt) })).sort((a, b) => b.amt - a.amt);
    },
  } satisfies Field<Gear[]>,
}) {}

/** A day of the sign-in calendar. */
export class SignData extends record({
  rule_id: number(),
  is_signed: number(),
  jar_type: number(),
  currency: number(),
  amount: text(),
}) {}

export class LotteryData extends record({
  id: number(),
  cost_type: number(),
  reward_type: number(),
  cost_num: units(),
  reward_max: units(),
}) {}

const wholeUnits = () => converted(0, (sent) => Math.floor(toUnits(sent)));

export class LotteryResult extends record({
  code: number(),
  bonus: wholeUnits(),
  deposit: wholeUnits(),
  withdrawal: wholeUnits(),
}) {}
