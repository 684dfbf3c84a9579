import { onRestart, type Seconds } from '#engine';
import { say } from '#src/Game/client/global/say';
import { isRecord } from '../../../fromework/global/TObj';
import type { HttpReply } from '../../../fromework/net/HttpClient';
import { NetHttp, QuietHttp } from '../../../fromework/net/NetHttp';
import { readJson, uncodeMsg } from '../../../fromework/net/NetUtils';
import { GlobalValue } from '../../../Script/global/GlobalValue';
import { ErrorCode } from '../../global/enum/game/Game';
import { C2S } from '../../global/enum/net/C2S';
import { type Sent, toInteger, toRecord } from '../common/record';
import { send } from '../requests';
import { user } from '../user';
import { loginWatch } from './loginOver';
import { type MoneyAction, type Move, moves } from './moves';
import { type Question, type QuestionAction, questions } from './questions';

/** An action's answer: mostly a `code`, which says how it went, and `data`. Empty if it can't be read. */
export type Reply = Sent;
type Answered = (reply: Reply, text: string) => void;

const NOTHING: HttpReply = { status: 0, response: '' };

/** The address of an action of the wallet and console service. */
export const urlOf = (action: string): string => GlobalValue.getInstance().WalletUrl + action;

/**
 * Sends a request that may be repeated, and repeats it if need be. For what moves money, use `moveMoney`.
 * `done` gets the answer of a success, `failed` every other one, without a code if it can't be read.
 */
export function ask(
  action: QuestionAction,
  data: object,
  done: Answered = () => {},
  failed: (code: number | undefined, reply: Reply) => void = () => {},
): void {
  const question: Question = questions[action];
  const http = question.quiet ? QuietHttp.Instance : NetHttp.Instance;
  const isLoginOver = loginWatch();
  const take = (answer: HttpReply = NOTHING) => {
    const reply = readReply(answer);
    const code = toInteger(reply.code);
    if (isLoginOver(code)) return;
    if (question.done === null || code === question.done) {
      done(reply, answer.response);
      return;
    }
    console.log(`${action} failed, code:${reply.code}`);
    failed(code, reply);
  };
  if (question.once?.(toRecord(data))) http.sendOnce(question.method, urlOf(action), data, take, true);
  else if (question.method === 'GET') http.get(urlOf(action), data, take, true);
  else http.post(urlOf(action), data, take, true);
}

/** How a request that moves money has ended; `lost`: nobody knows whether the money has moved. */
export type Outcome =
  | { readonly kind: 'done'; readonly reply: Reply }
  | { readonly kind: 'refused'; readonly reply: Reply; readonly code: number }
  | { readonly kind: 'lost' };

type Ended = (outcome: Outcome) => void;

/** The callbacks of unanswered requests, by action and data. */
const underWay = new Map<string, Ended>();
onRestart(() => underWay.clear());

/**
 * Sends a request that moves money, once. The same request before the answer is a second tap: nothing is
 * sent, and only the last caller gets the answer. If none comes, the player is told, and the balance is
 * asked for.
 */
export function moveMoney(action: MoneyAction, data: object, ended: Ended): void {
  const move: Move = moves[action];
  const key = action + JSON.stringify(data);
  const isUnderWay = underWay.has(key);
  underWay.set(key, ended);
  if (isUnderWay) return;
  const isLoginOver = loginWatch();
  const take = (answer: HttpReply | undefined) => {
    const tellOf = underWay.get(key);
    underWay.delete(key);
    const outcome = outcomeOf(move, answer);
    if (outcome.kind === 'refused' && isLoginOver(outcome.code)) return;
    if (outcome.kind === 'lost') {
      if (move.lost !== null) say(move.lost ?? 'MONEY_NO_ANSWER');
      send(C2S.WALLET_GET_USER_WALLET);
    }
    if (outcome.kind === 'refused' && !move.explains) say(refusalOf(outcome.code));
    tellOf?.(outcome);
  };
  const { method, controller } = move;
  const { HttpServerUrl } = GlobalValue.getInstance();
  if (controller)
    NetHttp.Instance.sendOnce(method, HttpServerUrl, { m: controller, f: action, d: data }, take);
  else NetHttp.Instance.sendOnce(method, urlOf(action), data, take, true);
}

/** The service is busy, or its answer can't be read: asking again may help. */
export const isNoAnswer = (code: unknown): boolean => code === undefined || code === ErrorCode.SERVER_BUSY;
/** How long to wait before a busy service is asked again. */
export const BUSY_PAUSE: Seconds = 5;

/** The text for a refusal that needs no words of its own. */
export const refusalOf = (code: unknown): string =>
  code === ErrorCode.SERVER_BUSY ? 'ERROR_CODE_TIP_507' : 'MONEY_REFUSED';

function outcomeOf({ done, controller }: Move, answer: HttpReply | undefined): Outcome {
  const isGood = answer && answer.status >= 200 && answer.status < 300;
  const message = isGood ? uncodeMsg(readJson(answer.response)) : undefined;
  const reply = controller ? toRecord(message).d : message;
  if (!isRecord(reply)) return { kind: 'lost' };
  const code = toInteger(controller ? (reply.c ?? done) : reply.code);
  if (code === undefined) return { kind: 'lost' };
  return code === done ? { kind: 'done', reply } : { kind: 'refused', reply, code };
}

/** The player's id and token, as most actions want them. Some want the id as `uid`: for those, `account`. */
export const player = () => ({ player_index: user.uid, token: user.token });
export const account = () => ({ uid: user.uid, token: user.token });

export const readReply = ({ response }: HttpReply): Reply => toRecord(readJson(response));
