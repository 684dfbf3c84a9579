import { onRestart } from '#engine';
import { type Sent, toInteger, toRecord } from '../../../model/common/record';
import { user } from '../../../model/user';
import { getAction, type Reply } from '../../../model/wallet/service';

// The ranking contest: four lists of players by the points of their play.

const SUCCESS = 200;
/** The lists, and the code with which the service says that one is closed. */
const LISTS = [
  { action: 'getOverallRankingList', closed: 1030 },
  { action: 'getBaccaratRankingList', closed: 1031 },
  { action: 'getCompetitionRankingList', closed: 1032 },
  { action: 'getPointsRankingList', closed: 1033 },
] as const;
/** The whole contest is closed. */
export const CONTEST_CLOSED = 1029;
export const LIST_INDICES = LISTS.map((_, index) => index);
export const isClosedBy = (index: number, code: unknown): boolean => toInteger(code) === LISTS[index]?.closed;

/** The contest's page while it is open. */
export interface RankingPage {
  /** Draws the leaders in the lobby again. */
  refreshHallRankCall: (() => void) | null;
  refreshLayer(): void;
  UpdateSelfInfo(): void;
  onClose(): void;
}

interface RankingState {
  TheCharits: RankingPage | null;
  /** The rows fetched last. */
  TheCharitsData: readonly Sent[];
  /** The player's own row. */
  SelfRankData: Sent | null;
  /** What period the rows are of. */
  TimeData: string;
  /** The service's time in seconds. */
  ServiceTime: number | '';
  SelfPoints: Sent | null;
  /** By list, 1: open. */
  OpenStates: readonly number[];
}
const start: RankingState = {
  TheCharits: null,
  TheCharitsData: [],
  SelfRankData: null,
  TimeData: '',
  ServiceTime: '',
  SelfPoints: null,
  OpenStates: [0, 0, 0, 0],
};
export const state: RankingState = { ...start };
onRestart(() => Object.assign(state, start));

/** `done` hears of every refusal, and of every answer with a list. */
export function getTheCharitsData(index: number, done?: (reply: Reply | number) => void): void {
  const list = LISTS[index];
  if (!list) return;
  getAction(list.action, { uid: user.uid }, (reply) => {
    const code = toInteger(reply.code);
    if (code === SUCCESS) {
      if (takeList(toRecord(reply.data))) done?.(reply);
      return;
    }
    console.log(`${list.action} failed, code:${code}`);
    if (code !== undefined) done?.(code);
  });
}

/** Of each list, whether a reward waits. */
export function getRewardsStaus(done?: (reply: Reply) => void): void {
  getAction('getRewardStatus', { uid: user.uid }, (reply) => {
    if (toInteger(reply.code) === SUCCESS) done?.(reply);
    else console.log(`getRewardStatus failed, code:${reply.code}`);
  });
}

function takeList(data: Sent): boolean {
  const { rankingList, currentUserRank, timestamp, dateMsg, points_config } = data;
  if (dateMsg !== undefined) state.TimeData = String(dateMsg);
  if (!Array.isArray(rankingList)) {
    state.TheCharits?.onClose();
    return false;
  }
  state.TheCharitsData = rankingList.map(toRecord);
  state.SelfRankData = currentUserRank ? toRecord(currentUserRank) : null;
  state.ServiceTime = toInteger(timestamp) ?? state.ServiceTime;
  state.SelfPoints = points_config ? toRecord(points_config) : state.SelfPoints;
  state.TheCharits?.refreshLayer();
  state.TheCharits?.UpdateSelfInfo();
  return true;
}
