import { beforeEach, describe, expect, it, vi } from 'vitest';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { MonthCardProxy } from '#src/Game/client/model/MonthCardProxy';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { NewPlayerGiftLayer } from '../NewPlayerGift/NewPlayerGiftLayer';
import { GiftData } from '../NewPlayerGift/NewPlayerGiftModel';
import { NewShop } from './NewShop';
import { shop as model } from './NewShopModel';
import { Offer, offerNow } from './offerNow';
import { ShopParent } from './ShopParent';

let lobby: EmptyLobby;
let shop: NewShop;

const asked = (action: string) => lobby.device.http.last(`https://wallet/${action}`);
const requests = (action: string) => lobby.device.http.sent.filter(({ url }) => url.includes(action));
const activity = { id: 8, min_amount: 200, max_amount: 5000 };
const goods = [500, 1000].map((amount) => ({ amount, deposit: amount / 10, bonus: 0 }));

async function openShop(): Promise<void> {
  WalletHelper.Instance.openRecharge();
  await settled();
  advance(0.1);
  await settled();
  shop = shown(lobby, NewShop);
  advance(0.4);
}
function offerActivity(): void {
  asked('gift').reply({ code: 1, data: [activity] });
  asked('goodsCnt').reply({ code: 1, gift_id: 8, data: goods });
}
const choose = (index: number) => {
  const gear = shop.Gears[index];
  if (gear) tap(gear.node);
};
function type(amount: string): void {
  shop.onEditBox();
  shop.editbox.string = amount;
  shop.onEditBoxEnd();
}
const sum = () => {
  advance(0.7);
  const { Cash, CashBack, Bonus, Total } = shop.Sum;
  return [Cash, CashBack, Bonus, Total].map(({ text }) => text.replace(/\D/g, ''));
};
/** The amount and the activity of the latest order. */
function order(): string[] {
  shop.onAddCashClick();
  const { searchParams } = new URL(asked('payV2').url);
  asked('payV2').reply({ code: 6003 });
  return ['amount', 'gift_id', 'payment_type'].map((name) => searchParams.get(name) ?? '');
}

beforeEach(async () => {
  lobby = await emptyLobby();
  GlobalValue.getInstance().HttpServerUrl = 'https://login';
});

it('shows the last four amounts of the list in reverse order, with what the offer adds', async () => {
  await openShop();
  const cells = () =>
    shop.Gears.map(({ node, Amount, Total }) => [node.active && Amount.text, Total.node.parent?.active]);
  expect(cells()).toEqual([
    ['₹25', false],
    ['₹100', false],
    ['₹500', false],
    ['₹1000', false],
  ]);
  offerActivity();
  expect(cells()[2]).toEqual(['₹500', true]);
  expect(shop.Gears[2]?.Total.text).toBe('Total ₹550');
  WalletProxy.Instance.sendGetRechargeGoods(0);
  asked('goodsCnt').reply({ code: 1, gift_id: 0, data: [{ amount: 700 }, { amount: 300 }] });
  expect(cells().map(([amount]) => amount)).toEqual(['₹300', '₹700', false, false]);
});

it('keeps the known extras and asks again when the service is too busy to answer', async () => {
  await openShop();
  offerActivity();
  WalletProxy.Instance.sendGetActivityList();
  for (const question of ['gift', 'getPaymentList']) asked(question).reply({ code: 507 });
  choose(2);
  expect(sum()).toEqual(['500', '50', '0', '550']);
  lobby.device.http.sent.length = 0;
  advance(5.1);
  asked('getPaymentList').reply({ code: 1, data: [1, 2] });
  expect(shop.WaysTitle.active).toBe(true);
});

it('orders the amount that it shows, with the offer that applies to it', async () => {
  await openShop();
  offerActivity();
  choose(2);
  expect([sum(), order()]).toEqual([
    ['500', '50', '0', '550'],
    ['500', '8', '-1'],
  ]);
  type('150');
  expect([sum(), order()]).toEqual([
    ['150', '0', '0', '150'],
    ['150', '0', '-1'],
  ]);
  type('300');
  const late = asked('giftCalculator');
  type('400');
  asked('giftCalculator').reply({ code: 1, data: { deposit_amount: 440, bonus: 5 } });
  late.reply({ code: 1, data: { deposit_amount: 999, bonus: 9 } });
  expect([sum(), order()]).toEqual([
    ['400', '40', '5', '445'],
    ['400', '8', '-1'],
  ]);
  choose(3);
  expect(order()[0]).toBe('1000');
});

