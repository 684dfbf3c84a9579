import { after, type FilePort, type Milliseconds, type NativePort } from '#engine';
import { GameConfig } from '#src/GameConfig';
import { photo } from './photo';

type Value = string | number | boolean;

export interface PhoneOptions {
  readonly system: 'android' | 'ios';
  readonly files: FilePort;
  /** The device's own id. */
  readonly id: string;
  /** How the player came to install the app, such as through an advertisement; null: the phone never says. */
  readonly referrer: string | null;
  /** What the share page has put on the clipboard. */
  readonly copied?: string | undefined;
}

/** How long the player takes in a system window. */
const SOON: Milliseconds = 400;

/**
 * The native side of a simulated phone. It notes every call, and does by itself what a player would do in a
 * system window. `fire` plays anything else that the native layer may report.
 */
export class Phone implements NativePort {
  readonly calls: { readonly method: string; readonly args: readonly Value[] }[] = [];
  readonly callbacks: NativePort['callbacks'];

  constructor(readonly options: PhoneOptions) {
    this.callbacks = new Callbacks(() => {
      const { system, referrer } = options;
      if (system === 'android' && referrer !== null)
        after(0, () => this.fire('onGoogleReferrerGetArgs', referrer));
    });
  }

  call(target: string, method: string, ...args: readonly Value[]): string {
    this.calls.push({ method, args });
    const isAndroid = this.options.system === 'android';
    // called on the app's own window, not on the bridge
    if (isAndroid && method === 'GetAdjustData') return 'organic';
    const bridge = isAndroid ? GameConfig.ANDROID_API : GameConfig.IOS_API;
    if (target !== bridge || !Object.hasOwn(reactions, method)) {
      console.error(`the phone has no method "${method}" on "${target}"`);
      return '';
    }
    if (method === 'getOnlyID') return this.options.id;
    reactions[method]?.(this).forEach(({ android, ios, args: told = [] }, i) => {
      const name = isAndroid ? android : ios;
      if (name) after(SOON * (i + 1), () => this.fire(name, ...told));
    });
    return '';
  }

  /** Calls the client back as the native layer of the phone's system does. */
  fire(method: string, ...args: readonly string[]): void {
    if (this.options.system === 'ios') this.callBack(GameConfig.IOSCallbackKey, method, args);
    else this.callBack(GameConfig.JavaCallbackKey, 'OnJavaBack', [[method, ...args].join('$$$')]);
  }

  private callBack(key: string, method: string, args: readonly string[]): void {
    const target = this.callbacks.get(key);
    const entry: unknown = target && Reflect.get(target, method);
    if (typeof entry === 'function') entry.apply(target, args);
    else console.error(`nothing to call back: ${key}.${method}`);
  }
}

/** Calls `listening` when the client sets its first callback. */
class Callbacks extends Map<string, object> {
  constructor(private listening: () => void) {
    super();
  }
  override set(name: string, callback: object): this {
    const { size } = this;
    super.set(name, callback);
    if (size === 0) this.listening();
    return this;
  }
}

/** A callback by its name on each system. */
interface Report {
  readonly android: string;
  /** None: only Android has it. */
  readonly ios?: string;
  readonly args?: readonly string[];
}
const quiet = (): Report[] => [];

/** The native methods, with what they report later. */
const reactions: Readonly<Record<string, (phone: Phone) => readonly Report[]>> = {
  getOnlyID: quiet,
  setOrientation: quiet,
  setKeepScreenOn: quiet,
  vibrator: quiet,
  sendCloseWebViewEvent: quiet,
  shareTextToPackage: quiet,
  shareToPhoneText: quiet,
  sendPhoneInfoEvent: quiet,
  sendPhoneParameterEvent: quiet,
  sendEnterLoginSceneEvent: ({ options: { copied } }) =>
    copied ? [{ android: 'sclqgmeln', args: [copied] }] : [],
  sendEnterGameSceneEvent: quiet,
  sendLoginEvent: quiet,
  logUnlockAchievement: quiet,
  sendOpenRechargeViewEvent: quiet,
  logEvent: quiet,
  fbNewLogger: quiet,
  sendSaveInformationEvent: quiet,
  takePhoto: (phone) => [{ android: 'onTakePhoto', ios: 'onTakePhotoCompleted', args: [takePicture(phone)] }],
  pickImageFromAlbum: (phone) => [
    { android: 'onPickAlbum', ios: 'onPickAlbumCompleted', args: [takePicture(phone)] },
  ],
  loginFb: ({ options }) => [
    { android: 'onFacebookLogin', ios: 'onFacebookLoginSuccess', args: [JSON.stringify(`fb-${options.id}`)] },
    {
      android: 'onFacebookUserInfo',
      ios: 'onFacebookUserInfo',
      args: [JSON.stringify({ icon: '', name: 'Asha' })],
    },
  ],
  signInByGoogle: ({ options }) => [
    {
      android: 'onGooglePlaySignInResult',
      args: [`google-${options.id}&&&Asha&&&&&&token`],
    },
  ],
  shareFb: () => [{ android: 'onFacebookShare', ios: 'onFacebookShareSuccess' }],
};

/** The path of a fresh picture. */
function takePicture({ options: { files } }: Phone): string {
  const path = `${files.folder}photo.png`;
  files.write(path, photo());
  return path;
}
