import { say } from '#src/Game/client/global/say';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { Common } from '../../model/CommonModel';
import { WalletProxy } from '../../model/WalletProxy';
import { afterNotice, type Notice } from '../../model/wallet/notices';
import type { Offer } from '../../model/wallet/payment';
import { WalletHelper } from '../Wallet/WalletHelper';

/** Sells something: what the operator has to say on payments is asked for early, and read before the player pays. */
export abstract class OfferView extends Listener {
  private noticeData: Notice | undefined;

  override onLoad(): void {
    WalletProxy.Instance.getNoticeList('AddCash', (notice) => {
      this.noticeData = notice;
    });
  }

  protected afterNotice(pay: () => void, goOnText?: string): void {
    afterNotice(this.noticeData, pay, goOnText);
  }

  /** Orders a deposit; `ordered` runs when the service has taken the order, also after this has closed. */
  protected order(amount: number, offer: Offer, ordered: () => void): void {
    this.afterNotice(() =>
      WalletProxy.Instance.sendPayment(amount, offer, (outcome) => {
        WalletHelper.Instance.onPayment(outcome);
        if (outcome.kind === 'done') ordered();
      }),
    );
  }

  /** A deposit of a recharge activity, which may still have to be told. */
  protected orderPackage(activity: number, pack: Common.AddCashData | undefined, ordered: () => void): void {
    if (!pack) {
      say('RECHARGE_INPUT_TIPS1');
      return;
    }
    const { amount = 0, deposit = 0, bonus = 0 } = pack;
    this.order(amount, { gift_id: activity, cashback: deposit, bonus }, ordered);
  }
}
