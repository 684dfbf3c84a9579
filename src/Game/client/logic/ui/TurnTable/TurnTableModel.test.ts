import { expect, it, vi } from 'vitest';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { emptyLobby } from '#src/headless/emptyLobby';
import { TurnTableModel } from './TurnTableModel';

const user_info = { charge_num: '2', free_num: 1, day_available_num: '9' };
const wheel = {
  free_prize_config: [{ id: 4 }, { id: '7' }],
  draw_config: { one_bonus_amount: 10, ten_bonus_amount: 90, switch: 1 },
  user_info,
};

it('takes the wheel from the service, and the counts from every answer', async () => {
  const { device } = await emptyLobby();
  GlobalValue.getInstance().HttpServerUrl = 'https://game';
  const model = TurnTableModel.Instance;
  const refreshed = vi.fn();
  EventHelper.Instance.Global.bind(WalletEvent.REFRESH_TURNTABLE_RED_STATUS, refreshed);
  expect([model.isOn, model.drawCount]).toEqual([false, 0]);

  const got = model.getDrawData();
  device.http.last('game').reply({ d: wheel });
  await got;
  expect([model.isOn, model.drawCount, model.day_available_num]).toEqual([true, 3, 9]);
  expect([7, 4, 5].map((id) => model.getDrawIndexFromId(id))).toEqual([1, 0, -1]);

  const drawn = model.sendDraw();
  const prize_info = [{ prize_data: { id: '7' } }];
  device.http.last('game').reply({ d: { prize_info, user_info: { ...user_info, free_num: 0 } } });
  expect(await drawn).toMatchObject({ id: 7 });
  expect([model.drawCount, refreshed.mock.calls.length]).toEqual([2, 2]);
});

it('spends a draw once, whatever becomes of the answer', async () => {
  const { device } = await emptyLobby();
  GlobalValue.getInstance().HttpServerUrl = 'https://game';
  const before = device.http.sent.length;
  const drawn = TurnTableModel.Instance.sendDraw();
  device.http.last('game').fail();
  const bought = TurnTableModel.Instance.sendBuyCount('10');
  device.http.last('game').fail();
  expect([await drawn, await bought]).toEqual([undefined, false]);
  expect(device.http.sent.length - before).toBe(2);
});
