import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { assets } from '#engine';
import { everywhere, group } from '#kit';
import { endRun } from '#src/engine/restart';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { HearBeat } from '#src/Game/fromework/net/HearBeat';
import { NetHelper } from '#src/Game/fromework/net/NetHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, show, until, useHeadless } from '#src/headless/testing';
import { HandClock } from '../../../../../standin/clock';
import { createService } from '../../../../../standin/service';
import { WalletEvent } from '../../global/enum/game/Event';
import { C2S } from '../../global/enum/net/C2S';
import { S2C } from '../../global/enum/net/S2C';
import { type Sent, toRecord } from '../../model/common/record';
import { PhoneProxy } from '../../model/PhoneProxy';
import { refreshUser, user } from '../../model/user';
import { Kyc, WalletProxy, walletData } from '../../model/WalletProxy';
import { WalletHelper } from './WalletHelper';

const clock = new HandClock();
let device: HeadlessPorts;
const wallet = () => WalletProxy.Instance;

/** A guest in the lobby of a real service. */
beforeEach(async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const service = createService({ clock, log: () => {} });
  const server = await service.listen();
  endRun();
  EventHelper.Instance.stop();
  device = useHeadless({ server });
  onTestFinished(async () => {
    endRun();
    await service.close();
  });
  assets.use((await import('#assets/index')).packaged);
  const layer = (name: string) => group(name, everywhere());
  const [back, ui, top] = [layer('Background'), layer('UILayer'), layer('TopLayer')];
  show(back, ui, top);
  UIHelper.Instance.setLayers(back, ui, top);

  Object.assign(GlobalValue.getInstance(), { WalletUrl: '/console/', HttpServerUrl: '/login' });
  const net = NetHelper.Instance;
  net.HttpUrl = '/login';
  net.WebSocketUrl = '/socket';
  refreshUser(undefined);
  EventHelper.Instance.Net.bind(S2C.USER.LOGIN_GUEST, ({ detail }) => refreshUser(detail));
  wallet().Init();
  net.sendHttp(net.makeMsg(C2S.USER_LOGIN_GUEST, { imei: 'phone' }));
  await until(() => user.uid !== 0);
  HearBeat.Instance.intervalTime = 15_000;
  net.connect();
  wallet().sendGetUserWallet();
  await until(() => walletData.total > 0);
});

/** What the service answers: the event, or what the callback gets. */
async function answer<T = unknown>(event: WalletEvent | undefined, ask: (take: (answer: T) => void) => void) {
  const answers: (T | undefined)[] = [];
  const take = (given?: T) => void answers.push(given);
  if (event) EventHelper.Instance.Global.bind<T>(event, ({ detail }) => take(detail));
  ask(take);
  await until(() => answers.length > 0);
  return answers[0];
}

it('a deposit that is paid on the page of its order arrives in the wallet', async () => {
  const { total, cash, bonus } = walletData;
  WalletHelper.Instance.openRechargeView(undefined, 500, { gift_id: 1 });
  await until(() => device.webViews.pages.length > 0);
  const [page] = device.webViews.pages;
  advance(0.1);

  await fetch(page?.url ?? '', { method: 'POST' });
  page?.options.callback('rechargecallback://func=rechargeCallFunc');
  page?.options.callback('rechargecallback://func=close');
  expect(device.webViews.pages).toEqual([]);
  await until(() => walletData.total !== total);
  expect(walletData).toMatchObject({ total: total + 525, cash: cash + 525, bonus: bonus + 50 });
  await until(() => device.store.get(`isRecharge${user.uid}`) === 'true');
});

it('withdraws to a bank account, and cancels the withdrawal', async () => {
  const { WITHDRAW_CHECK_BANK, WITHDRAW_SET_BANK, RECENT_LOG_REFRESH } = WalletEvent;
  const { withdraw } = walletData;
  expect(await answer(WITHDRAW_CHECK_BANK, () => wallet().sendCheckBankAccount())).not.toBe(1);
  expect(await answer<number>(undefined, (take) => wallet().sendCheckIFSC('SBIN0001234', take))).toBe(1);
  const bind = () => wallet().sendSetBankAccount('Asha', '00112233', 'SBIN0001234', '123456');
  expect(await answer(WITHDRAW_SET_BANK, bind)).toBe(1);
  expect(wallet().bankData).toMatchObject({ name: 'Asha', account: '00112233' });

  const applied = await answer(undefined, (take) => wallet().sendWidthdraw(200, take));
  expect(applied).toMatchObject({ kind: 'done', reply: { data: { amount: 200, bank_account: '00112233' } } });
  await until(() => walletData.withdraw === withdraw - 200);
  expect(await answer<number>(undefined, (take) => wallet().sendGetWithdrawCount(take))).toBe(1);
  const details = await answer<unknown>(undefined, (take) => wallet().getWithdrawalDetails(take));
  expect([details, walletData.remainingwithdraw]).toEqual([expect.any(Object), 50_000]);
  expect(await answer<unknown>(undefined, (take) => wallet().getServiceCharge(take))).toMatchObject({
    lt_single_fee: 10_000,
  });

  const now = clock.now();
  await answer(RECENT_LOG_REFRESH, () => wallet().sendGetWalletLog(now, now, 4, 1));
  expect(wallet().walletRecentLog).toMatchObject([{ subject: 'Withdrawal', amount: 200, status: 99 }]);

  const orders = await answer<Sent | undefined>(undefined, (take) =>
    wallet().getRechargeAndWithDrawOrderList(undefined, take),
  );
  const [order] = [orders?.withdraw_order_list].flat();
  expect(order).toMatchObject({ amount: 200, status: 'Pending' });
  await answer<boolean>(undefined, (take) =>
    wallet().cancelWithdrawal(String(toRecord(order).order_num), take),
  );
  await until(() => walletData.withdraw === withdraw);
});

it('claims bonuses, and sends the identity form and the profile', async () => {
  const { REFRESH_BONUS_RECORD, BONUS_GET_UNREWARD, KYC_APPLY_BACK, RECENT_KYC_QUERY } = WalletEvent;
  const { cash } = walletData;
  await answer(REFRESH_BONUS_RECORD, () => wallet().sendGetBonusRecord());
  expect(wallet().bonusRecordList).toMatchObject([{ bonus_pay_amount_qf: 12.5, bonus_left_amount_qf: 50 }]);
  expect(await answer(BONUS_GET_UNREWARD, () => wallet().sendGetBonusUnaccalimed())).toBe(12.5);
  expect(await answer<number>(undefined, (take) => wallet().sendRewardBonus(take))).toBe(12.5);
  await until(() => walletData.cash === cash + 12.5);

  await answer(RECENT_KYC_QUERY, () => wallet().sendGetKycResult());
  expect(Object.values(Kyc)).not.toContain(wallet().KYCState);
  const papers = {
    type: 1,
    name: 'Asha',
    card_num: 'ABCDE1234F',
    date_of_birth: '01/01/1990',
    address: 'Goa',
  };
  const apply = () => wallet().sendKycApply({ ...papers, pic_z: 'front', pic_f: 'back' });
  expect(await answer(KYC_APPLY_BACK, apply)).toBe(1);
  expect(wallet().KYCState).toBe(Kyc.IN_REVIEW);

  wallet().sendUserApply('Asha', 5);
  await until(() => user.headUrl === '5');
  wallet().sendSetRechargeUserInfo('Asha', '9876543210');
  await until(() => PhoneProxy.Instance.defaultPhone === '9876543210');
});
