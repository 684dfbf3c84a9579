import { single } from '#src/Game/fromework/global/single';
import * as TFloat from '#src/Game/fromework/global/TFloat';
import { inTenths } from '#src/Game/fromework/global/TNumber';
import type { Common } from '../../../model/CommonModel';
import { LanguageModel } from '../../../model/LanguageModel';
import { user } from '../../../model/user';
import { VIPBuyLock, VIPProxy } from '../../../model/VIPProxy';

const { LOCKED, FOR_SALE } = VIPBuyLock;

/** Where the player stands in the table of VIP levels. */
export class VIPLogic {
  static get Instance(): VIPLogic {
    return single(VIPLogic);
  }

  /** False until the table of levels is known. */
  isMaxLevel(): boolean {
    const { vipConfig } = VIPProxy.Instance;
    return vipConfig.length > 0 && user.vip_level >= (vipConfig.at(-1)?.level ?? 0);
  }
  /** The row of a level, by default the player's own. */
  getVipConfig(level = user.vip_level): Common.VIPLevelConfig | undefined {
    return VIPProxy.Instance.vipConfig.findLast((row) => row.level === level);
  }
  /** The experience that the player lacks for the next level. */
  get nextExp(): number {
    return this.getExpByLevel(user.vip_level + 1);
  }
  /** The experience that the player lacks for a level; 0 if the level is not in the table. */
  getExpByLevel(level: number): number {
    const row = this.getVipConfig(level);
    return row ? inTenths((row.exp ?? 0) - user.vip_exp) : 0;
  }
  /** The player's level and, if the table is known, what is missing for the next one. */
  get levelText(): string {
    if (VIPProxy.Instance.vipConfig.length === 0) return `VIP ${user.vip_level}`;
    if (this.isMaxLevel()) return LanguageModel.getString('VIP_TIPS_LEVEL_MAX');
    return LanguageModel.getString('VIP_TIPS_LEVEL_EXP', { level: user.vip_level, exp: this.nextExp });
  }

  /** The row at which the shop opens: the first pack that can be bought, or else the first to come. */
  getVIPShopIndex(): number {
    const { vipShopData } = VIPProxy.Instance;
    const first = (lock: number) => vipShopData.findIndex(({ buy_lock }) => buy_lock === lock);
    return Math.max(0, first(FOR_SALE) === -1 ? first(LOCKED) : first(FOR_SALE));
  }
  /** The row of the player's level. */
  getVIPDetailIndex(): number {
    return Math.max(
      0,
      VIPProxy.Instance.vipConfig.findIndex(({ level }) => level === user.vip_level),
    );
  }
  /** The deposit that brings this much experience. */
  vipExp2Recharge(experience: number): number {
    return Math.ceil(experience / 10);
  }
  /** What the player's level adds to a deposit, rounded down to hundredths; undefined without a table. */
  getRechargeBonus(amount: number): number | undefined {
    const level = this.getVipConfig();
    return level && Math.floor(TFloat.mul(amount, level.recharge_rate ?? 0)) / 100;
  }
}
