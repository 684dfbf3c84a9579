import { beforeEach, describe, expect, it, vi } from 'vitest';
import { bindings, Node } from '#engine';
import { endRun } from '#src/engine/restart';
import { GameConfig } from '#src/GameConfig';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, useHeadless } from '#src/headless/testing';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { NetHelper } from '../../fromework/net/NetHelper';
import { readJson } from '../../fromework/net/NetUtils';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { LoginType } from '../global/enum/game/Const';
import { GameEvent, RedDotEvent, WalletEvent } from '../global/enum/game/Event';
import { S2C } from '../global/enum/net/S2C';
import { type AlertOptions, PopHelper } from '../global/PopHelper';
import { withoutPopUps } from '../global/testing';
import { keepLogin, newLogin } from './lastLogin';
import { PhoneProxy } from './PhoneProxy';
import { updateUser } from './user';
import { Kyc, WalletProxy, walletData } from './WalletProxy';
import { updateWallet } from './wallet';
import { afterNotice } from './wallet/notices';

const { WALLET_GET_USER_WALLET, WALLET_CHECK_PHONE, WALLET_BIND_PHONE, WALLET_LOG } = S2C.WALLET;

let device: HeadlessPorts;
let heard: (readonly [name: string, detail: unknown])[];

beforeEach(() => {
  endRun();
  EventHelper.Instance.stop();
  device = useHeadless();
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(GameConfig, 'isEncryption', 'get').mockReturnValue(false);
  withoutPopUps();
  GlobalValue.getInstance().WalletUrl = 'https://wallet/';
  GlobalValue.getInstance().HttpServerUrl = 'https://login';
  updateUser({ uid: 7, token: 'T' });
  wallet().Init();
  heard = [];
  const events = { ...WalletEvent, ...RedDotEvent, BALANCE: GameEvent.S2C_SEND_AVAILABLE_BALANCE };
  for (const event of Object.values(events)) {
    EventHelper.Instance.Global.bind(event, ({ detail }) => heard.push([event, detail]));
  }
});

const wallet = () => WalletProxy.Instance;
const receive = (message: string, data: object) => EventHelper.Instance.Net.emit(message, data);
const reply = (body: object | string) => device.http.last('https://wallet/').reply(body);
const names = () => heard.map(([name]) => name);

describe('balances', () => {
  it.each([
    [{ 1: 10.559, 3: 5 }, 15.55],
    [{ 1: 0.1, 3: 0.7 }, 0.8],
    [{ 1: 0.29 }, 0.29],
    [{}, 0],
  ])('of %j show a total of %d', (amounts, total) => {
    updateWallet({ total: 1, gold: 1 });
    receive(WALLET_GET_USER_WALLET, amounts);
    expect(walletData).toMatchObject({ total, gold: 0 });
    expect(names()).toEqual([
      'BONUS_GET_UNREWARD',
      'WALLET_USER_GET_WALLET',
      'REFRESH_TURNTABLE_BUY_BONUSALUE',
    ]);
  });

  it('that a room sends replace only those that it names', () => {
    updateWallet({ cash: 1, gold: 2, referAndEardCanReceive: 3, total: 4 });
    const balance = (message: object) => receive(S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE, message);
    balance({ rid: 501, total_fee: 123456 });
    expect(walletData).toMatchObject({ cash: 1, gold: 2, total: 123.456 });
    balance({ rid: 0, user_wallet: { 1: 0, 30: 0, 31: 2500, 16: 12345 } });
    expect(walletData).toMatchObject({
      cash: 0,
      gold: 2,
      referAndEardCanReceive: 3,
      referAndEardReceived: 2.5,
      total: 123.456,
    });
    expect(wallet().unclaimedBonus).toBe(12.34);
    expect(heard).toEqual([
      ['BONUS_GET_UNREWARD', 12.345],
      ['S2C_SEND_AVAILABLE_BALANCE', undefined],
    ]);
  });
});

it('knows the bound phone, and offers it where one is asked for', () => {
  receive(WALLET_CHECK_PHONE, { pn: '9876543210', e: 'a@b.in' });
  expect([walletData.userPhone, walletData.userEmail]).toEqual([9876543210, 'a@b.in']);
  receive(WALLET_CHECK_PHONE, { pn: '', e: '' });
  receive(WALLET_BIND_PHONE, { r: false, pn: '9000000000' });
  expect([walletData.userPhone, PhoneProxy.Instance.defaultPhone]).toEqual([0, '9876543210']);
  receive(WALLET_BIND_PHONE, { r: true, pn: 9000000000 });
  expect([walletData.userPhone, PhoneProxy.Instance.defaultPhone]).toEqual([9000000000, '9000000000']);
  expect(heard.at(-1)).toEqual(['KYC_MOBILE_BIND_PHONE', true]);
});

