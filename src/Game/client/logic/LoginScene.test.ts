import { beforeEach, expect, test, vi } from 'vitest';
import { type Device, Label, ports, scenes } from '#engine';
import { MemoryFiles } from '#src/engine/memoryFiles';
import { endRun } from '#src/engine/restart';
import { GameConfig } from '#src/GameConfig';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, startClient, tap } from '#src/headless/testing';
import { Phone } from '#src/phone/phone';
import * as Base64 from '../../fromework/global/Base64';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { NetHelper } from '../../fromework/net/NetHelper';
import { installCallbacks } from '../../platform/installCallbacks';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { Waiting } from '../component/pop/Waiting';
import { ErrorCode } from '../global/enum/game/Game';
import { PopHelper } from '../global/PopHelper';
import { LanguageModel } from '../model/LanguageModel';
import type { LoginRecord } from '../model/lastLogin';
import { PhoneProxy } from '../model/PhoneProxy';
import { UserModel } from '../model/UserModel';
import { LoginScene } from './LoginScene';

let device: HeadlessPorts;
let phone: Phone;
/** Tips by their ids, and the logins that were sent. */
let seen: unknown[];

beforeEach(() => {
  for (const way of ['log', 'error'] as const) vi.spyOn(console, way).mockReturnValue();
  seen = [];
  vi.spyOn(LanguageModel, 'getString').mockImplementation((id) => id);
  vi.spyOn(PopHelper.prototype, 'showTips').mockImplementation((text) => void seen.push(text));
  for (const way of ['sendLoginGuest', 'sendLoginPhone', 'sendLoginOther'] as const) {
    vi.spyOn(UserModel.prototype, way).mockImplementation((login: LoginRecord) => void seen.push(login));
  }
});

async function open(system: Device['system'] = 'android', copied = ''): Promise<LoginScene> {
  endRun();
  const kind = system === 'ios' ? 'ios' : 'android';
  phone = new Phone({ system: kind, files: new MemoryFiles(), id: 'phone-1', referrer: null });
  device = await startClient({ system, native: system === 'browser' ? null : phone, scene: 'Login' });
  device.clip = copied;
  installCallbacks();
  advance(0.1);
  const login = scenes.current.getBelow(LoginScene);
  if (!login) throw new Error('no login scene');
  return login;
}

test('notices that never arrive do not block the login', async () => {
  const alerts = vi.spyOn(PopHelper.prototype, 'showAlert');
  await open();
  NetHelper.Instance.HttpUrl = '/login';
  advance(31);
  expect([scenes.current.getBelow(Waiting) !== null, alerts.mock.calls.length]).toEqual([false, 0]);
});

test('no button logs in before the terms are accepted', async () => {
  const login = await open();
  const { otpButton, GoogleButton, FacebookButton, GuestButton } = login;
  for (const button of [otpButton.node, GoogleButton, FacebookButton, GuestButton]) tap(button);
  login.onClickPhone();
  expect(seen).toEqual(Array(5).fill('LOGIN_TIP_AGREEMENT'));
});

test.each(['', '987654321', '98765432101'])('"%s" is no phone number', async (typed) => {
  const login = await open();
  login.AgreementToggle.checked = true;
  login.Input.string = typed;
  login.otpInput.string = '123456';
  login.onClickPhoneOtp();
  login.onClickPhone();
  expect(seen).toEqual(['KYC_INPUT_TIP_1', 'KYC_INPUT_TIP_1']);
});

test('a phone login needs the code', async () => {
  const login = await open();
  login.AgreementToggle.checked = true;
  login.Input.string = '9876543210';
  login.onClickPhone();
  login.otpInput.string = '123456';
  login.onClickPhone();
  const sent = { type: 'phone', phoneNumber: '9876543210', ac: '91', cd: '123456' };
  expect(seen).toMatchObject(['KYC_INPUT_TIP_2', sent]);
});

test('has one code sent at a time, and after that another one has to wait a minute', async () => {
  const asked = vi.spyOn(PhoneProxy.prototype, 'sendGetVerificationCode').mockReturnValue();
  const { otpButton, otpButtonTitle, Input, AgreementToggle } = await open();
  AgreementToggle.checked = true;
  Input.string = '9876543210';
  for (let taps = 0; taps < 3; taps++) tap(otpButton.node);
  expect(asked).toHaveBeenCalledTimes(1);
  // kept at once, as the phone may close the page while the player looks for the code
  expect(device.store.get('user_account')).toBe('9876543210');
  const tell = (result: boolean) => EventHelper.Instance.Global.emit('USER_LOGIN_PHONE_OTP', { result });
  tell(false);
  expect([seen, otpButton.interactable]).toEqual([['KYC_OPT_FAILED'], true]);
  const { text } = otpButtonTitle;
  tell(true);
  expect([otpButton.interactable, otpButtonTitle.text]).toEqual([false, '60']);
  advance(60.1);
  expect([otpButton.interactable, otpButtonTitle.text]).toEqual([true, text]);
});

