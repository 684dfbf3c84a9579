import { inHundredths } from '#src/Game/fromework/global/TNumber';
import {
  caption,
  cell,
  converted,
  type Field,
  integer,
  made,
  number,
  numeric,
  record,
  records,
  text,
  toNumber,
  toRecord,
  toRecords,
  unset,
  whole,
} from './record';

// What the service sends for "Refer and Earn". Amounts in units.

/** The reward for a friend who has proved their identity, or, in percent, for the money that they move. */
class ReferReward extends record({
  amount: numeric(),
  /** 1 deposits, 2 withdrawals. */
  currency: numeric(),
}) {}
class ReferRules extends record({ kyc_config: made(ReferReward), pay_config: made(ReferReward) }) {}

/** What inviting has earned the player on one day. */
export class ReferDay extends record({
  /** The day's start, in seconds since 1970. */
  date: numeric(),
  invited: cell(),
  deposited: cell(),
}) {
  get sum(): number {
    return inHundredths(toNumber(this.invited) + toNumber(this.deposited));
  }
}

/** An invited friend, and what the player has earned through them. */
export class Referral extends record({
  uid: cell(),
  user_name: caption(),
  invite_bonus: cell(),
  today_amount: cell(),
  total_amount: cell(),
}) {}
/** A page of the list of invited friends. */
class Referrals extends record({ list: records(Referral), total_count: numeric(), page: numeric() }) {}

/** A place in the ranking of the players who earn most by inviting. */
export class ReferRank extends record({
  uid: whole(),
  head_url: caption(),
  user_name: caption(),
  total_amounts: cell(),
  total_referrals: cell(),
}) {}
class ReferRanking extends record({ selfList: made(ReferRank), rankList: records(ReferRank) }) {}

/** The class of a whole reply, with its `data`. */
const reply = <T>(data: Field<T>) => record({ code: unset(number()), msg: unset(text()), data });
export class ReferRuleData extends reply(made(ReferRules)) {}
export class ReferMyBonusData extends reply(records(ReferDay)) {}
export class ReferralsData extends reply(made(Referrals)) {}
export class ReferRankData extends reply(made(ReferRanking)) {}

const isSet = () => converted(false, Boolean);

/** A friend in the player's team. */
export class TeamMember extends record({
  user_name: caption(),
  /** 1: counts as a member; 2: still has something to do for that; 3 and 4: doesn't count. */
  bind_status: integer(),
  team_count: numeric(),
  charge_status: isSet(),
  bind_phone: isSet(),
  game_count: numeric(),
}) {}

export class Team extends record({
  /** 0: the player has no team. */
  status: integer(),
  current_level: numeric(),
  next_level: numeric(),
  /** The next level needs this many members who have deposited. */
  upgrade_need_user_count: numeric(),
  /** The service sends a list, or a record of members. */
  team_member_list: converted<readonly TeamMember[]>([], (sent) =>
    toRecords(Object.values(toRecord(sent)), TeamMember),
  ),
}) {}

/** How a claim of the commission went. */
export class Commission extends record({
  /** 0 refused, 1 paid, 2 maintenance. */
  status: integer(),
  /** The reason for a refusal. */
  msg: caption(),
  /** What is still to be claimed, and what has been claimed in all. */
  wait_amount_total: numeric(),
  amount_total: numeric(),
}) {}
