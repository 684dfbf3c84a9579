import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { uncodeMsg } from '#src/Game/fromework/net/NetUtils';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, useHeadless } from '#src/headless/testing';
import { GameUIEvent, UserEvent, WalletEvent } from '../global/enum/game/Event';
import { VerificationType } from '../global/enum/game/Game';
import { PopHelper } from '../global/PopHelper';
import { withoutPopUps } from '../global/testing';
import { PhoneProxy } from './PhoneProxy';
import { refreshUser } from './user';

const { SMS_TYPE_BIND_PHONE, SMS_TYPE_PHONE_LOGIN } = VerificationType;
const phone = '9876543210';
let ports: HeadlessPorts;

const lastData = () => Object(uncodeMsg(JSON.parse(ports.http.sent.at(-1)?.request.body ?? ''))).d;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  withoutPopUps();
  ports = useHeadless();
  refreshUser({ uid: 7, token: 'secret' });
  PhoneProxy.Instance.Init();
});

afterEach(() => {
  PhoneProxy.Instance.clear();
  EventHelper.Instance.stop();
  refreshUser(undefined);
  vi.restoreAllMocks();
});

test('a login code is requested without an account, any other code with id and token', () => {
  PhoneProxy.Instance.sendGetVerificationCode(SMS_TYPE_PHONE_LOGIN, phone);
  const data = { sms_type: 2, phone, country_code: 91, channel: 'tessel_mint', pairmark: 2 };
  expect(lastData()).toEqual(data);
  PhoneProxy.Instance.sendGetVerificationCode(SMS_TYPE_BIND_PHONE, phone);
  expect(lastData()).toEqual({ ...data, sms_type: 1, u: 7, t: 'secret' });
});

test('the next code for a purpose has to wait a minute, unless it is for another number', () => {
  PhoneProxy.Instance.sendGetVerificationCode(SMS_TYPE_PHONE_LOGIN, phone);
  const left = () => PhoneProxy.Instance.getCountDown(SMS_TYPE_PHONE_LOGIN);
  advance(0.5);
  expect([left(), PhoneProxy.Instance.getCountDown(SMS_TYPE_BIND_PHONE)]).toEqual([59, 0]);
  const { Instance } = PhoneProxy;
  expect([phone, '9876543211'].map((number) => Instance.getCountDown(SMS_TYPE_PHONE_LOGIN, number))).toEqual([
    59, 0,
  ]);
  // setting the phone's clock back changes nothing
  ports.unseen -= 3_600_000;
  expect(left()).toBe(59);
  advance(60);
  expect(left()).toBe(-1);
});

test.each([
  { sms_type: SMS_TYPE_BIND_PHONE, name: WalletEvent.KYC_MOBILE_BIND_CODE, heard: true },
  {
    sms_type: SMS_TYPE_PHONE_LOGIN,
    name: UserEvent.USER_LOGIN_PHONE_OTP,
    heard: { sms_type: 2, result: true },
  },
])('an answer for purpose $sms_type reaches its screens', ({ sms_type, name, heard }) => {
  const { Net, Global } = EventHelper.Instance;
  const showTips = vi.spyOn(PopHelper.prototype, 'showTips').mockReturnValue();
  const seen: unknown[] = [];
  for (const event of [name, GameUIEvent.BINDALERT_REFRESH_VIEW]) {
    Global.bind(event, ({ detail }) => seen.push(detail));
  }

  Net.emit('S2C_User_get_verification_code', { sms_type, result: 1 });
  expect(seen).toEqual([heard, { sms_type, result: true }]);
  Net.emit('S2C_User_get_verification_code', { sms_type, result: 0 });
  expect(showTips).toHaveBeenCalledTimes(1);
});
