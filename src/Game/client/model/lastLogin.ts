import { ports } from '#engine';
import { GameConfig } from '../../../GameConfig';
import { isRecord } from '../../fromework/global/TObj';
import { readJson } from '../../fromework/net/NetUtils';
import * as Platform from '../../platform/Platform';
import type { LoginType } from '../global/enum/game/Const';
import { UpdateModel } from './UpdateModel';

/** Which device and which version of the client log in. */
interface DeviceRecord {
  readonly packageName: string;
  readonly onlyID: string;
  readonly device_info: string;
  readonly channel: string;
  readonly platform: string;
  readonly version: string;
  readonly hot_update_version: string;
}

/** The data of a login. After a success it is stored, and the next start logs in with it. */
export interface LoginRecord extends DeviceRecord {
  readonly type: LoginType;
  /** Phone logins: number, country code and one-time code. */
  readonly phoneNumber?: string;
  readonly ac?: string;
  readonly cd?: string;
  /** Platform logins; the platform may have neither picture nor name. */
  readonly openID?: string;
  readonly userHead?: string;
  readonly userName?: string;
  readonly pairmark?: number;
  /** Replaces the one-time code of a phone login: a credential. */
  readonly login_token?: string;
}

export function newLogin(type: LoginType, more: Partial<LoginRecord> = {}): LoginRecord {
  return { ...thisDevice(), type, ...more };
}

/** The same login with the device and version of this run. */
export const renewed = (login: LoginRecord): LoginRecord => ({ ...login, ...thisDevice() });

export function getPlatform(): string {
  const { system } = ports().device;
  if (!Platform.isNative()) return 'web';
  return system === 'browser' ? 'other' : system;
}

function thisDevice(): DeviceRecord {
  return {
    packageName: Platform.getPackageName(),
    onlyID: Platform.getOnlyID(),
    device_info: Platform.getDeviceID(),
    channel: GameConfig.Channel,
    platform: getPlatform(),
    version: String(Platform.getVersionCode()),
    hot_update_version: UpdateModel.Instance.updateVersion,
  };
}

/** Where the text is stored that the login page offers in its phone field. */
export const ACCOUNT = 'user_account';
const IS_LOGGED_OUT = 'isRelogin';
const RECORD = 'LastLoginParam';
/** The token is kept in the protected store, the rest of the record in the open one. */
const TOKEN = 'LastLoginToken';

export function keepLogin({ login_token, ...login }: LoginRecord): void {
  const { store, vault } = ports();
  store.set(RECORD, JSON.stringify(login));
  if (login_token) vault.set(TOKEN, login_token);
  else vault.remove(TOKEN);
}

/** A player who has logged out, or never logged in, is asked for a login at the next start. */
export const isLoggedOut = (): boolean => ports().store.get(IS_LOGGED_OUT) !== 'false';
export const setLoggedOut = (isOut: boolean): void => ports().store.set(IS_LOGGED_OUT, String(isOut));

/** For an account that has been frozen: the next start must not try it again. */
export function forgetLogin(): void {
  ports().store.remove(RECORD);
  ports().vault.remove(TOKEN);
  setLoggedOut(true);
}

export function lastLogin(): LoginRecord | undefined {
  const { store, vault } = ports();
  const login = readJson(store.get(RECORD) ?? '');
  if (!isLogin(login)) return undefined;
  const token = vault.get(TOKEN);
  return token ? { ...login, login_token: token } : login;
}

/** This check is enough, as only the client writes the record. */
const isLogin = (login: unknown): login is LoginRecord => isRecord(login) && typeof login.type === 'string';
