import * as CashBackLoseModel from '../CashBackLose/CashBackLoseModel';
import * as NewVipModel from '../NewVip/NewVipModel';
import { LEVELS } from '../NewVip/records';
import { hasPrize } from '../NewVip/standing';
import { Chest, isWaiting } from '../scripts/records';
import * as SevenDaysTaskModel from '../scripts/SevenDaysTaskModel';
import type { LobbyView } from './LobbyView';

/** The badges and progress on the buttons of the wheel, the tasks, the VIP programme and the cash-back. */
export class TaskMarks {
  constructor(private readonly view: LobbyView) {}

  /** Shows what is known from the last visit to the lobby. */
  showKnown(): void {
    this.set7DaysTaskRedPotStatus();
    this.setWeekTaskRedPotStatus();
    this.showLoseBack();
  }

  setTrunTableRedPotStatus(isWaiting: boolean): void {
    const { TurnTableButton, WheelRedDot } = this.view;
    if (TurnTableButton.node.active) WheelRedDot.active = isWaiting;
  }

  set7DaysTaskRedPotStatus(): void {
    const { task } = SevenDaysTaskModel.state.SevenDaysTaskData ?? {};
    this.view.showShortcuts();
    this.view.SevenDaysRedDot.active = task?.flat().some(isWaiting) ?? false;
  }

  setWeekTaskRedPotStatus(): void {
    const { WeekRedDot, WeekNumber, WeekProgress, WeekChest } = this.view;
    const { DailyTaskData, WeekTaskData } = SevenDaysTaskModel.state;
    const daily = DailyTaskData?.chest ?? new Chest();
    const isOver = daily.is_receive >= daily.receive_num;
    const { times_allowed } = daily;
    this.view.showShortcuts();
    WeekRedDot.active = SevenDaysTaskModel.getDailyWeekTaskRed('all');
    WeekNumber.text = `${Math.min(daily.points, times_allowed)}/${times_allowed}`;
    WeekProgress.progress = times_allowed > 0 ? daily.points / times_allowed : 1;
    WeekNumber.node.active = !isOver;
    WeekProgress.node.active = !isOver;
    const isReady = daily.isReady || WeekTaskData?.chest.isReady;
    WeekChest.play(isReady ? 'XiangZi_2' : 'XiangZi_1', true);
  }

  /** Marks the button if a prize waits, for reaching a level or for a week at it. */
  refreshVipRedDot(): void {
    this.view.VIPRedDot.active = !NewVipModel.state.VipInfo.isInit && LEVELS.some(hasPrize);
  }

  refreshLoseBackDot(): void {
    CashBackLoseModel.getLoseReturnData(() => {
      if (this.view.isValid) this.showLoseBack();
    });
  }
  private showLoseBack(): void {
    this.view.showShortcuts();
    this.view.LoseBackRedDot.active = CashBackLoseModel.getRed();
  }
}
