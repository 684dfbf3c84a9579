import { Component } from '#engine';
import { WalletProxy } from '../../model/WalletProxy';
import { afterNotice, type Notice } from '../../model/wallet/notices';

/** Sells something: what the operator has to say on payments is asked for early, and read before the player pays. */
export abstract class OfferView extends Component {
  private noticeData: Notice | undefined;

  override onLoad(): void {
    WalletProxy.Instance.getNoticeList('AddCash', (notice) => {
      this.noticeData = notice;
    });
  }

  protected afterNotice(pay: () => void, leftTitle?: string): void {
    afterNotice(this.noticeData, pay, leftTitle);
  }
}
