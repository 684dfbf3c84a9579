import { expect, it, vi } from 'vitest';
import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { updateUser, user } from '#src/Game/client/model/user';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { advance, settled, tap } from '#src/headless/testing';
import { ActiveModel } from '../../active/ActiveModel';
import { CashBackTier, state as cashBack } from '../CashBackLose/CashBackLoseModel';
import { MailUI } from '../mail/MailUI';
import { PeriodTasks } from '../scripts/records';
import { state } from '../scripts/SevenDaysTaskModel';
import { LobbySetting } from '../settings/LobbySetting';
import { openLobby } from './testing';

const pass = async (seconds: number) => {
  advance(seconds);
  await settled();
};

it('opens a panel only once, however often its button is tapped', async () => {
  const { view, top, ui } = await openLobby();
  for (const name of ['MoreButton', 'MoreButton', 'EMailButton', 'EMailButton']) {
    tap(view.node.names().get(name)!);
  }
  await settled();
  expect([top.getAll(LobbySetting).length, ui.getAll(MailUI).length]).toEqual([1, 1]);
});

it('hands out the bonus once in eight hours', async () => {
  const { view, tips, device } = await openLobby({
    answers: { getbonusunaccalimed: { code: 1, data: 12.5 } },
    prepare: ({ device }) => {
      const now = device.now();
      ConfigHelper.Instance.serviceTime = now / 1000;
      // setting the phone's clock ahead doesn't shorten the wait
      device.unseen = 86_400_000;
      device.store.set(`BONUS_LAST_RECEIVE_TIME${user.uid}`, String(now - 8 * 3_600_000 + 2500));
    },
  });
  const clock = () => view.BonusTime.node.active && view.BonusTime.label.text;
  view.onBonusRewardClicked();
  expect(tips).toEqual(['It can be used again after 00:00:03']);
  await pass(3.1);
  expect(clock()).toBe(false);

  WalletProxy.Instance.sendGetBonusUnaccalimed();
  await pass(0.1);
  // the answer doesn't say how much is left to claim
  device.http.answer = ({ url }) => (url.includes('bonusreceive') ? { code: 1, data: 12500 } : {});
  view.onBonusRewardClicked();
  await pass(0.1);
  expect([clock(), view.BonusTitle.label.text]).toEqual(['08:00:00', '₹12.5']);
  await pass(1);
  expect(clock()).toBe('07:59:59');
  updateUser({ uid: 2 });
  view.onBonusRewardClicked();
  expect(tips).toHaveLength(1);
});

it.each([
  ['there is none', { code: 1, data: {} }],
  ['the service is busy', { code: ErrorCode.SERVER_BUSY }],
])('asks for the next offer when one is over, and hides the button if %s', async (_, answer) => {
  const { view, device } = await openLobby();
  ActiveModel.Instance.brokeActiveData.refresh({ bankruptcy_info: { pay_amount_qf: 1000, expire_time: 90 } });
  view.refreshBrokeButton();
  await pass(30);
  expect([view.BrokeButton.active, view.BrokeTime.text]).toEqual([true, '00:01:00']);
  device.http.answer = ({ url }) => (url.includes('bankruptcy') ? answer : {});
  await pass(60.1);
  expect(view.BrokeButton.active).toBe(false);
});

it.each([
  [
    'on the way to the chest',
    { unit: 25, times_allowed: 10, is_receive: 2, receive_num: 3 },
    '5/10',
    0.5,
    false,
  ],
  ['at the chest', { unit: 35, times_allowed: 10, is_receive: 2, receive_num: 3 }, '10/10', 1, true],
  ['after the last chest', { unit: 35, times_allowed: 10, is_receive: 3, receive_num: 3 }, null, 0.5, false],
  ['without a chest', { unit: 35, times_allowed: 0, is_receive: 0, receive_num: 3 }, '0/0', 1, false],
])("shows the day's tasks %s", async (_, chest, text, progress, isDue) => {
  const { view } = await openLobby();
  state.DailyTaskData = new PeriodTasks({ chest });
  const { WeekNumber, WeekProgress, WeekRedDot, WeekChest } = view;
  const plays = vi.spyOn(WeekChest, 'play');
  view.setWeekTaskRedPotStatus();
  expect([WeekNumber.node.active ? WeekNumber.text : null, WeekProgress.progress]).toEqual([text, progress]);
  expect([WeekRedDot.active, plays.mock.lastCall?.[0]]).toEqual([isDue, isDue ? 'XiangZi_2' : 'XiangZi_1']);
});

it('shows at once the buttons that are known from the last visit', async () => {
  const { view } = await openLobby();
  const buttons = () => [view.WeekTaskButton.active, view.LoseBackButton.active];
  expect(buttons()).toEqual([false, false]);
  state.DailyTaskData = new PeriodTasks();
  cashBack.ConfigArr = [new CashBackTier()];
  view.initLobby();
  expect(buttons()).toEqual([true, true]);
});
