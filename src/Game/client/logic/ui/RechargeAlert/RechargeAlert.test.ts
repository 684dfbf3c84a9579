import { beforeEach, expect, it } from 'vitest';
import { toThousandths } from '#src/Game/client/model/common/record';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { updateWallet } from '#src/Game/client/model/wallet';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { DepositAlert } from './DepositAlert';
import { RechargeAlert } from './RechargeAlert';
import { RechargeAlertHundreds } from './RechargeAlertHundreds';

let lobby: EmptyLobby;
beforeEach(async () => {
  lobby = await emptyLobby();
});

const asked = (action: string) => lobby.device.http.last(action);
const alerts = () => lobby.top.children.filter(({ name }) => name.startsWith('RechargeAlert')).length;
const orders = () => lobby.device.http.sent.filter(({ url }) => url.includes('payV2')).map(({ url }) => url);

interface Lack {
  readonly total: number;
  readonly need?: number;
  readonly frozen?: number;
  readonly isShort?: boolean;
}
it.each<[Lack, pay: string, why: string]>([
  [{ total: 40, need: 100 }, 'ADD ₹100', 'We have prepared a chip package for you.'],
  [{ total: 0, need: 100 }, 'ADD ₹500', 'We have prepared a chip package for you.'],
  [{ total: 500, frozen: 450, need: 501 }, 'ADD ₹500', 'We have prepared a chip package for you.'],
  [{ total: 0, need: 9000 }, 'ADD ₹25', 'We have prepared a chip package for you.'],
  [{ total: 100, isShort: false }, 'ADD ₹100', 'You need to recharge to continue.'],
  [{ total: 99.5, isShort: false }, 'ADD ₹100', 'You need at least ₹100 to continue.'],
])('offers a deposit with %j: %s', async ({ total, need = 100, frozen = 0, isShort = true }, pay, why) => {
  updateWallet({ total });
  WalletHelper.Instance.openRechargeAlert(need, frozen, isShort);
  await settled();
  const alert = shown(lobby, RechargeAlert);
  expect([alert.PayLabel.text, alert.Tips_2.text]).toEqual([pay, why]);
});

it('appears once it knows what the deposit brings, and orders it once', async () => {
  WalletProxy.Instance.sendGetActivityList();
  asked('gift').reply({ code: 1, data: [{ id: 8 }] });
  updateWallet({ total: 0 });
  WalletHelper.Instance.openRechargeAlert(50);
  await settled();
  const alert = shown(lobby, RechargeAlert);
  expect([alert.AlertPanel.active, asked('giftCalculator').url]).toEqual([
    false,
    expect.stringContaining('gift_id=8&amount=100'),
  ]);
  asked('giftCalculator').reply({ code: 1, data: { deposit_amount: 115, bonus: 0 } });
  expect([alert.AlertPanel.active, alert.Cash.text, alert.Bonus.node.parent?.active]).toEqual([
    true,
    '₹115',
    false,
  ]);

  alert.onAddCashClicked();
  alert.onAddCashClicked();
  expect(orders()).toEqual([expect.stringMatching(/gift_id=8&amount=100&/)]);
  asked('payV2').reply({ code: 6003 });
  alert.onAddCashClicked();
  expect(orders()).toHaveLength(2);

  alert.onBackClicked();
  advance(0.2);
  expect(alert.isValid).toBe(false);
});

it('can be closed while it loads, and offers more if more is needed while it is open', async () => {
  WalletHelper.Instance.openRechargeAlert(50);
  WalletHelper.Instance.openRechargeAlert(50);
  await settled();
  const alert = shown(lobby, RechargeAlert);
  WalletHelper.Instance.openRechargeAlert(600);
  await settled();
  expect([alerts(), alert.PayLabel.text]).toEqual([1, 'ADD ₹1000']);
  alert.onBackClicked();
  asked('giftCalculator').reply({ code: 1, data: {} });
  expect(alert.isValid).toBe(false);
});

it.each([
  ['money', () => WalletHelper.Instance.openRechargeAlert(50)],
  ['a deposit for a chip', () => WalletHelper.Instance.openFreeRechargeAmount(toThousandths(100_000), 1)],
])('closes once the deposit has arrived, not for any other money: %s', async (_, open) => {
  updateWallet({ total: 0, totalRecharge: 100 });
  open();
  await settled();
  const alert = shown(lobby, DepositAlert);
  updateWallet({ total: 20, totalRecharge: 100 });
  advance(0.3);
  expect(alert.isValid).toBe(true);
  updateWallet({ total: 120, totalRecharge: 200 });
  advance(0.3);
  expect(alert.isValid).toBe(false);
});

it('opens once for a locked chip or bet', async () => {
  for (const kind of [1, 2]) {
    WalletHelper.Instance.openFreeRechargeAmount(toThousandths(100_000), kind);
    WalletHelper.Instance.openFreeRechargeAmount(toThousandths(200_000), kind);
    await settled();
    const alert = shown(lobby, RechargeAlertHundreds);
    const { Cash, Tips_1, Tips_2 } = alert;
    expect([alerts(), Cash.text, Tips_1.active, Tips_2.active]).toEqual([1, '₹100', kind === 2, kind === 1]);
    alert.onBackClicked();
  }
});
