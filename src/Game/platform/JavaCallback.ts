import { single } from '#src/Game/fromework/global/single';
import { game } from '../fromework/game';
import { tell } from '../fromework/global/event/EventHelper';
import { JavaEvent, PlatformEvent } from '../fromework/names';
import { announce, passOn } from './events';

/** What the native layer of an Android phone calls. */
export class JavaCallback {
  static getInstance(): JavaCallback {
    return single(JavaCallback);
  }

  /** `text`: the name of a callback below and its argument, joined by "$$$". Other names are ignored. */
  OnJavaBack(text: string): void {
    const [name = '', argument = ''] = text.split('$$$');
    if (Object.hasOwn(callbacks, name)) callbacks[name]?.(argument);
  }
}

const write = (name: string) => (text: string) => console.log(name, text);

const callbacks: Readonly<Record<string, (argument: string) => void>> = {
  onPickAlbum: passOn(PlatformEvent.PLATFORM_PICK_ALBUM_COMPLETED),
  onTakePhoto: passOn(PlatformEvent.PLATFORM_TAKE_PHOTO_COMPLETED),
  onPickAlbumCanceled: announce(PlatformEvent.PLATFORM_PICK_ALBUM_CANCELED),
  onTakePhotoCanceled: announce(PlatformEvent.PLATFORM_TAKE_PHOTO_CANCELED),

  onFacebookLogin: passOn(PlatformEvent.PLATFORM_FACEBOOK_LOGIN_SUCCESS),
  onFacebookLoginCancel: announce(PlatformEvent.PLATFORM_FACEBOOK_LOGIN_CANCEL),
  onFacebookLoginError: passOn(PlatformEvent.PLATFORM_FACEBOOK_LOGIN_ERROR),
  onFacebookUserInfo: (profile) => {
    game().hideWaiting();
    tell(PlatformEvent.PLATFORM_FACEBOOK_USERINFO, profile);
  },
  onFacebookShare: announce(PlatformEvent.PLATFORM_FACEBOOK_SHARE_SUCCESS),
  onFacebookShareCancel: announce(PlatformEvent.PLATFORM_FACEBOOK_SHARE_CANCEL),
  onFacebookShareError: announce(PlatformEvent.PLATFORM_FACEBOOK_SHARE_ERROR),

  onGooglePlaySignInResult: (result) => {
    const [accId, disName, headIco, token] = result.split('&&&');
    tell(JavaEvent.JAVA_GOOGLEPLAY_SIGNIN_RESULT, { accId, disName, headIco, token });
  },
  onGoogleReferrerGetArgs: (utm_medium) => tell(PlatformEvent.PLATFORM_INSTALL_REFERRER, { utm_medium }),
  onFCGetUnreadCount: (count) => game().showUnread(Number(count) || 0),
  onAdMobCallback: (code) => tell(PlatformEvent.PLATFORM_ADMOB, { code: Number.parseInt(code, 10) }),
  sclqgmeln: passOn(PlatformEvent.PASTEBOARD_INFORMATION),
  checkResult: passOn(PlatformEvent.PLATFORM_CHECK_RESULT),
  onCreateDynamicLink: passOn(PlatformEvent.PLATFORM_FIREBASE_CREATELINK),
  onGetDynamicLink: passOn(PlatformEvent.PLATFORM_FIREBASE_GETLINK),

  onAppsFlyerConversionDataSuccess: write('onAppsFlyerConversionDataSuccess'),
  onAppsFlyeronAppOpenAttribution: write('onAppsFlyeronAppOpenAttribution'),
  onFirebaseCloudMessagingOpenParam: write('onFirebaseCloudMessagingOpenParam'),
};
