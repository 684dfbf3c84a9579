import { after, type Milliseconds } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import { NetHttp, quietHttp } from '#src/Game/fromework/net/NetHttp';
import { readJson } from '#src/Game/fromework/net/NetUtils';
import { ShopEvent } from '../global/enum/game/Event';
import { PopHelper } from '../global/PopHelper';
import { type Sent, toList, toRecord } from './common/record';
import { LanguageModel } from './LanguageModel';
import { WalletProxy } from './WalletProxy';
import { mobileType } from './wallet/payment';
import { player, readReply, urlOf } from './wallet/service';

/** Coins for the price that the phone's own store takes. */
export interface Product {
  readonly GameCurrency: string;
  /** Rupees. */
  readonly amount: string;
}
const readProduct = ({ GameCurrency, amount }: Sent): Product => ({
  GameCurrency: String(GameCurrency ?? ''),
  amount: String(amount ?? ''),
});

/** What became of a purchase: the texts for what the service tells. */
const outcomes: Readonly<Record<string, string>> = {
  1: 'COMMON_SUCCESS',
  2: 'COMMON_FAILED',
  3: 'STORE_PENDING',
};

/** Before a receipt that has not been answered goes out again. */
const PAUSE: Milliseconds = 5000;

/** Purchases in the phone's own store. */
export class ShopProxy {
  static get Instance(): ShopProxy {
    return single(ShopProxy);
  }

  sendProductList(): void {
    NetHttp.Instance.get(urlOf('iosPayAmountType'), player(), ({ response }) => {
      tell(ShopEvent.SHOP_PRODUCT_LIST, toList(readJson(response)).map(toRecord).map(readProduct));
    });
  }

  /** The service credits what the store's receipt proves, once. It is paid already, so it goes out until it is answered. */
  sendReceipt(receipt: string, product_id: string): void {
    const order = { gift_id: '', amount: '', user_name: '', mobile_type: mobileType() };
    const payer = { tel_phone: '', email: '', upi: '' };
    const data = { ...player(), ...order, ...payer, receipt, product_id };
    quietHttp.sendOnce('POST', urlOf('pay'), data, (answer) => {
      const { code, data } = answer ? readReply(answer) : {};
      if (code === undefined) after(PAUSE, () => this.sendReceipt(receipt, product_id));
      if (code === 1) showOutcome(String(toRecord(data).status));
    });
  }
}

function showOutcome(status: string): void {
  const refresh = () => WalletProxy.Instance.sendGetUserWallet();
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString(outcomes[status] ?? 'STORE_DONE'),
    rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
    rightCallFunc: refresh,
    cancelCallFunc: refresh,
  });
}
