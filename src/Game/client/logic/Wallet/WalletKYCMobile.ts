import type { EditBox, Label, Node } from '#engine';
import type { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { PhoneEvent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { ErrorCode, VerificationType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { say } from '#src/Game/client/global/say';
import { toInteger, toRecord } from '#src/Game/client/model/common/record';
import type { CodeReply } from '#src/Game/client/model/PhoneProxy';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { walletData } from '#src/Game/client/model/wallet';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { checkType } from '#src/Game/fromework/global/TStr';
import { askForCode, askForOldPhone, tellNotBound } from './askForCode';

const { SMS_TYPE_BIND_PHONE, SMS_TYPE_CHANGE_PHONE } = VerificationType;
const INDIA = 91;

/** The part of the screen for the phone number, or for the e-mail address. */
export interface Contact {
  /** Asks for a number or address: the first one, or one to replace it. */
  readonly form: Node;
  /** Shows the one that is bound, with a button to change it. */
  readonly bound: Node;
  readonly value: Label;
}

/** The player's phone and e-mail address, each of which the service confirms. */
export class WalletKYCMobile extends Listener {
  Phone!: Contact;
  MobileInput!: NumericLabel;
  Email!: Contact;
  EmailInput!: EditBox;

  protected override readonly events = {
    [WalletEvent.KYC_MOBILE_BIND_PHONE]: this.onMobileBindPhone,
    [WalletEvent.KYC_MOBILE_BIND_EMAIL]: this.onMobileBindEmail,
    [PhoneEvent.PHONE_CHECK_CODE]: this.onCheckPhoneOTP,
  };

  protected override readonly messages = { [S2C.ERROR.ERROR_CODE]: this.onRefused };

  refreshView(): void {
    this.refreshMobile();
    this.refreshEmail();
  }
  private refreshMobile(isVerified = walletData.userPhone !== 0): void {
    show(this.Phone, isVerified, walletData.userPhone);
  }
  private refreshEmail(isVerified = walletData.userEmail !== ''): void {
    show(this.Email, isVerified, walletData.userEmail);
  }

  // ---- the phone

  onMobileInputEnd(): void {
    if (!checkType(this.MobileInput.string, 'indiaPhone')) say('KYC_INPUT_TIP_1');
  }
  onMobileConfirmClicked(): void {
    // drops a leading 0, with which no number begins
    const phone = String(Number(this.MobileInput.string));
    if (!checkType(phone, 'indiaPhone')) {
      say('KYC_INPUT_TIP_1');
      return;
    }
    const bind = (code: string) => WalletProxy.Instance.sendBindPhone(phone, INDIA, code);
    askForCode(phone, SMS_TYPE_BIND_PHONE, bind, 'KYC_INPUT_TIP_2');
  }
  private onMobileBindPhone({ detail: isBound }: BusEvent): void {
    if (isBound) this.refreshMobile();
    else tellNotBound();
  }

  /** Another player has the number. Clears the field, as a full one takes no more digits. */
  private onRefused({ detail }: BusEvent): void {
    if (toInteger(toRecord(detail).c) === ErrorCode.USER_PHONE_EXIST) this.MobileInput.string = '';
  }

  onMobileChangeClicked(): void {
    askForOldPhone();
  }
  private onCheckPhoneOTP({ detail }: BusEvent<CodeReply>): void {
    if (detail?.sms_type !== SMS_TYPE_CHANGE_PHONE) return;
    if (!detail.result) {
      say('KYC_OPT_FAILED');
      return;
    }
    // cleared, as a full field takes no more digits
    this.MobileInput.string = '';
    this.refreshMobile(false);
  }

  // ---- the e-mail address

  onEmailInputEnd(): void {
    if (!checkType(this.EmailInput.text, 'email')) say('KYC_INPUT_TIP_3');
  }
  onEmailComfirmClicked(): void {
    const address = this.EmailInput.text;
    if (checkType(address, 'email')) WalletProxy.Instance.sendBindEmail(address);
    else say('KYC_INPUT_TIP_3');
  }
  private onMobileBindEmail({ detail: isBound }: BusEvent): void {
    if (isBound) this.refreshEmail();
    else tellNotBound();
  }
  onEmailChangeClicked(): void {
    this.refreshEmail(false);
  }
}

function show({ form, bound, value }: Contact, isVerified: boolean, text: string | number): void {
  form.active = !isVerified;
  bound.active = isVerified;
  value.text = text;
}
