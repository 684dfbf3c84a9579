import { caption, cell, integer, record, whole } from '#src/Game/client/model/common/record';

// What the service tells of the ranking contest.

/** A player's place in a list. */
export class RankRow extends record({
  uid: whole(),
  /** From 1; the own row may say it in words. */
  rank: cell(),
  name: caption(),
  head_url: caption(),
  /** Points. */
  wp: cell(),
  vip_level: integer(),
  reward_num: cell(),
  /** Of the own row: 0 to be claimed, 1 claimed, 2 none. */
  reward_status: integer(),
}) {}

/** What a play of each kind brings in the active list. */
export class PointsConfig extends record({
  rummy: cell(),
  tp: cell(),
  baccarat: cell(),
  slots: cell(),
  ludo: cell(),
}) {}

/** What the places from one to another win. */
export class PrizeBand extends record({ ranking_min: cell(), ranking_max: cell(), reward_num: cell() }) {}
