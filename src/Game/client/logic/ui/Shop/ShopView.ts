import { IOSEvent, PlatformEvent, ShopEvent } from '#src/Game/client/global/enum/game/Event';
import { say } from '#src/Game/client/global/say';
import { type Product, ShopProxy } from '#src/Game/client/model/ShopModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView as Rows } from '#src/Game/fromework/component/listView/ListView';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** What Google's billing says in place of a receipt, and the text for the player, if one is needed. */
const refusals: Readonly<Record<string, string | undefined>> = {
  '': 'SHOP_TIPS_FAILED',
  NOTHING: 'SHOP_TIPS_NO_ITEM',
  FAILED: 'SHOP_TIPS_FAILED',
  CANCELED: undefined,
  DISCONNECTED: 'SHOP_TIPS_TIME_OUT',
};

/** Lists what the phone's own store sells. The store itself handles the purchases. */
export class ShopView extends Listener {
  ListView!: Rows;

  protected override readonly events = {
    [ShopEvent.SHOP_PRODUCT_LIST]: this._onProductList,
    [IOSEvent.IOS_IAP_SUCCESS]: this._onPaymentSuccess,
    [IOSEvent.IOS_IAP_FAILED]: this._onPaymentFailed,
    [PlatformEvent.PLATFORM_GOOGLE_BILLING]: this._onGooglePayFinish,
  };

  InitView(): void {
    ShopProxy.Instance.sendProductList();
  }
  onCloseBtnClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private _onProductList({ detail = [] }: BusEvent<readonly Product[]>): void {
    this.ListView.datas = [...detail];
  }
  private _onPaymentSuccess({ detail }: BusEvent<{ recipt: string; productID: string }>): void {
    if (detail) ShopProxy.Instance.sendReceipt(detail.recipt, detail.productID);
  }
  private _onPaymentFailed(): void {
    say('SHOP_TIPS_FAILED');
  }
  private _onGooglePayFinish({ detail: result = '' }: BusEvent<string | undefined>): void {
    if (!Object.hasOwn(refusals, result)) {
      ShopProxy.Instance.sendReceipt(result, '');
      return;
    }
    const reason = refusals[result];
    if (reason) say(reason);
  }
}
