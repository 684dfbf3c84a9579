import {
  caption,
  converted,
  type Field,
  inner,
  integer,
  numeric,
  one,
  record,
  type Sent,
  toNumber,
  toRecord,
  toRecords,
  units,
} from '#src/Game/client/model/common/record';

// What the service tells of tasks. Money is held in units.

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

/** Tasks whose progress is an amount of money. The others count how often something has been done. */
const IN_MONEY: readonly unknown[] = [TaskType.BET_AMOUNT, TaskType.WIN_AMOUNT, TaskType.RECHARGE_AMOUNT];
const counted = (): Field<number> => ({
  start: () => 0,
  read: (sent, name) => toNumber(sent[name]) / (IN_MONEY.includes(sent.type) ? 1000 : 1),
});

/** The kind of reward that is shown as a bag. */
const BAG = 4;

/** A task, or one of the chests that experience opens. */
export class Task extends record({
  /** The number that stands for the task when a daily or weekly one is claimed. */
  task_index: numeric(),
  /** `TaskType` */
  type: caption(),
  /** Where the task can be done: `play_type` in the seven days, `go_route` in daily and weekly tasks. */
  play_type: numeric(),
  go_route: numeric(),
  /** How far the player has come, and the target. */
  unit: counted(),
  times_allowed: counted(),
  reward_coins: units(),
  reward_coins_type: numeric(),
  reward_exp: numeric(),
  desc: caption(),
  /** 0 until its day has come. */
  is_show: integer(),
  is_completed: one(),
  /** The reward has been claimed. */
  is_receive: one(),
  /** Whether the reward is a month card instead of money. */
  isMonthCard: { start: () => false, read: ({ reward_coins }: Sent) => toNumber(reward_coins) === -1 },
}) {
  get isClaimable(): boolean {
    return this.is_completed && !this.is_receive;
  }
  get isBag(): boolean {
    return this.reward_coins_type === BAG;
  }
}
/** Whether the task's day has come, and its reward can be claimed. */
export const isWaiting = ({ is_show, isClaimable }: Task): boolean => is_show === 1 && isClaimable;

const toTasks = (sent: unknown): Task[] => toRecords(sent, Task);

const LISTS = 8;

export class SevenDays extends record({
  /** Seconds, by the service's clock. */
  end_time: numeric(),
  /** How full the bar of experience is, in percent. */
  all_reward_exp: numeric(),
  /** The tasks of each day, and last the chests; undefined without an event. */
  task: converted<Task[][] | undefined>(undefined, (sent) => {
    const lists = toRecord(sent);
    return sent === undefined ? sent : Array.from({ length: LISTS }, (_, i) => toTasks(lists[i + 1]));
  }),
}) {}

/** The chest of the daily or the weekly tasks, which can be opened several times. */
export class Chest extends record({
  /** Points collected in the period, and what one opening costs. */
  unit: numeric(),
  times_allowed: numeric(),
  /** How often it has been opened, and how often it can be. */
  is_receive: numeric(),
  receive_num: numeric(),
  /** What was in it last. */
  reward_coins: units(),
}) {
  /** The points that are left after the openings so far. */
  get points(): number {
    return this.unit - this.times_allowed * this.is_receive;
  }
  /** A chest that costs nothing holds nothing. */
  get isReady(): boolean {
    const { times_allowed, points, is_receive, receive_num } = this;
    return times_allowed > 0 && points >= times_allowed && is_receive < receive_num;
  }
}

/** Sorts tasks: those that can be claimed come first, and those that have been claimed last. */
const place = ({ is_receive, isClaimable }: Task): number => (is_receive ? 2 : isClaimable ? 0 : 1);

/** The tasks of a day or a week. */
export class PeriodTasks extends record({
  task: converted<Task[]>([], (sent) => toTasks(sent).sort((a, b) => place(a) - place(b))),
  chest: inner(Chest),
}) {
  get hasReward(): boolean {
    return this.chest.isReady || this.task.some(({ isClaimable }) => isClaimable);
  }
}
