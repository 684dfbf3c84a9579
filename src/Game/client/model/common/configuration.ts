import { isRecord } from '#src/Game/fromework/global/TObj';
import {
  converted,
  from,
  integer,
  isListOf,
  isNumber,
  isOne,
  isText,
  kept,
  list,
  number,
  numberOr,
  one,
  plain,
  raw,
  record,
  text,
  unset,
  within,
} from './record';

const address = () => unset(text());
const objectOrNone = () => plain(isRecord, () => undefined);

/** What the configuration service says of the addresses, the switches and the app's own version. */
export class ServerConfig extends record({
  /** Logins and other general requests. */
  web_url: address(),
  /** The game service's socket. */
  gate_url: address(),
  /** The wallet and console service. */
  gm_url: address(),
  /** The customer-service pages. */
  kefu_url: address(),
  app_version: unset(integer()),
  hot_update_url: address(),
  /** Where the background update finds its files. */
  silent_update_url: address(),
  app_update_url: address(),
  update_switch: unset(one()),
  func_level: unset(numberOr(0)),
  /** Always 1, gold mode, whatever the service sends. */
  func_state: converted<number | undefined>(undefined, () => 1),
  /** Without a stored login, the player comes in as a guest. */
  guest_switch: converted<boolean | undefined>(undefined, (sent) => isOne(sent ?? 1)),
  in_white_list: converted<boolean | undefined>(undefined, Boolean),
  switch: objectOrNone(),
  spread_h5: plain(isTextOrNumber, () => undefined),
  /** Ask before the background update begins. */
  is_hot_update: unset(one()),
  client_tips_config: kept(objectOrNone()),

  /** A new version waits in the store; `force`: the player has to take it. */
  show: within('store', one()),
  force: within('store', unset(one())),
  tips: within('store', unset(text())),
  url: within('store', unset(text())),
}) {}

interface NoticeSection {
  readonly title: string;
  readonly content: readonly string[];
}
const isNoticeSection = (value: unknown): value is NoticeSection =>
  isRecord(value) && isText(value.title) && isListOf(isText)(value.content);

/** What the player reads before an update. */
export class HotUpdateNotoceData extends record({
  hot_update_url: text(),
  silent_update_url: text(),
  /** 1: the player may put the update off; 2: they have to take it; otherwise it loads without a notice. */
  hot_update_type: number(),
  /** What the player gets for the update, by money type. */
  reward: objectOrNone(),
  notice_title: text(),
  notice_list: list(isNoticeSection),
}) {}

/** A system message that runs across the screen. */
export class MarqueeData extends record({
  /** The id of the message's text. */
  id: text(),
  rid: from('r', number()),
  rtype: text(),
  /** The values for the text's placeholders. */
  param: from('d', raw()),
}) {}

function isTextOrNumber(value: unknown): value is string | number {
  return isText(value) || isNumber(value);
}
