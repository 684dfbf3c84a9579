import { beforeEach, describe, expect, it, vi } from 'vitest';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { MonthCardProxy } from '#src/Game/client/model/MonthCardProxy';
import { updateUser } from '#src/Game/client/model/user';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { ActiveManager } from '../../active/ActiveManager';
import { MonthCard } from './MonthCard';
import { MonthCardItem } from './MonthCardItem';
import { MonthCardUpdate } from './MonthCardUpdate';

let lobby: EmptyLobby;

beforeEach(async () => {
  lobby = await emptyLobby();
  updateUser({ uid: 7, token: 't' });
});

const last = (action: string) => lobby.device.http.last(action);
const asked = (action: string) => lobby.device.http.sent.filter(({ url }) => url.includes(action));
const list = (cards: readonly object[], more: object = {}) =>
  last('monthlycardlist').reply({ code: 1, data: { all_month_card: cards, ...more } });

/** The service sends some amounts as texts. */
const onSale = { card_status: 2, price: '500', deposit: 500, bonus: '60', day_deposit: 25, day: 30 };
const own = { ...onSale, card_status: 1, renew_num: 3, remaining_days: 4, today_collection: 1 };

async function openPage(cards: readonly object[]): Promise<MonthCard> {
  UIHelper.Instance.addMaskLayer(UIPath.MonthCard);
  await settled();
  list(cards);
  await settled();
  return shown(lobby, MonthCard);
}
const rows = (page: MonthCard) => page.List.getAllItems().flatMap((row) => row.get(MonthCardItem) ?? []);
/** The amount and the card of the latest order, which the service then refuses. */
function order(): object {
  const query = new URLSearchParams(last('payV2').url.split('?')[1]);
  last('payV2').reply({ code: 6001 });
  return Object.fromEntries(
    [...query].filter(([name, value]) => /^amount|card_id$/.test(name) && value !== '0'),
  );
}

describe('a card', () => {
  it('that is the player’s own pays out, and can be renewed near its end', async () => {
    const page = await openPage([
      { ...own, id: 9 },
      { ...own, id: 8, remaining_days: 3, today_collection: 2 },
    ]);
    const [first, second] = rows(page);
    expect([first, second].map((row) => [row?.RenewButton.active, row?.Collected.active])).toEqual([
      [false, false],
      [true, true],
    ]);
    second?.onRewardClicked();
    first?.onRewardClicked();
    expect(asked('monthlycardrewards').map(({ request }) => JSON.parse(request.body ?? ''))).toEqual([
      { uid: 7, type: 1, monthly_card_id: 9, token: 't' },
    ]);
    expect(page.CollectAllButton.node.active).toBe(true);
  });

  it('may come as a gift with a deposit: the panel sells the card that was tapped last', async () => {
    const page = await openPage([9, 8, 7].map((id) => ({ ...onSale, id, price: 100 * id })));
    const [first, second, third] = rows(page);
    first?.onBuyClicked();
    expect(order()).toEqual({ amount: '900', monthly_card_id: '9' });
    for (const [row, amount] of [
      [second, 2000],
      [third, 3000],
    ] as const) {
      row?.onBuyClicked();
      last('getMonthlyCardGiveRechargeInfo').reply({
        code: 200,
        data: { give_need_recharge_amount: amount },
      });
    }
    page.Panel.onGiftClicked();
    expect([order(), page.Panel.node.active]).toEqual([{ amount: '3000', give_monthly_card_id: '7' }, false]);
    // 507: a busy service can't say whether the card comes as a gift, so nothing is ordered; 500: it doesn't
    for (const [code, amount] of [
      [507, '3000'],
      [500, '800'],
    ] as const) {
      second?.onBuyClicked();
      last('getMonthlyCardGiveRechargeInfo').reply({ code });
      expect(order()).toMatchObject({ amount });
    }
  });

  it('is ordered once, however often the button is tapped', async () => {
    const [row] = rows(await openPage([{ ...onSale, id: 8 }]));
    for (let taps = 0; taps < 2; taps++) row?.onBuyClicked();
    advance(5);
    expect(lobby.tips).toContain('System busy!');
    for (const query of asked('getMonthlyCardGiveRechargeInfo')) query.reply({ code: 500 });
    last('payV2').reply({ code: 1, data: { payLinks: 'https://pay/1', isOpenURL: false } });
    row?.onBuyClicked();
    last('getMonthlyCardGiveRechargeInfo').reply({ code: 500 });
    expect(asked('payV2')).toHaveLength(1);
  });
});

it("collects yesterday's forgotten reward, and updates its rows when the list grows", async () => {
  const page = await openPage([{ ...own, id: 9 }]);
  MonthCardProxy.Instance.sendGetMonthCardList();
  list(
    [
      { ...onSale, id: 9 },
      { ...own, id: 8 },
    ],
    { yester_status: 1 },
  );
  expect(rows(page).map(({ SaleNode, OwnNode }) => [SaleNode.active, OwnNode.active])).toEqual([
    [true, false],
    [false, true],
  ]);
  expect(JSON.parse(last('monthlycardrewards').request.body ?? '')).toEqual({ uid: 7, type: 0, token: 't' });
});

it('shows what expired cards still owe until the player collects it or puts it off', async () => {
  const goOn = vi.spyOn(ActiveManager.prototype, 'openLoginActiveAlert').mockReturnValue();
  MonthCardProxy.Instance.sendGetMonthCardList();
  list([], { close_not_get_deposit: 45_000, close_not_get_bonus: 12_500 });
  ActiveManager.Instance.openMonthCardUpdate();
  await settled();
  const pop = shown(lobby, MonthCardUpdate);
  expect(pop.Amount.text).toBe('₹57.5');
  pop.onReceiveClicked();
  last('monthlycardrewards').reply({ code: 1102 });
  pop.onReceiveClicked();
  last('monthlycardrewards').reply({ code: 1, data: { 1: 45 } });
  list([], { close_not_get_deposit: 0, close_not_get_bonus: 1000 });
  advance(0.2);
  expect([pop.isValid, goOn.mock.calls.length]).toEqual([true, 0]);
  for (let taps = 0; taps < 3; taps++) pop.close();
  advance(0.2);
  expect([pop.isValid, goOn.mock.calls.length]).toEqual([false, 1]);
});
