import { after, type Milliseconds, ports } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import type { HttpReply } from '#src/Game/fromework/net/HttpClient';
import { NetHttp, QuietHttp } from '#src/Game/fromework/net/NetHttp';
import { readJson } from '#src/Game/fromework/net/NetUtils';
import { ShopEvent } from '../global/enum/game/Event';
import { PopHelper } from '../global/PopHelper';
import { type Sent, toList, toRecord } from './common/record';
import { LanguageModel } from './LanguageModel';
import { user } from './user';
import { WalletProxy } from './WalletProxy';
import { loginWatch } from './wallet/loginOver';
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

  /**
   * The service credits what the store's receipt proves, once. It is paid already, so it goes out until it is answered,
   * also in the next run.
   */
  sendReceipt(receipt: string, product_id: string): void {
    keep({ ...kept(), [receipt]: product_id });
    const order = { gift_id: '', amount: '', user_name: '', mobile_type: mobileType() };
    const payer = { tel_phone: '', email: '', upi: '' };
    const data = { ...player(), ...order, ...payer, receipt, product_id };
    const isLoginOver = loginWatch();
    const send = () => QuietHttp.Instance.sendOnce('POST', urlOf('pay'), data, take);
    const take = (answer: HttpReply | undefined) => {
      const { code, data } = answer ? readReply(answer) : {};
      if (code === undefined) {
        after(PAUSE, send);
        return;
      }
      // it goes out again with the next login
      if (isLoginOver(code)) return;
      keep({ ...kept(), [receipt]: undefined });
      if (code === 1) showOutcome(String(toRecord(data).status));
    };
    send();
  }
  /** Some are left from the last run. */
  sendKeptReceipts(): void {
    for (const [receipt, product] of Object.entries(kept())) this.sendReceipt(receipt, String(product));
  }
}

/** Products by the receipts that nobody has answered, of this player. */
const kept = (): Sent => toRecord(readJson(ports().vault.get(placeOfReceipts()) ?? ''));
const keep = (receipts: Sent): void => ports().vault.set(placeOfReceipts(), JSON.stringify(receipts));
const placeOfReceipts = (): string => `Unanswered_receipts${user.uid}`;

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
