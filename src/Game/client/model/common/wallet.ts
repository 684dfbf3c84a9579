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

// What the wallet service lists. Amounts come in units, also those whose names end in "_qf".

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
  /** Of transactions of type 4: 1 done, 99 pending, else failed. */
  status: number(),
  /** Milliseconds. */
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
  /** Its red dot shows 1 once a run, 2 once a day, 0 never. */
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

/** A picture of news. */
export class NoticeData extends record({
  /** Names its red dot. */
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
  /** Seconds in the banner. */
  stay_time: numberOrNone(),
  /** 3: the lobby's banner, else the pop-up of that type. */
  pic_type: number(),
}) {}

export class BonusRecordData extends record({
  title: text(),
  /** Issued, credited, pending. */
  bonus_all_amount_qf: cell(),
  bonus_pay_amount_qf: cell(),
  bonus_left_amount_qf: cell(),
  start_time: number(),
  /** Seconds. */
  end_time: number(),
}) {}

/** Who pays. */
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
