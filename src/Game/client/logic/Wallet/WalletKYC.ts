import type { Toggle } from '#engine';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { WalletHelper } from './WalletHelper';
import type { WalletKYCDocument } from './WalletKYCDocument';
import type { WalletKYCMobile } from './WalletKYCMobile';

/** Verifies who the player is: first by a phone and an e-mail address, then by a document. */
export class WalletKYC extends Listener {
  Toggle_Mobile!: Toggle;
  Toggle_Document!: Toggle;
  Mobile!: WalletKYCMobile;
  Document!: WalletKYCDocument;

  protected override readonly events = {
    [WalletEvent.KYC_SELECT_TOGGLE]: this.selectToggle,
    [WalletEvent.RECENT_CHECK_PHONE_MAIL]: this.checkPhoneMail,
  };

  InitView(): void {
    WalletProxy.Instance.sendPhoneMailState();
    this.onToggleMobClicked();
  }

  onToggleMobClicked(): void {
    this.show(false);
    this.Mobile.refreshView();
  }
  onToggleDocClicked(): void {
    this.show(true);
    this.Document.refreshView();
    WalletProxy.Instance.sendGetKycResult();
  }
  onServiceClicked(): void {
    WalletHelper.Instance.openSerciveView();
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private show(isDocument: boolean): void {
    this.Toggle_Mobile.checked = !isDocument;
    this.Toggle_Document.checked = isDocument;
    this.Mobile.node.active = !isDocument;
    this.Document.node.active = isDocument;
  }

  /** 1 shows the documents. 0, which arrives without a payload, shows the phone and the e-mail address. */
  private selectToggle({ detail: index }: BusEvent<number>): void {
    if (index === 1) this.onToggleDocClicked();
    else this.onToggleMobClicked();
  }
  private checkPhoneMail(): void {
    this.Mobile.refreshView();
  }
}
