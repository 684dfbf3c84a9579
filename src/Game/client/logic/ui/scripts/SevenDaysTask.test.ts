import { beforeEach, expect, it, vi } from 'vitest';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { LobbyEvent, SEVEN_DAYS_TASK } from '#src/Game/client/global/enum/game/Event';
import { MonthCardProxy } from '#src/Game/client/model/MonthCardProxy';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { type EmptyLobby, emptyLobby, openPage } from '#src/headless/emptyLobby';
import { advance, tap } from '#src/headless/testing';
import { ChestSpot } from './ChestSpot';
import { SevenDaysTask } from './SevenDaysTask';
import { state } from './SevenDaysTaskModel';
import { TaskItem } from './TaskItem';

const NOW = new Date(2025, 5, 10, 12).getTime();
const DAY = 86_400;

interface Event {
  /** Days that can be played. */
  readonly open?: number;
  readonly daysLeft?: number;
  /** Fields of the first day's first task. */
  readonly task?: object;
  readonly chests?: readonly object[];
}
const eventOf = ({ open = 3, daysLeft = 4, task = {}, chests = [] }: Event) => {
  const days = [1, 2, 3, 4, 5, 6, 7].map((day) => [
    day,
    [{ type: 'login', unit: 0, times_allowed: 1, is_show: day > open ? 0 : 1, ...(day === 1 && task) }],
  ]);
  return {
    end_time: NOW / 1000 + daysLeft * DAY,
    all_reward_exp: 40,
    task: { ...Object.fromEntries(days), 8: chests },
  };
};

let lobby: EmptyLobby;
let page: SevenDaysTask;
const heard = vi.fn();

beforeEach(() => heard.mockReset());
async function open(event: Event = {}): Promise<void> {
  lobby = await emptyLobby({ now: NOW });
  page = await openPage(lobby, BundleConfig.SevenDaysTask, UIPath.SevenDaysTask, SevenDaysTask);
  answer(event);
  advance(0.1);
}
const answer = (event: Event) =>
  lobby.device.http.last('newUserTask').reply({ code: 1, data: eventOf(event) });
const items = () => page.node.getAll(TaskItem);
const tapTask = () => items()[0]?.onClick();
const chosenDay = () => page.Days.findIndex(({ Pointer }) => Pointer.active) + 1;
const claims = () =>
  lobby.device.http.sent
    .filter(({ url }) => url.endsWith('taskReceive'))
    .map(({ request }) => JSON.parse(request.body ?? ''));

it.each([
  [{}, 3, 'Days remaining: 4'],
  [{ open: 7 }, 7, 'Days remaining: 4'],
  [{ open: 0 }, 7, 'Days remaining: 4'],
  [{ daysLeft: -1 }, 7, 'Days remaining: 0'],
])('opens with %o on day %i', async (event, day, remaining) => {
  await open(event);
  expect([chosenDay(), page.Remaining.text]).toEqual([day, remaining]);
});

it.each([
  [500_000, 1, '₹1000'],
  [1_234_567, 3, '₹1300'],
  [20_000_000, 4, '₹10000'],
  [5_000_000, 2, '₹1000'],
])('promises for rewards of %i, of kind %i, %s', async (reward_coins, reward_coins_type, headline) => {
  await open({ task: { reward_coins, reward_coins_type } });
  expect(page.Headline.text).toBe(headline);
});

it('says of each day what there is to do, or when it opens', async () => {
  const task = {
    type: 'bet_amount',
    unit: 12_500,
    times_allowed: 10_000,
    reward_coins: 5000,
    desc: 'Bet 10',
  };
  await open({ task });
  const texts = [1, 4, 6].map((day) => {
    tap(page.Days[day - 1]!.node);
    advance(2);
    const [item] = items();
    return [item?.Desc.text, item?.Progress.text, item?.Locked.active];
  });
  expect(texts).toEqual([
    ['Bet 10', '10/10', false],
    ['Unlock tomorrow', '', true],
    ['Unlocks after 2 day(s)', '', true],
  ]);
});

it('claims a task once, and again only after a refusal', async () => {
  await open({ open: 1, task: { is_completed: 1 } });
  const request = () => lobby.device.http.last('taskReceive');
  tapTask();
  tapTask();
  expect(claims()).toEqual([expect.objectContaining({ day: '1', task_index: 0 })]);
  request().reply({ code: 0 });
  tapTask();
  request().fail();
  tapTask();
  request().reply({ code: 1, data: eventOf({ open: 1, task: { is_completed: 1, is_receive: 1 } }) });
  advance(2);
  expect([claims().length, items()[0]?.Received.active]).toEqual([3, true]);
  tapTask();
  expect(claims().length).toBe(3);
});

