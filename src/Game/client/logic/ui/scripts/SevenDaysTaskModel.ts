import { onRestart, type Seconds } from '#engine';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { GameConfig } from '#src/GameConfig';
import { PlayType } from '../../../global/enum/game/Game';
import { type Sent, toRecord } from '../../../model/common/record';
import { user } from '../../../model/user';
import type { MoneyAction } from '../../../model/wallet/moves';
import { ask, moveMoney, type Reply } from '../../../model/wallet/service';
import { PeriodTasks, SevenDays } from './records';

// Two sets of tasks: those of a new player's first seven days, and those that come back daily and weekly.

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
  SevenDaysTaskData: SevenDays | null;
  DailyTaskData: PeriodTasks | null;
  WeekTaskData: PeriodTasks | null;
  SevenDaysTask: SevenDaysPage | null;
}
const start: TaskState = {
  SevenDaysTaskData: null,
  DailyTaskData: null,
  WeekTaskData: null,
  SevenDaysTask: null,
};
export const state: TaskState = { ...start };
onRestart(() => Object.assign(state, start));

// ---- the seven days

export function get7DaysTaskData(done?: () => void): void {
  ask('newUserTask/taskList', { channel: GameConfig.Channel, uid: user.uid }, ({ data }) => {
    const event = new SevenDays(data);
    if (!event.task) {
      state.SevenDaysTaskData = null;
      state.SevenDaysTask?.onCloseLayerClick();
    } else {
      state.SevenDaysTaskData = event;
      state.SevenDaysTask?.refreshLayer();
    }
    done?.();
  });
}

/** `day` is "1" to "7", or "8" for the chests. */
export function receive7DaysTaskReward(
  day: string,
  taskIndex: number | string,
  done = () => {},
  failed = () => {},
): void {
  const asked = { uid: user.uid, channel: GameConfig.Channel, day, task_index: taskIndex };
  const take = (data: Sent) => {
    state.SevenDaysTaskData = new SevenDays(data);
    done();
  };
  claim('newUserTask/taskReceive', asked, take, failed);
}

// ---- every day and every week

export function receiveWeekTaskList(done?: () => void, failed?: () => void): void {
  const asker = { uid: user.uid, channel: GameConfig.Channel };
  const take = ({ data }: Reply) => {
    const { daily_task, week_task } = toRecord(data);
    store(DailyWeekTaskEnum.Daily_task, daily_task);
    store(DailyWeekTaskEnum.Week_task, week_task);
    done?.();
  };
  ask('dailyWeekTask/taskList', asker, take, (code) => {
    if (code !== undefined) failed?.();
  });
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

/** `done` gets what was in the chest. */
export function receiveDailyWeekChestReward(
  kind: DailyWeekTaskEnum,
  done = (_reward: number) => {},
  failed = () => {},
): void {
  const { Daily_task } = DailyWeekTaskEnum;
  const task_type = kind === Daily_task ? 'daily_chest_task_key' : 'week_chest_task_key';
  const asked = { uid: user.uid, task_type, channel: GameConfig.Channel };
  const take = (data: Sent) => done(store(kind, data).chest.reward_coins);
  claim('dailyWeekTask/chestReceive', asked, take, failed);
}

function store(kind: DailyWeekTaskEnum, sent: unknown): PeriodTasks {
  const tasks = new PeriodTasks(sent);
  if (kind === DailyWeekTaskEnum.Daily_task) state.DailyTaskData = tasks;
  else state.WeekTaskData = tasks;
  return tasks;
}

export const getDailyWeekTaskModel = (kind: DailyWeekTaskEnum): PeriodTasks | null =>
  kind === DailyWeekTaskEnum.Daily_task ? state.DailyTaskData : state.WeekTaskData;

/** Whether a reward waits. */
export function getDailyWeekTaskRed(kind: DailyWeekTaskEnum | 'all'): boolean {
  const kinds = kind === 'all' ? Object.values(DailyWeekTaskEnum) : [kind];
  return kinds.some((each) => getDailyWeekTaskModel(each)?.hasReward);
}

/** The game for a number that the service sends: a play type, or one of the numbers in `GAMES`. */
export const gameOf = (route: number): number => GAMES[route] ?? route;
const GAMES: Readonly<Record<number, PlayType>> = {
  [-1]: PlayType.TP_3PATTI,
  [-2]: PlayType.GAME_DRAGON_VS_TIGER,
  [-3]: PlayType.TP_3PATTI,
};

// ---- the service's days, which begin 2.5 hours before those of the phone

const SHIFT: Seconds = 9000;

export const getTodayIndiaTime = (): Seconds => midnight(ConfigHelper.Instance.serviceTime / 1000) - SHIFT;
/** When the service's day begins in which `time` lies. */
export const getIndiaTimeByTime = (time: Seconds): Seconds => midnight(time + SHIFT) - SHIFT;

const midnight = (time: Seconds): Seconds => Math.floor(new Date(time * 1000).setHours(0, 0, 0, 0) / 1000);

type Take = (data: Sent) => void;

/** Always calls `take` or `failed` in the end, even if the answer gets lost. */
function claim(action: MoneyAction, data: object, take: Take, failed: () => void): void {
  moveMoney(action, data, (outcome) => {
    if (outcome.kind === 'done') take(toRecord(outcome.reply.data));
    else failed();
  });
}
