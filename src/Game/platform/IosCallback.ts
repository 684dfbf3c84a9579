import { type Point, ports } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { tell } from '../fromework/global/event/EventHelper';
import { IOSEvent, PlatformEvent } from '../fromework/names';
import { announce, passOn } from './events';
import { GAME_CENTER } from './Platform';

/** The methods that the native layer of an iPhone calls. */
export class IosCallback {
  static getInstance(): IosCallback {
    return single(IosCallback);
  }

  /** `place`: two numbers joined by a comma. */
  onLocationCallFunc = (place?: string) => tell(PlatformEvent.PLATFORM_GET_LOCATION, pointOf(place));

  onPickAlbumCompleted = passOn(PlatformEvent.PLATFORM_PICK_ALBUM_COMPLETED);
  onTakePhotoCompleted = passOn(PlatformEvent.PLATFORM_TAKE_PHOTO_COMPLETED);
  onPickAlbumCanceled = announce(PlatformEvent.PLATFORM_PICK_ALBUM_CANCELED);
  onTakePhotoCanceled = announce(PlatformEvent.PLATFORM_TAKE_PHOTO_CANCELED);

  onLoginGameCenterSuccess = (id?: string) => reportGameCenter(id);
  onLoginGameCenterError = () => reportGameCenter();
  onIAPSuccess = (recipt: string, productID: string) => tell(IOSEvent.IOS_IAP_SUCCESS, { recipt, productID });
  onIAPFailed = announce(IOSEvent.IOS_IAP_FAILED);

  onFacebookLoginSuccess = passOn(PlatformEvent.PLATFORM_FACEBOOK_LOGIN_SUCCESS);
  onFacebookLoginCancel = announce(PlatformEvent.PLATFORM_FACEBOOK_LOGIN_CANCEL);
  onFacebookLoginError = passOn(PlatformEvent.PLATFORM_FACEBOOK_LOGIN_ERROR);
  onFacebookUserInfo = passOn(PlatformEvent.PLATFORM_FACEBOOK_USERINFO);
  onFacebookUserInfoError = passOn(PlatformEvent.PLATFORM_FACEBOOK_USERINFO_ERROR);
  onFacebookShareSuccess = announce(PlatformEvent.PLATFORM_FACEBOOK_SHARE_SUCCESS);
  onFacebookShareCancel = announce(PlatformEvent.PLATFORM_FACEBOOK_SHARE_CANCEL);
  onFacebookShareError = announce(PlatformEvent.PLATFORM_FACEBOOK_SHARE_ERROR);

  onConversionDataSuccess = passOn(PlatformEvent.PLATFORM_APPSFLYER_CONVERSIONDATA_SUCCESS);
  onConversionDataFail = passOn(PlatformEvent.PLATFORM_APPSFLYER_CONVERSIONDATA_FAIL);
  onAppOpenAttribution = passOn(PlatformEvent.PLATFORM_APPSFLYER_APPOPEN_ATTRIBUTION);
  onAttributionFailure = passOn(PlatformEvent.PLATFORM_APPSFLYER_ATTRIBUTION_FAILURE);

  /** Lets the native layer check whether anybody listens. */
  test = () => {};
}

/** Stores the id, since the phone reports it once and the player may log out and come back. */
function reportGameCenter(id = ''): void {
  ports().store.set(GAME_CENTER, id);
  tell(IOSEvent.IOS_GAMECENTER_SIGNIN_RESULT, id);
}

function pointOf(place = ''): Point {
  const [x = '', y] = place.split(',');
  if (y === undefined) return { x: 0, y: 0 };
  return { x: Number.parseFloat(x) || 0, y: Number.parseFloat(y) || 0 };
}
