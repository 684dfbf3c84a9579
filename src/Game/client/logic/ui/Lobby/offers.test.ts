import { expect, it, vi } from 'vitest';
import { app, loop, ports } from '#engine';
import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { SingModel } from '#src/Game/client/model/SingModel';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { openPage } from '#src/headless/emptyLobby';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance } from '#src/headless/testing';
import { ActiveManager } from '../../active/ActiveManager';
import { DoubleLoseManager } from '../../active/DoubleLoseManager';
import { GIFT_STATUS, GiftData, state as gifts } from '../NewPlayerGift/NewPlayerGiftModel';
import { state as vip } from '../NewVip/NewVipModel';
import { VipInfo } from '../NewVip/records';
import { DailyWeekTask } from '../scripts/DailyWeekTask';
import { SevenDays } from '../scripts/records';
import { state as tasks } from '../scripts/SevenDaysTaskModel';
import { TaskItem } from '../scripts/TaskItem';
import { openLobby } from './testing';

const NOW = 5000;
const buyable = { status: 'open', can_buy: true };
const instalments = (receive_status: number) => ({
  status: 'open',
  gift_info: { details: [{ receive_status }] },
});

it.each([
  ['on offer', { ...buyable, can_buy_deadline: NOW + 90 }, [true, false, '00:01:30']],
  ['that is over', { ...buyable, can_buy_deadline: NOW }, [false, false, null]],
  ['with an instalment to collect', instalments(GIFT_STATUS.CAN_RECEIVE), [true, true, null]],
  ['with an instalment that comes later', instalments(GIFT_STATUS.WAITING), [true, false, null]],
  ['that has nothing left to pay', instalments(GIFT_STATUS.OVERDUE), [false, false, null]],
])("shows a new player's gift %s", async (_, gift, expected) => {
  const { view, device } = await openLobby();
  device.http.answer = () => null;
  ConfigHelper.Instance.serviceTime = NOW;
  gifts.GiftData = new GiftData(gift);
  view.requestNewPlayerInfo(false);
  const { NewPlayerGiftButton, GiftRedDot, GiftTime } = view;
  const clock = () => (GiftTime.node.active ? GiftTime.label.text : null);
  expect([NewPlayerGiftButton.active, GiftRedDot.active, clock()]).toEqual(expected);
  advance(30.1);
  expect(clock()).toBe(expected[2] && '00:01:00');
});

it.each([
  ['the gift is over', { data: { status: 'close' } }, [false, false]],
  ['the service refuses', { code: 1122 }, [false, false]],
  ['the service is busy', { code: ErrorCode.SERVER_BUSY }, [true, false]],
])(
  "updates a gift's button when its time is over, even if its page was closed: %s",
  async (_, answer, seen) => {
    const { view, device } = await openLobby();
    device.http.answer = () => null;
    ConfigHelper.Instance.serviceTime = NOW;
    gifts.GiftData = new GiftData({ ...buyable, can_buy_deadline: NOW + 5 });
    view.requestNewPlayerInfo(false);
    const look = () => [view.NewPlayerGiftButton.active, view.GiftTime.node.active];
    expect(look()).toEqual([true, true]);
    gifts.GiftData = null;
    device.http.sent.length = 0;
    advance(5.1);
    device.http.last('noviceGift').reply(answer);
    expect(look()).toEqual(seen);
  },
);

it('marks a gift as ready to collect when its payment arrives after the page has closed', async () => {
  const { view, device } = await openLobby();
  device.http.answer = () => ({ data: instalments(GIFT_STATUS.CAN_RECEIVE) });
  EventHelper.Instance.Net.emit(S2C.USER.NOVICE_GIFT, { result: 'success' });
  advance(0.1);
  expect(view.GiftRedDot.active).toBe(true);
});

it('asks for the state of the gift each time, as the known one may be outdated', async () => {
  const { view, device } = await openLobby();
  gifts.GiftData = new GiftData(instalments(GIFT_STATUS.WAITING));
  for (const state of [GIFT_STATUS.CAN_RECEIVE, GIFT_STATUS.RECEIVED]) {
    device.http.answer = () => ({ data: instalments(state) });
    view.requestNewPlayerInfo(false);
    advance(0.1);
    const isDue = state === GIFT_STATUS.CAN_RECEIVE;
    expect([view.NewPlayerGiftButton.active, view.GiftRedDot.active]).toEqual([isDue, isDue]);
  }
});

it.each([
  [8999, 1, 0, [true, true]],
  [8999, 1, 1, [true, false]],
  [8999, 0, 0, [true, false]],
  [9000, 1, 0, [false, true]],
])(
  'shows the seven-day tasks for 9000 seconds after their end: %i (shown: %i, claimed: %i)',
  async (late, is_show, is_receive, expected) => {
    const { view } = await openLobby();
    const end_time = Math.floor(ports().now() / 1000) - late;
    tasks.SevenDaysTaskData = new SevenDays({
      end_time,
      task: { 1: [{ is_completed: 1, is_show, is_receive }] },
    });
    view.set7DaysTaskRedPotStatus();
    expect([view.SevenDaysTaskButton.active, view.SevenDaysRedDot.active]).toEqual(expected);
  },
);

