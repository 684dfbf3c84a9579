import { expect, it } from 'vitest';
import { Common } from '../../../model/CommonModel';
import { updateUser } from '../../../model/user';
import { VIPProxy } from '../../../model/VIPProxy';
import { VIPLogic } from './VIPLogic';

it('tells what a deposit brings at the level of the player', () => {
  const { Instance: logic } = VIPLogic;
  updateUser({ vip_level: 2 });
  expect(logic.getRechargeBonus(1000)).toBeUndefined();
  VIPProxy.Instance.vipConfig = [5, 3, 1].map(
    (recharge_rate, level) => new Common.VIPLevelConfig({ level, recharge_rate }),
  );
  expect([0, 29, 1000].map((amount) => logic.getRechargeBonus(amount))).toEqual([0, 0.29, 10]);
  updateUser({ vip_level: 1 });
  expect(logic.getRechargeBonus(333)).toBe(9.99);
  expect([0, 150, 151].map((exp) => logic.vipExp2Recharge(exp))).toEqual([0, 15, 16]);
});
