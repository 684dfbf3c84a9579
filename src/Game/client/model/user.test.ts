import { afterEach, expect, test } from 'vitest';
import { bindings } from '#engine';
import { ClientSwitch, checkSwitch, refreshUser, updateUser, user } from './user';

afterEach(() => refreshUser(undefined));

test('a login reply replaces the player, and the screens hear of it', () => {
  refreshUser({ uid: 7, name: 'Old', vip_level: 3, sort_coefficient: 1 });
  const seen: unknown[] = [];
  const watch = ({ value }: { value: unknown }) => seen.push(value);
  bindings.watch('user.name', watch);

  refreshUser({
    uid: '1048576',
    name: 'Priya',
    token: null,
    is_first: 1,
    head_url: 12,
    daily_reward: { 10: '25' },
  });
  updateUser({ vip_exp: 40 });

  expect(user).toMatchObject({
    uid: 1048576,
    token: '',
    isFirstLogin: true,
    headUrl: '12',
    vip_level: 0,
    vip_exp: 40,
    sort_coefficient: 2.5,
    daily_reward: { 10: 25 },
  });
  expect(seen).toEqual(['Priya']);
  bindings.unwatch('user.name', watch);
});

test('a feature switch is one bit of the reply', () => {
  refreshUser({ client_func_switch: ClientSwitch.CLIENT_FUNC_SWITCH_REFER + 1 });
  expect([
    checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_REFER),
    checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_SIGN),
  ]).toEqual([true, false]);
});
