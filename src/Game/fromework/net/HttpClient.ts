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
  /** Called with the reply, one after the other. If there are none, the reply is a message. */
  readonly callbacks: Callback[];
  readonly raw: boolean;
  /** Only for requests that are never repeated: called when no reply will come. */
  readonly lost?: () => void;
}

const TIMEOUT: Milliseconds = 30_000;
/** The slowest upload to wait for, in bytes a millisecond: photos need more time on a weak line. */
const SLOWEST = 3;
/** The pause before the first retry. */
const PAUSE: Milliseconds = 500;
/** How many tries fail before the player hears of it: a phone that wakes has no network for a moment. */
const UNTOLD = 4;
const HEADERS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST',
  'Access-Control-Allow-Headers': 'x-requested-with,content-type',
  'Content-Type': 'application/json',
};

/** Sends requests again after a network failure, with longer and longer pauses, until they are answered. */
export class HttpClient {
  /** Requests to be sent again: one after the other, the next one as soon as anything has been answered. */
  private readonly failed = new Set<Call>();
  /** Retries since the network last seemed to be back. A request that times out raises it to `UNTOLD`. */
  private tries = 0;
  private nextTry: number | undefined;
  /** Since when the app has been visible: earlier requests may have been lost while the phone slept. */
  private shownSince: Milliseconds = 0;
  /** What cancels each open request whose reply will be a message. */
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
   * `timeout` is called for each failure once the network has been away for some seconds, `answer` for each
   * reply. If a request has no callback, `result` gets the message in its reply, and `noMessage` is called if
   * there is none.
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
  /** Sends a request only once. If no reply will come, the callback gets undefined; nobody else is told. */
  sendOnce(
    method: Call['method'],
    address: string,
    data: object,
    callback: (reply: HttpReply | undefined) => void,
    raw = false,
  ): void {
    this.begin({ method, address, data, callbacks: [callback], raw, lost: () => callback(undefined) });
  }

  /** Cancels all open requests that have no callback. Callbacks still get their replies. */
  forget(): void {
    const all = [...this.open.values()];
    this.open.clear();
    for (const end of all) {
      end();
      this.ended();
    }
  }

  /** Called when the network may be back: sends failed requests again without waiting any longer. */
  tryNow(): void {
    this.tries = 0;
    this.tryAgain();
  }

  /** Called when a request is sent for the first time. */
  protected begun(_method: Call['method'], _address: string): void {}
  /** Called when a request has ended, unless its reply was a message: `result` gets that. */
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
    // equal requests are sent again as one: each lobby repeats the same ones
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

/** Escapes in values only what a URI can't hold, and the "&" and "#" that would end them. */
function queryOf(data: object): string {
  const escaped = (value: unknown) => encodeURI(String(value)).replace(/[&#]/g, encodeURIComponent);
  const pairs = Object.entries(data).filter(([, value]) => value !== undefined);
  return `?${pairs.map(([name, value]) => `${encodeURI(name)}=${escaped(value)}`).join('&')}`;
}
