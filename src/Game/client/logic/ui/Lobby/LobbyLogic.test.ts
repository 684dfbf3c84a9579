import { expect, it, vi } from 'vitest';
import { app, node, pressKey } from '#engine';
import { GameUIEvent, SEVEN_DAYS_TASK, UserEvent } from '#src/Game/client/global/enum/game/Event';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { advance, settled } from '#src/headless/testing';
import { Alert } from '../../../component/pop/Alert';
import { type AlertOptions, PopHelper } from '../../../global/PopHelper';
import { updateUser } from '../../../model/user';
import { updateWallet } from '../../../model/wallet';
import { openLobby } from './testing';

it.each([
  [0, []],
  [1, ['Wallet.get_user_wallet']],
])('refreshes offers, and with switch 1 the wallet, after an absence (%i)', async (switches, requests) => {
  const { device, sent } = await openLobby();
  updateUser({ client_func_switch: switches });
  const before = device.http.sent.length;
  const asked = () => device.http.sent.slice(before).map(({ url }) => url.replace(/.*wallet\/|\?.*/g, ''));
  app.emit('shown', undefined);
  const offers = ['bankruptcy', 'gift', 'getDoubleGiftOrderInfo', 'getLostGiftOrderInfo'];
  expect([sent.map(([name]) => name), asked()]).toEqual([requests, offers]);
  advance(30.1);
  const later = asked().filter((action) => action === 'getUserRechargeInfo');
  expect(later).toEqual(switches === 1 ? ['getUserRechargeInfo'] : []);
});

it('lets a player withdraw only if a phone number is bound', async () => {
  const { view, top, ui } = await openLobby();
  const alerts = vi.spyOn(PopHelper.prototype, 'showAlert').mockReturnValue();
  view.onWalletClicked();
  const alert: AlertOptions | undefined = alerts.mock.lastCall?.[0];
  expect(alert).toMatchObject({ rightTitle: 'Bind', isBanCancel: true });
  alert?.rightCallFunc?.();
  await settled();
  expect(top.children.at(-1)?.name).toBe('UserInfo');

  updateWallet({ userPhone: 9876543210 });
  view.onWalletClicked();
  await settled();
  expect([alerts.mock.calls.length, ui.children.at(-1)?.name]).toEqual([1, 'WalletWithdraw']);
});

it('ignores the back button while the alert asks for the phone number', async () => {
  const { view, top } = await openLobby();
  expect(pressKey('Escape')).toBe(false);
  view.onWalletClicked();
  await settled();
  advance(1);
  expect([pressKey('Escape'), pressKey('Escape')]).toEqual([true, true]);
  advance(1);
  expect(top.getBelow(Alert)?.node.running).toBe(true);
  PopHelper.Instance.closeAlert();
  advance(1);
  expect(pressKey('Escape')).toBe(false);
});

it('asks for the next advert when nothing lies above the lobby any more', async () => {
  const { ui, sent } = await openLobby();
  const [mails, records] = [node('Mail'), node('Records')];
  for (const screen of [mails, records]) ui.add(screen, 10);
  records.destroy();
  expect(sent).toEqual([]);
  mails.destroy();
  expect(sent.map(([name]) => name)).toEqual(['Lobby.ad_get']);
});

it('opens the game of a task without fetching it first', async () => {
  await openLobby({ rooms: [{ cls: PlayType.GAME_ANDARBAHAR }] });
  const joined = vi.fn();
  EventHelper.Instance.Global.bind(GameUIEvent.LOBBY_CASH_JOIN, ({ detail }) => joined(detail));
  tell(SEVEN_DAYS_TASK.OPEN_GAME, PlayType.GAME_ANDARBAHAR);
  expect(joined.mock.calls).toEqual([['8_1']]);
});

it('hands out the reward for an update, or says why there is none', async () => {
  const { tips } = await openLobby();
  const rewards = vi.spyOn(PopHelper.prototype, 'showReward').mockReturnValue();
  tell(UserEvent.USER_UPDATE_REWARD, { result: false, msg: 'Too late' });
  expect([tips, rewards.mock.calls]).toEqual([['Too late'], []]);
  tell(UserEvent.USER_UPDATE_REWARD, { result: true, reward: { 1: 5 } });
  expect(rewards.mock.lastCall?.slice(0, 3)).toEqual([{ 1: 5 }, undefined, 'Update successful! You get:']);
});
