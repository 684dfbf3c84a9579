import * as TFloat from '#src/Game/fromework/global/TFloat';
import { numFixed } from '#src/Game/fromework/global/TNumber';
import type { Common } from '../../../model/CommonModel';
import { user } from '../../../model/user';
import { VIPProxy } from '../../../model/VIPProxy';

/** Where the player stands in the table of VIP levels. */
export class VIPLogic {
  static readonly Instance = new VIPLogic();

  /** Needs a table. */
  isMaxLevel(): boolean {
    return user.vip_level >= (VIPProxy.Instance.vipConfig.at(-1)?.level ?? 0);
  }
  /** Of the player's level, unless another is given. */
  getVipConfig(level = user.vip_level): Common.VIPLevelConfig | undefined {
    return VIPProxy.Instance.vipConfig.findLast((row) => row.level === level);
  }
  /** What the player lacks for the next level. */
  get nextExp(): number {
    const next = this.getVipConfig(user.vip_level + 1);
    return next ? numFixed((next.exp ?? 0) - user.vip_exp, 1) : 0;
  }
  /** The deposit that brings so much experience. */
  vipExp2Recharge(experience: number): number {
    return Math.ceil(experience / 10);
  }
  /** What the player's level adds to a deposit, in whole hundredths. Without a table nothing is known of it. */
  getRechargeBonus(amount: number): number | undefined {
    const level = this.getVipConfig();
    return level && Math.floor(TFloat.mul(amount, level.recharge_rate ?? 0)) / 100;
  }
}
