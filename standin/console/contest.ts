import type { Controller } from '../world';

/** The ranking contest. It is closed. */
export const contest: Controller = {
  getOverallRankingList: contestClosed,
  getBaccaratRankingList: contestClosed,
  getCompetitionRankingList: contestClosed,
  getPointsRankingList: contestClosed,
  getRewardStatus: () => ({ code: 200, data: { total: 2, baccarat: 2, competition: 2, active: 2 } }),
};

function contestClosed() {
  return { code: 1029 };
}
