import { beforeEach, describe, expect, it, vi } from 'vitest';
import { brokeCharge } from '#assets/resources/prefab/game/table/brokeCharge';
import type { Component, Label } from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { openInTurn } from '#src/Game/client/global/openInTurn';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { Common } from '#src/Game/client/model/CommonModel';
import { toThousandths } from '#src/Game/client/model/common/record';
import { updateUser } from '#src/Game/client/model/user';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { AntiLose } from '../ui/AntiLose/AntiLose';
import { ActiveManager } from './ActiveManager';
import { ActiveModel } from './ActiveModel';
import { ActiveProxy } from './ActiveProxy';
import { BrokeActive } from './BrokeActive';
import { BrokeMonthCard } from './BrokeMonthCard';
import { BrokeNormal } from './BrokeNormal';
import { DailyRecharge } from './DailyRecharge/DailyRecharge';
import { DailyRechargeItem } from './DailyRecharge/DailyRechargeItem';
import { DoubleLoseManager, OfferForm } from './DoubleLoseManager';
import { DoubleCharge } from './doubleCharge/DoubleCharge';
import { FirstCharge } from './FirstCharge/FirstCharge';
import { FreeLoseCharge } from './FreeLoseCharge/FreeLoseCharge';

let lobby: EmptyLobby;

beforeEach(async () => {
  lobby = await emptyLobby();
  updateUser({ uid: 7, token: 't' });
});

const last = (part: string) => lobby.device.http.last(part);
const count = (part: string) => lobby.device.http.sent.filter(({ url }) => url.includes(part)).length;
const texts = (...labels: readonly Label[]) => labels.map(({ text }) => text);

/** Accepts the latest order, so that the payment page opens, and returns what the order was for. */
function order(): object {
  const { url } = last('payV2');
  last('payV2').reply({ code: 1, data: { payLinks: 'https://pay/1', isOpenURL: false } });
  const named = /^(amount|gift_id|cashback|bonus|is_bankruptcy|double_gift_type)$/;
  const query = new URLSearchParams(url.split('?')[1]);
  return Object.fromEntries([...query].filter(([name, value]) => named.test(name) && value !== '0'));
}

describe('the offer to a player without money', () => {
  const pack = { pay_amount_qf: 300_000, deposit_amount_qf: 450_000, bouns_amount_qf: 100_000 };
  const rescue = (expire_time: number, more = {}) => ({
    recommend_gear_amount: 100_000,
    ...(expire_time && { bankruptcy_info: { ...pack, expire_time } }),
    ...more,
  });
  const card = { monthly_card_info: { deposit: 150_000 } };

  async function open(data: object): Promise<void> {
    ActiveModel.Instance.brokeActiveData.refresh(data);
    ActiveManager.Instance.openBrokeAlert();
    await settled();
  }

  it.each([
    ['a package', rescue(60), BrokeActive, '450', '300'],
    ['a package with a month card', rescue(60, card), BrokeMonthCard, '450', '300'],
    ['a deposit', rescue(0), BrokeNormal, '100', '100'],
  ] as const)('(%s) costs what its button shows', async (_, data, type, deposit, price) => {
    await open(data);
    const pop = shown(lobby, type);
    expect(texts(pop.Deposit, pop.PayMoney)).toEqual([deposit, `ADD ₹${price}`]);
    ActiveModel.Instance.brokeActiveData.refresh({
      bankruptcy_info: { ...pack, pay_amount_qf: 900_000, expire_time: 60 },
      recommend_gear_amount: 900_000,
    });
    pop.onPayButtonClicked();
    expect(order()).toEqual({ amount: price, is_bankruptcy: '1' });
    pop.onPayButtonClicked();
    advance(0.3);
    expect([pop.isValid, count('payV2')]).toEqual([false, 1]);
  });

  it('cannot be bought once it slides away', async () => {
    await open(rescue(60));
    const pop = shown(lobby, BrokeActive);
    pop.onBackClicked();
    pop.onPayButtonClicked();
    advance(0.3);
    expect([pop.isValid, count('payV2')]).toEqual([false, 0]);
  });

  it('is replaced by the next offer', async () => {
    for (const data of [rescue(60), rescue(60, card), rescue(0)]) {
      await open(data);
      advance(0.1);
      await settled();
    }
    const left = [BrokeActive, BrokeMonthCard, BrokeNormal].map((type) =>
      lobby.top.getBelow<Component>(type),
    );
    expect(left).toEqual([null, null, expect.any(BrokeNormal)]);
  });

  it('does not open if its package ended while it waited behind another window', async () => {
    openInTurn({ path: UIPath.VipUpgrade, onLoaded: () => {} });
    await settled();
    await open(rescue(60));
    ActiveModel.Instance.brokeActiveData.refresh(rescue(0));
    for (const panel of lobby.top.children) panel.destroy();
    advance(0.1);
    await settled();
    expect(lobby.top.getBelow(BrokeActive)).toBeNull();
  });

  it('comes up once, however often the player asked for it', async () => {
    const ask = () => ActiveManager.Instance.openBrokeAlertAndRefreshData();
    const answer = () => last('bankruptcy').reply({ code: 1, data: rescue(60) });
    for (let taps = 0; taps < 2; taps++) {
      ask();
      answer();
    }
    await settled();
    ask();
    answer();
    await settled();
    expect(lobby.top.getAll(BrokeActive)).toHaveLength(1);
  });

  it.each([{ code: 507 }, { code: 3 }, ''])('reports a busy service after the answer "%j"', (reply) => {
    const say = vi.spyOn(PopHelper.prototype, 'showTips').mockReturnValue();
    ActiveManager.Instance.openBrokeAlertAndRefreshData();
    last('bankruptcy').reply(reply);
    expect(say.mock.calls).toEqual([['System busy!']]);
  });

  it('closes when its time is over, and asks once whether there is another offer', async () => {
    await open(rescue(65));
    const { Time, isValid } = shown(lobby, BrokeActive);
    const asked = count('bankruptcy');
    advance(1);
    expect([Time.text, isValid]).toEqual(['(0:1:4)', true]);
    advance(70);
    expect([count('bankruptcy') - asked, Time.isValid]).toEqual([1, false]);
  });

  it('is paid after the notice on payments, and only if the player still wants it', async () => {
    const alert = vi.spyOn(PopHelper.prototype, 'showAlert').mockReturnValue();
    await open(rescue(60));
    const payment_notice = { subject: 'Banks', body: 'Slow today' };
    last('').reply({ m: 'Notice', f: 'list', d: { data: { payment_notice } } });
    const pop = shown(lobby, BrokeActive);
    pop.onPayButtonClicked();
    expect([alert.mock.lastCall?.[0].content, count('payV2'), pop.isValid]).toEqual(['Slow today', 0, true]);
    alert.mock.lastCall?.[0].leftCallFunc?.();
    expect(order()).toEqual({ amount: '300', is_bankruptcy: '1' });
  });
});

