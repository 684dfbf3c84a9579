import {
  after,
  app,
  cancelTimer,
  type HttpRequest,
  type HttpResult,
  loop,
  type Milliseconds,
  ports,
} from '#engine';
import { growingPause } from './growingPause';
import * as NetUtils from './NetUtils';

/** A finished request. */
export interface HttpReply {
  readonly status: number;
  /** The text of the body. */
  readonly response: string;
}

type Callback = (reply: HttpReply) => void;
interface Call {
  readonly method: HttpRequest['method'];
  readonly address: string;
  readonly data: object | undefined;
  /** Who has asked, in turn; without any the reply comes as a message. */
  readonly callbacks: Callback[];
  readonly raw: boolean;
  /** It goes out once, and hears here that no reply will come. */
  readonly lost?: () => void;
}

const TIMEOUT: Milliseconds = 30_000;
/** In bytes a millisecond: photos need more time on a weak line. */
const SLOWEST = 3;
/** Before the first new try. */
const PAUSE: Milliseconds = 500;
/** So many tries fail before the player hears of it: a phone that wakes has no network for a moment. */
const UNTOLD = 4;
const HEADERS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST',
  'Access-Control-Allow-Headers': 'x-requested-with,content-type',
  'Content-Type': 'application/json',
};

/** Requests that are sent again after a network failure, with longer and longer pauses, until they are answered. */
export class HttpClient {
  /** They go out again one after the other, the next one as soon as anything has been answered. */
  private readonly failed = new Set<Call>();
  /** In vain, since something was answered. */
  private tries = 0;
  private nextTry: number | undefined;
  /** Since when the player looks: whatever has been asked before may have been lost while the phone slept. */
  private shownSince: Milliseconds = 0;
  /** What ends each request whose answer would come as a message. */
  private readonly open = new Map<Call, () => void>();
  private onError = (): void => {};
  private onTimeout = (): void => {};
  private onResult = (_message: unknown): void => {};
  private onNoMessage = (): void => {};
  private onAnswer = (): void => {};

  constructor() {
    app.add('hidden', this.rest, this);
    app.add('shown', this.wake, this);
  }

  /**
   * `timeout` hears of each failure once the network has been away for some seconds, and `answer` of each reply.
   * `result` gets the message of each reply whose request has no callback; `noMessage` hears of one without.
   */
  bindCallback(
    error: () => void,
    timeout: () => void,
    result: (message: unknown) => void,
    noMessage = (): void => {},
    answer = (): void => {},
  ): void {
    this.onError = error;
    this.onTimeout = timeout;
    this.onResult = result;
    this.onNoMessage = noMessage;
    this.onAnswer = answer;
  }

  /** The callback gets any reply, whatever its status. `raw` sends the data unwrapped. */
  get(address: string, data?: object, callback?: Callback, raw = false): void {
    this.begin({ method: 'GET', address, data, callbacks: callback ? [callback] : [], raw });
  }
  post(address: string, data?: object, callback?: Callback, raw = false): void {
    this.begin({ method: 'POST', address, data, callbacks: callback ? [callback] : [], raw });
  }
  /** Never sent a second time; the callback gets nothing when no reply will come, and nobody else hears of it. */
  sendOnce(
    method: Call['method'],
    address: string,
    data: object,
    callback: (reply: HttpReply | undefined) => void,
    raw = false,
  ): void {
    this.begin({ method, address, data, callbacks: [callback], raw, lost: () => callback(undefined) });
  }

  /** No message and no failure comes any more of what has been asked so far. Callbacks still get their replies. */
  forget(): void {
    const all = [...this.open.values()];
    this.open.clear();
    for (const end of all) {
      end();
      this.ended();
    }
  }

  /** The network is there, or may be: what has failed need not wait any longer. */
  tryNow(): void {
    this.tries = 0;
    this.tryAgain();
  }

  /** A request goes out for the first time. */
  protected begun(_method: Call['method'], _address: string): void {}
  /** A request has ended, whichever way. */
  protected ended(): void {}

