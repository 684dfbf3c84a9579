import { ports } from '#engine';
import * as CashBackLoseModel from '../CashBackLose/CashBackLoseModel';
import * as NewVipModel from '../NewVip/NewVipModel';
import { LEVELS } from '../NewVip/records';
import { hasPrize } from '../NewVip/standing';
import { Chest, isWaiting } from '../scripts/records';
import * as SevenDaysTaskModel from '../scripts/SevenDaysTaskModel';
import type { LobbyView } from './LobbyView';

// What the buttons of the wheel, the tasks, the VIP programme and the cash-back show of their models.

export function setTrunTableRedPotStatus(this: LobbyView, isWaiting: boolean): void {
  if (this.TurnTableButton.node.active) this.WheelRedDot.active = isWaiting;
}

/** The service's days begin so much earlier. */
const SHIFT = 9000;

export function set7DaysTaskRedPotStatus(this: LobbyView): void {
  const { end_time = 0, task } = SevenDaysTaskModel.state.SevenDaysTaskData ?? {};
  const left = end_time - (Math.floor(ports().now() / 1000) - SHIFT);
  this.SevenDaysTaskButton.active = task !== undefined && left > 0;
  this.SevenDaysRedDot.active = task?.flat().some(isWaiting) ?? false;
}

export function setWeekTaskRedPotStatus(this: LobbyView): void {
  const { DailyTaskData, WeekTaskData } = SevenDaysTaskModel.state;
  const daily = DailyTaskData?.chest ?? new Chest();
  const isOver = daily.is_receive >= daily.receive_num;
  const { times_allowed } = daily;
  this.WeekTaskButton.active = true;
  this.WeekRedDot.active = SevenDaysTaskModel.getDailyWeekTaskRed('all');
  this.WeekNumber.text = `${Math.min(daily.points, times_allowed)}/${times_allowed}`;
  this.WeekProgress.progress = times_allowed > 0 ? daily.points / times_allowed : 1;
  this.WeekNumber.node.active = !isOver;
  this.WeekProgress.node.active = !isOver;
  const isReady = daily.isReady || WeekTaskData?.chest.isReady;
  this.WeekChest.play(isReady ? 'XiangZi_2' : 'XiangZi_1', true);
}

/** A prize of reaching a level, or of a week at it, waits. */
export function refreshVipRedDot(this: LobbyView): void {
  this.VIPRedDot.active = !NewVipModel.state.VipInfo.isInit && LEVELS.some(hasPrize);
}

export function refreshLoseBackDot(this: LobbyView): void {
  CashBackLoseModel.getLoseReturnData(() => {
    if (!this.isValid) return;
    this.LoseBackButton.active = true;
    this.LoseBackRedDot.active = CashBackLoseModel.getRed();
  });
}
