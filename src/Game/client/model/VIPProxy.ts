import { single } from '#src/Game/fromework/global/single';
import { tell } from '../../fromework/global/event/EventHelper';
import { VIPEvent } from '../global/enum/game/Event';
import { RedDotKey } from '../global/enum/game/Game';
import { PopHelper } from '../global/PopHelper';
import { Common } from './CommonModel';
import { toRecord, toRecords } from './common/record';
import { RedDotModel, showRedDot } from './RedDotModel';
import { ClientSwitch, checkSwitch, toAmounts } from './user';
import { WalletProxy } from './WalletProxy';
import { account, ask, moveMoney, player } from './wallet/service';

/** The balance from which a gift is paid. */
export const VIPPayType = { DEPOSIT: 1, WITHDRAW: 2 } as const;
export type VIPPayType = (typeof VIPPayType)[keyof typeof VIPPayType];

/** Whether a gift can be bought: `buy_lock`. */
export const VIPBuyLock = { LOCKED: 1, BOUGHT: 2, FOR_SALE: 3 } as const;
export type VIPBuyLock = (typeof VIPBuyLock)[keyof typeof VIPBuyLock];

/** The type of red dot that comes back with the next run. */
const ONCE_A_RUN = 1;

/** The VIP levels that experience brings: what each offers, its gifts, and its terms of withdrawal. */
export class VIPProxy {
  static get Instance(): VIPProxy {
    return single(VIPProxy);
  }

  vipConfig: readonly Common.VIPLevelConfig[] = [];
  vipShopData: readonly Common.VIPShopGift[] = [];
  readonly vipWithdrawRule = new Common.VIPWithdrawRule();
  /** Gifts that are being bought. */
  private readonly underWay = new Set<number>();

  sendGetVIPPermissions(): void {
    ask('vipPermissions', account(), ({ data }) => {
      this.vipConfig = toRecords(data, Common.VIPLevelConfig);
      tell(VIPEvent.VIP_GET_CONGIF);
    });
  }

  sendGetGiftList(): void {
    ask('getGiftList', account(), ({ data }) => {
      this.vipShopData = toRecords(toRecord(data).list, Common.VIPShopGift);
      const isDue =
        checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_VIP_STORE) &&
        RedDotModel.Instance.checkRedDotTime(RedDotKey.VIPShop, ONCE_A_RUN);
      const waiting = this.vipShopData.filter(({ buy_lock }) => buy_lock === VIPBuyLock.FOR_SALE);
      showRedDot(RedDotKey.VIPShop, isDue ? waiting.length : 0);
      tell(VIPEvent.VIP_GET_GIFT_LIST);
    });
  }

  /** Buys a gift only once, even if the player taps both balances to pay from. */
  sendVIPGiftBuy(gift: number, payType: VIPPayType): void {
    if (this.underWay.has(gift)) return;
    this.underWay.add(gift);
    moveMoney('vipGiftBuy', { ...account(), vipGiftId: gift, payType }, (outcome) => {
      this.underWay.delete(gift);
      this.sendGetGiftList();
      if (outcome.kind === 'refused') tell(VIPEvent.VIP_SHOP_BUY_FAILED, outcome.code);
      if (outcome.kind !== 'done') return;
      // so that a tap before the new list is here doesn't buy it again
      for (const pack of this.vipShopData) if (pack.gift_id === gift) pack.buy_lock = VIPBuyLock.BOUGHT;
      PopHelper.Instance.showReward(toAmounts(outcome.reply.data));
      WalletProxy.Instance.sendGetUserWallet();
    });
  }

  sendGetWithdrawGear(): void {
    ask('getwithviprule', player(), ({ data }) => {
      this.vipWithdrawRule.refresh(data);
      tell(VIPEvent.VIP_GET_WITHDRAW_RULE);
    });
  }
}
