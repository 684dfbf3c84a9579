import { expect, it, vi } from 'vitest';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { Task } from './records';
import * as Model from './SevenDaysTaskModel';

const { state } = Model;
const { Daily_task, Week_task } = Model.DailyWeekTaskEnum;

/** Claimable, open and claimed. */
const [ready, open, claimed] = [
  { is_completed: 1, is_receive: 0 },
  { is_completed: 0, is_receive: 0 },
  { is_completed: 1, is_receive: 1 },
];
const chest = { unit: 250, times_allowed: 100, is_receive: 1, receive_num: 3, reward_coins: 5000 };

it('claims what is done, and puts what can be claimed next in front', async () => {
  const { device } = await emptyLobby();
  const [done, failed] = [vi.fn(), vi.fn()];
  const sent = () => JSON.parse(device.http.last().request.body ?? '');

  Model.receiveDailyWeekTaskReward(4, Week_task, done, failed);
  expect(sent()).toMatchObject({ task_type: 'week_task_key', task_index: '4' });
  device.http.last().reply({ code: 1, data: { task: [claimed, open, ready], chest } });
  const tasks = [ready, open, claimed].map((task) => new Task(task));
  expect([state.WeekTaskData?.task, state.DailyTaskData]).toEqual([tasks, null]);

  Model.receiveDailyWeekChestReward(Daily_task, done, failed);
  expect(sent()).toMatchObject({ task_type: 'daily_chest_task_key' });
  device.http.last().reply({ code: 1, data: { task: [], chest } });
  expect([done.mock.calls, Model.getDailyWeekTaskRed(Daily_task)]).toEqual([[[], [5]], true]);

  Model.receive7DaysTaskReward('8', '2', done, failed);
  expect(sent()).toMatchObject({ day: '8', task_index: '2' });
  device.http.last().reply({ code: 0, msg: 'No' });
  expect([state.SevenDaysTaskData, done.mock.calls.length, failed.mock.calls.length]).toEqual([null, 2, 1]);
});

it('the days of the service begin 2.5 hours before those of the phone', () => {
  const evening = new Date(2025, 5, 10, 22);
  const day = (date: number) => new Date(2025, 5, date).getTime() / 1000 - 9000;
  ConfigHelper.Instance.serviceTime = evening.getTime() / 1000;
  const today = Model.getIndiaTimeByTime(evening.getTime() / 1000);
  expect([Model.getTodayIndiaTime(), today]).toEqual([day(10), day(11)]);
});
