import type { Node, Prefab } from '#engine';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { WalletEvent } from '../../../global/enum/game/Event';
import { Common } from '../../../model/CommonModel';
import { WalletProxy } from '../../../model/WalletProxy';
import { DailyRechargeEvent } from '../ActiveEvent';
import { OfferView } from '../OfferView';
import { DailyRechargeItem } from './DailyRechargeItem';

const MOST = 3;

/** Deposits that bring more today. */
export class DailyRecharge extends OfferView {
  Prefab_Item!: Prefab;
  ItemParent!: Node;

  private activity = 0;

  protected override readonly events = {
    [WalletEvent.RECHARGE_GET_GOODS]: this.showGoods,
    [DailyRechargeEvent.DAILY_RECHARGE_PAY_CLICK]: this.onPayButtonClicked,
  };

  show({ id = 0 }: Common.ActivityData): void {
    this.activity = id;
    WalletProxy.Instance.sendGetRechargeGoods(id);
  }

  onPayButtonClicked({ detail }: BusEvent<Common.AddCashData | undefined>): void {
    this.orderPackage(this.activity, detail, () => {
      if (this.isValid) this.onCloseClicked();
    });
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private showGoods(): void {
    const goods = WalletProxy.Instance.getRechargeGoods(this.activity);
    if (!goods) {
      this.onCloseClicked();
      return;
    }
    this.ItemParent.destroyChildren();
    for (const { amount, deposit, bonus } of goods.slice(0, MOST)) {
      const row = this.ItemParent.add(this.Prefab_Item.instantiate());
      row.get(DailyRechargeItem)?.refreshView(new Common.AddCashData({ amount, deposit, bonus }));
    }
  }
}
