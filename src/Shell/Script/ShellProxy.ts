import { ports } from '#engine';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { randomNumber } from '#src/Game/fromework/global/TNumber';
import { GenerateID } from '#src/Game/fromework/global/Tools';
import { getQueryString } from '#src/Game/fromework/global/TStr';
import * as Platform from '#src/Game/platform/Platform';
import { GameConfig } from '#src/GameConfig';
import { ShellNetHttp } from './ShellNetHttp';

/** Asks the configuration service for the settings of this device; the answer comes as a message. */
export function sendGetServerConfig(medium: string, onNothing: () => void): void {
  const [m, f] = C2S.SERVER_CONFIG;
  const d = {
    package: Platform.getPackageName(),
    channel: GameConfig.Channel,
    version: Platform.getVersionCode(),
    imei: Platform.getImei(),
    device_info: Platform.isNative() ? Platform.getDeviceID() : 'web_device',
    uid: ports().store.get('CommonUserUid') ?? '',
    ad_type: medium,
    adjust_type: medium,
    invite_uid: inviter(),
    useless: GenerateID(randomNumber(2, 50)),
    apps_flyer_id: Platform.getAppplayfs(),
    adjust_id: Platform.getAdjustID(),
  };
  ShellNetHttp.Instance.forget();
  ShellNetHttp.Instance.onNothing = onNothing;
  ShellNetHttp.Instance.post(GameConfig.HotUpdateUrl, { m, f, d });
}

/** The invitation in the text that the player has copied: null if it has none, "0" if nothing was copied. */
function inviter(): string | null {
  const copied = Platform.getTextFromClipboard();
  return copied ? getQueryString('code', copied) : '0';
}
