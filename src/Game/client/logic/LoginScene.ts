import {
  type Button,
  type Label,
  loop,
  type Milliseconds,
  type Node,
  ports,
  type ScrollView,
  type Seconds,
  type Toggle,
} from '#engine';
import { say } from '#src/Game/client/global/say';
import { GameConfig } from '#src/GameConfig';
import { Listener } from '../../fromework/component/Listener';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { GenerateUUID } from '../../fromework/global/Tools';
import * as TStr from '../../fromework/global/TStr';
import { UIHelper } from '../../fromework/helper/UIHelper';
import type { GoogleAccount } from '../../fromework/names';
import { NetHelper } from '../../fromework/net/NetHelper';
import { NetState } from '../../fromework/net/NetState';
import { readJson } from '../../fromework/net/NetUtils';
import { getDeepvueToken } from '../../platform/Pairmark';
import * as Platform from '../../platform/Platform';
import { GlobalValue } from '../../Script/global/GlobalValue';
import type { NumericLabel } from '../component/NumericLabel';
import { LoginType } from '../global/enum/game/Const';
import { IOSEvent, JavaEvent, PlatformEvent, UserEvent } from '../global/enum/game/Event';
import { ErrorCode, VerificationType } from '../global/enum/game/Game';
import { disableButton, restButton, wakeButton } from '../global/enum/game/UIUtils';
import { S2C } from '../global/enum/net/S2C';
import { toInteger, toRecord } from '../model/common/record';
import { isKnownRefusal } from '../model/ErrorModel';
import { LanguageModel } from '../model/LanguageModel';
import { ACCOUNT, newLogin } from '../model/lastLogin';
import { type CodeReply, PhoneProxy } from '../model/PhoneProxy';
import { UserModel } from '../model/UserModel';
import { isLoggedIn } from '../model/user';
import { WalletProxy } from '../model/WalletProxy';
import { advise } from './advise';
import { connectAfterLogin, enterGame, prepareLobby } from './enterGame';
import { takeReferral } from './referral';
import * as JuniorSecretaryModel from './ui/JuniorSecretary/JuniorSecretaryModel';

const pairmark = 2;
const India = '91';
/** How long a login may take before the waiting indicator covers the buttons. */
const UNCOVERED: Milliseconds = 2000;

/** The ways to log in: a phone and a one-time code, a guest's account, or the account of another platform. */
export class LoginScene extends Listener {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;
  Input!: NumericLabel;
  otpInput!: NumericLabel;
  AgreementToggle!: Toggle;
  otpButton!: Button;
  otpButtonTitle!: Label;
  GoogleButton!: Node;
  GameCenterButton!: Node;
  FacebookButton!: Node;
  GuestButton!: Node;
  /** The policy panel with its title and its pages. One page is shown at a time. */
  alert!: Node;
  title!: Label;
  content!: Node;
  pages!: ScrollView;
  lab_imei!: Label;

  /** A login with another platform's account whose profile is still to come. */
  private platformLogin: { readonly type: LoginType; readonly openID: string } | undefined;

  /** Taps are ignored until then: a second login would end the first and have its requests refused. */
  private busyUntil: Milliseconds = isLoggedIn() ? Number.POSITIVE_INFINITY : 0;
  /** A code was asked for, and the service has not said yet whether it has sent it. */
  private isCodeAwaited = false;
  /** The phone number for which the last code was asked. */
  private codeNumber = '';

  protected override readonly events = {
    [NetState.NET_WEBSOCKET_CONNECT_OPEN]: this.onConnected,
    [NetState.NET_HTTP_NO_MESSAGE]: this.onNoMessage,
    [UserEvent.USER_LOGIN_SUCCESS]: this.onLoggedIn,
    [UserEvent.USER_LOGIN_PHONE_OTP]: this.onCodeSent,
    [JavaEvent.JAVA_GOOGLEPLAY_SIGNIN_RESULT]: this.onGoogle,
    [IOSEvent.IOS_GAMECENTER_SIGNIN_RESULT]: this.onGameCenter,
    [PlatformEvent.PLATFORM_FACEBOOK_LOGIN_SUCCESS]: this.onFacebook,
    [PlatformEvent.PLATFORM_FACEBOOK_LOGIN_CANCEL]: () => say('LOGIN_TIP_CANCEL'),
    [PlatformEvent.PLATFORM_FACEBOOK_LOGIN_ERROR]: this.onFacebookError,
    [PlatformEvent.PLATFORM_FACEBOOK_USERINFO]: this.onFacebookProfile,
    [PlatformEvent.PLATFORM_FACEBOOK_USERINFO_ERROR]: () => this.sendPlatformLogin('', ''),
    [PlatformEvent.PASTEBOARD_INFORMATION]: ({ detail }: BusEvent<string>) => readReferral(detail),
  };
  protected override readonly messages = {
    [S2C.ERROR.ERROR_CODE]: this.onRefused,
  };

