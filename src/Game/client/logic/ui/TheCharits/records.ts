import { caption, cell, integer, record, whole } from '#src/Game/client/model/common/record';

// What the service tells of the ranking contest.

/** A player's place in a list. */
export class RankRow extends record({
  uid: whole(),
  /** From 1; the player's own row may say it in words. */
  rank: cell(),
  name: caption(),
  head_url: caption(),
  /** Points. */
  wp: cell(),
  vip_level: integer(),
  reward_num: cell(),
  /** In the player's own row: 0 to be claimed, 1 claimed, 2 no reward. */
  reward_status: integer(),
}) {}

/** The points that each kind of game brings in the "Active" list. */
export class PointsConfig extends record({
  rummy: cell(),
  tp: cell(),
  baccarat: cell(),
  slots: cell(),
  ludo: cell(),
}) {}

/** What the places from `ranking_min` to `ranking_max` win. */
export class PrizeBand extends record({ ranking_min: cell(), ranking_max: cell(), reward_num: cell() }) {}