it('shows a claim that was paid though its answer got lost', async () => {
  await open({ task: { is_completed: 1 } });
  tap(page.Days[0]!.node);
  advance(1);
  tapTask();
  lobby.device.http.last('taskReceive').fail();
  answer({ task: { is_completed: 1, is_receive: 1 } });
  advance(0.1);
  expect([chosenDay(), items()[0]?.Received.active]).toEqual([1, true]);
});

it('tells the lobby of a claim that ends after the player has left', async () => {
  await open({ open: 1, task: { is_completed: 1 } });
  tapTask();
  page.onCloseLayerClick();
  EventHelper.Instance.Global.bind(LobbyEvent.REFRESH_ROT, ({ detail }) => heard(detail));
  lobby.device.http.last('taskReceive').reply({ code: 1, data: eventOf({}) });
  const shownOfThirdDay = state.SevenDaysTaskData?.task?.[2]?.[0]?.is_show;
  expect([heard.mock.calls, shownOfThirdDay]).toEqual([[[{ taskType: 2 }]], 1]);
});

it('also tells the lobby of a claim that gets no answer after the player has left', async () => {
  await open({ open: 1, task: { is_completed: 1 } });
  tapTask();
  page.onCloseLayerClick();
  EventHelper.Instance.Global.bind(LobbyEvent.REFRESH_ROT, ({ detail }) => heard(detail));
  lobby.device.http.last('taskReceive').fail();
  answer({ open: 1, task: { is_completed: 1, is_receive: 1 } });
  expect(heard.mock.calls).toEqual([[{ taskType: 2 }]]);
});

it('keeps the known tasks for the lobby if it is closed before the service has answered', async () => {
  await open();
  page.onCloseLayerClick();
  const known = state.SevenDaysTaskData;
  page = await openPage(lobby, BundleConfig.SevenDaysTask, UIPath.SevenDaysTask, SevenDaysTask);
  EventHelper.Instance.Global.bind(LobbyEvent.REFRESH_ROT, () => heard(state.SevenDaysTaskData));
  page.onCloseLayerClick();
  expect([known === null, heard.mock.calls]).toEqual([false, [[known]]]);
});

it.each([
  ['play_game_round', -2, 11],
  ['bet_amount', -1, 5],
  ['win_amount', 8, 8],
  ['login', 1, undefined],
])('leads from a task "%s" for game %i to the game %s', async (type, play_type, game) => {
  await open({ open: 1, task: { type, play_type } });
  EventHelper.Instance.Global.bind(SEVEN_DAYS_TASK.OPEN_GAME, ({ detail }) => heard(detail));
  tapTask();
  expect([heard.mock.calls[0]?.[0], page.isValid]).toEqual([game, game === undefined]);
});

it('tells what a chest holds, and gives the month card of the last one', async () => {
  const chests = [
    { times_allowed: 50, reward_coins: 7000, is_completed: 1 },
    { times_allowed: 100, reward_coins: -1 },
  ];
  await open({ chests });
  const card = { deposit: 300, bonus: 10, day_deposit: 10, day: 30 };
  MonthCardProxy.Instance.monthCardAll.refresh({ all_month_card: [{}, card] });
  const spots = page.node.getAll(ChestSpot);
  expect(spots.map(({ node }) => node.x)).toEqual([366.5, 733]);
  spots[1]?.onClick();
  expect([page.Bubble.active, page.BubbleAmount.text]).toEqual([true, '610']);
  spots[0]?.onClick();
  spots[0]?.onClick();
  const opened = [
    { ...chests[0], is_receive: 1 },
    { ...chests[1], is_completed: 1 },
  ];
  lobby.device.http.last('taskReceive').reply({ code: 1, data: eventOf({ chests: opened }) });
  advance(2);
  spots[1]?.onClick();
  expect(claims().map(({ day, task_index }) => [day, task_index])).toEqual([
    ['8', '0'],
    ['8', '1'],
  ]);
  lobby.device.http.last('taskReceive').reply({ code: 1, data: eventOf({ chests: opened }) });
  expect(page.MonthCard.active).toBe(true);
  advance(2.1);
  expect(page.MonthCard.active).toBe(false);
});

it('closes when the service has no event for the player', async () => {
  lobby = await emptyLobby({ now: NOW });
  page = await openPage(lobby, BundleConfig.SevenDaysTask, UIPath.SevenDaysTask, SevenDaysTask);
  lobby.device.http.last('newUserTask').reply({ code: 1, data: {} });
  expect([page.isValid, state.SevenDaysTask]).toEqual([false, null]);
});
