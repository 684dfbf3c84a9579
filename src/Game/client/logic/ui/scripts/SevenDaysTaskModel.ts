import { onRestart, ports, type Seconds } from '#engine';
import { GameConfig } from '#src/GameConfig';
import { PlayType } from '../../../global/enum/game/Game';
import { type Sent, toNumber, toRecord } from '../../../model/common/record';
import { user } from '../../../model/user';
import type { MoneyAction } from '../../../model/wallet/moves';
import { moveMoney, postAction } from '../../../model/wallet/service';

// Two rows of tasks: those of a new player's first seven days, and those that come back daily and weekly.

/** What the player has to do. */
export const TaskType = {
  LOGIN: 'login',
  BET_NUMBER: 'bet_number',
  BET_AMOUNT: 'bet_amount',
  WIN_AMOUNT: 'win_amount',
  RECHARGE_NUMBER: 'recharge_number',
  RECHARGE_AMOUNT: 'recharge_amount',
  EXP_NUMBER: 'exp_number',
  PLAY_GAME_ROUND: 'play_game_round',
  RECHARGE_AMOUNT_ONE: 'recharge_amount_one',
  MOBILE: 'mobile',
} as const;
export type TaskType = (typeof TaskType)[keyof typeof TaskType];

export const UNIT_TYPE = {
  UNIT_DAY: 'unit_day',
  UNIT_NUMBER: 'unit_number',
  UNIT_RUPEE: 'unit_rupee',
} as const;

export const DailyWeekTaskEnum = { Daily_task: 'daily_task', Week_task: 'week_task' } as const;
export type DailyWeekTaskEnum = (typeof DailyWeekTaskEnum)[keyof typeof DailyWeekTaskEnum];

/** The page of the seven days while it is open. */
export interface SevenDaysPage {
  refreshLayer(isClaimed?: boolean): void;
  onCloseLayerClick(): void;
}

interface TaskState {
  /** As the service sends them. */
  SevenDaysTaskData: Sent | null;
  DailyTaskData: Sent | null;
  WeekTaskData: Sent | null;
  SevenDaysTask: SevenDaysPage | null;
}
const start: TaskState = {
  SevenDaysTaskData: null,
  DailyTaskData: null,
  WeekTaskData: null,
  SevenDaysTask: null,
};
export const state: TaskState = { ...start };
onRestart(clear);

export function clear(): void {
  Object.assign(state, start);
}

const SUCCESS = 1;

// ---- the seven days

export function get7DaysTaskData(done?: () => void): void {
  ask('newUserTask/taskList', { channel: GameConfig.Channel, uid: user.uid }, 'Get 7 days task', (data) => {
    if (data.task === undefined) {
      state.SevenDaysTask?.onCloseLayerClick();
      return;
    }
    state.SevenDaysTaskData = data;
    state.SevenDaysTask?.refreshLayer();
    done?.();
  });
}

/** `day` "8" is the row of chests. */
export function receive7DaysTaskReward(
  day: string,
  taskIndex: number | string,
  done = () => {},
  failed = () => {},
): void {
  const asked = { uid: user.uid, channel: GameConfig.Channel, day, task_index: taskIndex };
  const take = (data: Sent) => {
    state.SevenDaysTaskData = data;
    done();
  };
  claim('newUserTask/taskReceive', asked, take, failed);
}

// ---- every day and every week

export function receiveWeekTaskList(done?: () => void, failed?: () => void): void {
  const asker = { uid: user.uid, channel: GameConfig.Channel };
  const take = ({ daily_task, week_task }: Sent) => {
    store(DailyWeekTaskEnum.Daily_task, daily_task);
    store(DailyWeekTaskEnum.Week_task, week_task);
    done?.();
  };
  ask('dailyWeekTask/taskList', asker, 'Receive dailyWeekTask reward', take, failed);
}

export function receiveDailyWeekTaskReward(
  taskIndex: number | string,
  kind: DailyWeekTaskEnum,
  done = () => {},
  failed = () => {},
): void {
  const asked = {
    uid: user.uid,
    task_type: `${kind}_key`,
    channel: GameConfig.Channel,
    task_index: String(taskIndex),
  };
  const take = (data: Sent) => {
    store(kind, data);
    done();
  };
  claim('dailyWeekTask/taskReceive', asked, take, failed);
}

