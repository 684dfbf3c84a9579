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

/** Coins that the phone's own store sells. */
export interface Product {
  readonly GameCurrency: string;
  /** The price in rupees. */
  readonly amount: string;
}
const readProduct = ({ GameCurrency, amount }: Sent): Product => ({
  GameCurrency: String(GameCurrency ?? ''),
  amount: String(amount ?? ''),
});

/** The text that tells how a purchase went, by the service's status. */
const outcomes: Readonly<Record<string, string>> = {
  1: 'COMMON_SUCCESS',
  2: 'COMMON_FAILED',
  3: 'STORE_PENDING',
};

/** How long to wait before a receipt without an answer is sent again. */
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
   * Sends a receipt of the store, for which the service credits the coins once. The player has already paid,
   * so it is sent until it is answered, even in the next run.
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
      // the receipt is sent again after the next login
      if (isLoginOver(code)) return;
      keep({ ...kept(), [receipt]: undefined });
      if (code === 1) showOutcome(String(toRecord(data).status));
    };
    send();
  }
  /** Sends the receipts that the last run left unanswered. */
  sendKeptReceipts(): void {
    for (const [receipt, product] of Object.entries(kept())) this.sendReceipt(receipt, String(product));
  }
}

/** This player's unanswered receipts, each with its product. */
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
