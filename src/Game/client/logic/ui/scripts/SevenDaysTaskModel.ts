import { onRestart } from '#engine';
import { GameConfig } from '#src/GameConfig';
import { type Sent, toNumber, toRecord } from '../../../model/common/record';
import { user } from '../../../model/user';
import { postAction } from '../../../model/wallet/service';

// Two rows of tasks: those of a new player's first seven days, and those that come back daily and weekly.

export const DailyWeekTaskEnum = { Daily_task: 'daily_task', Week_task: 'week_task' } as const;
export type DailyWeekTaskEnum = (typeof DailyWeekTaskEnum)[keyof typeof DailyWeekTaskEnum];

/** The page of the seven days while it is open. */
export interface SevenDaysPage {
  refreshLayer(): void;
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

export function receiveWeekTaskList(done?: () => void, failed?: () => void): void {
  const asker = { uid: user.uid, channel: GameConfig.Channel };
  const take = ({ daily_task, week_task }: Sent) => {
    state.DailyTaskData = sorted(daily_task);
    state.WeekTaskData = sorted(week_task);
    done?.();
  };
  ask('dailyWeekTask/taskList', asker, 'Receive dailyWeekTask reward', take, failed);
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
export const isClaimable = ({ is_completed, is_receive }: Sent): boolean =>
  toNumber(is_completed) === 1 && toNumber(is_receive) === 0;

/** What can be claimed first, what has been claimed last. */
function sorted(sent: unknown): Sent {
  const record = toRecord(sent);
  const place = (task: Sent) => (toNumber(task.is_receive) === 1 ? 2 : isClaimable(task) ? 0 : 1);
  return { ...record, task: [...tasksOf(record)].sort((a, b) => place(a) - place(b)) };
}

function ask(
  action: string,
  data: object,
  what: string,
  take: (data: Sent) => void,
  failed?: () => void,
): void {
  postAction(action, data, (reply) => {
    if (reply.code === SUCCESS) {
      take(toRecord(reply.data));
      return;
    }
    // a reply that cannot be read ends here
    if (reply.code === undefined) return;
    console.log(`${what} failed,${JSON.stringify(reply)}`);
    failed?.();
  });
}
