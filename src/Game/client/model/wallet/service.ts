import type { HttpReply } from '../../../fromework/net/HttpClient';
import { NetHttp, quietHttp } from '../../../fromework/net/NetHttp';
import { readJson } from '../../../fromework/net/NetUtils';
import { GlobalValue } from '../../../Script/global/GlobalValue';
import { type Sent, toRecord } from '../common/record';
import { user } from '../user';

/** What an action answers: mostly a `code`, which says how it went, and `data`; empty when it cannot be read. */
export type Reply = Sent;
type Answered = (reply: Reply, text: string) => void;

/** The address of an action of the wallet and console service. */
export const urlOf = (action: string): string => GlobalValue.getInstance().WalletUrl + action;

export function getAction(action: string, data: object, answered: Answered): void {
  NetHttp.Instance.get(urlOf(action), data, reading(answered), true);
}
/** For what the player doesn't wait for. */
export function getQuietly(action: string, data: object, answered: Answered): void {
  quietHttp.get(urlOf(action), data, reading(answered), true);
}
/** `failed` is for what moves money: the request is never sent a second time, and it is told if no reply will come. */
export function postAction(action: string, data: object, answered: Answered, failed?: () => void): void {
  NetHttp.Instance.post(urlOf(action), data, reading(answered), true, failed);
}

/** Who asks: most actions want these two fields, some others know the player as `uid`. */
export const player = () => ({ player_index: user.uid, token: user.token });
export const account = () => ({ uid: user.uid, token: user.token });

export const readReply = ({ response }: HttpReply): Reply => toRecord(readJson(response));

const reading = (answered: Answered) => (reply: HttpReply) => answered(readReply(reply), reply.response);
