import { beforeEach, expect, test, vi } from 'vitest';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { useHeadless } from '#src/headless/testing';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { isRecord } from '../../fromework/global/TObj';
import { NetHelper } from '../../fromework/net/NetHelper';
import { readJson, uncodeMsg } from '../../fromework/net/NetUtils';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { LoginType } from '../global/enum/game/Const';
import { withoutPopUps } from '../global/testing';
import { lastLogin, newLogin, renewed } from './lastLogin';
import { ClientSwitch, UserModel, user } from './UserModel';

let device: HeadlessPorts;
const model = () => UserModel.Instance;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  withoutPopUps();
  endRun();
  device = useHeadless();
  model().Init();
});

const sent = () => {
  const message = uncodeMsg(readJson(device.http.last().request.body ?? ''));
  return isRecord(message) && isRecord(message.d) ? { action: message.f, data: message.d } : undefined;
};
const answer = (action: string, data: object) => EventHelper.Instance.Net.emit(`S2C_User_${action}`, data);
const account = { uid: 100_001, token: 't', name: 'Asha' };

test('a phone login is repeated with its token, which is never stored as plain text', () => {
  const typed = { phoneNumber: '9876543210', ac: '91', cd: '123456', pairmark: 2 };
  model().sendLoginPhone(newLogin(LoginType.Phone, typed));
  expect(sent()).toMatchObject({
    action: 'phone_login',
    data: { channel: 'phone', phone: '9876543210', area_code: '91', code: '123456', pairmark: 2 },
  });
  answer('phone_login', { ...account, login_token: 'secret' });
  expect([...device.store.values.values()].join()).not.toMatch(/secret|123456/);

  const login = lastLogin();
  if (login) model().sendLoginPhoneToken(renewed(login));
  expect(sent()).toMatchObject({
    action: 'phone_token_login',
    data: { phone: '9876543210', area_code: '', code: '', login_token: 'secret' },
  });

  model().sendLoginGuest(newLogin(LoginType.Guest));
  answer('guest_login', account);
  expect(lastLogin()).not.toHaveProperty('login_token');
});

test('a token found in the clear still works, and is protected from the next login on', () => {
  const old = { ...newLogin(LoginType.Phone), login_token: 'secret' };
  device.store.set('LastLoginParam', JSON.stringify(old));
  const login = lastLogin();
  expect(login?.login_token).toBe('secret');
  if (login) model().sendLoginPhoneToken(login);
  answer('phone_token_login', { ...account, login_token: 'secret' });
  expect(device.store.get('LastLoginParam')).not.toContain('secret');
});

test('of two logins under way only the last counts, whatever comes of the first', () => {
  model().sendLoginGuest(newLogin(LoginType.Guest));
  const first = device.http.last();
  model().sendLoginOther(newLogin(LoginType.Google, { openID: 'g-1' }));
  expect(sent()).toMatchObject({
    action: 'open_platform_login',
    data: { channel: 'google', open_id: 'g-1', name: '', head_url: '' },
  });
  const reply = (f: string, uid: number) => ({ m: 'User', f, d: { ...account, uid } });
  device.http.last().reply(reply('open_platform_login', 2));
  first.reply(reply('guest_login', 1));
  expect([user.uid, lastLogin()]).toMatchObject([2, { type: 'google', openID: 'g-1' }]);
});

test('messages that waited for the connection before a login are never sent', () => {
  const net = NetHelper.Instance;
  net.WebSocketUrl = 'ws://game';
  net.send({ m: 'Lobby', f: 'get_rooms', d: { u: 99 } });
  model().sendLoginGuest(newLogin(LoginType.Guest));
  answer('guest_login', account);
  net.connect();
  device.sockets.last.accept();
  expect(device.sockets.last.sent).toEqual([]);
});

test('a login names the friend who has invited the player', () => {
  Object.assign(GlobalValue.getInstance(), { userParentUid: 77, parentChannel: '5' });
  model().sendLoginGuest(newLogin(LoginType.Guest));
  expect(sent()?.data).toMatchObject({ parent_uid: 77, spread_source: '5', is_image_package: true });
  Object.assign(GlobalValue.getInstance(), { userParentUid: 0, parentChannel: '' });
});

test('a login sets the account, and a collected reward goes back to 0 in both currencies', () => {
  answer('guest_login', { ...account, client_func_switch: 256, update_reward: { 1: 5, 4: 2 } });
  expect([device.store.get('CommonUserUid'), device.store.get('isRelogin')]).toEqual(['100001', 'false']);
  expect(UserModel.checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_REFER)).toBe(true);
  answer('update_reward', { result: 1 });
  expect(user.update_reward).toEqual({ 1: 0, 4: 0 });
  answer('get_vip_info', { vip_level: 3 });
  expect([user.vip_level, user.vip_exp]).toEqual([3, 0]);
});
