import { ports } from '#engine';
import { networkText } from '#src/Game/fromework/net/networkText';
import { GameConfig } from '#src/GameConfig';
import { game } from '../fromework/game';
import { GenerateUUID, randomText } from '../fromework/global/Tools';
import type { Orientation } from '../fromework/names';

// What the phone's native layer does for the client, or a browser as far as it can.

/** There is a native layer: that of a phone, a simulated one, or as much of it as a page can do. */
export const hasPhone = (): boolean => ports().native !== null;
/** The client runs as the installed app, not in a browser. */
export const isNative = (): boolean => hasPhone() && ports().device.system !== 'browser';
export const isAndroid = (): boolean => isNative() && ports().device.system === 'android';

// ---- identity

const DIGITS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';

/** Made once and kept; length 0 makes it a UUID. */
export function getDeviceID(length = 36, alphabetSize = DIGITS.length): string {
  return kept('DeviceID_VVVVV', () =>
    length > 0 ? randomText(length, DIGITS.slice(0, alphabetSize)) : GenerateUUID().toUpperCase(),
  );
}

/** The device's own id, the same in every run; '' outside the native app. */
export const getOnlyID = (): string => call('getOnlyID');
/** What requests carry as `imei`. */
export const getImei = (): string => getOnlyID() || 'web_imei';

export const GAME_CENTER = 'GameCenterID';
/** The player whom an iPhone has signed in to Game Center; '' for nobody. */
export const getGameCenterID = (): string => ports().store.get(GAME_CENTER) ?? '';

export const getPackageName = (): string => GameConfig.PackageName;
export const getVersionCode = (): number => 1000001;
export const getNetworkOperatorMCC = (): number => ports().device.country;
export const getAppplayfs = (): string => '123';
export const getAdjustID = (): string => '123';

/** The class that answers `GetAdjustData`. Everything else is asked of the bridge. */
const ACTIVITY = 'com/morvelle/app/AppActivity';

/** Where the installation came from, asked once. */
export function startConnectGooglePlay(): string {
  if (!isAndroid()) return '';
  return kept('AdTpyeIDXXXX', () => ports().native?.call(ACTIVITY, 'GetAdjustData') ?? '');
}

// ---- the phone

export const getTextFromClipboard = (): string => ports().clipboard.read();
export const copyTextToClipboard = (text: string): void => ports().clipboard.write(text);

export const setOrientation = (orientation: Orientation): void => tell('setOrientation', orientation);
export const setKeepScreenOn = (on: boolean): void => tell('setKeepScreenOn', on);
export const vibrator = (): void => tell('vibrator');

/** The picture comes as `PLATFORM_TAKE_PHOTO_COMPLETED`. */
export const takePhoto = (): void => tell('takePhoto');
/** The picture comes as `PLATFORM_PICK_ALBUM_COMPLETED`. */
export const pickImageFromAlbum = (): void => tell('pickImageFromAlbum');

/** Reports that the player is back from the payment page. */
export const sendCloseWebViewEvent = (): void => tell('sendCloseWebViewEvent');

// ---- other services: the results come as events

export const loginFb = (): void => tell('loginFb');
export const signInByGoogle = (): void => tell('signInByGoogle');

/** Only shows that the client is waiting: the profile follows a login by itself. */
export function getFbUserInfo(): void {
  if (isAndroid()) game().showWaiting(0, networkText('NETWORK_CONNECTING'));
}

export const shareTextToPackage = (text: string, packageName: string): void =>
  tell('shareTextToPackage', text, packageName);
export const shareToPhoneText = (text: string, title: string): void => tell('shareToPhoneText', text, title);
/** `share`: JSON of `shareType`, `shareUrl` and `imgPath`. */
export const shareFb = (share: string): void => tell('shareFb', share);

// ---- analytics

export const sendPhoneInfoEvent = (): void => tell('sendPhoneInfoEvent');
export const sendPhoneParameterEvent = (): void => tell('sendPhoneParameterEvent');
export const sendEnterLoginSceneEvent = (): void => tell('sendEnterLoginSceneEvent');
export const sendEnterGameSceneEvent = (): void => tell('sendEnterGameSceneEvent');
export const sendLoginEvent = (): void => tell('sendLoginEvent');
export const sendSaveInformationEvent = (): void => tell('sendSaveInformationEvent');
/** `place`: where the recharge screen was opened from. */
export const sendOpenRechargeViewEvent = (place: string): void => tell('sendOpenRechargeViewEvent', place);
export const logUnlockAchievement = (event: string): void => tell('logUnlockAchievement', event);
export const logEvent = (event: string): void => tell('logEvent', event);
export const fbNewLogger = (event: string): void => tell('fbNewLogger', event);

/** These three do nothing. */
export const fbLogActivatedAppEvent = (_kind = 'Guest'): void => {};
export const sendCompleteRegistrationEvent = (_loginType = 'Guest'): void => {};
export const fbLogUnlockAchievementEvent = (_name = 'First Play'): void => {};

function call(method: string, ...args: readonly (string | number | boolean)[]): string {
  const { native, device } = ports();
  const bridge = device.system === 'android' ? GameConfig.ANDROID_API : GameConfig.IOS_API;
  return native?.call(bridge, method, ...args) ?? '';
}

function tell(method: string, ...args: readonly (string | number | boolean)[]): void {
  call(method, ...args);
}

/** The stored text, or a new one, which is stored. */
function kept(key: string, make: () => string): string {
  const { store } = ports();
  const known = store.get(key);
  if (known) return known;
  const made = make();
  store.set(key, made);
  return made;
}
