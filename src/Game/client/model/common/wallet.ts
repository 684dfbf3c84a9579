import {
  caption,
  cell,
  converted,
  flag,
  from,
  integer,
  isCell,
  isListOf,
  list,
  number,
  numberOr,
  numeric,
  one,
  record,
  type Sent,
  text,
  toReal,
  unset,
  whole,
  within,
} from './record';

// The lists of the wallet service. Amounts are in units, even those whose names end in "_qf".

/** A transaction. */
export class WalletRecentLog extends record({
  subject: text(),
  uid: number(),
  room_id: number(),
  /** The id that the player reads. */
  wallet_sn: caption(),
  total: {
    start: () => 0,
    read: (sent: Sent): number | undefined => toReal(sent.total) ?? toReal(sent.amount),
  },
  amount: number(),
  /** `MoneyType` */
  currency: number(),
  bonus: number(),
  play: number(),
  type: number(),
  /** For transactions of type 4: 1 done, 2 cancelled, 99 pending, else failed. */
  status: number(),
  /** In milliseconds; it is sent in seconds. */
  time: converted<number | undefined>(0, (seconds) => {
    const value = toReal(seconds);
    return value === undefined ? undefined : value * 1000;
  }),
  fail_message: caption(),
}) {}

/** An empty cell of a table may come as null. */
const isCellOrNone = (value: unknown): value is string | number | null => value === null || isCell(value);

/** A recharge activity. */
export class ActivityData extends record({
  id: integer(),
  type: numberOr(0),
  /** The smallest and the largest recharge that count. */
  min_amount: number(),
  max_amount: number(),
  title: within('info', text()),
  subtitle: within('info', text()),
  des: within('info', text()),
  /** The terms, one to a line. */
  provision: within('info', text()),
  /** The rules, the heading first. */
  table: from('rules_show', list(isListOf(isCellOrNone))),
  /** Seconds, by the server's clock. */
  now_time: number(),
  end_time: number(),
  /** When the activity's red dot shows: 1 once a run, 2 once a day, 0 never. */
  red_dot_type: numberOr(0),
  is_count_down: one(),
  count_down: number(),
}) {}

/** The player's bank account. */
export class BankData extends record({
  name: from('true_name', text()),
  account: from('bank_account', caption()),
  ifsc: text(),
  createTime: from('create_time', number()),
  beneId: from('bene_id', number()),
  states: number(),
}) {}

const numberOrNone = () => unset(number());

/** News, as a picture in the lobby's banner or in a pop-up. */
export class NoticeData extends record({
  /** Identifies its red dot. */
  key: number(),
  title: text(),
  pic_url: text(),
  /** What a tap opens. */
  pic_jump_type: number(),
  pic_jump_http_url: text(),
  start_time: number(),
  end_time: number(),
  active_type: number(),
  /** The highest comes first. */
  active_order: number(),
  red_dot: one(),
  /** The recharge activity that a tap opens. */
  active_id: numberOrNone(),
  /** How many seconds the banner shows it. */
  stay_time: numberOrNone(),
  /** 3: shown in the lobby's banner; otherwise in the pop-up of that type. */
  pic_type: number(),
}) {}

export class BonusRecordData extends record({
  title: text(),
  /** How much of the bonus is issued, credited and pending. */
  bonus_all_amount_qf: cell(),
  bonus_pay_amount_qf: cell(),
  bonus_left_amount_qf: cell(),
  start_time: number(),
  /** In seconds, like `start_time`. */
  end_time: number(),
}) {}

/** The payer's details, for deposits. */
export class RechargeUserInfo extends record({
  user_name: text(),
  tel_phone: text(),
  email: text(),
  /** The amount chosen beforehand, 0: none. */
  preferred: from('preinstall_amount', whole()),
  info_switch: flag(true),
}) {}

/** A deposit to choose; `deposit` and `bonus` come on top of it. */
export class AddCashData extends record({ amount: number(), deposit: number(), bonus: number() }) {}

/** A deposit of an activity, and what comes on top of it. */
export class RechargeGoods extends record({
  amount: numeric(),
  deposit: numeric(),
  bonus: numeric(),
  gift_rate: numeric(),
}) {}

/** What a deposit brings: all that is credited, and the bonus. */
export class DepositGift extends record({ deposit_amount: numeric(), bonus: numeric() }) {}
