import { expect, it, vi } from 'vitest';
import { GameConfig } from '#src/GameConfig';
import { advance, useHeadless } from '#src/headless/testing';
import { Phone, type PhoneOptions } from './phone';

function ring(options: Partial<PhoneOptions> = {}) {
  const { files } = useHeadless();
  const phone = new Phone({ system: 'android', files, id: 'x', referrer: null, ...options });
  const heard: string[] = [];
  phone.callbacks.set(GameConfig.JavaCallbackKey, { OnJavaBack: (text: string) => heard.push(text) });
  phone.callbacks.set(GameConfig.IOSCallbackKey, {
    onTakePhotoCompleted: (path: string) => heard.push(path),
    onIAPSuccess: (receipt: string, product: string) => heard.push(`${receipt} ${product}`),
  });
  return { phone, files, heard };
}

it('answers the app, and simulates what the player does in system windows', () => {
  const { phone, files, heard } = ring();
  const call = (method: string, ...args: string[]) => phone.call(GameConfig.ANDROID_API, method, ...args);
  expect(call('getOnlyID')).toBe('x');
  call('setOrientation', 'LANDSCAPE');
  call('takePhoto');
  call('loginFb');
  expect(heard).toEqual([]);
  advance(1);
  expect(heard.map((text) => text.split('$$$'))).toEqual([
    ['onTakePhoto', 'files/photo.png'],
    ['onFacebookLogin', '"fb-x"'],
    ['onFacebookUserInfo', '{"icon":"","name":"Asha"}'],
  ]);
  expect(files.exists('photo.png')).toBe(true);
  expect(phone.calls[1]).toEqual({ method: 'setOrientation', args: ['LANDSCAPE'] });
});

it('calls back in the manner of its system', () => {
  const { phone, heard } = ring({ system: 'ios' });
  phone.call(GameConfig.IOS_API, 'takePhoto');
  advance(1);
  phone.fire('onIAPSuccess', 'receipt', 'coins');
  expect(heard).toEqual(['files/photo.png', 'receipt coins']);
});

it('reports once how the app was installed, unless it keeps that back', () => {
  const { phone, heard } = ring({ referrer: 'organic' });
  phone.callbacks.set(GameConfig.JavaCallbackKey, phone.callbacks.get(GameConfig.JavaCallbackKey)!);
  expect(heard).toEqual([]);
  advance(0.1);
  expect(heard).toEqual(['onGoogleReferrerGetArgs$$$organic']);
  const silent = ring();
  advance(10);
  expect(silent.heard).toEqual([]);
});

it("hands over what a friend's share page has copied, once the app asks", () => {
  const { phone, heard } = ring({ copied: 'referral' });
  phone.call(GameConfig.ANDROID_API, 'sendEnterLoginSceneEvent');
  advance(1);
  expect(heard).toEqual(['sclqgmeln$$$referral']);
});

it('names a method or a callback that does not exist', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { phone } = ring({ system: 'ios' });
  phone.call(GameConfig.IOS_API, 'toString');
  phone.fire('onPickAlbum');
  expect(error.mock.calls.flat()).toEqual([
    expect.stringContaining('"toString"'),
    expect.stringContaining('onPickAlbum'),
  ]);
});