it('a table has a button to the shop, or to the package while one is on offer', async () => {
  const ui = brokeCharge();
  lobby.ui.add(ui.node);
  const told = (expire_time: number) => {
    ActiveProxy.Instance.sendGetBrokeActive();
    last('bankruptcy').reply({ code: 1, data: { bankruptcy_info: { pay_amount_qf: 300_000, expire_time } } });
    return [ui.ChargeButton.active, ui.BrokeButton.active];
  };
  expect([told(0), told(65)]).toEqual([
    [true, false],
    [false, true],
  ]);
  advance(1);
  expect(ui.BrokeTime.text).toBe('0:1:4');
  const asked = count('bankruptcy');
  advance(70);
  expect(count('bankruptcy')).toBe(asked + 1);
  last('bankruptcy').reply({ code: 1, data: {} });
  expect([ui.ChargeButton.active, ui.BrokeButton.active]).toEqual([true, false]);
});

describe('after a game', () => {
  const gift = {
    win_amount: 50_000,
    lose_amount: 80_000,
    pay_amount: 40_000,
    pay_amount_before_discount: 50_000,
    deposit_amount: 100_000,
    ratio: '2',
  };
  const manager = () => DoubleLoseManager.Instance;

  async function openDouble(): Promise<DoubleCharge> {
    manager().sendDoubleCharge(OfferForm.POP_UP);
    last('getDoubleGiftOrderInfo').reply({ code: 200, data: gift });
    await settled();
    return shown(lobby, DoubleCharge);
  }

  it('a win can be doubled', async () => {
    const pop = await openDouble();
    const { Winnings, Deposit, DepositSmall, WinningsSmall, TotalGet, OldMoney, ExtraWin, PayMoney } = pop;
    expect(
      texts(Winnings, Deposit, DepositSmall, WinningsSmall, TotalGet, OldMoney, ExtraWin, PayMoney),
    ).toEqual(['50', '50', '50', '50', '100', '₹100', '60', '₹40']);
    pop.onPayButtonClicked();
    last('payV2').reply({ code: 6001 });
    expect([pop.isValid, manager().isOpenDouble]).toEqual([true, false]);
    pop.onPayButtonClicked();
    expect(order()).toEqual({ amount: '40', double_gift_type: '1' });
    expect([pop.isValid, manager().isOpenDouble]).toEqual([false, true]);
  });

  it('a loss can be made up for', async () => {
    manager().sendFreeLoseCharge(OfferForm.POP_UP);
    last('getLostGiftOrderInfo').reply({ code: 200, data: gift });
    await settled();
    const pop = shown(lobby, FreeLoseCharge);
    expect(texts(pop.Lose, pop.ExtraGift, pop.Total, pop.NowMoney)).toEqual(['80', '50', '100', '₹40']);
    pop.onPayButtonClicked();
    expect(order()).toEqual({ amount: '40', double_gift_type: '2' });
    expect(manager().isOpenLose).toBe(true);
  });

  it.each([
    ['still asked for', false],
    ['waiting for another window', true],
  ])('an offer does not outlast the result, even when it is %s', async (_, isHere) => {
    openInTurn({ path: UIPath.VipUpgrade, onLoaded: () => {} });
    await settled();
    manager().sendDoubleCharge(OfferForm.POP_UP);
    const steps = [
      () => manager().endPopUps(),
      () => last('getDoubleGiftOrderInfo').reply({ code: 200, data: gift }),
    ];
    for (const step of isHere ? steps.reverse() : steps) step();
    for (const panel of lobby.top.children) panel.destroy();
    advance(0.1);
    await settled();
    expect(lobby.top.children).toEqual([]);
  });

  it.each([
    ['TIMEOUT_FREE', true],
    ['TIMEOUT_DOUBLE', false],
    ['CLOSE_DOUBEL_FREE', false],
  ])('on %s the chance to double stays open: %s', async (event, stays) => {
    const pop = await openDouble();
    EventHelper.Instance.Global.emit(event);
    expect(pop.isValid).toBe(stays);
  });
});

