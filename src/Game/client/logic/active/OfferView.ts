import { say } from '#src/Game/client/global/say';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { Common } from '../../model/CommonModel';
import { WalletProxy } from '../../model/WalletProxy';
import { afterNotice, type Notice } from '../../model/wallet/notices';
import type { Offer } from '../../model/wallet/payment';
import { WalletHelper } from '../Wallet/WalletHelper';

/** A pop-up that sells something. Before paying, the player reads the operator's notice on payments. */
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

  /** Orders a deposit. `ordered` runs once the service has accepted it, even if this is closed by then. */
  protected order(amount: number, offer: Offer, ordered: () => void): void {
    this.afterNotice(() =>
      WalletProxy.Instance.sendPayment(amount, offer, (outcome) => {
        WalletHelper.Instance.onPayment(outcome);
        if (outcome.kind === 'done') ordered();
      }),
    );
  }

  /** Orders a deposit of a recharge activity. `pack` is undefined until the service has described it. */
  protected orderPackage(activity: number, pack: Common.AddCashData | undefined, ordered: () => void): void {
    if (!pack) {
      say('RECHARGE_INPUT_TIPS1');
      return;
    }
    const { amount = 0, deposit = 0, bonus = 0 } = pack;
    this.order(amount, { gift_id: activity, cashback: deposit, bonus }, ordered);
  }
}