  private rest(): void {
    this.shownSince = Number.POSITIVE_INFINITY;
  }
  private wake(): void {
    this.shownSince = loop.time;
    this.tryNow();
  }

  private begin(call: Call): void {
    this.begun(call.method, call.address);
    this.send(call);
  }

  private send(call: Call): void {
    const { time } = loop;
    try {
      const finish = (result: HttpResult) => loop.guard(() => this.finish(call, result, time));
      const end = ports().http.send(requestOf(call), finish);
      if (isMessage(call)) this.open.set(call, end);
    } catch (error) {
      console.error(`${call.address} could not be sent: ${error}`);
      this.ended();
      if (call.lost) call.lost();
      else this.onError();
    }
  }

  private finish(call: Call, result: HttpResult, sent: Milliseconds): void {
    this.open.delete(call);
    if (result.kind !== 'loaded' && call.lost) {
      this.ended();
      call.lost();
      return;
    }
    if (result.kind !== 'loaded') {
      this.fail(call, result.kind === 'timeout' && sent >= this.shownSince);
      return;
    }
    this.onAnswer();
    this.tryNow();
    if (isMessage(call)) {
      this.judge(call.address, result.status, result.text);
      return;
    }
    this.ended();
    const reply = { status: result.status, response: result.text };
    for (const callback of call.callbacks) loop.guard(() => callback(reply));
  }

  private fail(call: Call, isLate: boolean): void {
    // one reply is for all who ask the same in vain: each lobby asks anew
    const same = [...this.failed].find((other) => isSame(other, call));
    if (same) same.callbacks.push(...call.callbacks);
    else {
      this.failed.add(call);
      if (isMessage(call)) this.open.set(call, () => this.failed.delete(call));
    }
    if (isLate) this.tries = Math.max(this.tries, UNTOLD);
    if (this.tries >= UNTOLD) this.onTimeout();
    if (!isLate) this.onError();
    this.nextTry ??= after(growingPause(PAUSE, this.tries), () => this.tryAgain());
  }

  private tryAgain(): void {
    cancelTimer(this.nextTry);
    this.nextTry = undefined;
    const [call] = this.failed;
    this.tries = call ? this.tries + 1 : 0;
    if (!call) return;
    this.failed.delete(call);
    this.send(call);
  }

  private judge(address: string, status: number, text: string): void {
    const isGood = (status >= 200 && status < 300) || status === 304;
    const message = isGood ? NetUtils.readJson(text) : undefined;
    if (message) {
      this.onResult(message);
      return;
    }
    console.warn(`${address}${isGood ? ' ' : ''}request is error!!!`);
    this.ended();
    this.onNoMessage();
  }
}

const isMessage = ({ callbacks }: Call): boolean => callbacks.length === 0;
const isSame = (a: Call, b: Call): boolean =>
  a.method === b.method &&
  a.address === b.address &&
  a.raw === b.raw &&
  isMessage(a) === isMessage(b) &&
  JSON.stringify(a.data) === JSON.stringify(b.data);

function requestOf({ method, address, data, raw }: Call): HttpRequest {
  const request = { method, url: address, headers: HEADERS, timeout: TIMEOUT };
  if (!data) return request;
  const sent = raw ? data : NetUtils.encodeMsg(data);
  if (method === 'GET') return { ...request, url: address + queryOf(sent) };
  const body = JSON.stringify(sent);
  return { ...request, body, timeout: Math.max(TIMEOUT, body.length / SLOWEST) };
}

/** Values stay as they are but for what a URI cannot hold and what would end them. */
function queryOf(data: object): string {
  const escaped = (value: unknown) => encodeURI(String(value)).replace(/[&#]/g, encodeURIComponent);
  const pairs = Object.entries(data).filter(([, value]) => value !== undefined);
  return `?${pairs.map(([name, value]) => `${encodeURI(name)}=${escaped(value)}`).join('&')}`;
}
