import { expect, it } from 'vitest';
import { Common } from '../../../model/CommonModel';
import { updateUser } from '../../../model/user';
import { VIPProxy } from '../../../model/VIPProxy';
import { VIPLogic } from './VIPLogic';

const { Instance: logic } = VIPLogic;

it('tells what a deposit brings at the level of the player', () => {
  updateUser({ vip_level: 2 });
  expect([logic.getRechargeBonus(1000), logic.isMaxLevel(), logic.nextExp]).toEqual([undefined, false, 0]);
  VIPProxy.Instance.vipConfig = [5, 3, 1].map(
    (recharge_rate, level) => new Common.VIPLevelConfig({ level, recharge_rate }),
  );
  expect([0, 29, 1000].map((amount) => logic.getRechargeBonus(amount))).toEqual([0, 0.29, 10]);
  updateUser({ vip_level: 1 });
  expect(logic.getRechargeBonus(333)).toBe(9.99);
  expect([0, 150, 151].map((exp) => logic.vipExp2Recharge(exp))).toEqual([0, 15, 16]);
});

it.each([
  [[2, 1, 3, 1], 2],
  [[2, 1, 1], 1],
  [[2, 2], 0],
  [[], 0],
])('with packs locked as %j, the store shows the one at index %i first', (locks, index) => {
  VIPProxy.Instance.vipShopData = locks.map((buy_lock) => new Common.VIPShopGift({ buy_lock }));
  expect(logic.getVIPShopIndex()).toBe(index);
});
