import { beforeEach, expect, test, vi } from 'vitest';
import { packaged } from '#assets/index';
import { assets } from '#engine';
import { endRun } from '#src/engine/restart';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, settled, useHeadless } from '#src/headless/testing';
import { UIPath } from '../../global/enum/game/Const';
import { withoutPopUps } from '../../global/testing';
import { updateLobby } from '../../model/lobby';
import { SingModel } from '../../model/SingModel';
import { updateUser } from '../../model/user';
import { updateWallet } from '../../model/wallet';
import { ActiveManager } from './ActiveManager';
import { ActiveModel } from './ActiveModel';
import { ActiveProxy } from './ActiveProxy';

let device: HeadlessPorts;
/** Pop-ups by their paths. */
let opened: string[];
/** What the wallet service answers, by action. */
let answers: Record<string, object>;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  withoutPopUps();
  endRun();
  device = useHeadless();
  assets.use(packaged);
  opened = [];
  answers = {};
  device.http.answer = ({ url }) => answers[url] ?? {};
  vi.spyOn(UIHelper.prototype, 'addMaskLayer').mockImplementation((path) => void opened.push(path));
  updateUser({ uid: 5, isFirstLogin: false, client_func_switch: 511 });
  updateLobby({ roomID_slot777: 0 });
  ActiveManager.Instance.Init();
  ActiveProxy.Instance.Init();
});

const tips = (detail: object) => EventHelper.Instance.Net.emit('S2C_Room_system_tips', detail);
const lobbyStarts = () => EventHelper.Instance.Global.emit('TIPS_SYSTEM_WITHDRAW_ALERT');
const popUps = () => opened.splice(0);

const timed = { pay_amount_qf: '300000', deposit_amount_qf: 300_000, bouns_amount_qf: 0, expire_time: 60 };
const offer = (data: object) => ({ bankruptcy: { code: 1, data } });

test('the pop-ups after a login open one at a time, and only once until the next start', async () => {
  const manager = ActiveManager.Instance;
  const signs = vi.spyOn(SingModel.prototype, 'getSigninDay').mockReturnValue(2);
  manager.openLoginFuncAlert();
  await settled();
  expect(popUps()).toEqual([UIPath.Signin]);
  manager.openLoginActiveAlert();
  expect(popUps()).toEqual([UIPath.Notice]);
  manager.openLoginFuncAlert();
  manager.openLoginActiveAlert();
  await settled();
  expect(popUps()).toEqual([]);

  manager.clear();
  signs.mockReturnValue(-1);
  device.store.set('NoticeLastTime5', String(device.now()));
  manager.openLoginFuncAlert();
  await settled();
  expect(popUps()).toEqual([]);
});

test('no pop-up opens after the very first login', async () => {
  updateUser({ isFirstLogin: true });
  ActiveManager.Instance.openLoginFuncAlert();
  await settled();
  expect(popUps()).toEqual([]);
});

test('the withdraw prompt waits until there is enough to withdraw', async () => {
  tips({ type: 1, sub_type: 2 });
  updateWallet({ withdraw: 99.99 });
  lobbyStarts();
  expect(popUps()).toEqual([]);
  updateWallet({ withdraw: 100 });
  lobbyStarts();
  lobbyStarts();
  await settled();
  expect(popUps()).toEqual([UIPath.WithdrawAlert]);
});

test.each([
  ['a package', { bankruptcy_info: timed }, UIPath.BrokeActive],
  [
    'a package with a month card',
    { bankruptcy_info: timed, monthly_card_info: { deposit: 1 } },
    UIPath.BrokeMonthCard,
  ],
  ['a month card alone', { monthly_card_info: { deposit: 1 } }, UIPath.BrokeNormal],
  ['over', { bankruptcy_info: { ...timed, expire_time: 0 } }, UIPath.BrokeNormal],
])('the offer to a player without money: %s', async (_, data, path) => {
  answers = offer(data);
  tips({ type: 2, cls: 5 });
  advance(0.1);
  expect([popUps(), ActiveProxy.Instance.isOpenBrokeAlert]).toEqual([[], false]);
  tips({ type: 2, cls: 6 });
  advance(0.1);
  await settled();
  expect([popUps(), ActiveProxy.Instance.isOpenBrokeAlert]).toEqual([[path], true]);
  updateLobby({ roomID_slot777: 18 });
  lobbyStarts();
  expect([popUps(), ActiveProxy.Instance.isOpenBrokeAlert]).toEqual([[], false]);
});

test('the offer to a player without money waits while they are in the slot room', async () => {
  answers = offer({ bankruptcy_info: timed });
  updateLobby({ roomID_slot777: 18 });
  tips({ type: 2, cls: 6 });
  advance(0.1);
  await settled();
  expect(popUps()).toEqual([]);
});

test('an offer is read in thousandths, and kept when a later answer fails', () => {
  const heard = vi.fn();
  EventHelper.Instance.Global.bind('BROKE_GET_BROKE_DATA', heard);
  const { brokeActiveData } = ActiveModel.Instance;
  for (const answer of [{ code: 1, data: { bankruptcy_info: timed, recommend_gear_amount: 100_000 } }, {}]) {
    answers = { bankruptcy: answer };
    ActiveProxy.Instance.sendGetBrokeActive();
    advance(0.1);
  }
  expect(heard).toHaveBeenCalledTimes(2);
  expect(brokeActiveData).toMatchObject({
    bankruptcyInfo: { pay_amount_qf: 300, deposit_amount_qf: 300, expire_time: 60 },
    recommend_gear_amount: 100,
  });
});

test('an offer ends as soon as the deposit for it has arrived', () => {
  const { brokeActiveData } = ActiveModel.Instance;
  answers = { bankruptcy: { code: 1, data: { bankruptcy_info: timed } } };
  ActiveProxy.Instance.sendGetBrokeActive();
  advance(0.1);
  expect(brokeActiveData.isRunning).toBe(true);
  answers = { bankruptcy: { code: 1, data: {} } };
  EventHelper.Instance.Net.emit('S2C_recharge_ready_recharge_ready', {});
  advance(0.1);
  expect(brokeActiveData.isRunning).toBe(false);
});
