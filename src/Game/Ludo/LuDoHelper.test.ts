import { expect, test } from 'vitest';
import { updateUser } from '../client/model/user';
import { LuDoHelper } from './LuDoHelper';
import { getMoney } from './PlayerInfo';

test.each([
  ['in their order, beginning with the player', [11, 12, 10, 13], [10, 13, 11, 12]],
  ['and gives free places their number as an id', [12, 10, 0, 0], [10, 1, 2, 12]],
  ["in the room's order if the player is not one of them", [11, 12, 13, 14], [11, 12, 13, 14]],
])('seats players %s', (_, join_order, seats) => {
  updateUser({ uid: 10 });
  const { Instance } = LuDoHelper;
  Instance.initData({ rid: 5, room_data: { join_order }, user_data: {} });
  expect([0, 1, 2, 3].map((seat) => Instance.getTableUidByIndex(seat))).toEqual(seats);
  expect([Instance.getTableIndexByUid(String(seats[3])), Instance.getTableIndexByUid(99)]).toEqual([3, -1]);
});

test.each([
  [12.345, '12.34'],
  [0.29, '0.29'],
  [99_999.999, '99999.99'],
  [100_000, '100K'],
  [999_999, '1000K'],
  [1_234_567, '1.23M'],
  [1_500_000, '1.5M'],
])('writes %d as %s', (amount, text) => {
  expect(getMoney(amount)).toBe(text);
});