it.each([
  ['the new number', WALLET_BIND_PHONE, { r: true, pn: '9000000000' }, '9000000000'],
  ['a number changed on another phone', WALLET_CHECK_PHONE, { pn: 9000000000 }, '9000000000'],
  ['no refused number', WALLET_BIND_PHONE, { r: false, pn: '9000000000' }, '9876543210'],
  ['no number that its field refuses', WALLET_CHECK_PHONE, { pn: '919000000000' }, '9876543210'],
])('has the login page offer %s', (_, message, answer, offered) => {
  keepLogin(newLogin(LoginType.Phone));
  device.store.set('user_account', '9876543210');
  receive(message, answer);
  expect(device.store.get('user_account')).toBe(offered);
});

it.each([{ code: 507 }, ''])('keeps the known state of the identity check after the answer %j', (answer) => {
  for (const each of [{ code: Kyc.IN_REVIEW }, answer]) {
    wallet().sendGetKycResult();
    reply(each);
  }
  expect(wallet().KYCState).toBe(Kyc.IN_REVIEW);
});

it("has the login page offer a guest's new number only if it offered the old one", () => {
  const offers = (number: string) => {
    device.store.set('user_account', number);
    updateWallet({ userPhone: 9876543210 });
    receive(WALLET_BIND_PHONE, { r: true, pn: '9000000000' });
    return device.store.get('user_account');
  };
  expect(['9876543210', '9123456789', ''].map(offers)).toEqual(['9000000000', '9123456789', '']);
});

describe('transactions', () => {
  it('are asked for from the earlier moment to the end of the later day', () => {
    NetHelper.Instance.WebSocketUrl = 'ws://game';
    NetHelper.Instance.connect();
    device.sockets.last.accept();
    const from = new Date(2026, 2, 1, 8, 30).getTime();
    wallet().sendGetWalletLog(new Date(2026, 2, 10, 9).getTime(), from, 4, 1);
    expect(readJson(device.sockets.last.sent.at(-1) ?? '')).toMatchObject({
      f: 'get_user_wallet_log',
      d: { tt: 4, s: from / 1000, e: new Date(2026, 2, 10, 23, 59, 59).getTime() / 1000, i: 1 },
    });
  });

  it('are gathered page by page until the first one is asked for again', () => {
    const page = (...subjects: string[]) =>
      receive(WALLET_LOG, { total: 3, data: subjects.map((subject) => ({ subject })) });
    const subjects = () => wallet().walletRecentLog.map(({ subject }) => subject);
    page('a', 'b');
    wallet().sendGetWalletLog(0, 0, 0, 2);
    page('c');
    expect([subjects(), wallet().recentTotal, wallet().curPage]).toEqual([['a', 'b', 'c'], 3, 2]);
    wallet().sendGetWalletLog(0, 0, 0, 1);
    expect(subjects()).toEqual([]);
  });

  it('show their button once there are orders', () => {
    const [button, orders] = [new Node(), { pay_order_list: [], withdraw_order_list: [{ order_num: '1' }] }];
    const seen: unknown[] = [];
    const ask = () => wallet().getRechargeAndWithDrawOrderList(button, (list) => seen.push(list));
    ask();
    reply({ code: 1, data: { pay_order_list: [] } });
    expect(button.active).toBe(false);
    ask();
    reply({ code: 1, data: orders });
    expect([button.active, seen]).toEqual([true, [undefined, orders]]);
    button.active = false;
    const requests = device.http.sent.length;
    ask();
    expect([button.active, device.http.sent.length]).toEqual([true, requests]);
  });
});

