import { beforeEach, describe, expect, it, vi } from 'vitest';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { ActiveManager } from '../../active/ActiveManager';
import { shop } from '../AddCash/NewShopModel';
import { NewPlayerGiftLayer } from './NewPlayerGiftLayer';
import { claimable, GIFT_STATUS, GiftData, state } from './NewPlayerGiftModel';

const { NO_BUY, RECEIVED, CAN_RECEIVE, WAITING, OVERDUE } = GIFT_STATUS;
let lobby: EmptyLobby;
const showReward = () => vi.spyOn(PopHelper.prototype, 'showReward').mockReturnValue();
let rewards: ReturnType<typeof showReward>;

beforeEach(async () => {
  lobby = await emptyLobby();
  rewards = showReward();
  vi.spyOn(ActiveManager.prototype, 'openLoginActiveAlert').mockReturnValue();
});

function gift(states: readonly number[], more: object = {}) {
  const details = states.map((receive_status, index) => ({
    id: 11 + index,
    type: index + 1,
    cash: 250_000,
    bonus: 1500 * index,
    receive_status,
  }));
  const deadline = Math.floor(ConfigHelper.Instance.serviceTime / 1000) + 65;
  const gift_info = { git_id: 4, price: 499, details };
  return { status: 'open', can_buy_deadline: deadline, can_receive: true, gift_info, ...more };
}
async function open(data: object): Promise<NewPlayerGiftLayer> {
  state.GiftData = new GiftData(data);
  UIHelper.Instance.addMaskLayer(UIPath.NewPlayerGift);
  await settled();
  const page = shown(lobby, NewPlayerGiftLayer);
  advance(0.05);
  return page;
}
const last = (action: string) => lobby.device.http.last(action);
const buttons = ({ BuyButton, ClaimButton, TomorrowButton, DoneButton }: NewPlayerGiftLayer) =>
  [BuyButton, ClaimButton, TomorrowButton, DoneButton].findIndex(({ active }) => active);

it.each([
  [[NO_BUY, NO_BUY], { can_buy: true, can_receive: false }, 0],
  [[RECEIVED, CAN_RECEIVE], {}, 1],
  [[RECEIVED, WAITING], {}, 2],
  [[RECEIVED, OVERDUE], { can_receive: false }, 3],
])('a gift with days %o and %o shows its button', async (states, more, button) => {
  expect(buttons(await open(gift(states, more)))).toBe(button);
});

it('shows the state of today once the service has answered', async () => {
  const page = await open(gift([RECEIVED, WAITING]));
  last('noviceGift').reply({ code: 200, data: gift([RECEIVED, CAN_RECEIVE]) });
  expect(buttons(page)).toBe(1);
});

it('is ordered at its price, and can be claimed once the deposit has come', async () => {
  const page = await open(gift([NO_BUY, NO_BUY], { can_buy: true }));
  expect([page.Total.text, page.Price.text, page.Time.text]).toEqual(['₹501.5', '₹499  BUY NOW', '00:01:05']);
  page.onBuyNewPlayerGiftClick();
  lobby.device.http.last().reply({ d: {} });
  const order = new URLSearchParams(last('payV2').url.split('?')[1]);
  expect(Object.fromEntries(order)).toMatchObject({
    amount: '499',
    cashback: '1',
    bonus: '1.5',
    novice_gift_id: '4',
  });

  EventHelper.Instance.Net.emit('S2C_NoviceGift_send_novice_gift_pay_result', { result: 'success' });
  // a busy service is asked again
  last('noviceGift').reply({ code: 507 });
  advance(5.1);
  last('noviceGift').reply({ code: 200, data: gift([CAN_RECEIVE, WAITING]) });
  expect([buttons(page), page.Days[0]?.Hand.active]).toEqual([1, true]);
});

it('is not ordered if its page is closed before the service has answered', async () => {
  const page = await open(gift([NO_BUY, NO_BUY], { can_buy: true }));
  page.onBuyNewPlayerGiftClick();
  const asked = lobby.device.http.last();
  page.onCloseClick();
  advance(0.5);
  asked.reply({ d: {} });
  expect(lobby.device.http.sent.some(({ url }) => url.includes('payV2'))).toBe(false);
});

