import { ports } from '#engine';
import type { AntiLose } from '#src/Game/client/logic/ui/AntiLose/AntiLose';
import { single } from '#src/Game/fromework/global/single';
import type { Thousandths } from '#src/Game/fromework/global/TNumber';
import { GameConfig } from '../../../GameConfig';
import { EventHelper, tell } from '../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { UIHelper } from '../../fromework/helper/UIHelper';
import { NetHelper } from '../../fromework/net/NetHelper';
import * as Platform from '../../platform/Platform';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { calling } from '../global/calling';
import { LoginType, UIPath } from '../global/enum/game/Const';
import { SDKEvent, UserEvent } from '../global/enum/game/Event';
import { MoneyType } from '../global/enum/game/Game';
import { C2S } from '../global/enum/net/C2S';
import { S2C } from '../global/enum/net/S2C';
import { toInteger, toRecord, toThousandths } from './common/record';
import { getPlatform, keepLogin, type LoginRecord, lastLogin, setLoggedOut } from './lastLogin';
import { type LoginWay, loginRequest } from './logins';
import { send, sendUnnamed } from './requests';
import { setArriagn } from './setArriagn';
import { UpdateModel } from './UpdateModel';
import { checkSwitch, refreshUser, updateUser, user } from './user';
import { WalletProxy } from './WalletProxy';
import { ask } from './wallet/service';

export { ClientSwitch, user } from './user';

/** Logs the player in, and asks for what belongs to the account. */
export class UserModel {
  static get Instance(): UserModel {
    return single(UserModel);
  }
  static readonly checkSwitch = checkSwitch;

  /** The phone login has expired, and the player is logged in as a guest until the next start or login. */
  phoneTokenIsTimeOut = false;
  readonly getPlatform = getPlatform;
  readonly setArriagn = setArriagn;
  /** The login that waits for its answer. */
  private pending: LoginRecord | undefined;

  Init(): void {
    const { Net } = EventHelper.Instance;
    const { LOGIN_PHONE, LOGIN_PHONE_TOKEN, LOGIN_GUEST, LOGIN_OTHER } = S2C.USER;
    for (const reply of [LOGIN_PHONE, LOGIN_PHONE_TOKEN, LOGIN_GUEST, LOGIN_OTHER])
      Net.bind(reply, this.takeLogin, this);
    Net.bind(S2C.USER.UPDATE_REWARD, this._onUpdateReward, this);
    Net.bind(S2C.USER.GET_VIP_INFO, this._onGetVIPInfo, this);
  }

  // ---- logins

  sendLoginPhone(login: LoginRecord): void {
    this.logIn('phone', login);
  }
  sendLoginPhoneToken(login: LoginRecord): void {
    this.logIn('phoneToken', login);
  }
  /** `isPhoneExpired`: it stands in for an expired phone login, which stays the stored one. */
  sendLoginGuest(login: LoginRecord, isPhoneExpired = false): void {
    this.logIn('guest', login, isPhoneExpired);
  }
  /** Logs in with an account of another platform. */
  sendLoginOther(login: LoginRecord): void {
    this.logIn('other', login);
  }

  /** Only the last login counts: a late answer to an earlier one would switch the account during play. */
  private logIn(way: LoginWay, login: LoginRecord, isPhoneExpired = false): void {
    NetHelper.Instance.forgetRequests();
    this.phoneTokenIsTimeOut = isPhoneExpired;
    this.pending = login;
    const { row, data } = loginRequest(way, login);
    sendUnnamed(row, data);
  }

  private takeLogin({ detail }: BusEvent): void {
    const login = this.pending;
    this.pending = undefined;
    if (login && !this.phoneTokenIsTimeOut)
      keepLogin(login.type === LoginType.Phone ? withToken(login, detail) : login);
    this.loginCallFunc(detail);
  }

  loginCallFunc(reply: unknown): void {
    const { store } = ports();
    store.set('CommonUserUid', String(toRecord(reply).uid ?? ''));
    setLoggedOut(false);
    refreshUser(reply);
    NetHelper.Instance.forgetRequests();
    if (store.get(SDKEvent.SDKEVENT_FIRST_LOGIN) !== 'true') {
      store.set(SDKEvent.SDKEVENT_FIRST_LOGIN, 'true');
      Platform.fbLogActivatedAppEvent();
      Platform.sendCompleteRegistrationEvent(lastLogin()?.type);
    }
    Platform.sendLoginEvent();
    tell(UserEvent.USER_LOGIN_SUCCESS);
  }

  // ---- the account

  /** Collects the reward for an update. */
  sendUpdateReward(): void {
    send(C2S.USER_UPDATE_REWARD, {
      packageName: Platform.getPackageName(),
      channel: GameConfig.Channel,
      version: UpdateModel.Instance.updateVersion,
      imei: Platform.getImei(),
    });
  }
  private _onUpdateReward({ detail }: BusEvent): void {
    updateUser({ update_reward: { [MoneyType.CASH]: 0, [MoneyType.BONUS]: 0 } });
    WalletProxy.Instance.sendGetUserWallet();
    tell(UserEvent.USER_UPDATE_REWARD, detail);
  }

  sendGetVIPInfo(): void {
    send(C2S.USER_GET_VIP_INFO);
  }
  private _onGetVIPInfo({ detail }: BusEvent): void {
    const { vip_level, vip_exp } = toRecord(detail);
    updateUser({ vip_level: toInteger(vip_level) ?? 0, vip_exp: toInteger(vip_exp) ?? 0 });
    tell(UserEvent.USER_UPDATE_VIP_INFO);
  }

  /**
   * Asks whether there is a newer app outside the store. If the player has to install it, this shows it. If
   * they may put it off, `offer` gets the award for installing it.
   */
  postAntiLose(offer: (award: Thousandths) => void): void {
    if (GameConfig.isImagePackage) return;
    ask('alertInfo', { app_name: GameConfig.apkName, uid: user.uid }, ({ data }) => {
      const { download_url, is_force_alert_open, is_soft_alert_open, award_value } = toRecord(data);
      GlobalValue.getInstance().ApkUrl = String(download_url ?? '');
      const award = toThousandths(award_value);
      if (is_force_alert_open) {
        UIHelper.Instance.addMaskLayer(UIPath.AntiLose, calling<AntiLose>('refreshUi', true, award));
      } else if (is_soft_alert_open) offer(award);
    });
  }
}

/** The login to store: a token takes the place of the one-time code, so that the next start needs none. */
const withToken = (login: LoginRecord, reply: unknown): LoginRecord => ({
  ...login,
  cd: '',
  ac: '',
  login_token: String(toRecord(reply).login_token ?? ''),
});
