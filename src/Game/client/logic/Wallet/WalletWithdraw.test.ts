import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Button, pressKey } from '#engine';
import { toThousandths } from '#src/Game/client/model/common/record';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { type EmptyLobby, emptyLobby, shown, withoutResource } from '#src/headless/emptyLobby';
import { advance, settled, show, tap } from '#src/headless/testing';
import { BindAlert } from '../../component/pop/BindAlert';
import { UIPath } from '../../global/enum/game/Const';
import { type AlertOptions, PopHelper } from '../../global/PopHelper';
import { PhoneProxy } from '../../model/PhoneProxy';
import { WalletProxy } from '../../model/WalletProxy';
import { UNKNOWN, updateWallet, walletData } from '../../model/wallet';
import { openLobby } from '../ui/Lobby/testing';
import { openAddCash } from './opening';
import { WalletHelper } from './WalletHelper';
import { WalletKYC } from './WalletKYC';
import { WalletWithdraw } from './WalletWithdraw';
import { WalletWithdrawPending } from './WalletWithdrawPending';
import { WithdrawGear } from './WithdrawGear';

let lobby: EmptyLobby;
let screen: WalletWithdraw;
const alerts: AlertOptions[] = [];

const asked = (action: string) => lobby.device.http.last(`https://wallet/${action}`);
const orders = () => lobby.device.http.sent.filter(({ url }) => url.includes('withdlg'));
const bank = { true_name: 'Asha', bank_account: '501004821948' };

function tellFee(): void {
  const rule = { critical_amount: 500_000, lt_single_fee: 10_000, get_fee_percentage: 3 };
  asked('withdraw/rule').reply({ code: 200, data: rule });
}

async function open({ isBound = true, remaining = 3000 } = {}): Promise<void> {
  WalletHelper.Instance.openWithdraw();
  await settled();
  advance(0.6);
  asked('bankAccount').reply(isBound ? { code: 1, data: bank } : { code: 4003 });
  const gears = [100, 300, 500, 2000, 5000].map((amt) => ({ amt }));
  asked('getwithviprule').reply({ code: 1, data: { with_min: 100, max_amt: 4000, with_amt: gears } });
  tellFee();
  const detail = [0, 1, 2, 3, 4, remaining].map((units) => ({ amount: units * 1000 }));
  asked('withdraw/detail').reply({ code: 200, data: { withdraw_amount_detail: detail } });
  advance(0.1);
  const screens = lobby.ui.children.flatMap((node) => node.get(WalletWithdraw) ?? []);
  screen = screens.at(-1) ?? screen;
}

beforeEach(async () => {
  lobby = await emptyLobby();
  alerts.length = 0;
  vi.spyOn(PopHelper.prototype, 'showAlert').mockImplementation((options) => void alerts.push(options));
  GlobalValue.getInstance().HttpServerUrl = 'https://login';
  updateWallet({ total: 4000, withdraw: 3500, userPhone: 9876543210 });
});

const gears = () => screen.Amounts.ToggleParent.children.flatMap((node) => node.get(WithdrawGear) ?? []);
const choose = (amount: number) => {
  const gear = gears().find(({ CashNum }) => CashNum.text === `₹${amount}`);
  if (gear) tap(gear.node);
};
function type(amount: string): void {
  screen.Amounts.AmountInput.string = amount;
  screen.Amounts.onAmountInputEnd();
  advance(0.1);
}
/** What the field shows, which gear is chosen, and what it costs. */
const state = () => {
  const { lab_money1, BtnCommission, CountLimitTitleLabel } = screen.Amounts;
  const chosen = gears().find(({ Tick }) => Tick.active)?.CashNum.text;
  return [lab_money1.text, chosen, BtnCommission.active && CountLimitTitleLabel.text];
};