it.each([
  ['', 'Please select or enter the recharge amount'],
  ['99', 'Please enter the recharge amount (100-1000)'],
  ['1001', 'Please enter the recharge amount (100-1000)'],
  ['100', undefined],
  ['1000', undefined],
])('answers to a typed "%s": %s', async (amount, tip) => {
  await openShop();
  type(amount);
  shop.onAddCashClick();
  expect([lobby.tips[0], requests('payV2').length]).toEqual([tip, tip ? 0 : 1]);
});

it('remembers how the player pays', async () => {
  await openShop();
  asked('getPaymentList').reply({ code: 1, data: [4, 77, 1] });
  const ways = () => shop.Ways.map(({ node, Title, Tick }) => [node.active && Title.text, Tick.active]);
  expect(ways().map(([name]) => name)).toEqual(['Wallet', false, 'UPI', false]);
  const upi = shop.Ways[2];
  if (upi) tap(upi.node);
  choose(0);
  expect(order()).toEqual(['25', '0', '1']);
  shown(lobby, ShopParent).onCloseClick();
  advance(0.4);
  await openShop();
  asked('getPaymentList').reply({ code: 1, data: [1] });
  expect(ways()[0]).toEqual(['UPI', true]);
});

it('opens one bill after a payment, and shows the payment notice only once', async () => {
  await openShop();
  const payment_notice = { subject: 'Slow banks', body: 'Until Monday' };
  lobby.device.http.last('https://login').reply({ m: 'Notice', f: 'list', d: { data: { payment_notice } } });
  choose(1);
  shop.onAddCashClick();
  expect(requests('payV2')).toHaveLength(0);

  tell(WalletEvent.RECHARGE_CLOSE_WEBVIEW);
  tell(WalletEvent.RECHARGE_BROWSER_END);
  for (const sent of requests('walletList')) sent.reply({ code: 1, data: { pay_order_list: [{}] } });
  await settled();
  expect(lobby.top.children.filter(({ name }) => name === 'WaterBill')).toHaveLength(1);
  shop.onAddCashClick();
  expect(requests('payV2')).toHaveLength(1);
});

