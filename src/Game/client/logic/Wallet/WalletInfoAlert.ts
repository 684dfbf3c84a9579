import { Component, type EditBox, type Node } from '#engine';
import type { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { slideIn, slideOut } from '#src/Game/client/component/pop/slide';
import { say } from '#src/Game/client/global/say';
import { PhoneProxy } from '#src/Game/client/model/PhoneProxy';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { checkType } from '#src/Game/fromework/global/TStr';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** Asks for the name and the phone number of the player who pays. */
export class WalletInfoAlert extends Component {
  AlertPanel!: Node;
  NameInput!: EditBox;
  PhoneInput!: NumericLabel;

  private submitted: (() => void) | undefined;

  /** `submitted` runs once the player has entered both. */
  InitView(submitted?: () => void): void {
    this.submitted = submitted;
    const { user_name, tel_phone } = WalletProxy.Instance.rechargeUserInfo;
    this.NameInput.text = user_name ?? '';
    this.PhoneInput.string = tel_phone || PhoneProxy.Instance.defaultPhone;
    slideIn(this.node, this.AlertPanel);
  }

  onSubmitClicked(): void {
    const [name, phone] = [this.NameInput.text, this.PhoneInput.string];
    if (!name) say('KYC_DOC_INPUT_TIP_3');
    else if (!checkType(phone, 'indiaPhone')) say('KYC_INPUT_TIP_1');
    else {
      WalletProxy.Instance.sendSetRechargeUserInfo(name, phone);
      const { submitted } = this;
      this.onCloseClicked();
      submitted?.();
    }
  }
  /** Drops the callback: a player who closes the alert doesn't go on to pay. */
  onCloseClicked(): void {
    this.submitted = undefined;
    slideOut(this.node, this.AlertPanel, () => UIHelper.Instance.removeMaskLayer(this.node));
  }
}
