import { GameConfig } from '../../../../GameConfig';
import * as TStr from '../../../fromework/global/TStr';
import { ConfigHelper } from '../../../fromework/helper/ConfigHelper';
import { NetHttp, QuietHttp } from '../../../fromework/net/NetHttp';
import { readJson, uncodeMsg } from '../../../fromework/net/NetUtils';
import * as Platform from '../../../platform/Platform';
import { GlobalValue } from '../../../Script/global/GlobalValue';
import { C2S } from '../../global/enum/net/C2S';
import { type AlertOptions, PopHelper } from '../../global/PopHelper';
import { type Sent, toRecord } from '../common/record';
import { LanguageModel } from '../LanguageModel';
import { sendPlain } from '../requests';

/** A message from the operator to the players. */
export interface Notice {
  readonly subject: string;
  readonly body: string;
}
export type Notices = Partial<Record<'user_notice' | 'payment_notice' | 'withdraw_notice', Notice>>;

const { getString } = LanguageModel;
const LONGEST_TITLE = 30;

/** Asks for the activities that run for a limited time. */
export function getAcivityList(): void {
  sendPlain(C2S.ACTIVITY_LIST, { imei: Platform.getImei() });
}

/** Asks for this channel's notices; undefined: there are none. `isAwaited`: shows a waiting sign. */
export function askNotices(isAwaited: boolean, answered: (notices: Notices | undefined) => void): void {
  const envelope = { m: 'Notice', f: 'list', d: { source: GameConfig.Channel } };
  const http = isAwaited ? NetHttp.Instance : QuietHttp.Instance;
  http.post(GlobalValue.getInstance().HttpServerUrl, envelope, ({ response }) => {
    const { data } = toRecord(toRecord(uncodeMsg(readJson(response))).d);
    const isEmpty = !data || (Array.isArray(data) && data.length === 0);
    answered(isEmpty ? undefined : readNotices(toRecord(data)));
  });
}

/** Shows the notice for all players, once in a run. */
export function showSystemNotice(notice: Notice): void {
  if (ConfigHelper.Instance.systemNoticeIsShow) return;
  ConfigHelper.Instance.systemNoticeIsShow = true;
  show(notice, { rightTitle: getString('GENGXIN_QUEDING') });
}

/** Before money moves, shows the notice, if there is one. Its button `goOnText`, a text id, calls `goOn`. */
export function afterNotice(notice: Notice | undefined, goOn: () => void, goOnText = 'NOTICE_DEPOSIT'): void {
  if (!notice) {
    goOn();
    return;
  }
  const rightTitle = getString('WALLET_SEL_IMG_TITLE3');
  show(notice, { leftTitle: getString(goOnText), leftCallFunc: goOn, rightTitle });
}

function show({ subject, body }: Notice, buttons: Partial<AlertOptions>): void {
  const title = TStr.ellipsisString(subject, LONGEST_TITLE);
  PopHelper.Instance.showAlert({ title, content: body, isBanCancel: true, ...buttons });
}

function readNotices(data: Sent): Notices {
  const names = ['user_notice', 'payment_notice', 'withdraw_notice'] as const;
  return Object.fromEntries(
    names.filter((name) => data[name]).map((name) => [name, readNotice(toRecord(data[name]))]),
  );
}

const readNotice = ({ subject, body }: Sent): Notice => ({
  subject: String(subject ?? ''),
  body: String(body ?? ''),
});
