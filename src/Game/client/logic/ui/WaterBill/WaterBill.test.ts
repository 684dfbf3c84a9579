import { describe, expect, it } from 'vitest';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { openBill } from '#src/Game/client/logic/Wallet/opening';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { indiaTime, readOrders } from './orders';
import { WaterBill } from './WaterBill';
import { WaterBillItem } from './WaterBillItem';

describe('the list of orders', () => {
  const many = (count: number, more: object = {}) =>
    Array.from({ length: count }, (_, i) => ({ order_num: i, created_at: 1000 - i, ...more }));

  it('has the first 70 deposits and 30 withdrawals, the newest first and deposits before withdrawals', () => {
    const orders = readOrders({ pay_order_list: many(80), withdraw_order_list: many(40) });
    expect(orders.slice(0, 3).map(({ id, kind }) => [id, kind])).toEqual([
      ['0', 0],
      ['0', 1],
      ['1', 0],
    ]);
    expect([orders.length, orders.at(-1)?.id]).toEqual([100, '69']);
  });

  it.each([
    [{ status: 'Success', sub_status: 'pay_success' }, 'Success', false],
    [{ status: 'Pending', sub_status: 'withdraw_pending_wait_pay' }, 'withdraw_pending_wait_pay', true],
    [{ status: 'Pending', sub_status: 'withdraw_fail' }, 'Failed', true],
    [{ status: 'Cancel', sub_status: 'cancel_withdrawal' }, 'cancel_withdrawal', false],
    [{ status: 'Pending', sub_status: 'toString' }, undefined, true],
  ])('tells how %j stands, and whether the withdrawal can be cancelled', (row, status, canCancel) => {
    const sent = { withdraw_is_can_retract: true, pay_order_list: [row], withdraw_order_list: [row] };
    expect(readOrders(sent)).toMatchObject([
      { status, canCancel: false },
      { status, canCancel },
    ]);
    expect(readOrders({ withdraw_order_list: [row] })).toMatchObject([{ canCancel: false }]);
  });

  it('shows the hints of the service, but none for a paid deposit', () => {
    const text_map = { pay_pending: { title: 'Wait' }, pay_success: { title: 'Done' } };
    const rows = ['pay_pending', 'pay_success', 'other'].map((sub_status) => ({ sub_status }));
    expect(readOrders({ pay_order_list: rows, text_map }).map(({ hint }) => hint)).toEqual(['Wait', '', '']);
  });

  it('shows Indian time, and nothing for an invalid time', () => {
    expect([0, 1e15].map(indiaTime)).toEqual(['', '']);
    const times = ['2024-09-05T14:07:59Z', '2023-12-31T18:30:00Z'].map((time) => Date.parse(time) / 1000);
    expect(times.map(indiaTime)).toEqual(['05/09/2024 19:37', '01/01/2024 00:00']);
  });
});

it('opens once, brings its rows one after the other, and marks what is cancelled', async () => {
  const lobby = await emptyLobby();
  openBill();
  openBill();
  await settled();
  openBill();
  await settled();
  const bill = shown(lobby, WaterBill);
  advance(0.1);
  const row = {
    status: 'Pending',
    sub_status: 'withdraw_pending_wait_check',
    amount: 200,
    order_name: 'Commission: 10',
  };
  const withdraw_order_list = [1, 2, 3].map((n) => ({ ...row, order_num: `W${n}`, created_at: -n }));
  lobby.device.http
    .last('walletList')
    .reply({ code: 1, data: { withdraw_order_list, withdraw_is_can_retract: true } });
  const rows = () => bill.List.content.children.map((node) => node.get(WaterBillItem));
  advance(0.05);
  expect(rows()).toHaveLength(1);
  advance(0.4);
  expect([rows().length, lobby.device.http.sent.length]).toEqual([3, 1]);

  const second = rows()[1];
  const cancelled = () => [second?.Status.text, second?.CancelButton.active, second?.Tag.node.active];
  second?.onCancelClicked();
  lobby.device.http.last('withdraw/retract').reply({ code: 1 });
  expect(cancelled()).toEqual(['Being checked', true, true]);
  expect(lobby.device.http.last('walletList').open).toBe(true);
  second?.onCancelClicked();
  const asked = lobby.device.http.last('withdraw/retract');
  expect(JSON.parse(asked.request.body ?? '')).toMatchObject({ order_id: 'W2' });
  asked.reply({ code: 200, data: {} });
  expect(cancelled()).toEqual(['Cancelled', false, false]);
});

it.each(['', { code: 507 }])('does not take %j for an empty list, and asks again', async (answer) => {
  const lobby = await emptyLobby();
  openBill();
  await settled();
  const { Waiting, Empty } = shown(lobby, WaterBill);
  const shows = (reply: string | object) => {
    advance(7);
    lobby.device.http.last('walletList').reply(reply);
    return [Waiting.active, Empty.active];
  };
  expect(shows(answer)).toEqual([true, false]);
  expect(shows({ code: 1, data: {} })).toEqual([false, true]);
});

it('refreshes when the payment page closes, when money arrives and when a withdrawal ends', async () => {
  const lobby = await emptyLobby();
  openBill();
  await settled();
  const bill = shown(lobby, WaterBill);
  const answer = (status: string) => {
    const row = { status, sub_status: status, order_num: 'D1' };
    lobby.device.http.last('walletList').reply({ code: 1, data: { pay_order_list: [row] } });
    advance(0.5);
    return bill.List.content.children.map((node) => node.get(WaterBillItem)?.Status.text);
  };
  advance(0.1);
  const first = answer('pay_pending');
  tell(WalletEvent.RECHARGE_CLOSE_WEBVIEW);
  const second = answer('Failed');
  EventHelper.Instance.Net.emit('S2C_recharge_ready_recharge_ready', { recharge_amt: 100 });
  expect([first, second, answer('Success')]).toEqual([['Waiting for payment'], ['Failed'], ['Success']]);
  EventHelper.Instance.Net.emit(S2C.SECRETARY, { type: 2, order_id: 'W1' });
  expect(answer('Failed')).toEqual(['Failed']);
});
