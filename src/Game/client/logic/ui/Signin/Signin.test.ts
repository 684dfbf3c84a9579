import { beforeEach, expect, it, vi } from 'vitest';
import { labelOf } from '#kit';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { ActiveManager } from '../../active/ActiveManager';
import { Signin } from './Signin';

let lobby: EmptyLobby;
let page: Signin;

beforeEach(async () => {
  lobby = await emptyLobby();
  UIHelper.Instance.addMaskLayer(UIPath.Signin);
  await settled();
  page = shown(lobby, Signin);
});

const last = (action: string) => lobby.device.http.last(action);
const days = (states: readonly number[], current_time = 90_061) =>
  last('getUserSigned').reply({
    code: 1,
    data: {
      current_time,
      list: states.map((is_signed) => ({ is_signed, jar_type: 1, currency: 4, amount: '5' })),
    },
  });
const button = () => page.SigninBtn.node.active && labelOf(page.SigninBtn).text;
const ticks = () => page.Items.filter(({ Tick }) => Tick.active).length;

it('collects the day that is due, and asks for the days again when the next one begins', () => {
  days([2, 1, 0]);
  expect([ticks(), button(), page.Items[1]?.Money.text]).toEqual([1, 'Collect', '₹5']);
  expect([page.Items[2]?.Day.text, page.Time.text]).toEqual(['DAY 3', '01:01:01']);

  page.onSigninClicked();
  last('userSigned').reply({ code: 1101 });
  days([2, 1, 0]);
  expect(ticks()).toBe(1);
  page.onSigninClicked();
  last('userSigned').reply({ code: 1 });
  expect([ticks(), button()]).toEqual([2, 'Close']);
  days([2, 2, 0], 3);
  expect([ticks(), button()]).toEqual([2, 'Close']);

  const asked = lobby.device.http.sent.length;
  advance(3);
  expect(lobby.device.http.sent.length).toBe(asked + 1);
});

it('closes by the button that has collected, but not by the second of two quick taps', () => {
  days([1]);
  advance(0.3);
  const press = () => {
    tap(page.SigninBtn.node);
    advance(0.3);
    return page.isValid;
  };
  expect([press(), press()]).toEqual([true, true]);
  last('userSigned').reply({ code: 1 });
  expect(press()).toBe(false);
});

it('shows a collected day as collected at once when it is opened again', async () => {
  days([2, 0]);
  UIHelper.Instance.removeMaskLayer(page.node);
  UIHelper.Instance.addMaskLayer(UIPath.Signin);
  await settled();
  page = shown(lobby, Signin);
  expect([ticks(), button()]).toEqual([1, 'Close']);
});

it('shows a reward that was paid though its answer got lost', () => {
  days([1, 0]);
  page.onSigninClicked();
  last('userSigned').reply({ code: 1101 });
  days([2, 0]);
  expect([ticks(), button()]).toEqual([1, 'Close']);
});

it('leads on to the news when it is closed, even if an answer is still on its way', () => {
  const goOn = vi.spyOn(ActiveManager.prototype, 'openLoginActiveAlert').mockReturnValue();
  days([1]);
  page.onSigninClicked();
  page.onCloseClicked();
  advance(0.2);
  const asked = () => lobby.device.http.sent.filter(({ url }) => url.endsWith('getUserSigned')).length;
  const before = asked();
  last('userSigned').reply({ code: 1 });
  expect([page.isValid, goOn.mock.calls.length]).toEqual([false, 1]);
  // the lobby still shows the reward as due
  expect([asked() - before, lobby.sent.map(([name]) => name)]).toEqual([1, ['Wallet.get_user_wallet']]);
});