describe('the amount', () => {
  it('can be chosen or typed, and shows its commission', async () => {
    await open();
    choose(500);
    expect(state()).toEqual(['500', '₹500', 'Commission: ₹15']);
    choose(300);
    expect(state()).toEqual(['300', '₹300', 'Commission: ₹10']);
    choose(2000);
    expect(state()).toEqual(['2000', '₹2000', 'Commission: ₹60']);
    type('700');
    expect(state()).toEqual(['700', undefined, 'Commission: ₹21']);
    type('');
    expect(state()).toEqual(['', undefined, false]);
    type('300');
    expect(state()).toEqual(['300', '₹300', 'Commission: ₹10']);
    expect(lobby.tips).toEqual([]);
  });

  it('shows the right commission even if the service sends the fee after the choice', async () => {
    await open();
    updateWallet({ lt_single_fee: toThousandths(0) });
    choose(300);
    screen.ReTry();
    tellFee();
    expect(state()[2]).toBe('Commission: ₹10');
  });

  it.each([
    ['50', '100', '₹10', 'Each withdrawal can be from ₹100 to ₹4000.'],
    ['4500', '4000', '₹120', 'Each withdrawal can be from ₹100 to ₹4000.'],
    ['3600', '300', '₹10', 'The withdrawal amount is insufficient, please select another amount.'],
  ])('that is typed as %s becomes %s, with a commission of %s', async (typed, becomes, fee, tip) => {
    await open();
    choose(300);
    type(typed);
    expect([state()[0], state()[2], lobby.tips]).toEqual([becomes, `Commission: ${fee}`, [tip]]);
  });

  it('stays at the last accepted one when another choice is refused', async () => {
    await open({ remaining: 1000 });
    choose(300);
    choose(5000);
    expect([state()[1], lobby.tips]).toEqual(['₹300', ['Each withdrawal can be from ₹100 to ₹4000.']]);
    updateWallet({ withdraw: 1999 });
    choose(2000);
    expect([state()[0], lobby.tips[1]]).toEqual(['300', expect.stringContaining('amount is insufficient')]);
    updateWallet({ withdraw: 3500 });
    choose(2000);
    expect([state()[0], state()[1], screen.WithdrawTipNode.active]).toEqual(['300', '₹300', true]);
  });

  it('can still be chosen from the list after a typed one was refused', async () => {
    await open({ remaining: 1000 });
    choose(300);
    type('300');
    expect(state()).toEqual(['300', '₹300', 'Commission: ₹10']);
    type('2000');
    expect([state()[0], state()[1], screen.WithdrawTipNode.active]).toEqual(['2000', undefined, true]);
    screen.onCloseTipNode();
    choose(2000);
    expect([state()[1], screen.WithdrawTipNode.active]).toEqual([undefined, true]);
    screen.onCloseTipNode();
    choose(300);
    expect(state()).toEqual(['300', '₹300', 'Commission: ₹10']);
  });

  it('is judged by what may be withdrawn as soon as that is known, to the rupee', async () => {
    updateWallet({ remainingwithdraw: toThousandths(0) });
    await open({ remaining: 299.999 });
    choose(300);
    expect([state()[1], screen.WithdrawTipNode.active]).toEqual([undefined, true]);
    screen.onCloseTipNode();
    screen.Amounts.lab_money1.text = '300';
    screen.onWithdrawClicked();
    expect([screen.WithdrawTipNode.active, orders().length]).toEqual([true, 0]);

    WalletHelper.Instance.openWithdraw();
    await settled();
    screen = lobby.ui.children.flatMap((node) => node.get(WalletWithdraw) ?? []).at(-1) ?? screen;
    asked('bankAccount').reply({ code: 1, data: bank });
    asked('getwithviprule').reply({
      code: 1,
      data: { with_min: 100, max_amt: 4000, with_amt: [{ amt: 300 }] },
    });
    advance(0.1);
    choose(300);
    expect([state()[1], screen.WithdrawTipNode.active]).toEqual(['₹300', false]);
  });
});