it('marks the VIP page while a prize of one of its fifteen levels waits', async () => {
  const { view } = await openLobby();
  const isMarked = (info: object) => {
    vip.VipInfo = new VipInfo(info);
    view.refreshVipRedDot();
    return view.VIPRedDot.active;
  };
  const waiting = { level15_week_prize_receive_status: '0' };
  const seen = [waiting, { ...waiting, isInit: true }, { level16_upgrade_prize_receive_status: '0' }, {}];
  expect(seen.map(isMarked)).toEqual([true, false, false, false]);
});

it.each<[string, (isDouble: boolean, device: HeadlessPorts) => void]>([
  [
    'was paid',
    (isDouble) =>
      EventHelper.Instance.Net.emit(S2C.GAME.ROOM_FREE_LOSE_RECHARGE_SUCCESS, { giftType: isDouble ? 1 : 2 }),
  ],
  [
    'was ordered, once the money has changed',
    (isDouble) => {
      Object.assign(DoubleLoseManager.Instance, { isOpenDouble: isDouble, isOpenLose: !isDouble });
      EventHelper.Instance.Global.emit(GameEvent.S2C_SEND_AVAILABLE_BALANCE);
    },
  ],
  [
    'was paid while the line was down',
    (isDouble, { http }) => {
      http.answer = ({ url }) => ({
        code: url.includes(isDouble ? 'Double' : 'Lost') ? 1160 : 200,
        data: {},
      });
      app.emit('shown', undefined);
      advance(0.1);
    },
  ],
])('takes away the offer that %s', async (_, end) => {
  const { view, device } = await openLobby();
  const offers = [view.DoubleCharge, view.FreeLoseCharge];
  const left = [true, false].map((isDouble) => {
    for (const offer of offers) offer.active = true;
    end(isDouble, device);
    return offers.map(({ active }) => active);
  });
  expect(left).toEqual([
    [false, true],
    [true, false],
  ]);
});

it('keeps an offer if the service is too busy to say whether it has ended', async () => {
  const { view, device } = await openLobby();
  view.DoubleCharge.active = view.FreeLoseCharge.active = true;
  device.http.answer = () => ({ code: ErrorCode.SERVER_BUSY });
  app.emit('shown', undefined);
  advance(0.1);
  expect([view.DoubleCharge.active, view.FreeLoseCharge.active]).toEqual([true, true]);
});

it('refreshes the sign-in days after a long absence, and only once if a new day has begun', async () => {
  const { device } = await openLobby();
  device.http.answer = () => ({ code: 1, data: { current_time: 1800 } });
  SingModel.Instance.sendGetUserSigned();
  advance(1);
  const asked = [1, 60].map((minutes) => {
    device.http.sent.length = 0;
    loop.sleep(60_000 * minutes);
    app.emit('shown', undefined);
    advance(1);
    return device.http.sent.filter(({ url }) => url.includes('getUserSigned')).length;
  });
  expect(asked).toEqual([0, 1]);
});

it.each([
  ['', () => {}],
  [', even if the sign-in days are requested at that moment', () => SingModel.Instance.sendGetUserSigned()],
])('shows the rewards and the open tasks of the new day as it begins%s', async (_, begin) => {
  const lobby = await openLobby();
  let day = 1;
  const answers: Readonly<Record<string, () => object>> = {
    getUserSigned: () => ({ current_time: 60, list: [{ is_signed: day }] }),
    'dailyWeekTask/taskList': () => ({ daily_task: { task: [{ task_index: 1, desc: `Day ${day}` }] } }),
  };
  lobby.device.http.answer = ({ url }) => {
    const [, tell] = Object.entries(answers).find(([action]) => url.includes(action)) ?? [];
    return tell ? { code: 1, data: tell() } : {};
  };
  const page = await openPage(lobby, BundleConfig.SevenDaysTask, UIPath.WeekDaysTask, DailyWeekTask);
  SingModel.Instance.sendGetUserSigned();
  advance(1);
  const seen = () => [SingModel.Instance.getSigninDay(), page.Rows.node.getAll(TaskItem)[0]?.Desc.text];
  const today = seen();
  advance(59, 2);
  day = 2;
  begin();
  advance(11, 2);
  expect([today, seen()]).toEqual([
    [0, 'Day 1'],
    [-1, 'Day 2'],
  ]);
});

it('asks for a new day at a random moment of its first minute, or at once after an absence', async () => {
  const { device } = await openLobby();
  vi.spyOn(device, 'random').mockReturnValue(0.5);
  device.http.answer = () => ({ code: 1, data: { current_time: 60 } });
  const asked = (seconds: number) => {
    device.http.sent.length = 0;
    advance(seconds, 4);
    return device.http.sent.filter(({ url }) => url.includes('getUserSigned')).length;
  };
  SingModel.Instance.sendGetUserSigned();
  advance(1, 4);
  // the phone's clock is put right, a day back
  const { now } = device;
  vi.spyOn(device, 'now').mockImplementation(() => now() - 86_400_000);
  expect([asked(87), asked(4)]).toEqual([0, 1]);
  loop.sleep(120_000);
  expect(asked(2)).toBe(1);
});

it('opens the pop-ups after a login once the sign-in days are known', async () => {
  const chain = vi.spyOn(ActiveManager.prototype, 'openLoginFuncAlert').mockReturnValue();
  await openLobby();
  const calls = [0, 1, 2].map(() => {
    const { length } = chain.mock.calls;
    SingModel.Instance.sendGetUserSigned();
    advance(0.1);
    return length;
  });
  expect(calls).toEqual([0, 1, 1]);
});
