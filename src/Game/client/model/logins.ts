import { GameConfig } from '../../../GameConfig';
import * as Platform from '../../platform/Platform';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { LoginType } from '../global/enum/game/Const';
import { C2S } from '../global/enum/net/C2S';
import type { LoginRecord } from './lastLogin';

export type LoginWay = 'phone' | 'phoneToken' | 'guest' | 'other';

interface Way {
  readonly row: C2S;
  /** The service's name for this way; by default, the type of the login record. */
  readonly channel?: LoginType;
  /** The data that only this way sends. */
  more(login: LoginRecord): object;
}

const phone = ({ phoneNumber = '', ac = '', cd = '' }: LoginRecord) => ({
  phone: phoneNumber,
  area_code: ac,
  code: cd,
});

const WAYS: Readonly<Record<LoginWay, Way>> = {
  phone: { row: C2S.USER_LOGIN_PHONE, channel: LoginType.Phone, more: phone },
  phoneToken: {
    row: C2S.USER_LOGIN_PHONE_TOKEN,
    channel: LoginType.Phone,
    more: (login) => ({ ...phone(login), login_token: login.login_token ?? '' }),
  },
  guest: { row: C2S.USER_LOGIN_GUEST, channel: LoginType.Guest, more: () => ({}) },
  other: {
    row: C2S.USER_LOGIN_OTHER,
    more: ({ openID, userName = '', userHead = '' }) => ({
      open_id: openID,
      name: userName,
      head_url: userHead,
    }),
  },
};

export function loginRequest(way: LoginWay, login: LoginRecord): { row: C2S; data: object } {
  const { row, channel = login.type, more } = WAYS[way];
  const { userParentUid, parentChannel } = GlobalValue.getInstance();
  const data = {
    package: login.packageName,
    imei: login.onlyID,
    device_info: login.device_info,
    source: login.channel,
    channel,
    platform: login.platform,
    version: login.version,
    ...more(login),
    hot_update_version: login.hot_update_version,
    apps_flyer_id: Platform.getAppplayfs(),
    adjust_id: Platform.getAdjustID(),
    parent_uid: userParentUid,
    spread_source: parentChannel,
    is_image_package: GameConfig.isImagePackage,
    pairmark: 2,
  };
  return { row, data };
}