describe('deposits', () => {
  it('are ordered with every field in its place', () => {
    const offer = { vip_gift_id: 8, double_gift_type: 6, give_monthly_card_id: 5, payment_type: 4 };
    const more = { novice_gift_id: 3, is_bankruptcy: 1, monthly_card_id: 2, gift_id: 35 };
    wallet().sendPayment(500, { ...offer, ...more }, () => {});
    expect(device.http.last().url).toBe(
      'https://wallet/payV2?player_index=7&token=T&gift_id=35&amount=500&user_name=&mobile_type=3&tel_phone=' +
        '&email=&idCard=&payType=0&cashback=0&bonus=0&monthly_card_id=2&is_bankruptcy=1&novice_gift_id=3' +
        '&payment_type=4&give_monthly_card_id=5&double_gift_type=6&vip_gift_id=8',
    );
  });

  it('have activities, each with a dot until the player has seen it', () => {
    wallet().sendGetActivityList();
    reply({
      data: [
        { id: '4', type: 1, red_dot_type: 1 },
        { id: 5, type: 5 },
      ],
      amount: { min: 10, max: 500 },
    });
    expect([wallet().minRecharge, wallet().maxRecharge]).toEqual([10, 500]);
    expect(wallet().getRechargeActiveByType(5)).toMatchObject([{ id: 5 }]);
    const dots = heard.filter(([name]) => name === 'REFRESH_RED_DOT_DATA').map(([, dot]) => dot);
    expect(dots).toEqual([
      { key: 'RechargeActivity4', value: 1 },
      { key: 'RechargeActivity5', value: 0 },
      { key: 'RechargeActivity', value: 1 },
    ]);
    // the event comes with any answer, but a busy service or an unreadable answer doesn't empty the list
    for (const [answer, left] of [
      ['<html>', 2],
      [{ code: 507 }, 2],
      [{ code: 1 }, 0],
    ] as const) {
      heard = [];
      wallet().sendGetActivityList();
      reply(answer);
      expect([wallet().activityList.length, heard]).toEqual([left, [['RECHARGE_ACT_REFRESH', undefined]]]);
    }
  });

  it('have a list of amounts for each offer, and one without an offer for the shop', () => {
    const goods = { amount: 200, deposit: 1, bonus: 20, gift_rate: 10 };
    wallet().sendGetRechargeGoods(4);
    reply({ code: 1, gift_id: '4', data: [goods] });
    wallet().sendGetRechargeGoods(0);
    reply({ code: 1, gift_id: 0, data: [{ amount: '200' }, { amount: 1000 }] });
    wallet().sendGetRechargeGoods(0);
    reply({ code: 2, gift_id: 0, data: [] });
    expect(wallet().rechargeGear).toEqual([200, 1000]);
    expect(wallet().getRechargeAmountRate(4, '200')).toEqual({ deposit: 1, bonus: 20, rate: 10 });
    expect(wallet().getRechargeAmountRate(4, 300)).toEqual({ deposit: 0, bonus: 0, rate: 0 });
    expect(names()).toEqual(['RECHARGE_GET_GOODS', 'RECHARGE_ACT_REFRESH']);
  });

  it('that have come in are noted for the room lists', () => {
    const push = (data: object) => receive(S2C.RECHARGE.RECHARGE_READY, data);
    push({ recharge_amt: 0 });
    push({});
    expect(device.store.get('isRecharge7')).toBeNull();
    wallet().startRechargeAmtTime(30);
    advance(30.1);
    reply({ recharge_amt: '100' });
    expect(device.store.get('isRecharge7')).toBe('true');
  });
});

it('asks for the fee, unless the caller spares those who have deposited', () => {
  const answers: unknown[] = [];
  const ask = (onlyForNew: boolean) => wallet().getServiceCharge((data) => answers.push(data), onlyForNew);
  const rule = { critical_amount: 500000, lt_single_fee: 10000, get_fee_percentage: 2, is_recharged: 1 };
  ask(true);
  reply({ code: 200, data: rule });
  expect(walletData).toMatchObject(rule);
  const requests = device.http.sent.length;
  ask(true);
  expect(device.http.sent).toHaveLength(requests);
  ask(false);
  reply({ code: 1 });
  expect(answers).toEqual([rule, 0, 0]);
});

describe('notices', () => {
  const shown: AlertOptions[] = [];
  const answer = (data: unknown) =>
    device.http.last('https://login').reply({ m: 'Notice', f: 'list', d: { data } });
  beforeEach(() => {
    shown.length = 0;
    bindings.add('Language', {
      GENGXIN_QUEDING: 'OK',
      WALLET_SEL_IMG_TITLE3: 'Cancel',
      NOTICE_DEPOSIT: 'Go on',
    });
    vi.spyOn(PopHelper.prototype, 'showAlert').mockImplementation((options) => void shown.push(options));
  });

  it('for all players are shown once until the next start, with a shortened title', () => {
    for (const place of ['Login', 'Lobby'] as const) {
      wallet().getNoticeList(place);
      answer({ user_notice: { subject: 'x'.repeat(31), body: 'Hello' } });
    }
    expect(shown).toEqual([
      { title: `${'x'.repeat(30)}...`, content: 'Hello', rightTitle: 'OK', isBanCancel: true },
    ]);
  });

  it.each([
    ['AddCash', { payment_notice: { subject: 'P', body: 'p' } }, 'P'],
    ['AddCash', { withdraw_notice: { subject: 'W', body: 'w' } }, undefined],
    ['WithDraw', { withdraw_notice: { subject: 'W', body: 'w' } }, 'W'],
    ['WithDraw', [], undefined],
  ] as const)('for %s reach its screen, which also hears if there is none: %j', (place, data, expected) => {
    const got: (string | undefined)[] = [];
    wallet().getNoticeList(place, (notice) => got.push(notice?.subject));
    answer(data);
    expect([got, shown]).toEqual([[expected], []]);
  });

  it('of a wallet screen are read before money moves', () => {
    const pay = vi.fn();
    afterNotice(undefined, pay);
    expect([shown.length, pay.mock.calls.length]).toEqual([0, 1]);
    afterNotice({ subject: 'x'.repeat(31), body: 'Slow banks' }, pay);
    const title = `${'x'.repeat(30)}...`;
    expect(shown).toMatchObject([
      { title, content: 'Slow banks', leftTitle: 'Go on', rightTitle: 'Cancel', isBanCancel: true },
    ]);
    expect(pay).toHaveBeenCalledTimes(1);
    shown[0]?.leftCallFunc?.();
    expect([pay.mock.calls.length, shown[0]?.rightCallFunc]).toEqual([2, undefined]);
  });
});
