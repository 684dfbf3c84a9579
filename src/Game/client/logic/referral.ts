import { GameConfig } from '#src/GameConfig';
import * as Base64 from '../../fromework/global/Base64';
import { isRecord } from '../../fromework/global/TObj';
import { readJson } from '../../fromework/net/NetUtils';
import { GlobalValue } from '../../Script/global/GlobalValue';
import { UpdateModel } from '../model/UpdateModel';
import { user } from '../model/user';

/** Remembers who has invited the player, from the text that the share page has put on the clipboard. */
export function takeReferral(copied: string): void {
  const referral = readJson(Base64.decode(copied, GameConfig.referAndEarnDecryptKey));
  if (!isRecord(referral)) {
    console.error('decode failed');
    return;
  }
  const { parent_uid, spread_source } = referral;
  const parent = Number.parseInt(String(parent_uid), 10);
  if (Number.isNaN(parent)) return;
  const settings = GlobalValue.getInstance();
  settings.userParentUid = parent;
  settings.parentChannel = String(spread_source ?? '');
}

/** The link to the share page, which puts the referral on a friend's clipboard; or the referral alone. */
export function shareLink(): string {
  const record = { spread_source: GlobalValue.getInstance().shareChannel, parent_uid: user.uid };
  const referral = Base64.encode(JSON.stringify(record), GameConfig.referAndEarnDecryptKey);
  const page = String(UpdateModel.Instance.serverConfig?.spread_h5 ?? '');
  const query = page.indexOf('?');
  return query > 0 ? `${page.slice(0, query + 1)}spread_encrypt=${referral}` : referral;
}
