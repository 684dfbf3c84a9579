import type { Milliseconds, Point } from '#engine';

// Names that the base itself uses. The client's tables of names, in `client/global/enum`, include them.

/** The request that checks whether the connection is alive, and its answer. */
export const HEARTBEAT = { request: ['Hb', 'hb'], answer: 'S2C_Hb_hb' } as const;

export const BUTTON_CLICK = 'sound/common/common_button_click';

/** Asset bundles; upper and lower case matter. */
export const BundleConfig = {
  SlotGame: 'SlotGame',
  ThreeSlot: 'ThreeSlot',
  DTGame: 'DTGame',
  TpwarGame: 'TpwarGame',
  BlashSpace: 'BlashSpace',
  AndarBahar: 'AndarBahar',
  TraditionAndarBahar: 'TraditionAndarBahar',
  LuckGame: 'LuckGame',
  RBFast: 'RBFast',
  DozoZodu: 'DozoZodu',
  TurnTable: 'turnTable',
  ReferAndEarn: 'ReferAndEarn',
  NewVip: 'NewVip',
  Cashbacklose: 'cashbacklose',
  SevenDaysTask: 'SevenDaysTask',
} as const;
export type BundleConfig = (typeof BundleConfig)[keyof typeof BundleConfig];

export const Orientation = {
  Portrait: 'PORTRAIT',
  Landscape: 'LANDSCAPE',
} as const;
export type Orientation = (typeof Orientation)[keyof typeof Orientation];

/** Events that the base sends, besides those about the connection. */
export const BaseEvent = {
  HEAR_BEAT_DELAY: 'HEAR_BEAT_DELAY',
  CREATE_TABLE_SLIDER_UPDATE: 'CREATE_TABLE_SLIDER_UPDATE',
} as const;

export const PlatformEvent = {
  PLATFORM_FACEBOOK_LOGIN_SUCCESS: 'PLATFORM_FACEBOOK_LOGIN_SUCCESS',
  PLATFORM_FACEBOOK_LOGIN_CANCEL: 'PLATFORM_FACEBOOK_LOGIN_CANCEL',
  PLATFORM_FACEBOOK_LOGIN_ERROR: 'PLATFORM_FACEBOOK_LOGIN_ERROR',
  PLATFORM_FACEBOOK_USERINFO: 'PLATFORM_FACEBOOK_USERINFO',
  PLATFORM_FACEBOOK_USERINFO_ERROR: 'PLATFORM_FACEBOOK_USERINFO_ERROR',
  PASTEBOARD_INFORMATION: 'PASTEBOARD_INFORMATION',
  PLATFORM_INSTALL_REFERRER: 'PLATFORM_INSTALL_REFERRER',
  PLATFORM_ADMOB: 'PLATFORM_ADMOB',
  PLATFORM_GOOGLE_BILLING: 'PLATFORM_GOOGLE_BILLING',
  PLATFORM_PICK_ALBUM_COMPLETED: 'PLATFORM_PICK_ALBUM_COMPLETED',
  PLATFORM_TAKE_PHOTO_COMPLETED: 'PLATFORM_TAKE_PHOTO_COMPLETED',
  PLATFORM_GET_LOCATION: 'PLATFORM_GET_LOCATION',
  PLATFORM_PICK_ALBUM_CANCELED: 'PLATFORM_PICK_ALBUM_CANCELED',
  PLATFORM_TAKE_PHOTO_CANCELED: 'PLATFORM_TAKE_PHOTO_CANCELED',
  PLATFORM_APPSFLYER_CONVERSIONDATA_SUCCESS: 'PLATFORM_APPSFLYER_CONVERSIONDATA_SUCCESS',
  PLATFORM_APPSFLYER_CONVERSIONDATA_FAIL: 'PLATFORM_APPSFLYER_CONVERSIONDATA_FAIL',
  PLATFORM_APPSFLYER_APPOPEN_ATTRIBUTION: 'PLATFORM_APPSFLYER_APPOPEN_ATTRIBUTION',
  PLATFORM_APPSFLYER_ATTRIBUTION_FAILURE: 'PLATFORM_APPSFLYER_ATTRIBUTION_FAILURE',
  PLATFORM_FACEBOOK_SHARE_SUCCESS: 'PLATFORM_FACEBOOK_SHARE_SUCCESS',
  PLATFORM_FACEBOOK_SHARE_CANCEL: 'PLATFORM_FACEBOOK_SHARE_CANCEL',
  PLATFORM_FACEBOOK_SHARE_ERROR: 'PLATFORM_FACEBOOK_SHARE_ERROR',
  PLATFORM_CHECK_RESULT: 'PLATFORM_CHECK_RESULT',
  PLATFORM_FIREBASE_CREATELINK: 'PLATFORM_FIREBASE_CREATELINK',
  PLATFORM_FIREBASE_GETLINK: 'PLATFORM_FIREBASE_GETLINK',
  PLATFORM_COMPRESS_IMAGE_FAILED: 'PLATFORM_COMPRESS_IMAGE_FAILED',
  PLATFORM_COMPRESS_IMAGE_COMPLETED: 'PLATFORM_COMPRESS_IMAGE_COMPLETED',
  PLATFORM_PAYMENT_BACK: 'PLATFORM_PAYMENT_BACK',
  PLATFORM_PAYMENT_ERROR: 'PLATFORM_PAYMENT_ERROR',
} as const;
export type PlatformEvent = (typeof PlatformEvent)[keyof typeof PlatformEvent];