describe('the withdrawal', () => {
  it.each([
    ['', 'Enter the withdrawal amount (100-5000)'],
    ['99', 'Enter the withdrawal amount (100-5000)'],
    ['5001', 'Enter the withdrawal amount (100-5000)'],
    ['6001', 'Insufficient cash withdrawal amount'],
    ['100', undefined],
    ['5000', undefined],
  ])('of "%s" says %s', async (amount, tip) => {
    updateWallet({ total: 6000 });
    await open({ remaining: 9000 });
    screen.Amounts.lab_money1.text = amount;
    screen.onWithdrawClicked();
    expect([lobby.tips[0], orders().length]).toEqual([tip, tip ? 0 : 1]);
  });

  it('is not sent by the tap that closes the keypad, as the amount may be corrected then', async () => {
    await open({ remaining: 9000 });
    PopHelper.Instance.Init();
    tap(screen.Amounts.AmountInput.node);
    await settled();
    for (const key of '20000') pressKey(key);
    tap(screen.WithdrawButton.node);
    expect([state()[0], orders().length]).toEqual(['4000', 0]);
    advance(0.6);
    choose(300);
    tap(screen.WithdrawButton.node);
    expect(orders().map(({ url }) => new URL(url).searchParams.get('amount'))).toEqual(['300']);
  });

  it('is sent once, after the notice, and is then shown as pending', async () => {
    await open();
    const withdraw_notice = { subject: 'Banks are closed', body: 'Until Monday' };
    lobby.device.http
      .last('https://login')
      .reply({ m: 'Notice', f: 'list', d: { data: { withdraw_notice } } });
    choose(300);
    screen.onWithdrawClicked();
    expect([orders().length, alerts]).toMatchObject([0, [{ leftTitle: 'Continue to Withdraw' }]]);
    alerts[0]?.leftCallFunc?.();
    alerts[0]?.leftCallFunc?.();
    expect([orders().length, screen.WithdrawButton.interactable]).toEqual([1, false]);
    const data = { order_id: 'W1', amount: 300, bank_account: '5010', create_time: 1_725_545_220 };
    asked('withdlg').reply({ code: 1, data });
    await settled();
    const names = () => lobby.ui.children.map(({ name }) => name);
    expect(names()).toEqual(['WalletWithdrawPending']);

    const page = shown(lobby, WalletWithdrawPending);
    page.onWithdrawClicked();
    page.onWithdrawClicked();
    await settled();
    for (const request of lobby.device.http.sent.filter(({ url }) => url.includes('walletList')))
      if (request.open) request.reply({ code: 1, data: { withdraw_order_list: [{}] } });
    await settled();
    expect([names(), UIHelper.Instance.isOpenMaskLayer(UIPath.WaterBill)]).toEqual([
      ['WalletWithdraw'],
      false,
    ]);
  });

  it.each([
    ['a bill over the lobby', () => {}, true],
    ['no bill over the shop that the player has opened', openAddCash, false],
    ['no bill over the table to which the player has gone', () => void show(), false],
  ])('that is pending opens %s', async (_, goOn, isWanted) => {
    lobby = await openLobby();
    lobby.device.http.answer = () => null;
    UIHelper.Instance.addLayer(UIPath.WalletWithdrawPending);
    await settled();
    shown(lobby, WalletWithdrawPending).onCloseClicked();
    const list = asked('walletList');
    goOn();
    await settled();
    const opened = vi.spyOn(UIHelper.prototype, 'addMaskLayer');
    list.reply({ code: 1, data: { withdraw_order_list: [{}] } });
    await settled();
    expect(opened.mock.calls.some(([path]) => path === UIPath.WaterBill)).toBe(isWanted);
  });

  it.each([{ code: 1 }, '<html>'])('is sent once, even with a tap after the answer %j', async (answer) => {
    await open();
    choose(300);
    tap(screen.WithdrawButton.node);
    asked('withdlg').reply(answer);
    tap(screen.WithdrawButton.node);
    expect(orders()).toHaveLength(1);
  });

  it.each(['unreadable', 'lost'])(
    'whose answer is %s may have arrived, so the bill opens and the balance is refreshed',
    async (fate) => {
      await open();
      choose(300);
      screen.onWithdrawClicked();
      lobby.sent.length = 0;
      if (fate === 'lost') asked('withdlg').fail();
      else asked('withdlg').reply('<html>');
      expect([lobby.tips, lobby.sent.map(([name]) => name)]).toEqual([
        [expect.stringContaining('Check your withdrawals')],
        ['Wallet.get_user_wallet'],
      ]);
      await settled();
      expect(UIHelper.Instance.isOpenMaskLayer(UIPath.WaterBill)).toBe(true);
      advance(11);
      expect([screen.WithdrawButton.interactable, orders().length]).toEqual([true, 1]);
    },
  );

  const openAnew = async () => {
    screen.onCloseClicked();
    await open();
    choose(300);
  };
  it.each([
    ['can be opened', () => withoutResource(UIPath.WaterBill)],
    ['has told of it', () => {}],
    ['has told of it, even on a page that was opened since', openAnew],
  ])('whose answer is lost blocks the next one until the bill %s', async (_, goOn) => {
    await open();
    choose(300);
    tap(screen.WithdrawButton.node);
    await goOn();
    asked('withdlg').fail();
    await settled();
    const bill = UIHelper.Instance.getMaskLayer(UIPath.WaterBill);
    if (bill) UIHelper.Instance.removeMaskLayer(bill);
    advance(11);
    tap(screen.WithdrawButton.node);
    expect(orders()).toHaveLength(1);
  });

  it.each([
    [{ code: 1 }, 'Your withdrawal of ₹300 is under way.'],
    [{ code: 4003 }, 'Withdrawal failed.'],
    [{ code: 9999 }, 'Withdrawal failed.'],
    ['', 'No answer yet. Check your withdrawals before you try again.'],
  ])('answered with %j is reported even if its page has been closed', async (answer, tip) => {
    await open();
    choose(300);
    screen.onWithdrawClicked();
    screen.onCloseClicked();
    advance(0.1);
    asked('withdlg').reply(answer);
    expect(lobby.tips).toEqual([tip]);
  });

  it('that is refused for missing papers leads to the identity check, and back', async () => {
    updateWallet({ userEmail: 'asha@mail.in' });
    await open();
    choose(300);
    screen.onWithdrawClicked();
    asked('withdlg').reply({ code: 1006 });
    alerts[0]?.rightCallFunc?.();
    await settled();
    const papers = shown(lobby, WalletKYC);
    asked('kycRes').reply({ code: 1008 });
    await settled();
    expect([papers.Document.Rejected.running, lobby.ui.children.length]).toEqual([true, 1]);
    papers.onCloseClicked();
    screen.onWithdrawClicked();
    expect([papers.isValid, state()[0], orders().length]).toEqual([false, '300', 2]);
  });
});