describe('offers', () => {
  const gift = (more: object) => new GiftData({ status: 'open', can_buy_deadline: 100, ...more });
  const waiting = { gift_info: { details: [{ receive_status: 3 }] } };
  it.each([
    [gift({ can_buy: true }), true, Offer.GIFT],
    [gift({ can_buy: true, can_buy_deadline: 50 }), false, Offer.CARDS],
    [gift({ can_buy: true, can_buy_deadline: 50 }), true, Offer.RESCUE],
    [gift(waiting), true, Offer.GIFT_WAITS],
    [gift({ can_receive: true }), true, Offer.GIFT_WAITS],
    [gift({}), true, Offer.RESCUE],
    [gift({}), false, Offer.GIFT_BOUGHT],
    [gift({ status: 'close', can_buy: true }), false, Offer.CARDS],
    [null, true, Offer.RESCUE],
  ])('lead with what matters most', (state, isRescueOpen, offer) => {
    expect(offerNow(state, isRescueOpen, 50)).toBe(offer);
  });

  it('say "Collect" only while there is something to collect', async () => {
    await openShop();
    const button = (receive_status: number) => {
      model.NewShopUseNewPlayerData = gift({
        can_receive: true,
        gift_info: { details: [{ receive_status }] },
      });
      shop.Offers.refreshOffer();
      return shop.Offers.Slot.Price.text;
    };
    expect([3, 4].map(button)).toEqual(['Collect', 'Open']);
  });

  it.each([
    [{ code: 507 }, 'System busy!'],
    ['<html>', 'System busy!'],
    [{ code: 1122 }, 'Package has expired'],
    [{ code: 200, data: { status: 'close' } }, 'Package has expired'],
  ])('are over only as long as the service says so: %j', async (answer, told) => {
    await openShop();
    model.NewShopUseNewPlayerData = gift({});
    shop.Offers.refreshOffer();
    shop.Offers.onActivityClick();
    asked('noviceGift').reply(answer);
    expect(lobby.tips.at(-1)).toContain(told);
    shop.Offers.onActivityClick();
    asked('noviceGift').reply({ code: 200, data: gift({ can_buy: true }) });
    await settled();
    expect(lobby.top.getAll(NewPlayerGiftLayer)).toHaveLength(1);
  });

  it('open the gift once, however often it is tapped before the service has answered', async () => {
    await openShop();
    model.NewShopUseNewPlayerData = gift({});
    shop.Offers.refreshOffer();
    for (let taps = 0; taps < 2; taps++) shop.Offers.onActivityClick();
    for (const query of requests('noviceGift')) {
      query.reply({ code: 200, data: gift({ can_buy: true }) });
      await settled();
    }
    expect(lobby.top.getAll(NewPlayerGiftLayer)).toHaveLength(1);
  });

  it('sell the month card that was tapped last, or the deposit that includes it', async () => {
    const daily = { day: 7, day_deposit: 5, day_bonus: 2, bonus: 10 };
    const cards = [1, 2, 3].map((id) => ({ id, price: id * 100, deposit: id, card_status: 2, ...daily }));
    MonthCardProxy.Instance.monthCardAll.refresh({ all_month_card: cards });
    await openShop();
    const { Cards, Panel } = shop.Offers;
    // the sums include what a card pays day by day
    const worth = Cards.map(({ Cash, Bonus }) => [Cash, Bonus].map(({ text }) => text.replace(/\D/g, '')));
    expect(worth).toEqual([
      ['38', '24'],
      ['37', '24'],
      ['36', '24'],
    ]);
    const tapCard = (place: number) => Cards[place] && tap(Cards[place].node);
    tapCard(2);
    const late = asked('getMonthlyCardGiveRechargeInfo');
    tapCard(1);
    asked('getMonthlyCardGiveRechargeInfo').reply({ code: 200, data: { give_need_recharge_amount: 900 } });
    late.reply({ code: 6001 });
    expect([Panel.Price.text, Panel.GiftPrice.text, Panel.hasGift]).toEqual(['₹200', '₹900', true]);
    Panel.onGiftClicked();
    expect(asked('payV2').url).toMatch(/amount=900&.*give_monthly_card_id=2&/);
    asked('payV2').reply({ code: 6003 });
    Panel.onBuyClicked();
    expect(asked('payV2').url).toMatch(/amount=200&.*monthly_card_id=2&/);
  });
});

it('keeps the chosen amount while its lists are refreshed', async () => {
  await openShop();
  offerActivity();
  choose(2);
  tell(WalletEvent.RECHARGE_BROWSER_END);
  expect([sum(), order()]).toEqual([
    ['500', '50', '0', '550'],
    ['500', '8', '-1'],
  ]);
  type('123');
  shop.Sum.show({ amount: 123, deposit: 6.15, bonus: 0.1 });
  advance(0.7);
  expect(shop.Sum.Total.text).toBe('₹129.25');
});

it('sends no second order while one is under way, and opens no page once the shop has closed', async () => {
  await openShop();
  const { OrderButton } = shop.Sum;
  choose(1);
  shop.onAddCashClick();
  choose(2);
  shop.onAddCashClick();
  expect([requests('payV2').length, OrderButton.interactable, lobby.tips]).toEqual([
    1,
    false,
    ['Your last order is still under way. Please wait.'],
  ]);
  const opened = vi.spyOn(WalletHelper.prototype, 'onPayment').mockReturnValue();
  shown(lobby, ShopParent).onCloseClick();
  advance(0.4);
  asked('payV2').reply({ code: 1, data: { payLinks: 'https://pay/1' } });
  expect(opened).not.toHaveBeenCalled();
  await openShop();
  choose(1);
  shop.onAddCashClick();
  asked('payV2').reply({ code: 1, data: { payLinks: 'https://pay/2' } });
  expect([opened.mock.calls.length, shop.Sum.OrderButton.interactable]).toEqual([1, true]);
});
