import { onRestart, type Seconds } from '#engine';
import { ErrorCode } from '../../../global/enum/game/Game';
import { type Sent, toInteger, toRecord, toRecords } from '../../../model/common/record';
import { user } from '../../../model/user';
import { ask, moveMoney, type Reply } from '../../../model/wallet/service';
import { lastSettled, settledBefore, untilNext } from './periods';
import { PointsConfig, PrizeBand, RankRow } from './records';

// The ranking contest: four lists that rank players by the points they get for playing.

/** The request for each list, and the error code if that list is closed. */
const LISTS = [
  { action: 'getOverallRankingList', closed: 1030 },
  { action: 'getBaccaratRankingList', closed: 1031 },
  { action: 'getCompetitionRankingList', closed: 1032 },
  { action: 'getPointsRankingList', closed: 1033 },
] as const;
/** The error code if the whole contest is closed. */
export const CONTEST_CLOSED = 1029;
export const LIST_INDICES = LISTS.map((_, index) => index);
export const isClosedBy = (index: number, code: unknown): boolean => toInteger(code) === LISTS[index]?.closed;

/** The current standing, or the last final one. */
export const DateType = { TODAY: 1, YESTERDAY: 2 } as const;
export type DateType = (typeof DateType)[keyof typeof DateType];

/** The contest's page while it is open. */
export interface RankingPage {
  /** The list and the standing on show. An answer may still come for one that was chosen before. */
  readonly RankTypeN: number;
  readonly DateType: DateType;
  /** Draws the leaders in the lobby again. */
  refreshHallRankCall: (() => void) | null;
  /** Called when another period has begun. */
  renew(): void;
  refreshLayer(): void;
  UpdateSelfInfo(): void;
  UpdateSelfInfoForHistorday(): void;
  onClose(): void;
}
/** The page of earlier standings, while it is open. */
export interface HistoryPage {
  refreshHistoryLayer(): void;
}

interface RankingState {
  TheCharits: RankingPage | null;
  HistoryRank: HistoryPage | null;
  /** The rows fetched last. */
  TheCharitsData: readonly RankRow[];
  /** The player's own row. */
  SelfRankData: RankRow | null;
  HistoryRankData: readonly RankRow[];
  /** The period to which the rows belong, as text. */
  TimeData: string;
  /** The service's time in seconds. */
  ServiceTime: number | '';
  SelfPoints: PointsConfig | null;
  /** For each list, 1 if it is open, else 0. */
  OpenStates: readonly number[];
  /** The period that the player has picked: its label, and its first date. */
  ChoiceDate: string;
  ChoiceTodayDate: string;
  /** For each list, what its places win. */
  RulesData: readonly (readonly PrizeBand[])[];
}
const start: RankingState = {
  TheCharits: null,
  HistoryRank: null,
  TheCharitsData: [],
  SelfRankData: null,
  HistoryRankData: [],
  TimeData: '',
  ServiceTime: '',
  SelfPoints: null,
  OpenStates: [0, 0, 0, 0],
  ChoiceDate: '',
  ChoiceTodayDate: '',
  RulesData: [],
};
export const state: RankingState = { ...start };
onRestart(() => Object.assign(state, start));

/** `done` gets every answer that holds a list, and the code of every refusal. */
export function getTheCharitsData(index: number, done?: (reply: Reply | number) => void): void {
  const list = LISTS[index];
  if (!list) return;
  const take = (reply: Reply) => {
    if (takeList(index + 1, toRecord(reply.data))) done?.(reply);
  };
  ask(list.action, { uid: user.uid }, take, (code = ErrorCode.SERVER_BUSY) => done?.(code));
}

type Done = (reply: Reply) => void;

/** The final standing of a period, for the contest's page. */
export function getHistoryTheCharitsData(type: number, date: string, done?: Done): void {
  askHistory(type, date, (reply) => {
    const { timestamp, dateMsg } = takeHistory(reply, ['name', 'head_url']);
    state.ServiceTime = toInteger(timestamp) ?? state.ServiceTime;
    if (dateMsg !== undefined) state.TimeData = String(dateMsg);
    if (state.TheCharits?.RankTypeN === type) state.TheCharits.UpdateSelfInfoForHistorday();
    done?.(reply);
  });
}

let historyAsked = 0;
/** The same for the page of earlier standings. Only the answer to the latest request counts. */
export function getHistoryDataNoUpdate(type: number, date: string, done?: Done): void {
  const turn = ++historyAsked;
  askHistory(type, date, (reply) => {
    if (turn !== historyAsked) return;
    takeHistory(reply, ['name']);
    state.HistoryRank?.refreshHistoryLayer();
    done?.(reply);
  });
}

/** What the places of a list win. */
export function getHistoryRewardsData(type: number, done: (bands: readonly PrizeBand[]) => void): void {
  const take = ({ data }: Reply) => done(toRecords(data, PrizeBand));
  ask('getRankingListConfig', { uid: user.uid, type }, take);
}
/** Whether a reward waits in any list. */
export function getRewardsStaus(done: (isWaiting: boolean) => void): void {
  const take = ({ data }: Reply) => {
    const { total, baccarat, competition, active } = toRecord(data);
    done([total, baccarat, competition, active].some((status) => toInteger(status) === 0));
  };
  ask('getRewardStatus', { uid: user.uid }, take);
}
/** Claims what the player has won in the last settled period. */
export function GetReward(type: number, done?: Done, failed = () => {}): void {
  moveMoney('acceptReward', { uid: user.uid, type }, (outcome) => {
    if (outcome.kind === 'done') done?.(outcome.reply);
    else failed();
  });
}

/** The first day of the last settled period. */
export const getYesToDayTime = (): string => lastSettled(Number(state.ServiceTime));
export const untilNextPeriod = (): Seconds => untilNext(Number(state.ServiceTime));
/** The periods before the last settled one. */
export const getHistoryTimeList = (): string[] => settledBefore(Number(state.ServiceTime));

export function clear(): void {
  state.TheCharitsData = [];
}

function askHistory(type: number, date: string, done: Done): void {
  const asked = { uid: user.uid, type: String(type), date };
  ask('getRankingListHistory', asked, done);
}

/** `kept`: the fields that the player's own row keeps from the row before. */
function takeHistory({ data }: Reply, kept: readonly ('name' | 'head_url')[]): Sent {
  const history = toRecord(data);
  const before = state.SelfRankData;
  state.HistoryRankData = toRows(history.rankingList);
  state.SelfRankData = toOwnRow(history.currentUserRank);
  for (const field of kept)
    if (before?.[field] && state.SelfRankData) state.SelfRankData[field] = before[field];
  return history;
}

const toRows = (sent: unknown): RankRow[] => toRecords(sent, RankRow);
const toOwnRow = (sent: unknown): RankRow | null => (sent ? new RankRow(sent) : null);

function takeList(type: number, data: Sent): boolean {
  const { rankingList, currentUserRank, timestamp, dateMsg, points_config } = data;
  if (dateMsg !== undefined) state.TimeData = String(dateMsg);
  if (!Array.isArray(rankingList)) {
    state.TheCharits?.onClose();
    return false;
  }
  state.TheCharitsData = toRows(rankingList);
  state.SelfRankData = toOwnRow(currentUserRank);
  state.ServiceTime = toInteger(timestamp) ?? state.ServiceTime;
  state.SelfPoints = points_config ? new PointsConfig(points_config) : state.SelfPoints;
  const page = state.TheCharits;
  if (page?.RankTypeN === type && page.DateType === DateType.TODAY) {
    page.refreshLayer();
    page.UpdateSelfInfo();
  }
  return true;
}
