import { beforeEach, expect, it, vi } from 'vitest';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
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
const ticks = () => page.Items.filter(({ Tick }) => Tick.active).length;

it('collects the day that is due, and asks for the days again when the next one begins', () => {
  days([2, 1, 0]);
  expect([ticks(), page.SigninBtn.node.active, page.Items[1]?.Money.text]).toEqual([1, true, '₹5']);
  expect([page.Items[2]?.Day.text, page.Time.text]).toEqual(['DAY 3', '01:01:01']);

  page.onSigninClicked();
  last('userSigned').reply({ code: 1101 });
  days([2, 1, 0]);
  expect(ticks()).toBe(1);
  page.onSigninClicked();
  last('userSigned').reply({ code: 1 });
  expect([ticks(), page.SigninBtn.node.active]).toEqual([2, false]);
  days([2, 2, 0], 3);
  expect([ticks(), page.SigninBtn.node.active]).toEqual([2, false]);

  const asked = lobby.device.http.sent.length;
  advance(3);
  expect(lobby.device.http.sent.length).toBe(asked + 1);
});

it('offers nothing for the moment that was collected before', async () => {
  days([2, 0]);
  UIHelper.Instance.removeMaskLayer(page.node);
  UIHelper.Instance.addMaskLayer(UIPath.Signin);
  await settled();
  page = shown(lobby, Signin);
  expect([ticks(), page.SigninBtn.node.active]).toEqual([1, false]);
});

it('shows a reward that was paid though its answer got lost', () => {
  days([1, 0]);
  page.onSigninClicked();
  last('userSigned').reply({ code: 1101 });
  days([2, 0]);
  expect([ticks(), page.SigninBtn.node.active]).toEqual([1, false]);
});

it('goes on with the news after a login when it has closed, whatever is still on its way', () => {
  const goOn = vi.spyOn(ActiveManager.prototype, 'openLoginActiveAlert').mockReturnValue();
  days([1]);
  page.onSigninClicked();
  page.onCloseClicked();
  advance(0.2);
  last('userSigned').reply({ code: 1 });
  expect([page.isValid, goOn.mock.calls.length]).toEqual([false, 1]);
});