describe('the deposit offer', () => {
  const activity = new Common.ActivityData({ id: 4 });
  const goods = [500, 300, 200, 100].map((amount) => ({ amount, deposit: amount / 10, bonus: amount / 5 }));
  const tellGoods = () => last('goodsCnt').reply({ code: 1, gift_id: 4, data: goods });

  it('for a first deposit cannot be ordered before the service has said what it brings', async () => {
    vi.spyOn(ActiveManager.prototype, 'openLoginActiveAlert').mockReturnValue();
    UIHelper.Instance.addMaskLayer(UIPath.FirstCharge, (node) => node.get(FirstCharge)?.show(activity, 100));
    await settled();
    const pop = shown(lobby, FirstCharge);
    pop.onPayButtonClicked();
    expect([count('payV2'), lobby.tips.length]).toEqual([0, 1]);
    tellGoods();
    expect(texts(pop.Deposit, pop.Bonus, pop.PayMoney)).toEqual(['110', '20', '₹100']);
    pop.onPayButtonClicked();
    expect(order()).toEqual({ amount: '100', gift_id: '4', cashback: '10', bonus: '20' });
    advance(0.3);
    expect([pop.isValid, vi.mocked(ActiveManager.prototype.openLoginActiveAlert).mock.calls.length]).toEqual([
      false,
      1,
    ]);
  });

  it('of the day comes in three amounts', async () => {
    UIHelper.Instance.addMaskLayer(UIPath.DailyRecharge, (node) => node.get(DailyRecharge)?.show(activity));
    await settled();
    tellGoods();
    WalletProxy.Instance.sendGetRechargeGoods(4);
    tellGoods();
    const pop = shown(lobby, DailyRecharge);
    const items = pop.ItemParent.children.flatMap((row) => row.get(DailyRechargeItem) ?? []);
    expect(items.map(({ Deposit, Bonus, PayNum }) => texts(Deposit, Bonus, PayNum))).toEqual([
      ['550', '100', '₹500'],
      ['330', '60', '₹300'],
      ['220', '40', '₹200'],
    ]);
    items[1]?.onPayClicked();
    expect(order()).toEqual({ amount: '300', gift_id: '4', cashback: '30', bonus: '60' });
    expect(pop.isValid).toBe(false);
  });
});

it('a new version of the app can be put off unless it is forced', async () => {
  GlobalValue.getInstance().ApkUrl = 'https://get/app.apk';
  const open = async (isForced: boolean) => {
    UIHelper.Instance.addMaskLayer(
      UIPath.AntiLose,
      calling<AntiLose>('refreshUi', isForced, toThousandths(25_000)),
    );
    await settled();
    return shown(lobby, AntiLose);
  };
  const soft = await open(false);
  expect([soft.rewardTxt.text, soft.CloseButton.active, soft.LaterButton.active]).toEqual([
    'Log in to the new version and get a cash reward of Rs.25',
    true,
    true,
  ]);
  soft.onDownloadClick();
  expect([lobby.device.openedUrls.at(-1), soft.isValid]).toEqual(['https://get/app.apk', true]);
  soft.onCloseClick();
  const forced = await open(true);
  expect([forced.CloseButton.active, forced.LaterButton.active]).toEqual([false, false]);
});
