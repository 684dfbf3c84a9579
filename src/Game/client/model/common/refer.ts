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

// What the service tells of refer and earn. Amounts in units.

/** What a friend brings who has shown the papers, or has deposited: then in percent of the money moved. */
class ReferReward extends record({
  amount: numeric(),
  /** 1 deposits, 2 withdrawals. */
  currency: numeric(),
}) {}
class ReferRules extends record({ kyc_config: made(ReferReward), pay_config: made(ReferReward) }) {}

/** What a day has brought. */
export class ReferDay extends record({
  /** Seconds. */
  date: numeric(),
  invited: cell(),
  deposited: cell(),
}) {
  get sum(): number {
    return inHundredths(toNumber(this.invited) + toNumber(this.deposited));
  }
}

/** An invited friend, and what the player has earned by that. */
export class Referral extends record({
  uid: cell(),
  user_name: caption(),
  invite_bonus: cell(),
  today_amount: cell(),
  total_amount: cell(),
}) {}
/** A page of them. */
class Referrals extends record({ list: records(Referral), total_count: numeric(), page: numeric() }) {}

/** A place in the ranking of those who bring most. */
export class ReferRank extends record({
  uid: whole(),
  head_url: caption(),
  user_name: caption(),
  total_amounts: cell(),
  total_referrals: cell(),
}) {}
class ReferRanking extends record({ selfList: made(ReferRank), rankList: records(ReferRank) }) {}

/** A whole reply of the service. */
const reply = <T>(data: Field<T>) => record({ code: unset(number()), msg: unset(text()), data });
export class ReferRuleData extends reply(made(ReferRules)) {}
export class ReferMyBonusData extends reply(records(ReferDay)) {}
export class ReferralsData extends reply(made(Referrals)) {}
export class ReferRankData extends reply(made(ReferRanking)) {}

const isSet = () => converted(false, Boolean);

/** A friend in the player's team. */
export class TeamMember extends record({
  user_name: caption(),
  /** 1 counts, 2 has something to do, 3 and 4 don't count. */
  bind_status: integer(),
  team_count: numeric(),
  charge_status: isSet(),
  bind_phone: isSet(),
  game_count: numeric(),
}) {}

export class Team extends record({
  /** 0: there is none. */
  status: integer(),
  current_level: numeric(),
  next_level: numeric(),
  /** Members who have deposited that the next level needs. */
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
  /** Why. */
  msg: caption(),
  /** To be claimed now, and claimed in all. */
  wait_amount_total: numeric(),
  amount_total: numeric(),
}) {}
