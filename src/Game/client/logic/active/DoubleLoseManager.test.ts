import { expect, it, vi } from 'vitest';
import { Label, node } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { openInTurn } from '#src/Game/client/global/openInTurn';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { DoubleLoseManager, OfferForm } from './DoubleLoseManager';
import { DoubleCharge } from './doubleCharge/DoubleCharge';

async function open(left: number, code = 200) {
  const { device, ui, top } = await emptyLobby();
  // the phone's clock is ahead
  const now = Math.floor(device.now() / 1000) - 1000;
  ConfigHelper.Instance.serviceTime = now;
  const expire_time = now + left;
  device.http.answer = () => ({ code, data: { win_amount: 90, expire_time } });
  const time = node('Time').attach(Label);
  const button = node('Offer', { active: false }, time);
  ui.add(button);
  const manager = Object.assign(new DoubleLoseManager(), {
    DoubleChargeButton: button,
    DoubleChargeTime: time,
  });
  return { manager, button, time, top };
}

it('offers a deposit for as long as it can be bought', async () => {
  const { manager, button, time } = await open(62);
  const ended = vi.fn();
  EventHelper.Instance.Global.bind(GameEvent.TIMEOUT_DOUBLE, ended);
  manager.sendDoubleCharge(OfferForm.BUTTON);
  advance(0.1);
  expect([button.active, time.text]).toEqual([true, '00:01:02']);
  advance(61);
  expect([time.text, ended.mock.calls.length]).toEqual(['00:00:01', 0]);
  advance(1);
  expect([button.active, ended.mock.calls.length]).toEqual([false, 1]);
});

it('does not open if its time ended while it waited behind another window', async () => {
  const { manager, top } = await open(5);
  openInTurn({ path: UIPath.VipUpgrade, onLoaded: () => {} });
  await settled();
  for (const form of Object.values(OfferForm)) manager.sendDoubleCharge(form);
  advance(6);
  for (const panel of top.children) panel.destroy();
  advance(0.1);
  await settled();
  expect(top.getBelow(DoubleCharge)).toBeNull();
});

it('opens one window, however quickly its button is tapped', async () => {
  const { manager } = await open(60);
  manager.sendDoubleCharge(OfferForm.BUTTON);
  advance(0.1);
  const opened = vi.spyOn(UIHelper.prototype, 'addMaskLayer').mockReturnValue();
  for (let taps = 0; taps < 3; taps++) manager.onClickDoubleCharge();
  await settled();
  expect(opened).toHaveBeenCalledOnce();
});

it('offers nothing that is over or refused, and opens a pop-up over the windows of a table', async () => {
  const over = await open(0);
  over.manager.sendDoubleCharge(OfferForm.BUTTON);
  advance(0.1);
  expect(over.button.active).toBe(false);

  const opened = vi.spyOn(UIHelper.prototype, 'addMaskLayer').mockReturnValue();
  over.manager.sendDoubleCharge(OfferForm.POP_UP);
  advance(0.1);
  await settled();
  expect(opened.mock.lastCall).toEqual([UIPath.DoubleCharge, expect.any(Function), 41]);

  const refused = vi.fn();
  (await open(60, 500)).manager.sendDoubleCharge(OfferForm.POP_UP, refused);
  advance(0.1);
  expect([refused.mock.calls.length, opened.mock.calls.length]).toEqual([1, 1]);
});
