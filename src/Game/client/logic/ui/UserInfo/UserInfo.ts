import {
  type Button,
  bindings,
  type EditBox,
  find,
  type Label,
  type Node,
  type Seconds,
  type Sprite,
} from '#engine';
import { countDown } from '#src/Game/client/component/countDown';
import type { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { showOwnHead } from '#src/Game/client/component/ownHead';
import { slideIn, slideOut } from '#src/Game/client/component/pop/slide';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { PhoneEvent, PlatformEvent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { ErrorCode, VerificationType } from '#src/Game/client/global/enum/game/Game';
import { restButton, wakeButton } from '#src/Game/client/global/enum/game/UIUtils';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { isPictureOf, pickedPicture, pickPicture } from '#src/Game/client/global/pickedPicture';
import { say } from '#src/Game/client/global/say';
import { toInteger, toRecord } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { type CodeReply, PhoneProxy } from '#src/Game/client/model/PhoneProxy';
import { updateUser, user } from '#src/Game/client/model/user';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { walletData } from '#src/Game/client/model/wallet';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import * as TStr from '#src/Game/fromework/global/TStr';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import * as Platform from '#src/Game/platform/Platform';
import { askForOldPhone, tellNotBound } from '../../Wallet/askForCode';
import { openWithdraw } from '../../Wallet/opening';
import { openPanel } from '../Lobby/opening';
import { updatePlayerAvatarFrame } from '../NewVip/NewVipModel';

const { SMS_TYPE_BIND_PHONE, SMS_TYPE_CHANGE_PHONE } = VerificationType;
const INDIA = 91;
/** How long the button stays disabled after the answer: further quick taps would only bring up an error. */
const BURST: Seconds = 0.5;
/** The `openType` if the player wants to withdraw, which needs a phone number. */
const TO_WITHDRAW = 1;

/** The player's profile: name, picture and phone number. */
export class UserInfo extends Listener {
  AlertPanel!: Node;
  /** The choice between camera and album. */
  SelectPanel!: Node;
  UserHeadImage!: Sprite;
  UserHeadFrame!: Node;
  NameInput!: EditBox;
  /** Shown with a phone number. */
  PhoneInfoNode!: Node;
  PhoneNumber!: Label;
  EditButton!: Node;
  /** Shown without one, or while it is being changed. */
  PhoneTipsNode!: Node;
  PhoneInputNode!: Node;
  SaveButton!: Button;
  PhoneInput!: NumericLabel;
  OTPInput!: NumericLabel;
  SendOTPButton!: Button;
  SendOTPButtonTitle!: Node;
  /** Seconds until another code may be sent. */
  Time!: Label;

  private _openType = 0;
  /** The code went to this number. */
  private _otpPhoneNumber = '';

  protected override readonly events = {
    [PlatformEvent.PLATFORM_PICK_ALBUM_COMPLETED]: this.selectImgSuccess,
    [PlatformEvent.PLATFORM_TAKE_PHOTO_COMPLETED]: this.selectImgSuccess,
    [WalletEvent.KYC_MOBILE_BIND_CODE]: this.refreshOtp,
    [WalletEvent.KYC_MOBILE_BIND_PHONE]: this.onMobileBindPhone,
    [PhoneEvent.PHONE_CHECK_CODE]: this.onCheckPhoneOTP,
  };
  protected override readonly messages = {
    [S2C.ERROR.ERROR_CODE]: this.onRefused,
  };

  override onEnable(): void {
    super.onEnable();
    bindings.watch('user.headUrl', this._refreshHeadImg, this);
  }
  override onDisable(): void {
    super.onDisable();
    bindings.unwatch('user.headUrl', this._refreshHeadImg, this);
  }

  InitView(openType = 0): void {
    this._openType = openType;
    this.NameInput.text = user.name;
    this._refreshHeadImg();
    updatePlayerAvatarFrame(this.UserHeadImage.node, this.UserHeadFrame);
    const { defaultPhone } = PhoneProxy.Instance;
    if (defaultPhone) this.PhoneInput.string = defaultPhone;
    this.refreshPhone();
    slideIn(this.node, this.AlertPanel);
  }

  onCloseClicked(): void {
    slideOut(this.node, this.AlertPanel, () => UIHelper.Instance.removeMaskLayer(this.node));
  }

  // ---- name and picture

  /** The new name shows at once, whatever the service says to it. */
  onChangeNameClicked(): void {
    const name = this.NameInput.text.trim();
    if (!name) say('KYC_DOC_INPUT_TIP_3');
    if (!name || name === user.name) return;
    updateUser({ name });
    WalletProxy.Instance.sendUserApply(name);
  }

  onHeadClicked(): void {
    openPanel(UIPath.HallHeadChange);
  }
  showSelectImage(): void {
    this.SelectPanel.active = true;
  }
  hideSelectImage(): void {
    this.SelectPanel.active = false;
  }
  onCameraClicked(): void {
    this.hideSelectImage();
    pickPicture('camera', 'head');
  }
  onCalleryClicked(): void {
    this.hideSelectImage();
    pickPicture('album', 'head');
  }
  private selectImgSuccess({ detail }: BusEvent<string>): void {
    const picture = isPictureOf('head') && pickedPicture(detail);
    if (picture) WalletProxy.Instance.sendUserApply('', picture);
  }

  private _refreshHeadImg(): void {
    showOwnHead(this.UserHeadImage, ({ message }) => console.log('Set load head error:', message));
  }

  // ---- the phone number

  refreshPhone(): void {
    const { userPhone } = walletData;
    this.PhoneNumber.text = LanguageModel.getString('USER_INFO_YOUR_PHONE') + userPhone;
    this.showPhone(userPhone !== 0);
  }

  private showPhone(isBound: boolean): void {
    this.PhoneInfoNode.active = this.EditButton.active = isBound;
    this.PhoneTipsNode.active = this.PhoneInputNode.active = this.SaveButton.node.active = !isBound;
    if (!isBound) this.refreshOtp();
  }

  onSendOTpClicked(): void {
    const phone = this.PhoneInput.string;
    if (!TStr.checkType(phone, 'indiaPhone')) {
      say('KYC_INPUT_TIP_1');
      return;
    }
    this._otpPhoneNumber = phone;
    restButton(this.SendOTPButton);
    PhoneProxy.Instance.sendGetVerificationCode(SMS_TYPE_BIND_PHONE, phone, INDIA);
  }

  onSaveClicked(): void {
    const code = this.OTPInput.string;
    if (!code) {
      say('KYC_INPUT_TIP_2');
      return;
    }
    restButton(this.SaveButton);
    WalletProxy.Instance.sendBindPhone(this._otpPhoneNumber, INDIA, code);
    Platform.sendSaveInformationEvent();
  }

  private readonly wakeSave = (): void => wakeButton(this.SaveButton);

  /** Empties a field whose code is wrong or whose number is taken: a full field takes no more digits. */
  private onRefused({ detail }: BusEvent): void {
    this.scheduleOnce(this.wakeSave, BURST);
    const code = toInteger(toRecord(detail).c);
    if (code === ErrorCode.USER_CODE_FAIL) this.OTPInput.string = '';
    if (code !== ErrorCode.USER_PHONE_EXIST) return;
    this.OTPInput.string = this.PhoneInput.string = '';
    this.refreshOtp();
  }
  private onMobileBindPhone({ detail: isBound }: BusEvent): void {
    this.scheduleOnce(this.wakeSave, BURST);
    this.OTPInput.string = '';
    if (!isBound) {
      tellNotBound();
      return;
    }
    this.refreshPhone();
    if (this._openType !== TO_WITHDRAW) return;
    this._openType = 0;
    this.onCloseClicked();
    if (!find('Canvas/UILayer/WalletWithdraw')) openWithdraw();
  }

  onEditClicked(): void {
    if (walletData.userPhone) askForOldPhone();
    else say('KYC_OPT_FAILED');
  }
  private onCheckPhoneOTP({ detail }: BusEvent<CodeReply>): void {
    if (detail?.sms_type !== SMS_TYPE_CHANGE_PHONE) return;
    if (!detail.result) {
      say('KYC_OPT_FAILED');
      return;
    }
    // a full field takes no more digits
    this.PhoneInput.string = '';
    this.showPhone(false);
  }

  refreshOtp(): void {
    wakeButton(this.SendOTPButton);
    const wait = PhoneProxy.Instance.getCountDown(SMS_TYPE_BIND_PHONE, this.PhoneInput.string);
    countDown(this.Time, wait, (left) => {
      this.SendOTPButton.interactable = this.SendOTPButtonTitle.active = left === 0;
      this.Time.node.active = left > 0;
      this.Time.text = left;
    });
  }
}
