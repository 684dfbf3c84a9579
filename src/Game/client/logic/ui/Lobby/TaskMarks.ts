import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import * as CashBackLoseModel from '../CashBackLose/CashBackLoseModel';
import * as NewVipModel from '../NewVip/NewVipModel';
import { LEVELS } from '../NewVip/records';
import { hasPrize } from '../NewVip/standing';
import { Chest, isWaiting } from '../scripts/records';
import * as SevenDaysTaskModel from '../scripts/SevenDaysTaskModel';
import type { LobbyView } from './LobbyView';

/** The service's days begin so much earlier. */
const SHIFT = 9000;

/** What the buttons of the wheel, the tasks, the VIP programme and the cash-back show of their models. */
export class TaskMarks {
  constructor(private readonly view: LobbyView) {}

  /** What the last visit has told has its place at once: buttons that come later move the others under the finger. */
  showKnown(): void {
    this.set7DaysTaskRedPotStatus();
    if (SevenDaysTaskModel.state.DailyTaskData) this.setWeekTaskRedPotStatus();
    if (CashBackLoseModel.state.ConfigArr.length) this.showLoseBack();
  }

  setTrunTableRedPotStatus(isWaiting: boolean): void {
    const { TurnTableButton, WheelRedDot } = this.view;
    if (TurnTableButton.node.active) WheelRedDot.active = isWaiting;
  }

  set7DaysTaskRedPotStatus(): void {
    const { SevenDaysTaskButton, SevenDaysRedDot } = this.view;
    const { end_time = 0, task } = SevenDaysTaskModel.state.SevenDaysTaskData ?? {};
    const left = end_time - (Math.floor(ConfigHelper.Instance.serviceTime / 1000) - SHIFT);
    SevenDaysTaskButton.active = task !== undefined && left > 0;
    SevenDaysRedDot.active = task?.flat().some(isWaiting) ?? false;
  }

  setWeekTaskRedPotStatus(): void {
    const { WeekTaskButton, WeekRedDot, WeekNumber, WeekProgress, WeekChest } = this.view;
    const { DailyTaskData, WeekTaskData } = SevenDaysTaskModel.state;
    const daily = DailyTaskData?.chest ?? new Chest();
    const isOver = daily.is_receive >= daily.receive_num;
    const { times_allowed } = daily;
    WeekTaskButton.active = true;
    WeekRedDot.active = SevenDaysTaskModel.getDailyWeekTaskRed('all');
    WeekNumber.text = `${Math.min(daily.points, times_allowed)}/${times_allowed}`;
    WeekProgress.progress = times_allowed > 0 ? daily.points / times_allowed : 1;
    WeekNumber.node.active = !isOver;
    WeekProgress.node.active = !isOver;
    const isReady = daily.isReady || WeekTaskData?.chest.isReady;
    WeekChest.play(isReady ? 'XiangZi_2' : 'XiangZi_1', true);
  }

  /** A prize of reaching a level, or of a week at it, waits. */
  refreshVipRedDot(): void {
    this.view.VIPRedDot.active = !NewVipModel.state.VipInfo.isInit && LEVELS.some(hasPrize);
  }

  refreshLoseBackDot(): void {
    CashBackLoseModel.getLoseReturnData(() => {
      if (this.view.isValid) this.showLoseBack();
    });
  }
  private showLoseBack(): void {
    this.view.LoseBackButton.active = true;
    this.view.LoseBackRedDot.active = CashBackLoseModel.getRed();
  }
}
