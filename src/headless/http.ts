import { after, cancelTimer, type HttpPort, type HttpRequest, type HttpResult } from '#engine';

/** A request that waits for the test to answer it. */
export class SentRequest {
  /** @internal */
  finish: ((result: HttpResult) => void) | null;
  constructor(
    readonly request: HttpRequest,
    finish: (result: HttpResult) => void,
  ) {
    this.finish = finish;
  }
  get url(): string {
    return this.request.url;
  }
  get open(): boolean {
    return this.finish !== null;
  }
  /** An object is sent as JSON. */
  reply(body: string | object | Uint8Array, status = 200): void {
    const bytes = body instanceof Uint8Array ? body : null;
    const text = typeof body === 'string' ? body : bytes ? '' : JSON.stringify(body);
    this.end({
      kind: 'loaded',
      status,
      text,
      bytes: this.request.binary ? (bytes ?? new TextEncoder().encode(text)) : null,
    });
  }
  fail(): void {
    this.end({ kind: 'failed' });
  }
  /** @internal */
  end(result: HttpResult): void {
    const { finish } = this;
    this.finish = null;
    finish?.(result);
  }
}

/** Nothing goes out: a test answers each request, or leaves that to `answer`. */
export class FakeHttp implements HttpPort {
  readonly sent: SentRequest[] = [];
  /** Asked for each request; what it returns arrives in the next frame, null leaves the request to the test. */
  answer: (request: HttpRequest) => string | object | null = () => null;

  send(request: HttpRequest, done: (result: HttpResult) => void): () => void {
    let timer: number | undefined;
    const sent = new SentRequest(request, (result) => {
      cancelTimer(timer);
      done(result);
    });
    this.sent.push(sent);
    if (request.timeout !== undefined) timer = after(request.timeout, () => sent.end({ kind: 'timeout' }));
    const body = this.answer(request);
    if (body !== null) after(0, () => sent.reply(body));
    return () => {
      cancelTimer(timer);
      sent.finish = null;
    };
  }

  /** The latest request to an address that holds this text. */
  last(part = ''): SentRequest {
    const found = this.sent.findLast((s) => s.url.includes(part));
    if (!found) throw new Error(`no request to "${part}"`);
    return found;
  }
  end(): void {
    for (const sent of this.sent) sent.finish = null;
    this.sent.length = 0;
  }
}