test('a player who corrects the phone number can request a code for it at once', async () => {
  const asked = vi.spyOn(PhoneProxy.prototype, 'sendGetVerificationCode').mockReturnValue();
  const { otpButton, otpButtonTitle, Input, AgreementToggle } = await open();
  AgreementToggle.checked = true;
  const { text } = otpButtonTitle;
  const type = (number: string) => {
    Input.string = number;
    Input.hideEditor();
  };
  const codeComes = () => EventHelper.Instance.Global.emit('USER_LOGIN_PHONE_OTP', { result: true });
  const button = () => [otpButton.interactable, otpButtonTitle.text];
  type('9876543211');
  tap(otpButton.node);
  codeComes();
  type('9876543211');
  expect(button()).toEqual([false, '60']);
  type('9876543210');
  expect(button()).toEqual([true, text]);

  tap(otpButton.node);
  type('9876543212');
  expect(otpButton.interactable).toBe(false);
  codeComes();
  expect([button(), asked.mock.calls.length]).toEqual([[true, text], 2]);
});

test('a tap on the text beside the checkbox accepts the terms if there is no page to open', async () => {
  const login = await open();
  const page = vi.spyOn(ports(), 'openUrl');
  const settings = GlobalValue.getInstance();
  for (const isCashGame of [false, true]) {
    settings.isCashGame = isCashGame;
    login.onClickPrivatePolicy();
    expect([login.AgreementToggle.checked, page.mock.calls.length]).toEqual([true, Number(isCashGame)]);
  }
});

test('a login with an account of another service works with or without its profile', async () => {
  await open();
  phone.fire('onFacebookLogin', '"fb-1"');
  phone.fire('onFacebookUserInfo', '{"icon":"i","name":"Asha"}');
  advance(2.1);
  phone.fire('onGooglePlaySignInResult', 'g-1&&&Ravi&&&&&&token');
  phone.fire('onGooglePlaySignInResult', '');
  phone.fire('onFacebookLoginCancel');
  const facebook = { type: 'facebook', openID: 'fb-1', userHead: 'i', userName: 'Asha', pairmark: 2 };
  const google = { type: 'google', openID: 'g-1', userHead: '', userName: 'Ravi' };
  expect(seen).toMatchObject([facebook, google, 'LOGIN_TIP_FAIL', 'LOGIN_TIP_CANCEL']);
});

test('a player signed in to Game Center logs in by its button, others are told what to do', async () => {
  const { AgreementToggle, GameCenterButton } = await open('ios');
  const player = { type: 'GameCenter', openID: 'G:1' };
  AgreementToggle.checked = true;
  tap(GameCenterButton);
  phone.fire('onLoginGameCenterSuccess', 'G:1');
  advance(2.1);
  tap(GameCenterButton);
  expect(seen).toMatchObject(['LOGIN_TIP_GAMECENTER', player, player]);
  phone.fire('onLoginGameCenterError');
  tap(GameCenterButton);
  expect(seen.slice(3)).toEqual(['LOGIN_TIP_FAIL', 'LOGIN_TIP_GAMECENTER']);
});

test('in a browser a guest has an id of its own, each time the same', async () => {
  const { AgreementToggle, GuestButton } = await open('browser');
  AgreementToggle.checked = true;
  tap(GuestButton);
  advance(2.1);
  tap(GuestButton);
  const [{ onlyID }, again] = seen.map(Object);
  expect([onlyID, again.onlyID]).toEqual([expect.stringMatching(/^\w{36}$/), onlyID]);
});

test('in a browser, the phone field sets the id of a guest, and an empty one gets a new id', async () => {
  const login = await open('browser');
  login.AgreementToggle.checked = true;
  login.onClickPhoneOtp();
  advance(2.1);
  login.Input.string = '55';
  login.onClickPhoneOtp();
  const made = { onlyID: expect.stringMatching(/^[\da-f-]{36}$/), device_info: '' };
  expect(seen).toMatchObject([made, { onlyID: '55', device_info: '55', type: 'guest', platform: 'web' }]);
});

test('sends one login for several taps, and another one at once when it was refused', async () => {
  const login = await open();
  login.AgreementToggle.checked = true;
  const tapTwice = () => {
    tap(login.GuestButton);
    tap(login.GuestButton);
  };
  tapTwice();
  expect(seen).toHaveLength(1);
  login.otpInput.string = '111111';
  EventHelper.Instance.Net.emit('S2C_System_err', { c: ErrorCode.USER_CODE_FAIL });
  expect(login.otpInput.string).toBe('');
  tapTwice();
  expect(seen).toHaveLength(2);
});

test('remembers who has sent the link that the player copied', async () => {
  const settings = GlobalValue.getInstance();
  const link = (record: object) => Base64.encode(JSON.stringify(record), GameConfig.referAndEarnDecryptKey);
  settings.isShowReferAndEarn = true;
  await open('android', link({ spread_source: '5', parent_uid: 77 }));
  expect([settings.userParentUid, settings.parentChannel]).toEqual([77, '5']);
  for (const other of ['any text', link({ parent_uid: 'nobody' }), link([])]) phone.fire('sclqgmeln', other);
  expect([settings.userParentUid, settings.parentChannel]).toEqual([77, '5']);
  Object.assign(settings, { isShowReferAndEarn: false, userParentUid: 0, parentChannel: '' });
});

test('the policies open in a panel of their own', async () => {
  const login = await open();
  login.stateClick();
  const pages = () => login.content.children.filter(({ active }) => active).map(({ name }) => name);
  expect([login.alert.active, login.title.text, pages()]).toEqual([true, 'LOGIN_LINK_STATES', ['item6']]);
  for (const page of login.content.getAll(Label)) page.text = 'A long policy.\n'.repeat(30);
  advance(0.1);
  login.pages.scrollToEdge('bottom');
  expect(login.pages.offset.y).toBeGreaterThan(0);
  login.closeClick();
  login.cancelClick();
  expect([pages(), login.pages.offset.y]).toEqual([['item5'], 0]);
});