  override onLoad(): void {
    UIHelper.Instance.setLayers(this.Background, this.UILayer, this.TopLayer);
    Platform.sendEnterLoginSceneEvent();
    const account = ports().store.get(ACCOUNT);
    if (account) this.Input.string = account;
    this.GameCenterButton.active = Platform.isNative() && !Platform.isAndroid();
    this.GoogleButton.active = Platform.isAndroid();
    this.FacebookButton.active = Platform.isNative();
    WalletProxy.Instance.getNoticeList('Login');
    JuniorSecretaryModel.state.enterGameNum = 0;
    getDeepvueToken();
  }
  override start(): void {
    if (GlobalValue.getInstance().isShowReferAndEarn) readReferral(Platform.getTextFromClipboard());
    this.lab_imei.text = Platform.isNative() ? Platform.getOnlyID() : 'web';
    this.scheduleOnce(prepareLobby, 0.5);
  }

  // ---- phone

  /** In a browser without phone functions, which only developers use, the number is the id of a guest. */
  onClickPhoneOtp(): void {
    Platform.startConnectGooglePlay();
    if (!this.demandAgreement()) return;
    if (!Platform.hasPhone()) this.logInByTypedId();
    else if (this.demandNumber()) {
      const { SMS_TYPE_PHONE_LOGIN } = VerificationType;
      this.isCodeAwaited = true;
      this.codeNumber = this.Input.string;
      // phones often close the page while the player reads the text message
      ports().store.set(ACCOUNT, this.codeNumber);
      restButton(this.otpButton);
      PhoneProxy.Instance.sendGetVerificationCode(SMS_TYPE_PHONE_LOGIN, this.codeNumber);
    }
  }

  onClickPhone(): void {
    if (!this.demandAgreement() || (Platform.hasPhone() && !this.demandNumber())) return;
    const code = this.otpInput.string;
    const phoneNumber = Platform.hasPhone() ? this.Input.string : '';
    if (!code) advise('KYC_INPUT_TIP_2');
    if (!code || !this.lockLogin()) return;
    const login = newLogin(LoginType.Phone, { phoneNumber, pairmark, ac: India, cd: code });
    UserModel.Instance.sendLoginPhone(login);
  }

  private onCodeSent({ detail }: BusEvent<CodeReply>): void {
    this.endWaitForCode();
    if (!detail?.result) advise('KYC_OPT_FAILED');
    else if (this.Input.string === this.codeNumber) this.letWait(60);
  }
  /** Only the number that has just got a code has to wait for another one. */
  onNumberTyped(): void {
    if (!this.isCodeAwaited && this.Input.string !== this.codeNumber) this.letWait(0);
  }
  private letWait(seconds: Seconds): void {
    disableButton(seconds, this.otpButton, this.otpButtonTitle);
  }
  private endWaitForCode(): void {
    if (this.isCodeAwaited) wakeButton(this.otpButton);
    this.isCodeAwaited = false;
  }

  private demandNumber(): boolean {
    const isNumber = TStr.checkType(this.Input.string, 'indiaPhone');
    if (!isNumber) advise('KYC_INPUT_TIP_1');
    return isNumber;
  }

  private logInByTypedId(): void {
    if (!this.lockLogin()) return;
    const typed = this.Input.string;
    if (!typed) this.Input.string = GenerateUUID();
    const ids = { onlyID: this.Input.string, device_info: typed };
    UserModel.Instance.sendLoginGuest(newLogin(LoginType.Guest, { ...ids, pairmark }));
  }

  // ---- guests and other platforms

  /** A browser has no device id, so one is made up and kept. */
  onClickGuest(): void {
    if (!this.demandAgreement() || !this.lockLogin()) return;
    const onlyID = Platform.getOnlyID() || Platform.getDeviceID();
    UserModel.Instance.sendLoginGuest(newLogin(LoginType.Guest, { onlyID, pairmark }));
  }

  onClickGoogle(): void {
    if (this.demandAgreement() && Platform.isAndroid() && this.leaveToPlatform()) Platform.signInByGoogle();
  }
  private onGoogle({ detail }: BusEvent<GoogleAccount>): void {
    const { accId, headIco, disName } = detail ?? {};
    this.begin(LoginType.Google, accId);
    this.sendPlatformLogin(headIco, disName);
  }