export const JavaEvent = {
  JAVA_GOOGLEPLAY_SIGNIN_RESULT: 'JAVA_GOOGLEPLAY_SIGNIN_RESULT',
} as const;
export type JavaEvent = (typeof JavaEvent)[keyof typeof JavaEvent];

export const IOSEvent = {
  IOS_GAMECENTER_SIGNIN_RESULT: 'IOS_GAMECENTER_SIGNIN_RESULT',
  IOS_IAP_SUCCESS: 'IOS_IAP_SUCCESS',
  IOS_IAP_FAILED: 'IOS_IAP_FAILED',
} as const;
export type IOSEvent = (typeof IOSEvent)[keyof typeof IOSEvent];

export type GoogleAccount = Readonly<Record<'accId' | 'disName' | 'headIco' | 'token', string | undefined>>;

/** What the application's events carry; the game adds its own. An event that isn't listed carries nothing. */
export interface Details {
  [BaseEvent.HEAR_BEAT_DELAY]: Milliseconds;
  [BaseEvent.CREATE_TABLE_SLIDER_UPDATE]: number;
  [PlatformEvent.PLATFORM_FACEBOOK_LOGIN_SUCCESS]: string;
  [PlatformEvent.PLATFORM_FACEBOOK_LOGIN_ERROR]: string;
  [PlatformEvent.PLATFORM_FACEBOOK_USERINFO]: string;
  [PlatformEvent.PLATFORM_FACEBOOK_USERINFO_ERROR]: string;
  [PlatformEvent.PASTEBOARD_INFORMATION]: string;
  [PlatformEvent.PLATFORM_INSTALL_REFERRER]: { readonly utm_medium: string };
  [PlatformEvent.PLATFORM_ADMOB]: { readonly code: number };
  [PlatformEvent.PLATFORM_GOOGLE_BILLING]: string;
  [PlatformEvent.PLATFORM_PICK_ALBUM_COMPLETED]: string;
  [PlatformEvent.PLATFORM_TAKE_PHOTO_COMPLETED]: string;
  [PlatformEvent.PLATFORM_GET_LOCATION]: Point;
  [JavaEvent.JAVA_GOOGLEPLAY_SIGNIN_RESULT]: GoogleAccount;
  [IOSEvent.IOS_GAMECENTER_SIGNIN_RESULT]: string;
  [IOSEvent.IOS_IAP_SUCCESS]: { readonly recipt: string; readonly productID: string };
}
