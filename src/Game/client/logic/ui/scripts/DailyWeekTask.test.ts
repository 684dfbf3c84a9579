import { beforeEach, expect, it, vi } from 'vitest';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { LobbyEvent, SEVEN_DAYS_TASK } from '#src/Game/client/global/enum/game/Event';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { type EmptyLobby, emptyLobby, openPage } from '#src/headless/emptyLobby';
import { advance, tap } from '#src/headless/testing';
import { DailyWeekTask } from './DailyWeekTask';
import { TaskItem } from './TaskItem';

const task = (task_index: number, more: object = {}) => ({
  task_index,
  type: 'play_game_round',
  unit: 3,
  times_allowed: 5,
  desc: `Task ${task_index}`,
  go_route: -3,
  ...more,
});
const done = { is_completed: 1 };
const chest = { unit: 300, times_allowed: 100, is_receive: 2, receive_num: 3, reward_coins: 0 };
const daily = { task: [task(1), task(2, done), task(3, { ...done, is_receive: 1 })], chest };
const weekly = { task: [task(7)], chest: { ...chest, unit: 50, is_receive: 0 } };

let lobby: EmptyLobby;
let page: DailyWeekTask;
beforeEach(async () => {
  lobby = await emptyLobby();
  page = await openPage(lobby, BundleConfig.SevenDaysTask, UIPath.WeekDaysTask, DailyWeekTask);
  advance(0.1);
  lobby.device.http.last('taskList').reply({ code: 1, data: { daily_task: daily, week_task: weekly } });
});

const items = () => page.Rows.List.content.getAll(TaskItem);
const texts = () => items().map(({ Desc }) => Desc.text);
const reply = (action: string, data: object) => lobby.device.http.last(action).reply(data);
const pips = () =>
  page.Pips.map((pip) => (pip.active ? (pip.children.at(-1)?.active ? 'o' : '.') : ' ')).join('');

it('shows tasks with a reward to claim on top, and how often the chest was opened', () => {
  expect([texts(), page.Daily.PointsText.text, pips(), page.Strip.progress]).toEqual([
    ['Task 2', 'Task 1', 'Task 3'],
    '100/100',
    'oo.  ',
    0.5,
  ]);
});

it('shows the last known tasks at once when it is opened again', async () => {
  const before = texts();
  page.onCloseLayerClick();
  page = await openPage(lobby, BundleConfig.SevenDaysTask, UIPath.WeekDaysTask, DailyWeekTask);
  advance(0.1);
  expect([texts(), page.Weekly.Caption.active]).toEqual([before, false]);
});

it('claims a task once, and shows it as before when that is refused', () => {
  const [item] = items();
  item?.onClick();
  item?.onClick();
  expect([item?.Received.active, lobby.device.http.sent.length]).toEqual([true, 2]);
  reply('taskReceive', { code: 0 });
  expect([item?.Claim.active, item?.Received.active]).toEqual([true, false]);
  expect(lobby.device.http.last().url).toMatch(/taskList/);
  item?.onClick();
  reply('taskReceive', { code: 1, data: { ...daily, task: [task(1), task(2, { ...done, is_receive: 1 })] } });
  expect(texts()).toEqual(['Task 1', 'Task 2']);
});

it('updates the lobby after a claim without an answer, even if the page has been closed', () => {
  items()[0]?.onClick();
  page.onCloseLayerClick();
  const heard: unknown[] = [];
  EventHelper.Instance.Global.bind(LobbyEvent.REFRESH_ROT, ({ detail }) => heard.push(detail));
  lobby.device.http.last('taskReceive').fail();
  reply('taskList', { code: 1, data: { daily_task: weekly, week_task: weekly } });
  expect(heard).toEqual([{ taskType: 1 }]);
});

it('opens the chest as often as the points allow', () => {
  tap(page.Daily.node);
  tap(page.Daily.node);
  reply('chestReceive', {
    code: 1,
    data: { ...daily, chest: { ...chest, is_receive: 3, reward_coins: 12_900 } },
  });
  expect([page.Reward.active, page.RewardAmount.text]).toEqual([true, '12']);
  advance(1);
  expect([page.Reward.active, page.Daily.Points.active, pips()]).toEqual([false, false, 'ooo  ']);
  tap(page.Daily.node);
  expect(lobby.device.http.sent.length).toBe(2);
});

it('changes between day and week, but not while its rows slide', () => {
  const { Daily, Weekly } = page;
  tap(Weekly.Tab.node);
  expect([texts(), Weekly.PointsText.text]).toEqual([['Task 7'], '50/100']);
  tap(Daily.Tab.node);
  expect([Weekly.Tab.checked, texts()]).toEqual([true, ['Task 7']]);
  advance(1);
  expect([Daily.node.x, Weekly.node.x]).toEqual([-308, 0]);
  tap(Daily.Tab.node);
  advance(1);
  expect([texts().length, Weekly.node.x]).toEqual([3, 299]);
});

it('leads to the game where a task can be done', () => {
  const heard = vi.fn();
  EventHelper.Instance.Global.bind(SEVEN_DAYS_TASK.OPEN_GAME, ({ detail }) => heard(detail));
  items()[1]?.onClick();
  expect([heard.mock.calls, page.isValid]).toEqual([[[5]], false]);
});
