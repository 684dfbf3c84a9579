import { beforeEach, expect, it } from 'vitest';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { calling } from '../../global/calling';
import { WalletActItem } from './WalletActItem';
import { WalletActivity } from './WalletActivity';
import { WalletInfoAlert } from './WalletInfoAlert';
import { WalletRecharge } from './WalletRecharge';

let lobby: EmptyLobby;
let page: WalletRecharge;

const answer = (action: string, data: unknown, more = {}) => {
  lobby.device.http.last(`https://wallet/${action}`).reply({ code: 1, data, ...more });
  advance(0.7);
};
const activity = (id: number, min_amount: number, max_amount: number) => ({
  id,
  min_amount,
  max_amount,
  info: { title: `Offer ${id}` },
  rules_show: [['Deposit', 'Bonus'], ['100']],
});
const state = () => [page.CashInput.string, page.Sum.CashBack.text, page.Sum.Bonus.text, page.Sum.Total.text];
const type = (amount: string) => {
  page.CashInput.string = amount;
  page.onCashInputReturn();
  advance(0.7);
};

beforeEach(async () => {
  lobby = await emptyLobby();
  UIHelper.Instance.addLayer(UIPath.WalletRecharge, calling<WalletRecharge>('InitView', { activityId: 2 }));
  await settled();
  page = shown(lobby, WalletRecharge);
  answer('goodsCnt', [{ amount: 5000 }, { amount: 500 }]);
  answer('vipPermissions', [
    { level: 0, exp: 0, recharge_rate: 1.5 },
    { level: 1, exp: 41 },
  ]);
});

it('adds the extras of the requested offer, as the service calculates them for the current amount', () => {
  answer('gift', [activity(1, 10, 100), activity(2, 2000, 5000)], { amount: { min: 10, max: 9000 } });
  expect([state(), lobby.tips]).toEqual([['2000', '+ ₹0', '+ ₹30', '₹2030'], []]);
  const first = lobby.device.http.last('giftCalculator');
  type('2500');
  answer('giftCalculator', { deposit_amount: 2600, bonus: 40 });
  first.reply({ code: 1, data: { deposit_amount: 9000, bonus: 9 } });
  expect(state()).toEqual(['2500', '+ ₹100', '+ ₹77.5', '₹2677.5']);
  page.onActDeselected();
  advance(0.7);
  expect(state()).toEqual(['2500', '+ ₹0', '+ ₹37.5', '₹2537.5']);
});

it.each([
  ['25', '100', 'Deposit ₹100 - ₹5000 to join the activity.'],
  ['7000', '5000', 'Deposit ₹100 - ₹5000 to join the activity.'],
  ['640', '640', undefined],
  ['', '', 'Each top-up from ₹100 to ₹5000.'],
])('takes the typed amount "%s" as "%s"', (typed, taken, tip) => {
  answer('gift', [activity(1, 100, 5000)]);
  type(typed);
  expect([page.CashInput.string, lobby.tips[0]]).toEqual([taken, tip]);
});

it('orders with the chosen offer, once the player has entered a name and phone number', async () => {
  answer('gift', [activity(1, 100, 5000), activity(3, 100, 5000)]);
  page.onActSelectClicked();
  await settled();
  const cards = shown(lobby, WalletActivity).Activity.children.map((card) => card.get(WalletActItem));
  cards[1]?.onJoinBtnClicked();
  advance(0.2);
  expect([lobby.top.getBelow(WalletActivity), page.ActSelectItemName.text]).toEqual([null, 'Offer 3']);

  WalletProxy.Instance.rechargeUserInfo.info_switch = true;
  page.onAddCashClicked();
  await settled();
  const form = shown(lobby, WalletInfoAlert);
  const orders = () => lobby.device.http.sent.filter(({ url }) => url.includes('payV2'));
  for (const [name, phone] of [
    ['', '9876543210'],
    ['Asha', '987654321'],
  ] as const) {
    form.NameInput.text = name;
    form.PhoneInput.string = phone;
    form.onSubmitClicked();
  }
  expect([orders().length, lobby.tips]).toEqual([
    0,
    ['Name cannot be empty', 'Please enter a valid phone number'],
  ]);
  form.PhoneInput.string = '9876543210';
  form.onSubmitClicked();
  form.onSubmitClicked();
  expect(orders().map(({ url }) => /gift_id=\d+&amount=\d+/.exec(url)?.[0])).toEqual([
    'gift_id=3&amount=1000',
  ]);
});