it.each([WalletEvent.RECHARGE_CLOSE_WEBVIEW, WalletEvent.RECHARGE_BROWSER_END])(
  'is asked for again on %s: the news of its payment may have been lost',
  async (event) => {
    const page = await open(gift([NO_BUY, NO_BUY], { can_buy: true }));
    EventHelper.Instance.Global.emit(event);
    last('noviceGift').reply({ code: 200, data: gift([CAN_RECEIVE, WAITING]) });
    expect(buttons(page)).toBe(1);
  },
);

describe('a claim', () => {
  it('collects all days that are due, and shows their sum', async () => {
    const page = await open(gift([CAN_RECEIVE, WAITING, CAN_RECEIVE, OVERDUE]));
    for (const number of ['2', '4']) page.onReceiveSingleNewPlayerGiftClick(null, number);
    expect(lobby.tips).toEqual(['Waiting For Tomorrow!']);
    page.onReceivePlayerGiftClick();
    last('getDailyNoviceGift').reply({ code: 1125 });
    page.onReceivePlayerGiftClick();
    const claim = last('getDailyNoviceGift');
    expect(JSON.parse(claim.request.body ?? '')).toMatchObject({ gift_id: 4, gift_detail_ids: [11, 13] });
    claim.reply({ code: 200, data: { result: true } });
    expect([rewards.mock.lastCall, buttons(page)]).toEqual([[{ 1: 500, 4: 3 }], 2]);
  });

  it('is shown as done even if its answer got lost', async () => {
    const page = await open(gift([CAN_RECEIVE, WAITING]));
    page.onReceivePlayerGiftClick();
    last('getDailyNoviceGift').reply({ code: 1125 });
    last('noviceGift').reply({ code: 200, data: gift([RECEIVED, WAITING]) });
    expect([buttons(page), rewards.mock.calls]).toEqual([2, []]);
  });

  it('of the last instalment leaves the page open, and the shop has no gift any more', async () => {
    const page = await open(gift([RECEIVED, WAITING]));
    last('noviceGift').reply({ code: 200, data: gift([RECEIVED, CAN_RECEIVE]) });
    page.onReceivePlayerGiftClick();
    last('getDailyNoviceGift').reply({ code: 200, data: { result: true } });
    last('noviceGift').reply({ code: 200, data: { status: 'close' } });
    expect([page.isValid, buttons(page), shop.NewShopUseNewPlayerData]).toEqual([true, 3, null]);
  });

  it('is shown as done in the lobby even if the page has closed before its answer', async () => {
    const page = await open(gift([CAN_RECEIVE]));
    page.onReceivePlayerGiftClick();
    page.onCloseClick();
    last('getDailyNoviceGift').reply({ code: 200, data: { result: true } });
    expect([page.isValid, state.GiftData]).toEqual([false, null]);
    const waiting: number[] = [];
    EventHelper.Instance.Global.bind(WalletEvent.REFRESH_NEW_PLAYER_GIFT_STATUS, () =>
      waiting.push(claimable(state.GiftData).length),
    );
    last('noviceGift').reply({ code: 200, data: gift([RECEIVED]) });
    expect(waiting).toEqual([0]);
  });

  it('is shown as done on a page that was reopened before its answer', async () => {
    (await open(gift([CAN_RECEIVE]))).onReceivePlayerGiftClick();
    shown(lobby, NewPlayerGiftLayer).onCloseClick();
    const page = await open(gift([CAN_RECEIVE]));
    last('getDailyNoviceGift').reply({ code: 200, data: { result: true } });
    last('noviceGift').reply({ code: 200, data: gift([RECEIVED]) });
    expect(buttons(page)).toBe(3);
  });
});

it.each([
  ['its time is up', [NO_BUY], { can_buy: true, can_receive: false }, 66.5, undefined],
  [
    'all is claimed and the time is up',
    [RECEIVED],
    { can_buy_deadline: 1, can_receive: false },
    1.5,
    undefined,
  ],
  ['the player closes it before that', [WAITING], {}, 0, 1],
])('closes when %s, and tells the lobby', async (_, states, more, seconds, told) => {
  const page = await open(gift(states, more));
  const heard: unknown[] = [];
  EventHelper.Instance.Global.bind(WalletEvent.REFRESH_NEW_PLAYER_GIFT_STATUS, ({ detail }) =>
    heard.push(detail),
  );
  if (seconds) advance(seconds);
  else page.onCloseClick();
  expect([page.isValid, heard]).toEqual([false, [told]]);
});