it('offers to try again when the fee and the amounts cannot be loaded', async () => {
  await open();
  const failing = () => {
    tell(NetState.NET_HTTP_TIMEOUT);
    return screen.Books.ReAgainLayer.active;
  };
  expect(failing()).toBe(false);
  updateWallet({ remainingwithdraw: UNKNOWN });
  expect(failing()).toBe(true);
  screen.Books.show();
  screen.ReTry();
  asked('withdraw/rule').reply({ code: 500 });
  expect(screen.Books.ReAgainLayer.active).toBe(true);
  screen.ReTry();
  asked('withdraw/rule').reply({ code: 200, data: {} });
  asked('withdraw/detail').reply({
    code: 200,
    data: { withdraw_amount_detail: { 5: { amount: 1_234_900 } } },
  });
  const { ReAgainLayer, RemainingWithdrawAmountLabel, TotalBetLabel } = screen.Books;
  expect([ReAgainLayer.active, RemainingWithdrawAmountLabel.text, TotalBetLabel.text]).toEqual([
    false,
    '₹1234',
    '₹0.00',
  ]);
  expect(walletData.remainingwithdraw).toBe(1_234_900);
});

it('"Refresh" also brings the amounts that a busy service has not told', async () => {
  WalletHelper.Instance.openWithdraw();
  await settled();
  advance(0.6);
  screen = shown(lobby, WalletWithdraw);
  for (const action of ['getwithviprule', 'withdraw/rule']) asked(action).reply({ code: 507 });
  tap(screen.Books.ReAgainLayer.getBelow(Button)!.node);
  asked('getwithviprule').reply({ code: 1, data: { with_amt: [{ amt: 300 }] } });
  expect(gears().length).toBe(1);
});

it.each(['', { code: 507 }])('does not take %j for a missing account', async (answer) => {
  WalletHelper.Instance.openWithdraw();
  await settled();
  const { Account } = shown(lobby, WalletWithdraw);
  asked('bankAccount').reply(answer);
  expect(Account.WithdrawNotBind.active).toBe(false);
  advance(7);
  asked('bankAccount').reply({ code: 1, data: bank });
  expect(Account.Bank.active).toBe(true);
});

it('binds the account that was confirmed, whatever is typed while the service looks at it', async () => {
  PhoneProxy.Instance.Init();
  await open({ isBound: false });
  const { Account } = screen;
  expect([Account.WithdrawNotBind.active, screen.Amounts.node.active]).toEqual([true, false]);
  Account.onAddBankClicked();
  Account.NameInput.text = 'Asha';
  Account.AccountInput.string = Account.RetyoeInput.string = '501004821948';
  Account.IFSCInput.text = 'ABCD0123456';
  Account.onIFSCInputEnd();
  Account.onConfirmClicked();
  Account.AccountInput.string = '999999999999';
  advance(5);
  expect(lobby.tips).toEqual(['System busy!']);
  asked('verifyifscapi').reply('1');
  await settled();
  const alert = shown(lobby, BindAlert);
  alert.CodeInput.string = '012345';
  alert.onSubmitClicked();
  advance(0.2);
  expect(asked('setBankAccount').url).toMatch(
    /true_name=Asha&bank_account=501004821948&ifsc=ABCD0123456&opt=012345/,
  );
  asked('setBankAccount').reply({ code: 4008 });
  expect([lobby.tips.at(-1), Account.InputBank.active]).toEqual([
    "Please check the account holder's name.",
    true,
  ]);
  const confirm = () =>
    WalletProxy.Instance.sendSetBankAccount('Asha', '501004821948', 'ABCD0123456', '012345');
  confirm();
  asked('setBankAccount').reply({ code: 507 });
  expect([lobby.tips.at(-1), Account.InputBank.active]).toEqual(['System busy!', true]);
  // an answer that can't be read: the service tells which account is bound
  confirm();
  asked('setBankAccount').reply('', 502);
  asked('bankAccount').reply({ code: 1, data: bank });
  expect([lobby.tips.at(-1), Account.Bank.active]).toEqual(['Please check your network', true]);
});
