import {
  caption,
  converted,
  type Field,
  flag,
  inner,
  integer,
  number,
  numeric,
  raw,
  record,
  text,
  toInteger,
  units,
} from '../../../model/common/record';

// What the service tells of the VIP programme. Amounts are held in units.

export const LEVELS = Array.from({ length: 15 }, (_, i) => i + 1);

const granted = () => converted(false, (sent) => sent === '1');

/** What a level brings. */
export class VipLevel extends record({
  level: text(),
  /** How many points it takes to reach the level. */
  wp: number(),
  extra_withdraw_status: granted(),
  extra_withdraw_num: numeric(),
  free_withdraw_num_status: granted(),
  free_withdraw_num: numeric(),
  upgrade_prize_status: granted(),
  upgrade_prize_type: text(),
  upgrade_prize_num: units(),
  weekly_prize_status: granted(),
  weekly_prize_type: text(),
  weekly_prize_num: units(),
  avatar_frame_status: granted(),
  join_show_status: granted(),
  charges_fee_discount_status: granted(),
  /** Percent. */
  charges_fee_discount_percent: numeric(),
  dedicated_customer_service_status: granted(),
  open_vip_price: number(100),
}) {}

/** Prizes gather here until the player collects them. */
class Pot extends record({
  prize_num: units(),
  /** When it opens, in seconds of the service's clock. */
  can_reward_time: numeric(),
  pot_settle_fee_back_status: number(1),
  pot_upgrade_status: number(1),
  pot_weekly_status: number(1),
  status: number(),
}) {}

/** The levels whose prize of that kind waits to be claimed. */
const waiting = (kind: 'upgrade' | 'week'): Field<readonly number[]> => ({
  start: () => [],
  read: (sent) => LEVELS.filter((level) => sent[`level${level}_${kind}_prize_receive_status`] === '0'),
});

/** How the player takes part. */
export class VipInfo extends record({
  level: integer(),
  status: granted(),
  /** The frame that was chosen. */
  avatar_frame_id: integer(),
  /** The frame is seen unless it was switched off. */
  avatar_frame_status: converted(false, (sent) => sent !== '0'),
  /** Tables announce the player. */
  join_show_status: granted(),
  extra_withdraw_num_used: text(),
  free_withdraw_num_used: text(),
  dedicated_customer_service_status: granted(),
  customer_service: raw(),
  /** Nothing has come from the service yet. */
  isInit: flag(true),
  pot_info: inner(Pot),
  /** The service's time when it sent this, in seconds. */
  timestamp: numeric(),
  upgrade: waiting('upgrade'),
  week: waiting('week'),
}) {}

/** The player's points. */
export class WpInfo extends record({
  current_level: converted(1, (sent) => toInteger(sent) ?? 1),
  current_wp: numeric(),
  /** What is missing for the next level. */
  upgrade_need_wp: numeric(),
  status: converted(false, (sent) => String(sent) === '1'),
}) {}

/** A gift that comes with a deposit. */
export class Gift extends record({
  id: numeric(),
  name: caption(),
  /** The level from which on it can be bought. */
  vip: numeric(),
  /** `MoneyType` */
  type: integer(),
  num: units(),
  price: numeric(),
  /** Whether the player has bought it already. */
  status: granted(),
}) {}

/** The player has reached a level. */
export class Upgrade extends record({ uid: integer(), level: integer() }) {}

/** A VIP who comes to the table. */
export class Entrant extends record({
  name: caption(),
  vip_level_val: numeric(),
}) {}