/** `done` gets what was in the chest, in thousandths. */
export function receiveDailyWeekChestReward(
  kind: DailyWeekTaskEnum,
  done = (_reward: number) => {},
  failed = () => {},
): void {
  const { Daily_task } = DailyWeekTaskEnum;
  const task_type = kind === Daily_task ? 'daily_chest_task_key' : 'week_chest_task_key';
  const asked = { uid: user.uid, task_type, channel: GameConfig.Channel };
  const take = (data: Sent) => {
    store(kind, data);
    done(toNumber(toRecord(data.chest).reward_coins));
  };
  claim('dailyWeekTask/chestReceive', asked, take, failed);
}

function store(kind: DailyWeekTaskEnum, sent: unknown): void {
  if (kind === DailyWeekTaskEnum.Daily_task) state.DailyTaskData = sorted(sent);
  else state.WeekTaskData = sorted(sent);
}

export const getDailyWeekTaskModel = (kind: DailyWeekTaskEnum): Sent | null =>
  kind === DailyWeekTaskEnum.Daily_task ? state.DailyTaskData : state.WeekTaskData;

/** A reward waits. */
export function getDailyWeekTaskRed(kind: DailyWeekTaskEnum | 'all'): boolean {
  const kinds = kind === 'all' ? Object.values(DailyWeekTaskEnum) : [kind];
  return kinds.some((each) => {
    const record = getDailyWeekTaskModel(each);
    return record !== null && (tasksOf(record).some(isClaimable) || isReady(readChest(record)));
  });
}

// ---- the service's days, which begin so much before those of the phone

const SHIFT: Seconds = 9000;

export const getTodayIndiaTime = (): Seconds => midnight(ports().now() / 1000) - SHIFT;
/** The day in which a time lies. */
export const getIndiaTimeByTime = (time: Seconds): Seconds => midnight(time + SHIFT) - SHIFT;

const midnight = (time: Seconds): Seconds => Math.floor(new Date(time * 1000).setHours(0, 0, 0, 0) / 1000);

// ---- chests and tasks

/** The chest of a day or a week, which opens again and again. */
export interface Chest {
  /** Points that one opening costs. */
  readonly times_allowed: number;
  /** Points left after the openings so far. */
  readonly points: number;
  readonly is_receive: number;
  /** Openings in the period. */
  readonly receive_num: number;
}
export function readChest(record: Sent | null): Chest {
  const { unit, times_allowed, is_receive, receive_num } = toRecord(toRecord(record).chest);
  const cost = toNumber(times_allowed);
  const opened = toNumber(is_receive);
  const points = toNumber(unit) - cost * opened;
  return { times_allowed: cost, points, is_receive: opened, receive_num: toNumber(receive_num) };
}
/** A chest that costs nothing holds nothing. */
export const isReady = ({ times_allowed, points, is_receive, receive_num }: Chest): boolean =>
  times_allowed > 0 && points >= times_allowed && is_receive < receive_num;

export const tasksOf = ({ task }: Sent): readonly Sent[] => (Array.isArray(task) ? task.map(toRecord) : []);
/** The game to which the service's number leads; some stand for others. */
export const gameOf = (sent: unknown): number => GAMES[toNumber(sent)] ?? toNumber(sent);
const GAMES: Readonly<Record<number, PlayType>> = {
  [-1]: PlayType.TP_3PATTI,
  [-2]: PlayType.GAME_DRAGON_VS_TIGER,
  [-3]: PlayType.TP_3PATTI,
};

export const isClaimable = ({ is_completed, is_receive }: Sent): boolean =>
  toNumber(is_completed) === 1 && toNumber(is_receive) === 0;

/** What can be claimed first, what has been claimed last. */
function sorted(sent: unknown): Sent {
  const record = toRecord(sent);
  const place = (task: Sent) => (toNumber(task.is_receive) === 1 ? 2 : isClaimable(task) ? 0 : 1);
  return { ...record, task: [...tasksOf(record)].sort((a, b) => place(a) - place(b)) };
}

type Take = (data: Sent) => void;

function ask(action: string, data: object, what: string, take: Take, refused?: () => void): void {
  postAction(action, data, (reply) => {
    if (reply.code === SUCCESS) {
      take(toRecord(reply.data));
      return;
    }
    if (reply.code === undefined) return;
    console.log(`${what} failed,${JSON.stringify(reply)}`);
    refused?.();
  });
}
/** Whoever claims always hears of the end. */
function claim(action: MoneyAction, data: object, take: Take, failed: () => void): void {
  moveMoney(action, data, (outcome) => {
    if (outcome.kind === 'done') take(toRecord(outcome.reply.data));
    else failed();
  });
}
