import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { NativePort } from '#engine';
import { endRun } from '#src/engine/restart';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { GameConfig } from '#src/GameConfig';
import { startClient, useHeadless } from '#src/headless/testing';
import { game } from '../fromework/game';
import { installCallbacks } from './installCallbacks';
import * as Platform from './Platform';

let calls: unknown[][];
const native: NativePort = {
  call: (...call) => `answer ${calls.push(call)}`,
  callbacks: new Map(),
};

beforeEach(() => {
  endRun();
  calls = [];
});

describe('the phone', () => {
  it('answers the app, but does nothing in a plain browser', () => {
    useHeadless();
    expect([Platform.isNative(), Platform.getOnlyID(), Platform.startConnectGooglePlay()]).toEqual([
      false,
      '',
      '',
    ]);
    Platform.vibrator();
    expect(calls).toEqual([]);
    useHeadless({ system: 'ios', native });
    expect([Platform.getOnlyID(), Platform.startConnectGooglePlay()]).toEqual(['answer 1', '']);
    Platform.shareToPhoneText('a', 'b');
    expect(calls).toEqual([
      [GameConfig.IOS_API, 'getOnlyID'],
      [GameConfig.IOS_API, 'shareToPhoneText', 'a', 'b'],
    ]);
  });

  it('keeps its ids', () => {
    const { store } = useHeadless({ system: 'android', native });
    const id = Platform.getDeviceID();
    expect(id).toMatch(/^[\dA-Za-z]{36}$/);
    expect(Platform.getDeviceID(0)).toBe(id);
    expect([Platform.startConnectGooglePlay(), Platform.startConnectGooglePlay()]).toEqual([
      'answer 1',
      'answer 1',
    ]);
    store.clear();
    expect(Platform.getDeviceID(0)).toMatch(
      /^[\dA-F]{8}-[\dA-F]{4}-4[\dA-F]{3}-[89AB][\dA-F]{3}-[\dA-F]{12}$/,
    );
    store.clear();
    expect(Platform.getDeviceID(50, 10)).toMatch(/^\d{50}$/);
  });
});

describe('the native layer calls back', () => {
  /** What the event carries, each time that it arrives on the bus. */
  function heard(event: string): unknown[] {
    const payloads: unknown[] = [];
    EventHelper.Instance.Global.bind(event, (e) => payloads.push('detail' in e ? e.detail : 'none'));
    return payloads;
  }
  function call(key: string, method: string, ...texts: string[]): void {
    const target = native.callbacks.get(key);
    const entry: unknown = target && Reflect.get(target, method);
    if (typeof entry !== 'function') throw new Error(`no ${method}`);
    entry.apply(target, texts);
  }

  it.each([
    ['onPickAlbum$$$/a.png', 'PLATFORM_PICK_ALBUM_COMPLETED', '/a.png'],
    ['onPickAlbumCanceled', 'PLATFORM_PICK_ALBUM_CANCELED', 'none'],
    [
      'onGooglePlaySignInResult$$$1&&&Asha&&&http://x&&&t',
      'JAVA_GOOGLEPLAY_SIGNIN_RESULT',
      { accId: '1', disName: 'Asha', headIco: 'http://x', token: 't' },
    ],
    ['onGoogleReferrerGetArgs$$$cpc', 'PLATFORM_INSTALL_REFERRER', { utm_medium: 'cpc' }],
    ['onFCGetUnreadCount$$$3', 'REFRESH_RED_DOT_DATA', { key: 'ServiceUnread', value: 3 }],
    ['onAdMobCallback$$$0', 'PLATFORM_ADMOB', { code: 0 }],
  ])('on Android: %s', (text, event, payload) => {
    useHeadless({ system: 'android', native });
    installCallbacks();
    const payloads = heard(event);
    call(GameConfig.JavaCallbackKey, 'OnJavaBack', text);
    expect(payloads).toEqual([payload]);
  });

  it('on Android only by the agreed names; a profile hides the waiting indicator', async () => {
    await startClient({ system: 'android', native });
    installCallbacks();
    const hide = vi.spyOn(game(), 'hideWaiting');
    for (const name of ['', 'constructor', 'toString', '__proto__', 'OnJavaBack$$$onPickAlbum']) {
      call(GameConfig.JavaCallbackKey, 'OnJavaBack', name);
    }
    expect(hide).not.toHaveBeenCalled();
    call(GameConfig.JavaCallbackKey, 'OnJavaBack', 'onFacebookUserInfo$$$profile');
    expect(hide).toHaveBeenCalledOnce();
  });

  it.each([
    [['onLocationCallFunc', '12.5,-3'], 'PLATFORM_GET_LOCATION', { x: 12.5, y: -3 }],
    [['onLocationCallFunc', '12.5'], 'PLATFORM_GET_LOCATION', { x: 0, y: 0 }],
    [['onLoginGameCenterError', 'no'], 'IOS_GAMECENTER_SIGNIN_RESULT', 'none'],
    [['onIAPSuccess', 'r', 'p'], 'IOS_IAP_SUCCESS', { recipt: 'r', productID: 'p' }],
  ])('on iOS: %s', ([method = '', ...texts], event, payload) => {
    useHeadless({ system: 'ios', native });
    installCallbacks();
    const payloads = heard(event);
    call(GameConfig.IOSCallbackKey, method, ...texts);
    expect(payloads).toEqual([payload]);
  });
});
