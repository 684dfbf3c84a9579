import {
  ease,
  type Label,
  type Node,
  type ProgressBar,
  type Seconds,
  type Toggle,
  tween,
  tweens,
} from '#engine';
import { flyCoins } from '#src/Game/client/component/flyCoins';
import { LobbyEvent, SEVEN_DAYS_TASK } from '#src/Game/client/global/enum/game/Event';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { openAddCash } from '../../Wallet/opening';
import { Chest, type PeriodTasks, type Task, TaskType } from './records';
import * as Model from './SevenDaysTaskModel';
import type { TaskItem } from './TaskItem';
import { TaskPage } from './TaskPage';
import type { TaskPeriod } from './TaskPeriod';
import type { TaskRows } from './TaskRows';

const { Daily_task, Week_task } = Model.DailyWeekTaskEnum;

const TURN: Seconds = 0.25;
const POP: Seconds = 0.26;
/** Length of the strip that counts the openings of a day. */
const STRIP = 250;
/** The `go_route` of a task that leads to the deposits instead of a game. */
const ADD_CASH = -4;

/** The daily and the weekly tasks. Both have a chest that can be opened several times. */
export class DailyWeekTask extends TaskPage {
  Daily!: TaskPeriod;
  Weekly!: TaskPeriod;
  Rows!: TaskRows;
  /** The openings of the daily chest: a pip for each, with a dot once it has been used. */
  Openings!: Node;
  Strip!: ProgressBar;
  Pips!: Node[];
  Cost!: Label;
  /** Shows what was in a chest. */
  Reward!: Node;
  RewardChest!: Node;
  RewardAmount!: Label;

  protected readonly taskType = 1;
  protected override readonly events = { [LobbyEvent.LOBBY_NEW_DAY]: this.ask };
  private currTaskType: Model.DailyWeekTaskEnum = Daily_task;
  /** Whether a task is being claimed, and whether a chest is. */
  private isPlay2 = false;
  private isPlay1 = false;

  override onLoad(): void {
    this.updataBtn(Daily_task);
  }
  override start(): void {
    this.refreshLayer();
    this.ask();
  }
  private ask(): void {
    Model.receiveWeekTaskList(() => {
      if (!this.refreshLobbyIfLeft()) this.refreshLayer();
    });
  }
  /** Called after a claim that has failed, or whose answer got lost. */
  private recover(finish: () => void): void {
    if (this.isValid) finish();
    this.ask();
  }

  private get isDaily(): boolean {
    return this.currTaskType === Daily_task;
  }
  private get period(): TaskPeriod {
    return this.isDaily ? this.Daily : this.Weekly;
  }
  private get currTaskData(): PeriodTasks | null {
    return Model.getDailyWeekTaskModel(this.currTaskType);
  }

  // ---- drawing

  /** With `isTurning` the other period's chest and tasks slide away. */
  refreshLayer(isTurning = false): void {
    const { isDaily } = this;
    const { chest = new Chest(), task: tasks = [] } = this.currTaskData ?? {};
    this.Daily.RedDot.active = Model.getDailyWeekTaskRed(Daily_task);
    this.Weekly.RedDot.active = Model.getDailyWeekTaskRed(Week_task);
    for (const period of [this.Daily, this.Weekly]) {
      const isShown = period === this.period;
      period.Caption.active = isShown;
      const x = isShown ? 0 : period.away;
      tweens.stopTarget(period.node);
      if (isTurning) tween(period.node).to(TURN, { x }, ease.cubicIn).start();
      else period.node.x = x;
    }
    this.period.show(chest);
    this.Openings.active = isDaily;
    if (isDaily) this.showOpenings(chest);
    this.Cost.text = LanguageModel.getString('TASK_CHEST_COST', { num: chest.times_allowed });
    if (isTurning) this.Rows.change(tasks, isDaily ? 1 : -1);
    else this.Rows.show(tasks);
  }

  private showOpenings({ is_receive, receive_num }: Chest): void {
    const gaps = Math.max(1, receive_num - 1);
    this.Strip.progress = Math.max(is_receive - 1, 0) / gaps;
    for (const [i, pip] of this.Pips.entries()) {
      pip.active = i < receive_num && receive_num <= this.Pips.length;
      pip.x = (STRIP / gaps) * i - STRIP / 2;
      const dot = pip.children.at(-1);
      if (dot) dot.active = i < is_receive;
    }
  }

  // ---- tabs

  onSelectTask(_: Toggle, code: string): void {
    const kind = code === '1' ? Daily_task : Week_task;
    const isFree = !this.Rows.isSliding && !this.isPlay1;
    const isOther = kind !== this.currTaskType;
    this.updataBtn(isFree ? kind : this.currTaskType);
    if (isFree && isOther) this.refreshLayer(true);
  }
  updataBtn(kind: Model.DailyWeekTaskEnum): void {
    this.currTaskType = kind;
    this.period.Tab.checked = true;
  }

  // ---- tasks

  taskItemClick(index: number, item: TaskItem): void {
    const task = this.currTaskData?.task[index];
    if (!task || this.isPlay2 || task.is_receive) return;
    if (!task.is_completed) {
      this.leadTo(task);
      return;
    }
    const finish = () => {
      this.isPlay2 = false;
      this.refreshLayer();
    };
    this.isPlay2 = true;
    item.showReceived();
    Model.receiveDailyWeekTaskReward(
      task.task_index,
      this.currTaskType,
      () => {
        if (!this.refreshLobbyIfLeft()) flyCoins(item.Coin, this.jingbi, this.light, finish, task.isBag);
      },
      () => this.recover(finish),
    );
  }

  /** Leads to where the task can be done. */
  private leadTo({ type, go_route }: Task): void {
    if (type === TaskType.LOGIN) return;
    this.onCloseLayerClick();
    if (go_route === ADD_CASH) {
      openAddCash('Lobby');
    } else tell(SEVEN_DAYS_TASK.OPEN_GAME, Model.gameOf(go_route));
  }

  // ---- chests

  onBoxClick(): void {
    const { currTaskType: kind, period } = this;
    if (this.isPlay1 || !this.currTaskData?.chest.isReady) return;
    const finish = () => {
      this.isPlay1 = false;
      this.Reward.active = false;
      this.refreshLayer();
    };
    this.isPlay1 = true;
    period.open();
    Model.receiveDailyWeekChestReward(
      kind,
      (reward) => {
        if (!this.refreshLobbyIfLeft()) this.showReward(reward, finish);
      },
      () => this.recover(finish),
    );
  }

  private showReward(reward: number, finish: () => void): void {
    const { RewardChest } = this;
    this.RewardAmount.text = Math.trunc(reward);
    this.Reward.active = true;
    RewardChest.scale = 0;
    tween(RewardChest)
      .to(POP, { scale: 1 }, ease.elasticInOut)
      .call(() => flyCoins(RewardChest, this.jingbi, this.light, finish))
      .start();
  }
}
