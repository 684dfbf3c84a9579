import { onRestart } from '#engine';
import { say } from '#src/Game/client/global/say';
import { isRecord } from '../../../fromework/global/TObj';
import type { HttpReply } from '../../../fromework/net/HttpClient';
import { NetHttp, quietHttp } from '../../../fromework/net/NetHttp';
import { readJson, uncodeMsg } from '../../../fromework/net/NetUtils';
import { GlobalValue } from '../../../Script/global/GlobalValue';
import { C2S } from '../../global/enum/net/C2S';
import { type Sent, toInteger, toRecord } from '../common/record';
import { send } from '../requests';
import { user } from '../user';
import { type MoneyAction, type Move, moves } from './moves';

/** What an action answers: mostly a `code`, which says how it went, and `data`; empty when it cannot be read. */
export type Reply = Sent;
type Answered = (reply: Reply, text: string) => void;

/** The address of an action of the wallet and console service. */
export const urlOf = (action: string): string => GlobalValue.getInstance().WalletUrl + action;

/** These three may go out again by themselves, so what moves money is none of theirs: it has `moveMoney`. */
type Harmless<Action extends string> = Exclude<Action, MoneyAction>;

export function getAction<A extends string>(action: Harmless<A>, data: object, answered: Answered): void {
  NetHttp.Instance.get(urlOf(action), data, reading(answered), true);
}
/** For what the player doesn't wait for. */
export function getQuietly<A extends string>(action: Harmless<A>, data: object, answered: Answered): void {
  quietHttp.get(urlOf(action), data, reading(answered), true);
}
export function postAction<A extends string>(action: Harmless<A>, data: object, answered: Answered): void {
  NetHttp.Instance.post(urlOf(action), data, reading(answered), true);
}

/** How a request ended that moves money; `lost`: nobody knows whether it has moved. */
export type Outcome =
  | { readonly kind: 'done'; readonly reply: Reply }
  | { readonly kind: 'refused'; readonly reply: Reply; readonly code: number }
  | { readonly kind: 'lost' };

type Ended = (outcome: Outcome) => void;

/** Who waits for an answer, by action and data. */
const underWay = new Map<string, Ended>();
onRestart(() => underWay.clear());

/**
 * Sends what moves money, once. Whoever wants the same before the answer is there has tapped twice: nothing goes out,
 * and the answer is for the last one. When none comes, the player is told so, and the balance is asked for.
 */
export function moveMoney(action: MoneyAction, data: object, ended: Ended): void {
  const move: Move = moves[action];
  const key = action + JSON.stringify(data);
  const isUnderWay = underWay.has(key);
  underWay.set(key, ended);
  if (isUnderWay) return;
  const take = (answer: HttpReply | undefined) => {
    const tellOf = underWay.get(key);
    underWay.delete(key);
    const outcome = outcomeOf(move, answer);
    if (outcome.kind === 'lost') {
      say(move.lost ?? 'MONEY_NO_ANSWER');
      send(C2S.WALLET_GET_USER_WALLET);
    }
    if (outcome.kind === 'refused' && !move.explains) say('MONEY_REFUSED');
    tellOf?.(outcome);
  };
  const { method, controller } = move;
  const { HttpServerUrl } = GlobalValue.getInstance();
  if (controller)
    NetHttp.Instance.sendOnce(method, HttpServerUrl, { m: controller, f: action, d: data }, take);
  else NetHttp.Instance.sendOnce(method, urlOf(action), data, take, true);
}

function outcomeOf({ done, controller }: Move, answer: HttpReply | undefined): Outcome {
  const isGood = answer && answer.status >= 200 && answer.status < 300;
  const message = isGood ? uncodeMsg(readJson(answer.response)) : undefined;
  const reply = controller ? toRecord(message).d : message;
  if (!isRecord(reply)) return { kind: 'lost' };
  const code = toInteger(controller ? (reply.c ?? done) : reply.code);
  if (code === undefined) return { kind: 'lost' };
  return code === done ? { kind: 'done', reply } : { kind: 'refused', reply, code };
}

/** Who asks: most actions want these two fields, some others know the player as `uid`. */
export const player = () => ({ player_index: user.uid, token: user.token });
export const account = () => ({ uid: user.uid, token: user.token });

export const readReply = ({ response }: HttpReply): Reply => toRecord(readJson(response));

const reading = (answered: Answered) => (reply: HttpReply) => answered(readReply(reply), reply.response);
