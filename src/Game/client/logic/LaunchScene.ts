import { assets, type Node, Prefab, type Seconds } from '#engine';
import { Listener } from '../../fromework/component/Listener';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { ResLoader } from '../../fromework/helper/ResLoader';
import { UIHelper } from '../../fromework/helper/UIHelper';
import { NetState } from '../../fromework/net/NetState';
import * as Platform from '../../platform/Platform';
import { LoginType, Scene, UIPath } from '../global/enum/game/Const';
import { UserEvent } from '../global/enum/game/Event';
import { ErrorCode } from '../global/enum/game/Game';
import { S2C } from '../global/enum/net/S2C';
import { Global } from '../global/Global';
import { toInteger, toRecord } from '../model/common/record';
import { isLoggedOut, type LoginRecord, lastLogin, newLogin, renewed } from '../model/lastLogin';
import { readVibration } from '../model/lobbySet';
import { dropSharedPapers } from '../model/sharedPapers';
import { UpdateModel } from '../model/UpdateModel';
import { UserModel } from '../model/UserModel';
import { advise } from './advise';
import { connectAfterLogin, connectWhileShown, enterGame, prepareLobby } from './enterGame';

/** Refused logins that ErrorModel answers with an alert, whose buttons restart or close the app. */
const WITH_ALERT: readonly unknown[] = [
  ErrorCode.USER_NOT_LOGIN,
  ErrorCode.USER_TOKEN_EXPIRED,
  ErrorCode.USER_TOKEN_ERR,
  ErrorCode.USER_FROZEN,
];
/** After this time the player may try another way to log in; a late answer still counts. */
const LONGEST_LOGIN: Seconds = 10;

/** Launches the online client: a known player comes in by the last login, others see the login screen. */
export class LaunchScene extends Listener {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  /** The login that is under way. */
  private login: LoginRecord | undefined;
  private readonly giveUp = (): void => {
    if (this.login) openLogin(() => advise('LOGIN_TRY_AGAIN'));
    this.login = undefined;
  };

  protected override readonly events = {
    [NetState.NET_WEBSOCKET_CONNECT_OPEN]: enterGame,
    [NetState.NET_HTTP_ERROR]: this.onNoNetwork,
    [NetState.NET_HTTP_TIMEOUT]: this.onNoNetwork,
    [NetState.NET_HTTP_NO_MESSAGE]: this.giveUp,
    [UserEvent.USER_LOGIN_SUCCESS]: this.onLoggedIn,
  };
  protected override readonly messages = {
    [S2C.ERROR.ERROR_CODE]: this.onRefused,
  };

  override onLoad(): void {
    UIHelper.Instance.setLayers(this.Background, this.UILayer, this.TopLayer);
    Platform.sendPhoneInfoEvent();
    Platform.sendPhoneParameterEvent();
    connectWhileShown();
    readVibration();
    dropSharedPapers();
  }

  startLaunch(): void {
    Global.Instance.initModel();
    Platform.setKeepScreenOn(true);
    ResLoader.Instance.loadRes(UIPath.Waiting, Prefab, () => this.startGame());
  }

  private startGame(): void {
    if (isLoggedOut() || !Platform.hasPhone()) {
      openLogin();
      return;
    }
    const login = lastLogin();
    // some devices don't keep the login token
    if (login?.type === LoginType.Phone && !login.login_token) openLogin();
    else if (login) this.logIn(renewed(login));
    else if (UpdateModel.Instance.serverConfig?.guest_switch) {
      console.log('Guest login onlyID:', Platform.getOnlyID());
      this.logIn(newLogin(LoginType.Guest));
    } else openLogin();
  }

  private logIn(login: LoginRecord): void {
    this.login = login;
    this.scheduleOnce(this.giveUp, LONGEST_LOGIN);
    prepareLobby();
    send(login);
  }

  /** No reason to give up: the request is repeated until it is answered, and an alert tells the player. */
  private onNoNetwork(): void {
    this.unschedule(this.giveUp);
  }

  private onLoggedIn(): void {
    this.login = undefined;
    connectAfterLogin();
  }

  private onRefused({ detail }: BusEvent): void {
    const code = toInteger(toRecord(detail).c);
    // ErrorModel answers an expired phone login with a guest login
    if (!this.login || code === ErrorCode.USER_PHONE_TOKEN_ERROR) return;
    if (WITH_ALERT.includes(code)) this.login = undefined;
    else this.giveUp();
  }
}

function send(login: LoginRecord): void {
  const { Instance } = UserModel;
  if (login.type === LoginType.Phone) Instance.sendLoginPhoneToken(login);
  else if (login.type === LoginType.Guest) Instance.sendLoginGuest(login);
  else Instance.sendLoginOther(login);
}

const openLogin = (shown?: () => void): void => assets.openScene(Scene.Login, shown);