  /** The phone signs the player in to Game Center by itself, and has usually reported the id already. */
  onClickGameCenter(): void {
    if (!this.demandAgreement()) return;
    const id = Platform.getGameCenterID();
    if (id) this.logInByGameCenter(id);
    else advise('LOGIN_TIP_GAMECENTER');
  }
  private onGameCenter({ detail }: BusEvent<string>): void {
    this.logInByGameCenter(detail);
  }
  private logInByGameCenter(id: string | undefined): void {
    this.begin(LoginType.GameCenter, id);
    this.sendPlatformLogin('', '');
  }

  onClickFacebook(): void {
    if (this.demandAgreement() && Platform.isNative() && this.leaveToPlatform()) Platform.loginFb();
  }
  private onFacebook({ detail }: BusEvent<string>): void {
    this.begin(LoginType.FaceBook, readJson(detail ?? ''));
    if (this.platformLogin) Platform.getFbUserInfo();
  }
  private onFacebookProfile({ detail }: BusEvent<string>): void {
    const { icon, name } = toRecord(readJson(detail ?? ''));
    this.sendPlatformLogin(icon, name);
  }
  private onFacebookError({ detail }: BusEvent<string>): void {
    say('LOGIN_TIP_ERROR', { error: String(readJson(detail ?? '') ?? detail ?? '') });
  }

  /** Drops pending logins: one of them could bring the player in with another account meanwhile. */
  private leaveToPlatform(): boolean {
    if (this.isBusy) return false;
    NetHelper.Instance.forgetRequests();
    return true;
  }
  private begin(type: LoginType, account: unknown): void {
    this.platformLogin = account ? { type, openID: String(account) } : undefined;
    if (!account) say('LOGIN_TIP_FAIL');
  }
  private sendPlatformLogin(picture: unknown, name: unknown): void {
    const { platformLogin } = this;
    this.platformLogin = undefined;
    if (!platformLogin || !this.lockLogin()) return;
    const { type, openID } = platformLogin;
    const profile = { userHead: String(picture ?? ''), userName: String(name ?? '') };
    UserModel.Instance.sendLoginOther(newLogin(type, { pairmark, openID, ...profile }));
  }

  // ---- one login at a time

  private get isBusy(): boolean {
    return loop.time < this.busyUntil;
  }
  private lockLogin(): boolean {
    if (this.isBusy) return false;
    this.busyUntil = loop.time + UNCOVERED;
    return true;
  }
  private onRefused({ detail }: BusEvent): void {
    const code = toInteger(toRecord(detail).c) ?? 0;
    this.onFailed();
    // the field is full, and would take no digit of another code
    if (code === ErrorCode.USER_CODE_FAIL) this.otpInput.string = '';
    if (!isKnownRefusal(code)) advise('LOGIN_TRY_AGAIN');
  }
  private onNoMessage(): void {
    this.onFailed();
    advise('LOGIN_TRY_AGAIN');
  }
  private onFailed(): void {
    this.busyUntil = 0;
    this.endWaitForCode();
  }
  private onLoggedIn(): void {
    this.busyUntil = Number.POSITIVE_INFINITY;
    connectAfterLogin();
  }
  private onConnected(): void {
    const account = this.Input.string;
    if (account) ports().store.set(ACCOUNT, account);
    enterGame();
  }

  // ---- terms

  private demandAgreement(): boolean {
    const { checked } = this.AgreementToggle;
    if (!checked) advise('LOGIN_TIP_AGREEMENT');
    return checked;
  }

  /** A tap on the sentence beside the box opens the policy, or ticks the box if there is no page to read. */
  onClickPrivatePolicy(): void {
    if (GlobalValue.getInstance().isCashGame) ports().openUrl(GameConfig.PrivatePolicyUrl);
    else this.AgreementToggle.checked = !this.AgreementToggle.checked;
  }
  termClick(): void {
    ports().openUrl(GameConfig.TermsUrl);
  }
  withdrawClick(): void {
    ports().openUrl(GameConfig.PrivatePolicyUrl);
  }
  privacyClick(): void {
    ports().openUrl(GameConfig.RefundUrl);
  }
  aboutUsClick(): void {
    ports().openUrl(GameConfig.AboutUsUrl);
  }

  cancelClick(): void {
    this.showPolicy('LOGIN_LINK_CANCELLATION', 'item5');
  }
  stateClick(): void {
    this.showPolicy('LOGIN_LINK_STATES', 'item6');
  }
  closeClick(): void {
    this.alert.active = false;
  }

  private showPolicy(title: string, page: string): void {
    this.title.text = LanguageModel.getString(title);
    for (const item of this.content.children) item.active = item.name === page;
    this.alert.active = true;
    this.pages.scrollToEdge('top');
  }
}

function readReferral(copied: string | undefined): void {
  if (copied) takeReferral(copied);
}
